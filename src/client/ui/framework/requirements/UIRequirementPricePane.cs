/*
 * Writes the price and the player's holdings into whichever labels are present. SetQuantity keeps
 * both numbers, from which IsNotEnough is worked out on each read, and SetWarningMessage sets a
 * separate text that the caller switches on or off.
 */
namespace Tessary.UI;

/// <summary>What something costs in one currency, and how much of it the player has.</summary>
public class UIRequirementPricePane : UIBase
{
    [Authored(Optional = true)] public ChangeSpriteImage? RequirementItemIcon, PossessionItemIcon;
    [Authored(Optional = true)] public Label? RequirementTitleText, RequirementValueText;
    [Authored(Optional = true)] public Label? PossessionTitleText, PossessionValueText;
    [Authored(Optional = true)] public Label? WarningText;

    int require, possession;

    /// <summary>
    /// A price of 0 is never short, and 100 owned for a price of 100 is enough.
    /// </summary>
    public bool IsNotEnough => require >= 1 && possession < require;

    /// <param name="autoColoring">Warns by its colour when it isn't enough.</param>
    public void SetQuantity(int require, int possession, bool autoColoring)
    {
        this.require = require;
        this.possession = possession;
        if (RequirementValueText != null)
        {
            // Grouped alike in all locales: 12500 becomes 12,500.
            RequirementValueText.Text = require.ToString("N0", CultureInfo.InvariantCulture);
            // Sets the normal colour too, to undo an earlier warning. Without autoColoring the
            // colour stays as it was.
            if (autoColoring) RequirementValueText.Color = IsNotEnough ? UIConst.AlertColor : UIConst.NormalColor;
        }
        if (PossessionValueText != null)
            PossessionValueText.Text = possession.ToString("N0", CultureInfo.InvariantCulture);
    }

    public void SetWarningMessage(string message, bool enable)
    {
        if (WarningText == null) return;
        WarningText.Text = message;
        WarningText.Owner.Active = enable;
    }
}
