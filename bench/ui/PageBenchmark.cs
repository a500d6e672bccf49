/*
 * Measures what a frame costs on a large page when nothing changes and when one kind of change
 * happens per frame. Run builds the page and measures it still, then adds a Mover and swaps its
 * Move action before each further measurement. One change thus replaces the last, while the page
 * keeps the state it was left in.
 */
namespace Vantrel.Bench;

/// <summary>A page of 500 interface elements: a list of 100 rows of a pane, an icon, a button and two texts.</summary>
public static class PageBenchmark
{
    const int Rows = 100;

    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        Engine.Start();
        var content = BuildPage();
        yield return ("page-still", Frames.MicrosecondsEach(), "µs/frame");
        yield return ("page-still-allocated", Frames.BytesEach(), "bytes/frame");

        // Added only now, so that the still measurements run without its update.
        var mover = content.Add<Mover>();
        mover.Move = frame => content.Rect.AnchoredPosition = new Vector2(0, frame % 1000);
        yield return ("page-scrolling", Frames.MicrosecondsEach(), "µs/frame");
        yield return ("page-scrolling-allocated", Frames.BytesEach(), "bytes/frame");

        // Child 1 of row 50 is its button: BuildPage adds the icon first, then the button, then
        // the two texts.
        var button = content.Transform.Children[50].Children[1];
        mover.Move = frame => button.LocalScale = new Vector3(1 + frame % 10 * 0.01f);
        yield return ("page-one-element-moving", Frames.MicrosecondsEach(), "µs/frame");

        var count = content.GetBelow<Label>()!;
        mover.Move = frame => count.Text = frame % 2 == 0 ? "12,345" : "12,346";
        yield return ("page-one-text-changing", Frames.MicrosecondsEach(), "µs/frame");

        // Sends the front row to the end, so the children's order changes with each update.
        mover.Move = _ => content.Transform.Children[0].SetAsLastSibling();
        yield return ("page-order-changing", Frames.MicrosecondsEach(), "µs/frame");
        Engine.Start();
    }

    static SceneObject BuildPage()
    {
        Viewer.Place();
        var page = new SceneObject("Page", rect: true);
        page.Add<Canvas>();
        var mask = Place.Put<RectMask>(page, 0, 0, 700, 1000);
        var content = Place.Put<CanvasGroup>(mask.Owner, 0, 0, 700, Rows * 120).Owner;
        var sheet = new Texture(512, 512);
        var pane = new Sprite(sheet, new Rect(0, 0, 64, 64)) { Border = new Vector4(16) };
        var icon = new Sprite(sheet, new Rect(64, 0, 100, 100));
        for (var i = 0; i < Rows; i++)
        {
            // Rows lie 120 apart and are 116 high: row 0 at 400, row 1 at 280, with 4 between
            // them.
            var row = Place.Put<Image>(content, 0, 400 - i * 120, 680, 116);
            row.Sprite = pane;
            row.Type = ImageType.Sliced;
            Place.Put<Image>(row.Owner, -270, 0, 100, 100).Sprite = icon;
            var button = Place.Put<Image>(row.Owner, 240, 0, 160, 60);
            button.Sprite = pane;
            button.Type = ImageType.Sliced;
            Place.Put<Label>(row.Owner, -20, 20, 360, 40).Text = $"クエスト {i + 1}「東の塔」";
            Place.Put<Label>(row.Owner, 240, 0, 160, 60).Text = "<color=#ffcc00>受け取る</color>";
        }
        return content;
    }

    sealed class Mover : Component
    {
        /// <summary>
        /// Does nothing until set, so OnUpdate can call it without a null test.
        /// </summary>
        public Action<int> Move = static _ => { };
        protected override void OnUpdate() => Move(Time.Frame);
    }
}
