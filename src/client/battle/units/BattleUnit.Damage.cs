/*
 * Applies the log's records of blows, death, healing and MP changes to a unit. ProcLogDamage is
 * the main path: it turns away misses, lets TakeDamage change the figures, lets React choose the
 * knock-back and posture, then goes on to death, reeling or a parry, and last draws the number.
 * Simple damage, recovery and MP records take shorter paths of their own. Battle and replay share
 * this code, so statistics and totals are skipped in playback, and new records are made only while
 * recording.
 */
using Tessary.Battle.Log;

namespace Tessary.Battle.Unit;

// The log's records of damage, death and healing, as they reach a unit. They are the same in a replay.
public abstract partial class BattleUnit
{
    /// <summary>What a hit makes it do.</summary>
    enum Reaction
    {
        None,
        Guard,
        Damage,
    }

    /// <summary>
    /// Values of a record's WeakType. A weakness to an element comes as a flag of its own, so one
    /// blow can show both popups.
    /// </summary>
    const int WeakPoint = 1, HardPoint = 2;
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
    /// Where the latest number was drawn, so that the second number of a double blow can stand
    /// above it.
    /// </summary>
    Vector3 lastDamagePos;

    Vector3 Top => GetMuzzlePosition(BulletMuzzleAim.OwnerTop);
    Vector3 Center => GetMuzzlePosition(BulletMuzzleAim.OwnerCenter);
    /// <summary>
    /// Only blows on enemies in a real battle count, so watching a replay adds nothing to the
    /// statistics.
    /// </summary>
    bool CountsDamage => !manager.IsPlayback && PartyType == PartyType.Enemy;

    public void ProcLogDamage(in BattleLog log, BattleUnit? attacker, bool suddenDeath)
    {
        // A unit off the field takes no blows, unless it is away because it was exiled.
        if (Presence is { IsAway: true, IsExiled: false }) return;
        // IsTurnedAside draws as it tests and comes first, so a miss shows even on an untouchable
        // or dead unit. Sudden death can't miss or be resisted.
        if (!suddenDeath && IsTurnedAside(log) || Death.IsUntouchable || IsDead) return;
        // A harmless blow still brings its sound, effects and reaction, but takes no HP and shows
        // no number. Units of the winning side take blows this way, sudden death included.
        var harmless = !suddenDeath && log.GetFlag(LogFlag.NoDamage) || manager.IsWinUnit(this);
        // Read before TakeDamage, to tell the blow that kills from one that lands on a unit
        // already down.
        var wasDead = !Status.IsAlive;
        if (!harmless) TakeDamage(log, attacker, suddenDeath);
        var down = !Status.IsAlive;

        // The picture stops and shakes only for blows that the led unit deals or takes.
        if (IsOperationUnit || attacker != null && attacker.IsOperationUnit)
        {
            if (log.HitStop > 0) manager.HitStop.Begin(log.HitStop, log.HitStopLevel);
            manager.CameraMng.SetShake(log.Vibration);
        }
        if (log.GetFlag(LogFlag.ResetBlockGravity))
        {
            Holds.Loosen();
            foreach (var sub in SubUnits)
                sub.Holds.Loosen();
        }

        // An attacker that has left the field struck from where its blow landed.
        var from = attacker != null ? attacker.position.x : log.Position.x;
        var reaction = React(log, down, from);
        manager.Sounds.PlaySeWithPosition(log.Se, position);
        var effectScale = IsBoss() && log.GetFlag(LogFlag.InBreak) ? BrokenBossEffectScale : 1;
        Effects.ShowHits(log.effs, log.Position.ToVector3() - Vector3.UnitZ * HitEffectLift, log.HitDir, effectScale,
            false);

        // Death begins once, with the blow that takes the last HP; later blows on the fallen can
        // only make it reel.
        if (down && !wasDead) DieOf(log, attacker, from);
        else if (reaction == Reaction.Damage) Reel(log);
        else if (reaction == Reaction.Guard) Recoil.Parry();

        if (harmless || log.GetFlag(LogFlag.NoDamagePop)) return;
        // Only the number is capped: HP and statistics have already used the full value.
        var shown = log.GetFlag(LogFlag.Clipped) ? Math.Min(log.Value, BattleConstants.DamageLimit) : log.Value;
        DrawDamage(shown, log.PopDelay, log.GetFlag(LogFlag.Critical), log.HitCount, log.Doubled, log.WeakType,
            IsOfLed(attacker) ? 1 : FriendsScale, attacker != this ? attacker : null);
    }

