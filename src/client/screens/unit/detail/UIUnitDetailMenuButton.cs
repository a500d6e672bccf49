/*
 * Keeps the reasons against using a button as flags and derives its state from them. Setup,
 * SetIconLock and SetDisable each change one flag through SetStatusFlg, which refreshes the button
 * at once, so they can be called in any order.
 */
namespace Tessary.UI.Unit;

/// <summary>A button of a unit's details. A locked one can still be tapped, to tell what opens it.</summary>
public sealed class UIUnitDetailMenuButton : UIButtonBase
{
    public enum ButtonType { LimitBreak = 0, Awaken = 1, Ability = 2, Equipment = 3, SkillSet = 4 }

    [Flags]
    public enum StatusFlg { Lock = 1, MaxStar = 2, Disable = 4, All = 7 }

    [Authored] ButtonType BtnType;
    [Authored] UIProxyButton ProxyButton;
    [Authored] Image LockIconImage;
    [Authored(Optional = true)] UIStarRow? Stars;

    StatusFlg statusFlg;

    public void SetClickCallback(Action clickCallback) => ProxyButton.SetClickCallback(clickCallback);

    /// <summary>For the two with stars. A support shows only those that it has.</summary>
    public void Setup(UIUnitDetail.ViewMode viewMode, UnitDressInfo dress)
    {
        var isLimitBreak = BtnType == ButtonType.LimitBreak;
        var level = isLimitBreak ? dress.LimitbreakLv : dress.AwakeLv;
        // A support's highest level is its own level, so no empty stars are shown and MaxStar is
        // always set.
        var highest = viewMode == UIUnitDetail.ViewMode.SupportFriend ? level
            : isLimitBreak ? UnitUtil.GetMaxLimitbreakLv(dress.UnitDressID)
            : UnitUtil.GetMaxAwakeLv(dress.UnitDressID);
        // Level 1 has no star yet: level 3 of 6 gives 2 of 5.
        Stars.IfExists?.Set(level - 1, highest - 1);
        SetStatusFlg(StatusFlg.MaxStar, level >= highest);
    }

    public void SetIconLock(bool isLocked)
    {
        ShowLockIconImage(isLocked);
        SetStatusFlg(StatusFlg.Lock, isLocked);
    }

    public void ShowLockIconImage(bool show) => LockIconImage.Owner.Active = show;
    public void SetDisable(bool disable) => SetStatusFlg(StatusFlg.Disable, disable);
    /// <summary>
    /// True when at least one of the given flags is set, not only when all are.
    /// </summary>
    public bool IsActiveStatusFlg(StatusFlg flags) => (statusFlg & flags) != 0;

    void SetStatusFlg(StatusFlg flag, bool on)
    {
        statusFlg = on ? statusFlg | flag : statusFlg & ~flag;
        UpdateObjStatus();
    }

    void UpdateObjStatus()
    {
        ProxyButton.SetSelectable(statusFlg == 0, true);
        // Lock is left out here. With Lock alone the first call gets false and this one true; with
        // MaxStar or Disable both get false.
        ProxyButton.SetSelectable0(!IsActiveStatusFlg(StatusFlg.MaxStar | StatusFlg.Disable));
    }
}
