/*
 * Holds references to the controls of a skill test panel and has no logic, so a change here alters
 * only which controls can be attached.
 */
using Tessary.UI.Common;

namespace Tessary.Battle;

/// <summary>The controls for trying skills in a battle. Nothing is behind them.</summary>
public sealed class BattleTestPanel : Component
{
    [Authored("folds the panel")] public UIProxyButton foldButton;
    [Authored] public UIRect panelGroup;

    /// <summary>
    /// Starts as an empty array, so a loop over it is harmless before any button is attached.
    /// </summary>
    [Authored("choose a party")] public UIProxyButton[] partyButtons = [];
    [Authored] public UIProxyButton button1;
    [Authored] public UIRect toAllGroup;
    [Authored] public UICombo unitCombo;
    [Authored("what the combo box opens")] public UIPulldown unitDropDown;

    [Authored] public UIRect opeList, opeGroup;
    [Authored] public Label opeGroupLabel, opeGroupValue;

    [Authored] public UIRect skillTestLabel, skillGroup;
    [Authored] public UIProxyButton skillButton;
}
