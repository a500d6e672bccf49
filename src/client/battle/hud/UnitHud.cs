/*
 * Passes one unit's events on to the display and drops those for which there is nothing on the
 * screen. It keeps its own record of the unit's buffs and bad statuses, because the place of their
 * icons changes: a panel in the row comes first, then the boss's gauge, then the plate. IconGroup
 * chooses among them at each call, and MoveIconsTo fills a new place from the record. For numbers
 * and words the unit itself is handed over as the target.
 */
namespace Tessary.Battle.UI;

/// <summary>What the display holds for one unit, and the way from that unit to all the rest.</summary>
public sealed class UnitHud(BattleUIManager display, BattleUnit unit) : IUnitHud
{
    const int ResistedSeId = 100340;

    /// <summary>What has an icon.</summary>
    readonly List<Buff> buffs = [];

    readonly HashSet<BadStatusType> badStatuses = [];

    /// <summary>None for enemies, and for allies that aren't in the row.</summary>
    public BattleUiUnit? UnitUI { get; private set; }

    public BattleStatPlate? StatPlate { get; private set; }

    public bool HasPanel => UnitUI != null;

    public IReadOnlyList<Buff> Buffs => buffs;
    public IReadOnlyCollection<BadStatusType> BadStatuses => badStatuses;

    /// <summary>Where its status icons are.</summary>
    public BuffIconContainer? IconGroup => UnitUI != null ? UnitUI.iconGroup
        : unit.IsBoss() && display.HasPanel ? display.MainPanel.bossUI.iconGroup
        : StatPlate != null ? StatPlate.iconGroup
        : null;

    BattleUiPanelMain? Main => display.HasPanel ? display.MainPanel : null;

    public void SetUI(BattleUiUnit? panel)
    {
        // The panel it already has isn't filled again. Null takes the panel away and moves no
        // icons; the record stays.
        if (panel != null && panel != UnitUI) MoveIconsTo(panel.iconGroup);
        UnitUI = panel;
    }

    // Its panel

    public void SetupPlayerUI() => Main.IfExists?.SetupPlayerUI(unit);

    public void HidePlayerUI() => UnitUI.IfExists?.SetUnitData(display, null);

    public void ApplyUnitSelectable(BattleUnit? operationUnit) => display.ApplyUnitSelectable(operationUnit);

    public void UpdateHp() => UnitUI.IfExists?.UpdateHp(true);

    public void UpdateMp() => UnitUI.IfExists?.UpdateMp(true);

    public void UpdateEther() => UnitUI.IfExists?.UpdateEther(false);

    public void PanelDamage() => UnitUI.IfExists?.PanelDamage();

    public void PanelHeal() => UnitUI.IfExists?.PanelHeal();

    public void ShowComingSkill(BattleSkill? skill)
    {
        // DrawNumber asks for the same face when this unit strikes; here it is asked for as the
        // skill is announced.
        display.PrepareFace(unit);
        UnitUI.IfExists?.SetCast(skill != null && skill.IsMagic());
        // The unit's own panel is told of the cast whoever is operated, the main panel just for
        // the operated unit. No skill counts as no cast.
        if (Main != null && unit.IsOperationUnit) Main.ShowComingSkill(unit, skill);
    }

    public void BreakCast() => UnitUI.IfExists?.BreakCast();

    // Its plate

    public void SetupPlate(bool showName, bool showHpBar)
    {
        // Made at the first need; later calls set up the same plate again.
        if (StatPlate == null) StatPlate = display.GetStatPlate();
        StatPlate.Setup(unit, showName, showHpBar);
    }

    /// <summary>A panel says all that a plate would, except in a replay.</summary>
    public void ShowPlate(bool show, bool isGrayed, bool isLocked) =>
        StatPlate.IfExists?.Show(show && (!HasPanel || unit.manager.IsPlayback), isGrayed, isLocked);

    public void ResetPlateHp() => StatPlate.IfExists?.ResetHp();

    public void DisposePlate()
    {
        if (StatPlate == null) return;
        StatPlate.Dispose();
        EngineObject.Destroy(StatPlate.Owner);
        // Cleared, so that IconGroup no longer finds it, a second call does nothing and SetupPlate
        // makes a new one.
        StatPlate = null;
    }

    // Its icons

