/*
 * Turns each record of the battle log into its effect on units, skills, timelines, bullets and
 * films. Apply is the only entry: it resolves the record's two unit codes, deals with records that
 * concern the battle as a whole, and then lets ApplyTo act on the target unit. In playback, Replay
 * comes first and carries out what a live battle does directly, split into layers, movement,
 * skills and bullets. The class keeps no state of its own; things are looked up by the ids in the
 * record at the moment it is applied, so records must come after those that create what they refer
 * to.
 */
using Ovrane.Timeline;
using Tessary.Battle.Bullet;
using Tessary.Battle.Log;
using static Tessary.Battle.BattleManager;

namespace Tessary.Battle;

/// <summary>
/// The one place where a record of the log takes effect. One whose unit, skill or timeline is gone has none.
/// </summary>
public sealed class LogEffects(BattleManager battle)
{
    static BulletManager Bullets => BulletManager.Instance;
    static BattleDataInfo Progress => DataManager.Instance.BattleDataInfo;

    /// <summary>
    /// The first chain takes one branch only, so in playback Auto and ChangeUnit records do nothing
    /// here: they go to Replay, which has no case for them. ApplyTo then runs whichever branch was
    /// taken, so a type given a case both there and in Replay would take effect twice in playback.
    /// </summary>
    public void Apply(in BattleLog log)
    {
        var target = GetLogTargetUnit(log._TargUnit);
        var related = GetLogTargetUnit(log._RelatedUnit);
        if (log.Type == BtlLogType.ShowPassive) ProcLogShowPassive(log);
        else if (battle.IsPlayback) Replay(log, target, related);
        else if (log.Type == BtlLogType.Auto) ProcLogAuto(log);
        else if (log.Type == BtlLogType.ChangeUnit)
            battle.Leadership.Change(target, zoomMode: (log.Value & 1) != 0, noFocus: false);
        if (target != null) ApplyTo(target, related, log);
    }

    /// <summary>
    /// The code packs a unit id and a sub-unit id; the third decoded part isn't needed here. The
    /// result is null when the battle has no unit of that id, and callers treat that as no unit.
    /// </summary>
    BattleUnit? GetLogTargetUnit(ushort code)
    {
        BattleLog.DecodeUnit(code, out var uid, out var subUnitId, out _);
        return battle.FindUnit(uid) is { } unit ? unit.GetSubUnit(subUnitId) : null;
    }

    /// <summary>What reaches a unit through the log in a live battle and in its replay alike.</summary>
    void ApplyTo(BattleUnit unit, BattleUnit? related, in BattleLog log)
    {
        // A case whose condition fails does nothing, as there is no default: an ActionDecision
        // with an unknown skill id is dropped without a word.
        switch (log.Type)
        {
            case BtlLogType.TargetChange: unit.Aim.ChooseTarget(related); break;
            case BtlLogType.ActionDecision when battle.SkillIds.Find(log.SkillRuid) is { } skill:
                unit.Intent.LogApplyActionDecision(related, skill, log.SkillPuid, log.ActionRandSeed, log.IgnoreCost);
                break;
            case BtlLogType.Magic when battle.SkillIds.Find(log.SkillRuid) is { } magic:
                unit.ReservedMagic.ProcLog(related, magic, log.SkillPuid, log.ActionRandSeed);
                break;
            case BtlLogType.ChangeUnitState: unit.ReserveNextState((BattleUnit.UnitState)log.Value); break;
            case BtlLogType.Move: unit.Movement.ProcLogMove(log, related); break;
            // The skill comes from the unit's party, not from the record's skill id, so the record
            // has no effect for a party that isn't a PlayerParty or has no summon skill. The film
            // gets no target and starts with no frames skipped.
            case BtlLogType.Summon when unit.Party is PlayerParty { SummonSkill: { } summon }:
                ReserveMovie(summon, log, unit, null, 0);
                break;
            case BtlLogType.Special when !battle.IsBattleJudged(): battle.Specials.Push(unit); break;
            case BtlLogType.Counter: unit.Counter.ProcLog(related, unit.Status.NormalAttack, log.Value); break;
            case BtlLogType.Attract when related != null: ProcLogAttract(log, unit, related); break;
            case BtlLogType.Damage: unit.Blows.ProcLogDamage(log, related, false); break;
            case BtlLogType.SuddenDeath: unit.Blows.ProcLogDamage(log, related, true); break;
            case BtlLogType.SimpleDamage: unit.Blows.ProcLogSimpleDamage(log); break;
            case BtlLogType.Heal: unit.ProcLogRecovery(log, related, false); break;
            // Shares the handler of Heal, but passes no related unit even if the record names one.
            case BtlLogType.Drain: unit.ProcLogRecovery(log, null, false); break;
            case BtlLogType.Resurrect: unit.Revival.ProcLogResurrect(log); break;
            case BtlLogType.AddBadStatus: unit.ProcLogBadStatus(log); break;
            case BtlLogType.RemoveBadStatus: unit.Status.RecoveryBadStatus((BadStatusType)log.Value); break;
            case BtlLogType.Buff: unit.ProcLogBuff(log, related); break;
            case BtlLogType.BuffTime: unit.ProcLogBuffTime(log); break;
            case BtlLogType.MpDamage or BtlLogType.SimpleMpDamage: unit.ProcLogMpDamage(log); break;
            case BtlLogType.MpHeal: unit.ProcLogMpRecovery(log); break;
            case BtlLogType.EffTimeline: unit.EffectTimelines.ProcLog(log, related); break;
            case BtlLogType.EditParam: unit.ProcLogEditParam(log); break;
            case BtlLogType.EditSp: unit.ProcLogEditSp(log); break;
            case BtlLogType.EditEther: unit.ProcLogEditEther(log); break;
            case BtlLogType.AddFlag: unit.ProcLogAddFlag(log, related); break;
        }
    }

