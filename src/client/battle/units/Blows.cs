/*
 * Applies the battle log's records of damage and death to one unit, in the live battle and in a
 * replay alike. A blow is first sifted for misses and resistance, then costs HP, then picks a
 * reaction, and last begins the death or the reeling and draws the number. That order matters:
 * death is found by comparing the unit before and after the HP loss, and the reaction sets the
 * reel time that the later steps use. Damage without a blow takes a shorter path with no knockback
 * or hit effects. What feeds the statistics is left out during playback.
 */
using Tessary.Battle.Log;
using static Tessary.Battle.Unit.BattleUnit;

namespace Tessary.Battle.Unit;

/// <summary>
/// What the log's records of damage and death do to a unit, and what is seen and heard of it. In a replay it is the
/// same.
/// </summary>
public sealed class Blows(BattleUnit unit)
{
    /// <summary>
    /// How the body answers a blow. None leaves its movement alone, but the sounds, effects and
    /// damage number still follow.
    /// </summary>
    enum Reaction { None, Guard, Damage }

    const int WeakPoint = 1, HardPoint = 2;
    /// <summary>
    /// What the HUD is told, numbered apart from the log's weak types above: a log value of 1 is
    /// drawn as popup 2.
    /// </summary>
    const int WeakElementPopup = 1, WeakPointPopup = 2;

    /// <summary>Hit effects are drawn this far in front of where the blow landed.</summary>
    const float HitEffectLift = 0.5f;

    const float BrokenBossEffectScale = 1.5f;

    /// <summary>
    /// A boss fills the picture and is hit all the time: it only blushes. So do all in the arena, where red is a side.
    /// </summary>
    const float Blush = 0.4f;

    /// <summary>The numbers of what the led unit neither does nor takes are smaller.</summary>
    const float FriendsScale = 0.6f;

    /// <summary>
    /// Where the last number was drawn, kept so that the second number of a doubled blow can be
    /// stacked on it.
    /// </summary>
    Vector3 lastNumber;

    BattleManager Battle => unit.manager;
    BattleUnitStatus Status => unit.Status;
    IUnitHud Hud => unit.Hud;
    bool CountsDamage => !Battle.IsPlayback && unit.PartyType == PartyType.Enemy;

    static BattleDataInfo Totals => DataManager.Instance.BattleDataInfo;
    static BattleInfo Statistics => Totals.WaveBattleInfo;

    public void ProcLogDamage(in BattleLog log, BattleUnit? attacker, bool suddenDeath)
    {
        if (unit.Presence is { IsAway: true, IsExiled: false }) return;
        // The miss or resistance is drawn while this condition is evaluated, so it shows even on a
        // unit that the later checks then spare. Sudden death skips that test, but not the other
        // two.
        if (!suddenDeath && IsTurnedAside(log, attacker) || unit.Death.IsUntouchable || unit.IsDead) return;
        var harmless = !suddenDeath && log.GetFlag(LogFlag.NoDamage) || Battle.IsWinUnit(unit);
        // Taken before the HP loss. A unit already at zero HP can still be hit, and its death must
        // not begin a second time; such a blow can only make it reel again.
        var wasDead = !Status.IsAlive;
        if (!harmless) TakeDamage(log, attacker, suddenDeath);
        var down = !Status.IsAlive;

        if (unit.IsOperationUnit || attacker != null && attacker.IsOperationUnit)
        {
            if (log.HitStop > 0) Battle.HitStop.Begin(log.HitStop, log.HitStopLevel);
            Battle.CameraMng.Shakes.Hit(log.Vibration);
        }
        if (log.GetFlag(LogFlag.ResetBlockGravity))
        {
            unit.Holds.Loosen();
            foreach (var sub in unit.SubUnits) sub.Holds.Loosen();
        }

        // An attacker that has left the field struck from where its blow landed.
        var from = attacker != null ? attacker.position.x : log.Position.x;
        var reaction = React(log, down, from);
        Battle.Sounds.PlaySeWithPosition(log.Se, unit.position);
        var effectScale = unit.IsBoss() && log.GetFlag(LogFlag.InBreak) ? BrokenBossEffectScale : 1;
        unit.Effects.ShowHits(log.effs, log.Position.ToVector3() - Vector3.UnitZ * HitEffectLift, log.HitDir,
            effectScale, false);

        if (down && !wasDead) DieOf(log, attacker, from);
        else if (reaction == Reaction.Damage) Reel(log);
        else if (reaction == Reaction.Guard) unit.Recoil.Parry();

        if (harmless || log.GetFlag(LogFlag.NoDamagePop)) return;
        // The limit applies to the number on the screen. HP, totals and statistics have already
        // used the full value.
        var shown = log.GetFlag(LogFlag.Clipped) ? Math.Min(log.Value, BattleConstants.DamageLimit) : log.Value;
        DrawDamage(shown, log.PopDelay, log.GetFlag(LogFlag.Critical), log.HitCount, log.Doubled, log.WeakType,
            IsOfLed(attacker) ? 1 : FriendsScale, attacker != unit ? attacker : null);
    }

