/*
 * Carries a choice of magic through to its being reserved. OnClickItem passes a tapped magic to
 * OnSelectedMagic, which settles a default target and either confirms at once or opens the unit
 * selector, depending on the player's setting. Both ways end in OnClickOk, which hands magic and
 * target to the manager and closes the menu. The steps share selectedMagic, target, forEnemy and
 * shownUnitSelect; the last tells whether the selector or the target field holds the answer, so it
 * must be kept in step with the selector.
 */
namespace Tessary.Battle.UI;

/// <summary>From the tap on a magic, over the choice of whom it is for, to its being cast.</summary>
public sealed partial class BtlMagicMenuPanel
{
    const int ChooseSound = 100050, UnselectSound = 100020, StepSound = 100600;

    BattleSkill? selectedMagic;
    BattleUnit? target;
    bool forEnemy, shownUnitSelect;
    /// <summary>
    /// Starts at -1, which no frame number equals, so the first tap is never taken for a repeat.
    /// </summary>
    int lastEventFrame = -1;

    /// <summary>The setting that says whether such a magic's target is asked for; none where it always is.</summary>
    public static ConfigBattleType? ConfirmationOf(TargetSide side, TargetRange range) => (range, side) switch
    {
        (TargetRange.Single, TargetSide.Opponent) => ConfigBattleType.SelectMagicEnemy,
        (TargetRange.Single, TargetSide.Own) => ConfigBattleType.SelectMagicPlayer,
        (TargetRange.All, TargetSide.Opponent) => ConfigBattleType.SelectMagicEnemyToAll,
        (TargetRange.All, _) => ConfigBattleType.SelectMagicPlayerToAll,
        _ => null,
    };

    public void OnClickOk()
    {
        if (!selecting || selectedMagic is null) return;
        // While the selector is open its current unit counts, as the player may have moved on from
        // target.
        if (selectedMagic.IsSummon()) Manager.OnSelectSummon();
        else Manager.ReserveMagic(owner, selectedMagic, shownUnitSelect ? unitSelect.GetCurrentUnit() : target);
        closeCallBack?.Invoke();
    }

    public void OnClickSummon()
    {
        selectedMagic = summonSkill;
        target = owner;
        OnClickOk();
    }

    /// <summary>Without a chosen magic one may look at the opponents, and settle on one.</summary>
    public void OnClickTarget()
    {
        if (!selecting) return;
        BattleUtils.PlaySe2(StepSound);
        // The first tap opens the selector, and later ones step through it and remember the
        // opponent reached.
        if (shownUnitSelect)
        {
            unitSelect.SelectNext();
            RememberTarget();
            FlashStepButton();
            return;
        }
        forEnemy = true;
        target = Remembered.lastTarget;
        // Arguments are evaluated from left to right, so SetTargetList has already replaced an
        // unsuitable target when target is read as the second one.
        shownUnitSelect = unitSelect.SetupForMagic(SetTargetList(TargetSide.Opponent, TargetCond.Alives), target, true,
            TargetCond.Alives, false, static (_, _) => { }, OnChangeUnit);
    }

    void OnClickItem(object sender, TouchEventDelegator.ClickEvent e)
    {
        // Takes one row event per frame, so that a second one in the same frame can't undo the
        // choice just made.
        if (lastEventFrame == Time.Frame || !selecting || e.item is not BtlMagicMenuItemRenderer row) return;
        lastEventFrame = Time.Frame;
        ScrollRect.Stop();
        if (!row.selectable || row.UserData is not BattleSkill magic) return;
        BattleUtils.PlaySe2(magic == selectedMagic ? UnselectSound : ChooseSound);
        // Must come before the branches, since both may change forEnemy and close the selector
        // that it reads.
        RememberTarget();
        if (magic == selectedMagic) UnselectMagic();
        else OnSelectedMagic(row, magic);
    }