    /// <summary>What a live battle does at once, and notes for its replay only.</summary>
    void Replay(in BattleLog log, BattleUnit? target, BattleUnit? related)
    {
        // Layer and Finish records are sorted out before the target is checked, since they may
        // name no unit. The range test relies on the order in which BtlLogType declares its
        // members; one inserted between these two would be sent to ReplayLayer.
        if (log.Type is >= BtlLogType.TLChildLyr and <= BtlLogType.TLStopCondLyr) ReplayLayer(log, target, related);
        else if (log.Type == BtlLogType.Finish) ReplayFinish(log);
        else if (target != null) ReplayUnit(log, target, related);
    }

    void ReplayUnit(in BattleLog log, BattleUnit unit, BattleUnit? related)
    {
        switch (log.Type)
        {
            // Also a range over the enum's order. ReplayMove names its types singly, so a new one
            // within the range would arrive there and do nothing.
            case >= BtlLogType.StartMove and <= BtlLogType.StepMove: ReplayMove(log, unit); break;
            case BtlLogType.SkillStandby or BtlLogType.SkillMain: ReplaySkill(log, unit, related); break;
            case BtlLogType.Dead: unit.Blows.ProcLogDead(related, log.GetInt(0), log.GetInt(1)); break;
            case BtlLogType.UnitStats: unit.Status.ApplyLogUnitStatus(log.intv); break;
            case BtlLogType.CancelCast: unit.Intent.LogApplyCancelCast(log.SkillPuid); break;
            case BtlLogType.GenerateBullet: ReplayBullet(log, unit, related); break;
            case BtlLogType.BulletHit when Bullets.GetBulletByBUID(log.GetInt(1)) is { } bullet:
                bullet.OnBulletHitLog(unit); break;
            case BtlLogType.RemoveBuff: unit.ProcLogRemoveBuff(log.Value); break;
        }
    }

    static void ReplayMove(in BattleLog log, BattleUnit unit)
    {
        // What this value means depends on the type: a unit state for StartMove and EndMove, a
        // plain number for Position, and unused for StepMove. A record without a movement vector
        // counts as a zero vector.
        var value = log.GetPosition(out var place, out var option);
        var vector = log.GetMoveVec()?.ToIntVector() ?? default;
        switch (log.Type)
        {
            case BtlLogType.StartMove:
                unit.ReplayedWalk.ApplyProcStartMove(place, vector, (BattleUnit.UnitState)value, option); break;
            case BtlLogType.Position: unit.ReplayedWalk.ApplyProcMovePosition(place, vector, value, false); break;
            case BtlLogType.EndMove: unit.ReplayedWalk.ApplyProcEndMove(place, (BattleUnit.UnitState)value); break;
            case BtlLogType.StepMove: unit.ReplayedWalk.ApplyProcStepMove(place, vector); break;
        }
    }

    void ReplaySkill(in BattleLog log, BattleUnit unit, BattleUnit? target)
    {
        if (battle.IsBattleJudged() || battle.SkillIds.Find(log.SkillRuid) is not { } skill) return;
        var isMain = log.Type == BtlLogType.SkillMain;
        unit.Performance.ApplyLogSkill(skill, isMain, target, log);
        // Only the main part of a skill orders its film, so a standby record followed by a main
        // one orders it once.
        if (isMain && skill.Mst.MovieResourceID != 0) ReserveMovie(skill, log, unit, target, log.SkillSkipFrame);
    }