    /// <summary>Shows a miss or a resistance; true when that is all there is to the hit.</summary>
    bool IsTurnedAside(in BattleLog log, BattleUnit? attacker)
    {
        if (log.GetFlag(LogFlag.Miss))
        {
            if (IsOfLed(attacker)) Hud.DrawMiss(unit.Top);
            return true;
        }
        if (!log.GetFlag(LogFlag.Resisted)) return false;
        Hud.DrawResisted();
        // A resisted blow that still does damage returns false and goes on like any other.
        return log.GetFlag(LogFlag.NoDamage);
    }

    void TakeDamage(in BattleLog log, BattleUnit? attacker, bool suddenDeath)
    {
        var critical = log.GetFlag(LogFlag.Critical);
        var guarded = log.GetFlag(LogFlag.Guarded);
        var weak = log.GetFlag(LogFlag.Weak);
        // Sudden death takes whatever HP are left, whatever the log's value, and isn't collected
        // as damage in the statistics. The steps below still go by the log's value.
        if (Status.IsAlive && suddenDeath)
        {
            unit.DecHp(Status.GetHp(), false);
        }
        else if (Status.IsAlive)
        {
            unit.DecHp(log.Value, log.GetFlag(LogFlag.SaveLife));
            if (CountsDamage) Statistics.CollectDamage(UnitIdOf(attacker), log.Value, weak, critical, guarded);
        }
        if (log.Value > 0) ShowPain(guarded);
        if (log.Value > 0) unit.Party.AddSummonPointByDamage(unit);
        // Indexed by the side that dealt the damage, hence the opponent's index and not the unit's
        // own.
        if (!Battle.IsPlayback) AddToTotals(unit.GetOpponentParty().UserIndex, log.Value);

        if (critical && IsOfLed(attacker)) Hud.DrawCritical(unit.Top);
        if (guarded && IsOfLed(attacker)) Hud.DrawGuarded(unit.Center);
        if (weak) Hud.DrawWeak(unit.Top, WeakElementPopup);
        if (log.WeakType == WeakPoint) Hud.DrawWeak(unit.Top, WeakPointPopup);
        CountCombo();
        EtherDrop.Share(unit, log.Ether * Point, (uint)log.ActionRandSeed, attacker, log.ActionID);

        // Asked again because the HP loss above may have killed it: a dead unit can't be broken
        // and its guard doesn't wear.
        if (Status.IsAlive)
        {
            if (!unit.Break.IsOn && Battle.Breaks.CanDecrementVit(unit) && Status.DecVit(log.VitDamage))
                Battle.Breaks.OnEmptyVit(unit, log.skillGuid);
            Status.Guard.Wear(log.GSDamage);
        }
        unit.HitCounts.KeepCombo();
        // Goes by the log's flag and not by the unit's present state, which the lines above may
        // just have changed.
        if (log.GetFlag(LogFlag.InBreak)) Battle.Breaks.AddDamageInBreak(unit, log.Value);
    }

    void ShowPain(bool guarded)
    {
        if (!guarded) unit.Rindle.FlashHit(unit.IsBoss() || Battle.IsArena ? Blush : 1);
        // A boss strikes with the face that goes with it.
        if (!unit.IsBoss() || unit.nowState != UnitState.Main) unit.Rindle.Wince();
    }

    /// <summary>The led unit does it or takes it; where nobody is led, all count as much.</summary>
    bool IsOfLed(BattleUnit? attacker) =>
        unit.IsOperationUnit || attacker == null || attacker.IsOperationUnit || Battle.OperationUnit == null;

    static void AddToTotals(int side, int damage)
    {
        Totals.TotalHits[side]++;
        Totals.TotalDamages[side] += damage;
        Totals.MaxDamages[side] = Math.Max(Totals.MaxDamages[side], damage);
    }

    void CountCombo()
    {
        unit.HitCounts.AddToCombo();
        if (CountsDamage) Statistics.CollectComboCount(unit.HitCounts.Combo);
        if (Status.Owner == OwnerType.Enemy && Battle.OperationUnit != null && Battle.OperationUnit.TargetUnit == unit)
            Hud.DrawCombo(unit.HitCounts.Combo);
    }

    /// <summary>Knocks it back and turns it to its attacker, unless something lets it stand.</summary>
    Reaction React(in BattleLog log, bool down, int from)
    {
        var guards = log.GetFlag(LogFlag.Guarded) && !down;
        if (guards) unit.Recoil.RaiseGuard();
        var stands = unit.Holds.IsPulled || Battle.SkillTurns.IsBlocker(unit) || Battle.Specials.IsUser(unit)
            || !log.GetFlag(LogFlag.DirectHit);
        // A killing blow moves even a unit that would stand, but not one that fails the forced
        // move check. A guard raised above stays raised either way.
        if (!unit.CheckForcedMove() || stands && !down) return Reaction.None;

        if (log.KnockBack.isNotZero)
        {
            unit.MoveClear();
            unit.mover.damageVec = log.KnockBack;
        }
        unit.Recoil.ReelTime = guards ? BattleConstants.GuardFrames : log.DamageTime;
        unit.Intent.BreakMagic();
        unit.ChangeDirection(BattleUtils.ConvertToDirection(from - unit.position.x), true);
        return guards ? Reaction.Guard : Reaction.Damage;
    }