    /// <summary>Shows a miss or a resistance; true when that is all there is to the hit.</summary>
    bool IsTurnedAside(in BattleLog log)
    {
        if (DrawMiss(log)) return true;
        if (!log.GetFlag(LogFlag.Resisted)) return false;
        Hud.DrawResisted();
        // A resisted blow goes on after its popup, unless the record also says that it does no
        // damage.
        return log.GetFlag(LogFlag.NoDamage);
    }

    void TakeDamage(in BattleLog log, BattleUnit? attacker, bool suddenDeath)
    {
        var (critical, guarded,
            weak) = (log.GetFlag(LogFlag.Critical), log.GetFlag(LogFlag.Guarded), log.GetFlag(LogFlag.Weak));
        if (Status.IsAlive && suddenDeath)
        {
            // Takes whatever HP is left, whatever the record's value, and isn't collected as
            // damage.
            DecHp(Status.GetHp(), false);
        }
        else if (Status.IsAlive)
        {
            DecHp(log.Value, log.GetFlag(LogFlag.SaveLife));
            if (CountsDamage) Statistics.CollectDamage(DressOf(attacker), log.Value, weak, critical, guarded);
        }
        if (log.Value > 0 && !guarded) Rindle.FlashHit(IsBoss() || manager.IsArena ? Blush : 1);
        // A boss strikes with the face that goes with it.
        if (log.Value > 0 && !(IsBoss() && nowState == UnitState.Main)) Rindle.Wince();
        if (log.Value > 0) Party.AddSummonPointByDamage(this);
        // Credited to the side opposing the unit that was hit, whoever struck.
        if (!manager.IsPlayback) AddToTotals(GetOpponentParty().UserIndex, log.Value);

        if (critical && IsOfLed(attacker)) Hud.DrawCritical(Top);
        if (guarded && IsOfLed(attacker)) Hud.DrawGuarded(Center);
        if (weak) Hud.DrawWeak(Top, WeakElementPopup);
        if (log.WeakType == WeakPoint) Hud.DrawWeak(Top, WeakPointPopup);
        ProcCombo();
        // The seed comes from the record and isn't drawn here, so battle and replay share out the
        // ether from the same one.
        EtherDrop.Share(this, log.Ether * Point, (uint)log.ActionRandSeed, attacker, log.ActionID);

        // Asked again, because the loss above may have killed it; the dead lose no vit or guard
        // shield.
        if (Status.IsAlive)
        {
            // DecVit changes the vit and so comes last: it isn't reached during a break, or when
            // Breaks forbids it.
            if (!Break.IsOn && manager.Breaks.CanDecrementVit(this) && Status.DecVit(log.VitDamage))
                manager.Breaks.OnEmptyVit(this, log.skillGuid);
            Status.DecGuardShield(log.GSDamage);
        }
        HitCounts.KeepCombo();
        if (log.GetFlag(LogFlag.InBreak)) manager.Breaks.AddDamageInBreak(this, log.Value);
    }

    /// <summary>The led unit does it or takes it; where nobody is led, all count as much.</summary>
    bool IsOfLed(BattleUnit? attacker) =>
        IsOperationUnit || attacker == null || attacker.IsOperationUnit || manager.OperationUnit == null;

    static int? DressOf(BattleUnit? unit) => unit != null ? unit.Status.UnitDressID : null;

    static void AddToTotals(int side, int damage)
    {
        BattleData.TotalHits[side]++;
        BattleData.TotalDamages[side] += damage;
        BattleData.MaxDamages[side] = Math.Max(BattleData.MaxDamages[side], damage);
    }

