using Ovrane.Localization;

namespace Tessary.Battle.UI;

/// <summary>All that opens over the display: the magics, the pause menu and the questions.</summary>
public sealed class BattleUiMenuGroup : Component
{
    [Authored] UIRect DialogLayer;
    [Authored] public BtlMagicMenuPanel MagicPanel;
    [Authored] public BattleMenuDlg BattleMenu;
    [Authored] BattleGiveUpDlg GiveUpDlgTemplate;
    [Authored] BattleContinueDiaDlg ContinueDlgTemplate;

    // Both destroy themselves when they have closed.
    public BattleGiveUpDlg? GiveUpDlg { get; private set; }
    public BattleContinueDiaDlg? ContinueDlg { get; private set; }

    public void Init(BattleManager manager, int beastID, Camera? camera)
    {
        MagicPanel.Initialize(manager);
        MagicPanel.SetBeastID(beastID);
        Get<Canvas>()!.Camera = camera;
        this.BindTexts();
    }

    public void OnLoaded(LocalizeResolvers resolvers) => MagicPanel.OnLoaded(resolvers);

    public UIRect GetDialogLayer() => DialogLayer;

    /// <summary>A new one each time: the last may still be closing.</summary>
    public void ShowGiveUpDialog(bool forResign, bool forArena, Action<bool> closeCallback)
    {
        GiveUpDlg = SceneObject.Copy(GiveUpDlgTemplate, DialogLayer);
        GiveUpDlg.ShowModal(forResign, forArena, closeCallback);
    }

    public void ShowContinueCostDialog(int cost, int belongings, Action<bool> closeCallback)
    {
        ContinueDlg = SceneObject.Copy(ContinueDlgTemplate, DialogLayer);
        ContinueDlg.ShowModal(cost, belongings, closeCallback);
    }
}

/// <summary>The canvas of the choice of a unit.</summary>
public sealed class BattleUiTargetGroup : Component
{
    [Authored] public BtlUnitSelect UnitSelect;

    public void Init(BattleManager manager, Camera camera, UIProxyButton touchTarget,
        UIProxyButton touchTargetWithoutUnits) =>
        UnitSelect.Initialize(manager, camera, touchTarget, touchTargetWithoutUnits);
}