    void Reel(in BattleLog log)
    {
        if (unit.Recoil.Reel(log.GetFlag(LogFlag.NormalDamage))) unit.OnReceivedDamage(log.GetFlag(LogFlag.Critical));
    }

    void DieOf(in BattleLog log, BattleUnit? attacker, int from)
    {
        var death = unit.Death;
        // With no attacker and a blow landing at the unit's own x, the difference is 0 and tells
        // no side, so the blow is taken to come from behind.
        death.Direction = attacker == null && from == unit.position.x
            ? BattleUtils.OppositDir(unit.Direction)
            : BattleUtils.ConvertToDirection(from - unit.position.x);
        // Promised before the death begins, because beginning it already reports the fall to the
        // verdict.
        if (log.GetFlag(LogFlag.Resurrect)) unit.Revival.IsPromised = true;
        death.Begin(attacker, log.skillGuid, log.DamageTime);
        if (!Battle.IsPlayback) Statistics.CollectFinish(log.GetFlag(LogFlag.InBreak), log.GetFlag(LogFlag.InSpecial));
        // Written after the death has begun, which sets the reel time that is recorded here.
        if (Battle.IsRecording) Battle.LogMng.CreateDeadLog(unit, attacker, log.skillGuid, unit.Recoil.ReelTime);
        Reel(log);
    }

    /// <summary>A replay makes sure that who died in the battle dies in it, too.</summary>
    public void ProcLogDead(BattleUnit? attacker, int dieSkillGuid, int damageTime)
    {
        // Does nothing if the replayed blow has already killed the unit, so the death isn't begun
        // twice.
        if (!Status.IsAlive) return;
        unit.DecHp(Status.GetHp(), false);
        unit.Death.Begin(attacker, dieSkillGuid, damageTime);
        if (unit.nowState != UnitState.Damage) unit.Recoil.Reel(allowsCounter: false);
    }

    /// <summary>Damage without a blow, such as poison's.</summary>
    public void ProcLogSimpleDamage(in BattleLog log)
    {
        if (!Status.IsAlive || Battle.IsWinUnit(unit)) return;
        unit.DecHp(log.Value, log.GetFlag(LogFlag.SaveLife));
        if (!Status.IsAlive)
        {
            if (unit.nowState != UnitState.Damage) unit.ReserveNextState(UnitState.Damage);
            if (log.GetFlag(LogFlag.Resurrect)) unit.Revival.IsPromised = true;
            // No attacker and no skill are named, and the reel time is handed back unchanged.
            unit.Death.Begin(null, 0, unit.Recoil.ReelTime);
        }
        // Read after the HP are taken: here the flag holds back the summon points, the statistics
        // and the number, not the loss.
        if (log.GetFlag(LogFlag.NoDamage)) return;
        if (log.Value > 0) unit.Party.AddSummonPointByDamage(unit);
        if (CountsDamage)
            Statistics.CollectDamage(null, log.Value, log.GetFlag(LogFlag.Weak), log.GetFlag(LogFlag.Critical), false);
        DrawDamage(log.Value, log.PopDelay, false, 0, false, 0, 1, null);
    }

    /// <param name="doubled">The second number of one blow, which stands above the first.</param>
    void DrawDamage(int damage, int delay, bool critical, int hitCount, bool doubled, int weakType, float size,
        BattleUnit? striker)
    {
        const int PlainColor = 0, AllyColor = 1, CriticalColor = 4;
        const int PlainPop = 0, CriticalPop = 1, AllyPop = 2;
        // The factors multiply: a friend's critical hit on a weak point gives 0.6 * 1.4 * 1.3 =
        // 1.092, and as a second number 0.85 of that, about 0.93.
        var scale = size * (critical ? 1.4f : 1) * weakType switch { WeakPoint => 1.3f, HardPoint => 0.7f, _ => 1 };
        if (doubled) scale *= 0.85f;
        // Dividing by the scale lifts a smaller number further: at 0.85 it stands about 1.18 above
        // the first, which must have been drawn just before.
        var place = doubled ? lastNumber + Vector3.UnitY / scale : unit.Center;
        // The players' side comes first: a critical hit on one of them keeps the ally colour and
        // pop, and shows in the size alone.
        var (color, pop) = unit.IsPlayers ? (AllyColor, AllyPop)
            : critical ? (CriticalColor, CriticalPop) : (PlainColor, PlainPop);
        lastNumber = Hud.DrawDamage(damage, delay, place, scale, hitCount, pop, color, doubled, striker);
    }
}
