namespace Tessary.Battle.Unit;

/// <summary>
/// The battle display as one unit sees it. The display knows what the unit has (a panel, a plate, the boss's gauge)
/// and passes over calls for what it hasn't. Every member is quiet by default, so battles run without a display.
/// </summary>
public interface IUnitHud
{
    // The ally's panel.

    bool HasPanel => false;
    void SetupPlayerUI() { }
    void HidePlayerUI() { }
    void ApplyUnitSelectable(BattleUnit? operationUnit) { }
    void UpdateHp() { }
    void UpdateMp() { }
    void UpdateEther() { }
    void PanelDamage() { }
    void PanelHeal() { }

    /// <summary>Every frame: the skill that it is on its way to, holds ready or casts.</summary>
    void ShowComingSkill(BattleSkill? skill) { }

    /// <summary>The magic that it showed is knocked out of its hands.</summary>
    void BreakCast() { }

    // The plate over its head: a unit has none until its party sets one up.

    void SetupPlate(bool showName, bool showHpBar) { }

    /// <summary>Every frame. It shows only while its unit can be seen.</summary>
    /// <param name="isLocked">It is the operated unit's target.</param>
    void ShowPlate(bool show, bool isGrayed, bool isLocked) { }

    void ResetPlateHp() { }
    void DisposePlate() { }

    // Its icons: on its panel, else in the boss's gauge, else on its plate.

    void AddBadStatusIcon(BadStatusType type) { }
    void RemoveBadStatusIcon(BadStatusType type, bool immediately) { }
    void AddBuffIcon(Buff buff) { }
    void RemoveBuffIcon(Buff buff, bool immediately) { }

    // The command buttons, which a unit calls while it is operated.

    void EnableAction(bool enable) { }
    void EnableAllSkill(bool enable) { }
    void EnableMagic(bool enable) { }
    void FlashAttackBtn() { }
    void FlashSkill(int index) { }

    // What it announces.

    void DispSkillName(string name) { }
    void OnKillEnemy() { }

    /// <summary>Turns the combo display to this unit and shows the count; below 2 it stops the display.</summary>
    void DrawCombo(int count) { }

    /// <returns>Where the number was placed.</returns>
    Vector3 DrawDamage(int value, int delay, Vector3 position, float scale, int hitCount, int animIndex,
        int colorIndex, bool doubled, BattleUnit? striker) => position;

    void DrawRecovery(int value, int delay, Vector3 position, int hitCount, BattleUnit? healer) { }
    void DrawMpDamage(int value, int delay, Vector3 position, int hitCount, int colorKind) { }
    void DrawMpRecovery(int value, int delay, Vector3 position) { }
    void DrawMiss(Vector3 position) { }
    void DrawCritical(Vector3 position) { }
    void DrawGuarded(Vector3 position) { }
    void DrawCancelled(Vector3 position) { }
    void DrawWeak(Vector3 position, int kind) { }
    void DrawChain(int count, Vector3 position) { }

    /// <summary>The "resisted" presentation with its sound, when one is free.</summary>
    void DrawResisted() { }
}

public sealed class QuietUnitHud : IUnitHud
{
    public static readonly QuietUnitHud Instance = new();
}