    void OnSelectedMagic(BtlMagicMenuItemRenderer renderer, BattleSkill magic)
    {
        var side = (TargetSide)magic.Mst.TargetSide;
        var range = (TargetRange)magic.Mst.TargetType;
        var cond = (TargetCond)magic.Mst.TargetCond;
        forEnemy = side == TargetSide.Opponent;
        // The default is set first because SetTargetList then checks it against the list and may
        // replace it.
        target = DefaultTarget(side);
        var unitList = SetTargetList(side, cond);
        // What was open for another magic must not answer for this one.
        if (unitList.Count == 0)
        {
            UnselectMagic();
            return;
        }
        selectedMagic = magic;
        // A setting of 0 means don't ask. A magic without a setting, such as one for a single
        // ally, skips this branch and asks.
        if (ConfirmationOf(side, range) is { } setting && BattleManager.GetBattleConfigValue(setting) == 0)
        {
            // Closing first clears shownUnitSelect, so OnClickOk uses the new target and not the
            // unit left in an old selector.
            CloseUnitSelect();
            OnClickOk();
            return;
        }
        ShowButtons(isDeciding: true);
        ShowSelector(renderer.Transform);
        shownUnitSelect = unitSelect.SetupForMagic(unitList, target, forEnemy, cond, range == TargetRange.All,
            (_, _) => OnClickOk(), OnChangeUnit);
    }

    /// <summary>
    /// The remembered opponent is used while it still exists and is not in the owner's party;
    /// otherwise the owner's own aim decides.
    /// </summary>
    BattleUnit? DefaultTarget(TargetSide side) => side switch
    {
        TargetSide.Opponent => Remembered.lastTarget is { Exists: true } last && last.Party != owner.Party
            ? last
            : owner.Aim.GetOpponentTargetUnit(),
        TargetSide.Ally => owner.Aim.LastAllyTargetUnit,
        _ => owner,
    };

    /// <summary>
    /// Who may be chosen. A target that isn't among them gives way to the owner, or else to the first.
    /// </summary>
    List<BattleUnit> SetTargetList(TargetSide side, TargetCond cond)
    {
        List<BattleUnit> unitList = side switch
        {
            TargetSide.Opponent => owner.GetOpponentUnitList().FindAll(static unit => unit.IsAlive()),
            TargetSide.Ally => [.. owner.Party.UnitList],
            TargetSide.Own => [owner],
            _ => [],
        };
        // Removes units off the field and, unless the condition is Both, those in the wrong state:
        // Deads drops the living, Alives drops the dead.
        unitList.RemoveAll(unit => !unit.Presence.IsOnField
            || cond != TargetCond.Both && unit.IsAlive() == (cond == TargetCond.Deads));
        // A null target isn't in the list and is replaced as well; with an empty list it ends up
        // null.
        if (!unitList.Contains(target!)) target = unitList.Contains(owner) ? owner : unitList.FirstOrDefault();
        return unitList;
    }

    void RememberTarget()
    {
        // Choices among one's own side are not kept, so lastTarget stays an opponent for the next
        // magic.
        if (shownUnitSelect && forEnemy) Remembered.lastTarget = unitSelect.GetCurrentUnit();
    }

    void OnChangeUnit(bool isRight)
    {
        BattleUtils.PlaySe2(StepSound);
        FlashStepButton();
    }

    void FlashStepButton() => (forEnemy ? targetButton : unitButton).Flash();

    void UnselectMagic()
    {
        selectedMagic = null;
        // Set before ShowButtons, which reads it to bring back the opponent button.
        forEnemy = true;
        ShowButtons(isDeciding: false);
        ShowSelector(null);
        CloseUnitSelect();
        targetButton.SetSelectable(BtlMagicMenuItemRenderer.MayCast(owner) && !isFullAuto);
        FocusOwner();
    }

    void ShowButtons(bool isDeciding)
    {
        targetButton.Owner.Active = forEnemy;
        unitButton.Owner.Active = !forEnemy;
        okButton.Owner.Active = isDeciding;
        // Summoning is offered while no magic is being decided on.
        if (isDeciding) summonButton.SetShown(false);
        else SetupSummonButton();
    }

    void CloseUnitSelect()
    {
        if (shownUnitSelect) unitSelect.Hide();
        shownUnitSelect = false;
    }
}