    void ReplayBullet(in BattleLog log, BattleUnit shooter, BattleUnit? target)
    {
        // The clip is found in three steps, from timeline to layer to clip, and no bullet appears
        // if any of them is gone or the clip is of another kind.
        if (battle.TimeLineMng.FindPlayerByPUID(log.GetInt(0)) is not { } processor
            || processor.FindPlayerByIID(log.GetInt(1)) is not { } player
            || player.FindClipByGUID(log.GetInt(2)) is not TLBulletClip clip)
            return;
        var param = new BulletCreateParam
        {
            target = target, skillMst = processor.SkillMst, skillLv = processor.SkillLv, processor = processor,
        };
        // Completes the parameters set above from the record. The sub-unit comes back as a code in
        // the same form as the record's own units, with 0 for none.
        log.ToBulletCreateParam(ref param, out var subUnit);
        if (subUnit != 0) param.subUnit = GetLogTargetUnit((ushort)subUnit);
        processor.OnCreateBullet(player, Bullets.PlayBulletEvent(clip, shooter, param), clip);
    }

    void ReplayLayer(in BattleLog log, BattleUnit? target, BattleUnit? related)
    {
        if (battle.TimeLineMng.FindPlayerByPUID(log.GetInt(0)) is not { } processor) return;
        // May be null, which only the layer cases mind. For TLStop and TLStopCondLyr slot 1 holds
        // a flag instead of a layer id, so they don't use what is found here.
        var player = processor.FindPlayerByIID(log.GetInt(1));
        switch (log.Type)
        {
            case BtlLogType.TLStop: processor.StopTimeline(IsSet(log, 1), true); break;
            case BtlLogType.TLStopCondLyr: processor.StopConditionalLayer(log.str ?? "", IsSet(log, 1), true); break;
            case BtlLogType.TLStopLyr when player is not null: processor.StopLayer(player, IsSet(log, 2), true); break;
            case BtlLogType.TLStartCondLyr when player is not null:
                processor.StartConditionalLayer(player, log.str ?? "", IsSet(log, 3), target, log.GetInt(2));
                break;
            // The clip is searched for in the whole timeline, not just in the parent layer, and a
            // target unit is required.
            case BtlLogType.TLChildLyr
                when player is not null && target != null && processor.FindClipByGUID(log.GetInt(3)) is { } clip:
                log.GetLayerInfo(out var layer);
                processor.CreateChildLayerPlayback(player, log.GetInt(2), clip, log.GetInt(4), log.GetInt(5),
                    layer, target, related);
                break;
        }

        // Only the lowest bit counts: 1 and 3 are set, 0 and 2 are not.
        static bool IsSet(in BattleLog log, int slot) => (log.GetInt(slot) & 1) != 0;
    }

    void ReplayFinish(in BattleLog log)
    {
        // A Finish that belongs to another wave is ignored, as is one that comes once the battle
        // has been judged.
        if (log.GetInt(0) != battle.WaveCount || battle.IsBattleJudged()) return;
        battle.Replay.End((BattleStateType)log.GetInt(1));
    }

    void ReserveMovie(BattleSkill skill, in BattleLog log, BattleUnit unit, BattleUnit? target, int skipFrame) =>
        battle.Films.Order(unit, target,
            new() { skill = skill, puid = log.SkillPuid, randSeed = log.ActionRandSeed, skipFrame = skipFrame });

    void ProcLogAttract(in BattleLog log, BattleUnit unit, BattleUnit puller)
    {
        if (battle.TimeLineMng.FindPlayerByPUID(log.GetInt(0)) is not { } processor
            || processor.FindClipByGUID(log.GetInt(1)) is not TLGeneralClip clip)
            return;
        // Slot 2 is 0 when no bullet does the pulling.
        var bullet = log.GetInt(2) == 0 ? null : Bullets.GetBulletByBUID(log.GetInt(2));
        unit.Holds.ProcLogAttract(processor.familyGuid, puller, clip, bullet, log.GetAttractPosition());
    }

    void ProcLogAuto(in BattleLog log)
    {
        // Reached in live battles only, so watching a replay leaves the player's auto setting
        // alone.
        Progress.AutoBattle = log.GetFlag(LogFlag.AutoBattle);
        battle.Hud.ShowAutoButton(true, animated: true);
    }

    /// <summary>Pairs of a unit and a passive skill of its own that has fired.</summary>
    void ProcLogShowPassive(in BattleLog log)
    {
        // Without an array the comparison is false and nothing runs. A last value without a
        // partner is left out: of five values, the pairs at 0 and 2 are read and the one at 4 is
        // not.
        for (var i = 0; i + 1 < log.intv?.Length; i += 2)
        {
            if (battle.FindUnit(log.GetInt(i)) is not { } unit
                || !MasterUtil.TryGetPassiveSkillMst(out var passive, log.GetInt(i + 1)))
                continue;
            var text = passive.DISP_INFOValue();
            // Leaves before the collecting below, so a passive without a text isn't counted
            // either.
            if (string.IsNullOrEmpty(text)) continue;
            // The line is shown for the operated unit alone, while in a live battle the passives
            // of other units are collected as well.
            if (unit == battle.OperationUnit) battle.Hud.ShowPassiveLine(text);
            if (!battle.IsPlayback) Progress.WaveBattleInfo.CollectPassives(passive.PASSIVE_SKILL_ID);
        }
    }
}
