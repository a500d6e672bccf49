/*
 * Places a small reading above a run of characters when a button is clicked, and can turn both
 * texts into vertical writing. The click only starts a counter; a later update measures the
 * characters, places the reading and, if vertical, hooks StandUp to both labels. The root is then
 * turned a quarter clockwise, while StandUp turns the single characters back. Apart from that,
 * UnitAnimeEditor lists the stage scenes in the open archives.
 */
using Vantrel.Assets;

namespace Tessary;

/// <summary>Sets a reading over some characters of a text, and stands both up by turning each character.</summary>
public sealed class VerticalTextTest : Component
{
    /// <summary>How one character stands in a vertical line.</summary>
    [AuthoredRecord]
    public struct CharConf
    {
        public string Character;

        /// <summary>It follows the line, as brackets and dashes do.</summary>
        public bool IsDirectional;
        public Vector2 OffsetPos;
    }

    const int Idle = -1, Corners = 4;
    const float QuarterTurn = 90;

    [Authored("turned for vertical writing")] Transform rootObj;
    [Authored] Label text, rubyText;
    [Authored] string rubyTextBody;
    [Authored("of the reading, to the width of its characters")] float rubyTextWidthRatio = 0.8f;
    [Authored("of the reading, above the baseline")] float rubyTextOffsetY = 40;
    [Authored("the first and the last character below the reading")] int startIndex, endIndex;
    [Authored] UIProxyButton button;
    [Authored] bool isVertical;
    [Authored] CharConf[] charConfs = [];

    /// <summary>
    /// Idle, or the updates since the click: the first raises 0 to 1 and returns, the second goes
    /// on and sets Idle again.
    /// </summary>
    int isUpdateRuby = Idle;

    protected override void OnStart() => button.SetClickCallback(() => isUpdateRuby = 0);

    protected override void OnUpdate()
    {
        // The characters have their places a frame later.
        if (isUpdateRuby == Idle || isUpdateRuby++ < 1) return;
        isUpdateRuby = Idle;
        PlaceRuby();
        if (!isVertical) return;
        foreach (var label in (Label[])[text, rubyText])
        {
            // Removing first keeps one subscription per label however often the button is clicked;
            // two would turn the characters twice.
            label.Placed -= StandUp;
            label.Placed += StandUp;
            label.MarkVertices();
        }
        rootObj.LocalAngles = new Vector3(0, 0, -QuarterTurn);
    }

    void PlaceRuby()
    {
        var first = text.Characters[startIndex];
        var last = text.Characters[endIndex];
        var ruby = rubyText.Owner.Rect;
        // From the left edge of the first to the right edge of the last: 10 to 70 gives 60, so the
        // reading is centred on 40 and, at ratio 0.8, 48 wide.
        var width = last.TopRight.X - first.TopLeft.X;
        rubyText.Text = rubyTextBody;
        rubyText.Alignment = rubyTextBody.Length == 1 ? TextAlignment.BottomCenter : TextAlignment.BottomFlush;
        ruby.Position = text.Transform.ToWorld(
            new Vector3(first.TopLeft.X + width / 2, first.Baseline + rubyTextOffsetY, 0));
        ruby.SetSize(0, width * rubyTextWidthRatio);
    }

    /// <summary>Turns each character against the turn of the whole.</summary>
    void StandUp(TextGraphic label)
    {
        foreach (var character in label.Characters)
        {
            if (!character.IsVisible) continue;
            // Without a match Find gives a default CharConf, so the character is turned with no
            // offset. Each Character needs at least one letter.
            var conf = Array.Find(charConfs, known => known.Character[0] == character.Character);
            // Turned a quarter like the corners, so that OffsetPos counts in the finished view:
            // (2, 0) becomes (0, 2) here and points right again once the root is turned.
            var offset = new Vector3(-conf.OffsetPos.Y, conf.OffsetPos.X, 0);
            var quad = label.Vertices.Slice(character.FirstVertex, Corners);
            var centre = new Vector3((quad[0].Position.X + quad[2].Position.X) / 2, character.Baseline, 0);
            foreach (ref var corner in quad)
            {
                var away = corner.Position - centre;
                corner.Position = centre + offset + (conf.IsDirectional ? away : new Vector3(-away.Y, away.X, 0));
            }
        }
    }
}

/// <summary>Knows the stages that a figure could be tried on.</summary>
public sealed class UnitAnimeEditor : Component
{
    public static string[] stageList { get; private set; } = [];

    /// <summary>−1 until the list is made.</summary>
    public static int selectIndex { get; private set; } = -1;

    protected override void OnStart()
    {
        stageList =
        [
            .. Archives.Open.SelectMany(static archive => archive.Entries)
                .Where(static entry => entry.Kind == "scene" && entry.Name.Contains("stage"))
                .Select(static entry => entry.Name),
        ];
        // Also 0 when no stage was found.
        selectIndex = 0;
    }
}