    /// <summary>Knocks it back and turns it to its attacker, unless something lets it stand.</summary>
    Reaction React(in BattleLog log, bool down, int from)
    {
        // A guard doesn't hold against the blow that kills: the reaction is then Damage.
        var guards = log.GetFlag(LogFlag.Guarded) && !down;
        if (guards) Recoil.RaiseGuard();
        var stands = Holds.IsPulled || manager.SkillTurns.IsBlocker(this) || manager.Specials.IsUser(this)
            || !log.GetFlag(LogFlag.DirectHit);
        // A dying unit is thrown even if it would otherwise stand, but when CheckForcedMove
        // refuses, nothing moves it.
        if (!CheckForcedMove() || stands && !down) return Reaction.None;

        if (log.KnockBack.isNotZero)
        {
            MoveClear();
            mover.damageVec = log.KnockBack;
        }
        // Must be set before Reel and DieOf, which come after React; the record of a death takes
        // its time from here.
        Recoil.ReelTime = guards ? BattleConstants.GuardFrames : log.DamageTime;
        BreakMagic();
        ChangeDirection(BattleUtils.ConvertToDirection(from - position.x), true);
        return guards ? Reaction.Guard : Reaction.Damage;
    }

    void Reel(in BattleLog log)
    {
        if (Recoil.Reel(log.GetFlag(LogFlag.NormalDamage))) OnReceivedDamage(log.GetFlag(LogFlag.Critical));
    }

    void DieOf(in BattleLog log, BattleUnit? attacker, int from)
    {
        // A blow without an attacker from its very own place gives no side, so it falls against
        // the way it faces.
        Death.Direction = attacker == null && from == position.x
            ? BattleUtils.OppositDir(Direction)
            : BattleUtils.ConvertToDirection(from - position.x);
        // Marked before Begin, so that the death is known as temporary from its start.
        if (log.GetFlag(LogFlag.Resurrect)) Death.IsTemporary = true;
        Death.Begin(attacker, log.skillGuid, log.DamageTime);
        if (!manager.IsPlayback) Statistics.CollectFinish(log.GetFlag(LogFlag.InBreak), log.GetFlag(LogFlag.InSpecial));
        if (manager.IsRecording) manager.LogMng.CreateDeadLog(this, attacker, log.skillGuid, Recoil.ReelTime);
        Reel(log);
    }

    /// <summary>A replay makes sure that who died in the battle dies in it, too.</summary>
    public void ProcLogDead(BattleUnit? attacker, int dieSkillGuid, int damageTime)
    {
        // Does nothing when the replayed blows have already killed it.
        if (!Status.IsAlive) return;
        DecHp(Status.GetHp(), false);
        Death.Begin(attacker, dieSkillGuid, damageTime);
        // A unit already in the Damage state isn't made to reel a second time.
        if (nowState != UnitState.Damage) Recoil.Reel(allowsCounter: false);
    }

    /// <summary>Damage without a blow, such as poison's.</summary>
    public void ProcLogSimpleDamage(in BattleLog log)
    {
        if (!Status.IsAlive || manager.IsWinUnit(this)) return;
        DecHp(log.Value, log.GetFlag(LogFlag.SaveLife));
        if (!Status.IsAlive)
        {
            if (nowState != UnitState.Damage) ReserveNextState(UnitState.Damage);
            if (log.GetFlag(LogFlag.Resurrect)) Death.IsTemporary = true;
            Death.Begin(null, 0, Recoil.ReelTime);
        }
        // The HP is gone by now: the flag holds back only the summon points, the statistics and
        // the number.
        if (log.GetFlag(LogFlag.NoDamage)) return;
        if (log.Value > 0) Party.AddSummonPointByDamage(this);
        if (CountsDamage)
            Statistics.CollectDamage(null, log.Value, log.GetFlag(LogFlag.Weak), log.GetFlag(LogFlag.Critical), false);
        DrawDamage(log.Value, log.PopDelay, false, 0, false, 0, 1, null);
    }

