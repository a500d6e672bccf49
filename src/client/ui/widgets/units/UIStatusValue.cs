/*
 * Shows a parameter as an icon, a number and a UIDiffValue for its change. Setup fills them all
 * and switches the object on, while SetSignedValue writes only icon and number and colours the
 * number by comparison. The setters note their values in actValue before they touch the optional
 * widgets, so GetActualValue works without these. Clear only hides the object and keeps the
 * values.
 */
using Vantrel.Skeletal;

namespace Tessary.UI.Unit;

/// <summary>One parameter of a unit, and by how much it changes.</summary>
public class UIStatusValue : Component
{
    public struct StatusValue(int baseValue, int diffValue)
    {
        public int BaseValue = baseValue, DiffValue = diffValue;
    }

    /// <summary>
    /// The parts are for above, below and at zero: 5 gives "+5", −5 gives "-5" and 0 gives "0".
    /// </summary>
    const string SignedFormat = "+#;-#;0";

    [Authored("the parameter's sign", Optional = true)] ChangeSpriteImage? icon;
    [Authored(Optional = true)] Label? baseValue;
    [Authored("writes the value with its sign")] bool signed;
    [Authored(Optional = true)] UIDiffValue? diffValue;
    [Authored(Optional = true)] SkeletonGraphic? upArrowAnime;

    /// <summary>
    /// A struct, so callers of GetActualValue get a copy and can't change what is kept here.
    /// </summary>
    StatusValue actValue;

    /// <summary>The values shown.</summary>
    public StatusValue GetActualValue() => actValue;

    /// <param name="statusIndex">A <see cref="StatusIndex"/>.</param>
    public void Setup(int baseVal, int diffVal, int statusIndex)
    {
        SetIcon(statusIndex);
        SetBaseValue(baseVal, "");
        // Takes back the colour that an earlier SetSignedValue may have left.
        SetBaseValueColor(UIConst.NormalColor);
        SetDiffValue(diffVal);
        Owner.Active = true;
    }

    /// <summary>Shows a value in the colour of its change.</summary>
    public void SetSignedValue(int newVal, int prevVal, int statusIndex)
    {
        // The change in actValue stays as it was, and a cleared object stays hidden, unlike after
        // Setup.
        SetIcon(statusIndex);
        actValue.BaseValue = newVal;
        baseValue.IfExists?.Text = newVal.ToString(SignedFormat, CultureInfo.InvariantCulture);
        // 12 after 10 compares as 1 and picks colour 2, a rise; equal values pick 1 and a fall
        // picks 0.
        SetBaseValueColor(UIConst.ValueColors[newVal.CompareTo(prevVal) + 1]);
    }

    /// <param name="format">Goes around the value; empty for the value alone.</param>
    public void SetBaseValue(int baseVal, string? format)
    {
        actValue.BaseValue = baseVal;
        if (baseValue == null) return;
        var text = baseVal.ToString(signed ? SignedFormat : "", CultureInfo.InvariantCulture);
        // The number goes in as finished text, so "({0})" makes "(5)", but a number format inside
        // the braces would do nothing.
        baseValue.Text = string.IsNullOrEmpty(format) ? text : string.Format(format, text);
    }

    public void SetBaseValueColor(Color color) => baseValue.IfExists?.Color = color;

    public void SetDiffValue(int diffVal)
    {
        actValue.DiffValue = diffVal;
        diffValue.IfExists?.Setup(diffVal);
    }

    public void SetActiveUpArrowAnime(bool enable) => upArrowAnime.IfExists?.Owner.Active = enable;

    public void Clear() => Owner.Active = false;

    void SetIcon(int statusIndex) =>
        icon.IfExists?.SetImageSprite(UIConst.StatusIndexToIconIndex((StatusIndex)statusIndex));
}
