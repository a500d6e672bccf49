namespace Tessary.UI;

public partial class UITextViewer
{
    /// <summary>How a character stands in vertical text.</summary>
    /// <param name="IsDirectional">It goes with the lines, as dashes and brackets do.</param>
    /// <param name="OffsetPos">To the right and up.</param>
    public readonly record struct CharConf(char Character, bool IsDirectional, Vector2 OffsetPos);

    /// <summary>The font size that the offsets are told for.</summary>
    const float MeasuredSize = 30;

    const string SmallKana = "っゃゅょぁぃぅぇぉッャュョァィゥェォ";

    static readonly CharConf[] charConfs =
    [
        new('「', true, new(-10, 20)),
        new('」', true, new(-20, 0)),
        new('…', true, new(-13, 11)),
        new('ー', true, new(-13, 11)),
        new('〜', true, new(-13, 11)),
        new('・', true, new(0, 0)),
        new('、', false, new(10, 5)),
        new('。', false, new(10, 5)),
        .. SmallKana.Select(static kana => new CharConf(kana, false, new(5, 0))),
    ];

    static CharConf FindRule(char character)
    {
        foreach (ref readonly var rule in charConfs.AsSpan())
            if (rule.Character == character) return rule;
        return default;
    }
}
