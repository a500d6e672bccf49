namespace Tessary.Battle;

public enum AutoControlType { FullAuto, SemiAuto, Off }

/// <summary>Who steers the led unit, as the player's settings have it: he himself, or the automatic battle.</summary>
public sealed class Steering(BattleManager battle)
{
    bool hadAutoButton;

    /// <summary>The automatic battle would steer the operated unit, too.</summary>
    public static bool IsFullAuto => AutoControl == AutoControlType.FullAuto;

    /// <summary>It does.</summary>
    public bool IsFullAutoNow => IsFullAuto && IsAutoBattle(false);

    /// <summary>In a quest only once that has been cleared.</summary>
    public bool IsAutoAvailable => Progress.AutoDriveAvailable && (battle.IsArena || Progress.QuestCleared);

    public bool HasAutoButton => IsAutoAvailable && AutoControl != AutoControlType.Off;

    static AutoControlType AutoControl =>
        (AutoControlType)BattleManager.GetBattleConfigValue(ConfigBattleType.AutoControl);

    static BattleDataInfo Progress => DataManager.Instance.BattleDataInfo;

    public bool IsAutoBattle(bool isOperationUnit) =>
        (isOperationUnit && BattleManager.GetBattleConfigValue(ConfigBattleType.AutoNormalAttack) != 0)
            || (IsAutoAvailable && Progress.AutoBattle);

    /// <summary>What the player has learned so far.</summary>
    public void ReadFeatures()
    {
        Progress.ManualDriveAvailable = battle.BattleInfo.IsDebugView
            || MasterUtil.IsSetSwitchByFunctionMst(FuncitonList.FunctionVirtualpad);
        if (!battle.IsPlayback)
            Progress.AutoDriveAvailable = MasterUtil.IsSetSwitchByFunctionMst(FuncitonList.FunctionAutoDrive);
        ApplyStick();
    }

    /// <summary>The arena's battles begin by hand.</summary>
    public void Begin()
    {
        Progress.AutoBattle = HasAutoButton && !battle.IsRecording;
        battle.Hud.ShowAutoButton(HasAutoButton, animated: true);
    }

    public void OnMenuOpened() => hadAutoButton = HasAutoButton;

    public void OnMenuClosed()
    {
        ApplyStick();
        if (HasAutoButton == hadAutoButton) return;
        Progress.AutoBattle = HasAutoButton;
        battle.Hud.ShowAutoButton(HasAutoButton, animated: false);
    }

    void ApplyStick() => battle.InputMng.IsEnable = Progress.ManualDriveAvailable
        && BattleManager.GetBattleConfigValue(ConfigBattleType.MoveControl) != 0;
}