    /// <summary>
    /// For a panel or the boss's gauge that has just become its own: a resumed unit has its buffs before that.
    /// </summary>
    public void MoveIconsTo(BuffIconContainer group)
    {
        // The plate gives up its icons, as the new place shows the whole record.
        StatPlate.IfExists?.iconGroup.HideAllIcons();
        foreach (var type in badStatuses) group.AddBadStatusIcon((int)type);
        foreach (var buff in buffs) group.AddBuffIcon(buff);
    }

    public void AddBadStatusIcon(BadStatusType type)
    {
        // Recorded even when IconGroup is null, so that MoveIconsTo can show it later.
        badStatuses.Add(type);
        IconGroup.IfExists?.AddBadStatusIcon((int)type);
    }

    public void RemoveBadStatusIcon(BadStatusType type, bool immediately)
    {
        // The type leaves the record at once; the flag concerns the icon alone.
        badStatuses.Remove(type);
        IconGroup.IfExists?.RemoveBadStatusIcon((int)type, immediately);
    }

    public void AddBuffIcon(Buff buff)
    {
        // A buff that is given again is recorded once, but still passed on to the icons.
        if (!buffs.Contains(buff)) buffs.Add(buff);
        IconGroup.IfExists?.AddBuffIcon(buff);
    }

    public void RemoveBuffIcon(Buff buff, bool immediately)
    {
        buffs.Remove(buff);
        IconGroup.IfExists?.RemoveBuffIcon(buff, immediately);
    }

    // The buttons, while it is operated

    public void EnableAction(bool enable) => Main.IfExists?.EnableAction(enable);

    public void EnableAllSkill(bool enable) => Main.IfExists?.EnableAllSkill(enable);

    public void EnableMagic(bool enable) => Main.IfExists?.EnableMagic(enable);

    public void FlashSkill(int index) => Main.IfExists?.FlashSkill(index);

    public void FlashAttackBtn() => Main.IfExists?.attackBtn.Flash();

    // What it announces

    public void OnKillEnemy()
    {
        if (Main != null && Main.ArenaHeaderUI != null) Main.ArenaHeaderUI.OnKillEnemy();
    }

    public void DispSkillName(string name) => display.DispSkillName(name, unit);

    public void DrawCombo(int count)
    {
        if (display.commonGroup == null) return;
        var combo = display.commonGroup.Combo;
        // The display has one combo for all units, so it is told whose it is before it draws. A
        // count of 2 is the first to be shown; 1 or 0 stops it.
        combo.TargetUnit = unit;
        if (count > 1) combo.Draw(count);
        else combo.Stop();
    }

    /// <summary>
    /// The flag arrives there as noOffset. The place returned can be that of an older number which
    /// this hit has joined, or the given position when no number is free.
    /// </summary>
    public Vector3 DrawDamage(int value, int delay, Vector3 position, float scale, int hitCount, int animIndex,
        int colorIndex, bool doubled, BattleUnit? striker) =>
        display.DrawDamage(
            value, delay, position, scale, hitCount, animIndex, colorIndex, doubled, unit, striker);

    public void DrawRecovery(int value, int delay, Vector3 position, int hitCount, BattleUnit? healer) =>
        display.DrawRecovery(value, delay, position, hitCount, unit, healer);

    public void DrawMpDamage(int value, int delay, Vector3 position, int hitCount, int colorKind) =>
        display.DrawMpDamage(value, delay, position, hitCount, colorKind, unit);

    public void DrawMpRecovery(int value, int delay, Vector3 position) =>
        display.DrawMpRecovery(value, delay, position, unit);

    public void DrawMiss(Vector3 position) => display.DrawMiss(position, unit);

    public void DrawCritical(Vector3 position) => display.DrawCritical(position, unit);

    public void DrawGuarded(Vector3 position) => display.DrawGuarded(position, unit);

    public void DrawCancelled(Vector3 position) => display.DrawCancelled(position, unit);

    public void DrawWeak(Vector3 position, int kind) => display.DrawWeak(position, kind, unit);

    public void DrawResisted()
    {
        // Without a free effect the sound is left out as well.
        var play = unit.manager.StatePlayMng.GetFree(StatePlayManager.StateType.Resisted);
        if (play == null) return;
        play.Play(unit);
        BattleUtils.PlaySe(ResistedSeId);
    }
}
