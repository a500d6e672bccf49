/*
 * Measures a recycling item grid of 5,000 entries while it scrolls and while it stands still. Run
 * builds the list, creates the items and steps the engine once, then yields times, allocations and
 * the number of row objects before and after scrolling, which shows whether rows are reused.
 * BuildRow makes the template that the grid gets as its ItemRenderer, and SetData fills a row from
 * an Entry.
 */
namespace Vantrel.Bench;

/// <summary>
/// A list of 5,000 rows, each a button with an icon and two texts, that scrolls past at a flick's speed.
/// </summary>
public static class ListBenchmark
{
    const int Rows = 5000;
    const float RowHeight = 120, Speed = 40;

    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        Engine.Start();
        Viewer.Place();
        var grid = BuildList();
        var content = grid.ScrollRect.Content!;
        grid.CreateItems(
            [.. Enumerable.Range(0, Rows).Select(static i => new Entry($"クエスト {i + 1}", $"{i * 37 % 1000:#,0}"))]);
        Engine.Step(1 / 60f);
        yield return ("list-rows", content.ChildCount, "objects");

        // Moves the content 40 further each frame and starts over one view's height before the
        // end: 5000 * 120 - 1000 = 599,000, so 598,960 + 40 wraps to 0.
        void Scroll() =>
            content.AnchoredPosition = new Vector2(0, (content.AnchoredPosition.Y + Speed) % (Rows * RowHeight - 1000));
        yield return ("list-scrolling", Frames.MicrosecondsEach(Scroll), "µs/frame");
        yield return ("list-scrolling-allocated", Frames.BytesEach(Scroll), "bytes/frame");
        yield return ("list-rows-after-scrolling", content.ChildCount, "objects");
        yield return ("list-still", Frames.MicrosecondsEach(), "µs/frame");
        Engine.Start();
    }

    sealed record Entry(string Name, string Price);

    sealed class Row : UIItemRenderer
    {
        [Authored] public Label? Title, Price;

        /// <summary>
        /// The data has to be an Entry: another type fails at the cast, null at entry.Name. Both
        /// labels must be set by then.
        /// </summary>
        public override void SetData(int index, object? data)
        {
            UserData = data;
            var entry = (Entry)data!;
            Title!.Text = entry.Name;
            Price!.Text = entry.Price;
        }
    }

    static UIItemGrid BuildList()
    {
        var page = new SceneObject("Page", rect: true);
        page.Add<Canvas>();
        var view = Place.Put<RectMask>(page, 0, 0, 700, 1000).Owner;
        var content = Place.Put<CanvasGroup>(view, 0, 0, 700, 1000).Owner.Rect;
        // Hangs the content from the middle of the view's upper edge, so that a growing Y in
        // Scroll pushes it up and brings later rows into view.
        content.AnchorMin = content.AnchorMax = content.Pivot = new Vector2(0.5f, 1);
        var grid = Place.Put<UIItemGrid>(page, 0, 0, 700, 1000);
        grid.ScrollRect = view.Add<UIScrollRectEx>();
        grid.ScrollRect.Content = content;
        grid.Recycle = true;
        grid.gap = new Vector2(0, 4);
        grid.ItemRenderer = BuildRow(grid.Owner);
        return grid;
    }

    static Row BuildRow(SceneObject parent)
    {
        var sheet = new Texture(512, 512);
        // 116 high, which with the grid's gap of 4 makes the 120 that Scroll reckons with.
        var plate = Place.Put<Image>(parent, 0, 0, 680, RowHeight - 4);
        plate.Sprite = new Sprite(sheet, new Rect(0, 0, 64, 64)) { Border = new Vector4(16) };
        plate.Type = ImageType.Sliced;
        plate.Owner.Add<UIProxyButton>();
        Place.Put<Image>(plate.Owner, -270, 0, 100, 100).Sprite = new Sprite(sheet, new Rect(64, 0, 100, 100));
        var row = plate.Owner.Add<Row>();
        row.Title = Place.Put<Label>(plate.Owner, -20, 20, 360, 40);
        row.Price = Place.Put<Label>(plate.Owner, 240, 0, 160, 60);
        // Only a template, so it is switched off and doesn't show as a row itself.
        plate.Owner.Active = false;
        return row;
    }
}
