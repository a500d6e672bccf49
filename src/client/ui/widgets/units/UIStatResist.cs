/*
 * Puts a word for each resistance on its label and hides the labels with nothing to say. The
 * setups end in the one for an array, where Show picks the word by the limits in ShownBadStatuses
 * and Write puts it in place. The labels must stand in the order that ShownBadStatuses.Of gives.
 */
namespace Tessary.UI.Unit;

/// <summary>Resistances to bad statuses in words. Each setup tells whether there is anything to say.</summary>
public class UIStatResist : UIBase
{
    const string Unknown = "？";

    static readonly Color InvalidColor = Color.White;
    static readonly Color DurableColor = new Color32(241, 223, 102);
    static readonly Color WeakColor = Color.White;

    [Authored("from poison to paralysis")] Label[] texts = [];
    [Authored("immune, resistant and weak; plain colours without them", Optional = true)]
    ColorGradient[] gradients = [];

    public bool Setup(int[] resistValues)
    {
        var isAny = false;
        // The |= calls Show for each label; a short-circuiting || would leave the rest with old
        // words after the first hit. A missing value counts as 0 and hides its label.
        for (var i = 0; i < texts.Length; i++) isAny |= Show(texts[i], i < resistValues.Length ? resistValues[i] : 0);
        return isAny;
    }

    public bool Setup(UnitResistStatus res) => Setup(ShownBadStatuses.Of(res));

    public bool Setup(UnitDressInfo dressInfo) => Setup(dressInfo.Param.ResistStat);

    public bool Setup(UIItemData itemData) => Setup(ShownBadStatuses.Of(itemData.resistStats));

    public void SetAllUnknown()
    {
        foreach (var text in texts) Write(text, Unknown, 0, InvalidColor);
    }

    /// <summary>
    /// Goes by no value: true also brings back labels that Show has hidden, with whatever text they
    /// last had.
    /// </summary>
    public void ShowValues(bool enable)
    {
        foreach (var text in texts) text.Owner.Active = enable;
    }

    bool Show(Label text, int value)
    {
        // The order matters, as 100 would also pass the second test. 50 to 99 is resistant, −50
        // and below is weak, and −49 to 49 hides the label.
        if (value >= ShownBadStatuses.Immune) Write(text, GetWord(UiMsg.MSG_CMN_10001400), 0, InvalidColor);
        else if (value >= ShownBadStatuses.Resistant) Write(text, GetWord(UiMsg.MSG_CMN_10001401), 1, DurableColor);
        else if (value <= ShownBadStatuses.Weak) Write(text, GetWord(UiMsg.MSG_CMN_10001402), 2, WeakColor);
        else text.Owner.Active = false;
        return text.Owner.Active;
    }

    static string GetWord(UiMsg id) => Wording.Of(id);

    void Write(Label text, string word, int gradient, Color color)
    {
        text.Text = word;
        // An index without a gradient falls back to the plain colour.
        if (gradient < gradients.Length) text.Gradient = gradients[gradient];
        else text.Color = color;
        text.Owner.Active = true;
    }
}