    /// <param name="force">Heals the dead, too.</param>
    public void ProcLogRecovery(in BattleLog log, BattleUnit? subject, bool force)
    {
        // Once resurrection is forbidden, the losing side can't be healed, even by force. In the
        // Win state that is the enemies, in any other the players.
        var hasLost = manager.IsForbidResurrect()
            && manager.IsBattleState(BattleManager.BattleStateType.Win) != IsPlayers;
        // DrawMiss comes last, so no miss is drawn over a unit that couldn't be healed anyway.
        if (!Status.IsAlive && !force || hasLost || DrawMiss(log)) return;
        AddHp(log.Value);
        if (!manager.IsPlayback && IsPlayers) Statistics.CollectHeal(DressOf(subject), log.Value);
        PlayTouch(log);
        if (log.GetFlag(LogFlag.Critical)) Hud.DrawCritical(Top);
        Hud.DrawRecovery(log.Value, log.PopDelay, Top, log.HitCount, subject);
        HitCounts.KeepHeals();
    }

    public void ProcLogDrain(in BattleLog log) => ProcLogRecovery(log, null, false);

    public void ProcLogMpDamage(in BattleLog log)
    {
        const int MpLossColor = 5;
        if (!Status.IsAlive || DrawMiss(log)) return;
        // MP is kept in units of Point: the stored amount is multiplied, while the number drawn is
        // the record's own.
        DecMp(log.Value * Point);
        PlayTouch(log);
        Hud.DrawMpDamage(log.Value, 0, Top, 0, MpLossColor);
    }

    public void ProcLogMpRecovery(in BattleLog log, bool force)
    {
        if (!Status.IsAlive && !force || DrawMiss(log)) return;
        AddMp(log.Value * Point);
        PlayTouch(log);
        Hud.DrawMpRecovery(log.Value, 0, Top);
    }

    /// <summary>The sound and effects of what touches it without a blow.</summary>
    void PlayTouch(in BattleLog log)
    {
        manager.Sounds.PlaySeWithPosition(log.Se, position);
        Effects.ShowHits(log.effs, Vector3.Zero, log.HitDir, 1, true);
    }

    void ProcCombo()
    {
        HitCounts.AddToCombo();
        if (CountsDamage) Statistics.CollectComboCount(HitCounts.Combo);
        // The count is shown only for the enemy that the led unit is aiming at, though every blow
        // adds to it.
        if (Status.Owner == OwnerType.Enemy && manager.OperationUnit != null
            && manager.OperationUnit.TargetUnit == this)
            CheckDrawCombo();
    }

    public void CheckDrawCombo() => Hud.DrawCombo(HitCounts.Combo);

    /// <summary>
    /// Draws as well as answers, so its place in a condition decides when the popup appears.
    /// </summary>
    bool DrawMiss(in BattleLog log)
    {
        if (log.GetFlag(LogFlag.Miss)) Hud.DrawMiss(Top);
        return log.GetFlag(LogFlag.Miss);
    }

    internal void DrawCancel() => Hud.DrawCancelled(Center);

    /// <param name="doubled">The second number of one blow, which stands above the first.</param>
    void DrawDamage(int damage, int delay, bool critical, int hitCount, bool doubled, int weakType, float size,
        BattleUnit? striker)
    {
        const int PlainColor = 0, AllyColor = 1, CriticalColor = 4;
        const int PlainPop = 0, CriticalPop = 1, AllyPop = 2;
        // The factors multiply: a critical blow by a friend on a weak point gives 0.6 * 1.4 * 1.3
        // = 1.092, and as a second number 0.85 of that, about 0.93.
        var scale = size * (critical ? 1.4f : 1) * weakType switch { WeakPoint => 1.3f, HardPoint => 0.7f, _ => 1 };
        if (doubled) scale *= 0.85f;
        // The lift grows as the number shrinks: at a scale of 0.85 it is about 1.18. It builds on
        // the number drawn just before, so the first of the pair must come first.
        var place = doubled ? lastDamagePos + Vector3.UnitY / scale : Center;
        // On the players' side a critical blow changes only the size, not the colour or the pop.
        var (color, pop) = IsPlayers ? (AllyColor, AllyPop)
            : critical ? (CriticalColor, CriticalPop) : (PlainColor, PlainPop);
        lastDamagePos = Hud.DrawDamage(damage, delay, place, scale, hitCount, pop, color, doubled, striker);
    }

    /// <summary>
    /// Called from Reel, and only when Recoil.Reel returns true, so not for every blow that does
    /// damage.
    /// </summary>
    protected virtual void OnReceivedDamage(bool critical) { }
}
