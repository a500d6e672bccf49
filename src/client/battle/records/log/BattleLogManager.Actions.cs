/*
 * Turns what units and their timelines do into records. A Create method starts a record for the
 * unit it is about, fills in its numbers directly or through an Init method of BattleLog, and only
 * then passes it on, with the other unit involved if there is one, to Post or PostAlways. The
 * finish of a battle goes straight to the unit manager instead. Decisions and summons draw a
 * random seed, so they check for playback before they build anything.
 */
using Ovrane.Timeline;
using Tessary.Battle.Bullet;

namespace Tessary.Battle.Log;

/// <summary>The records of what units do: decisions, skills, moves, and what their timelines bring about.</summary>
public sealed partial class BattleLogManager
{
    /// <summary>Doesn't wait in the queue: no step follows it.</summary>
    public void CreateFinishLog(int waveCount, int winTeam, int addFrame)
    {
        // In playback the records come from the recorder's ProcLog, so none is made here.
        if (IsPlayback) return;
        var log = CreateLog(BtlLogType.Finish) with { intv = [waveCount, winTeam] };
        // The record is handed over at once but bears a later step: made in step 900 with addFrame
        // 30, it says 930. ProcLog holds a recorded one back until that step is reached.
        log.Frame += addFrame;
        manager.ProcBattleLog(log);
    }

    /// <summary>
    /// The state travels in the flag alone; no numbers are set.
    /// </summary>
    public void CreateAutoBattle(bool autoBattle) =>
        Post(CreateLog(BtlLogType.Auto) with { flag = autoBattle ? LogFlag.AutoBattle : LogFlag.None });

    public void CreateChangeUnit(BattleUnit unit, int zoomMode) =>
        PostAlways(About(BtlLogType.ChangeUnit, unit) with { intv = [zoomMode] });

    public void CreateTargetChangeLog(BattleUnit unit, ILuaUnit? target) =>
        Post(About(BtlLogType.TargetChange, unit), target);

    /// <summary>
    /// These are slots 0 and 1, not the slots 17 and 11 of a damage record, so the properties
    /// skillGuid and DamageTime read 0 on this record.
    /// </summary>
    public void CreateDeadLog(BattleUnit unit, ILuaUnit? attacker, int skillGuid, int damageTime) =>
        Post(CreateLog(BtlLogType.Dead, unit) with { intv = [skillGuid, damageTime] }, attacker);

    public void CreateActionDecisionLog(
        ILuaUnit unit, int subUnitId, DirectionType dir, ILuaUnit? target, int ruid, int puid, bool ignoreCost)
    {
        // Checked before Decision, so that playback doesn't draw a seed from MakeRand.
        if (IsPlayback) return;
        var log = Decision(BtlLogType.ActionDecision, unit, subUnitId, dir, ruid, puid);
        log.IgnoreCost = ignoreCost;
        Post(log, target);
    }

    public void CreateSummonLog(ILuaUnit unit, int subUnitId, DirectionType dir, int puid)
    {
        // A summon has no skill id to give, so slot 0 is 0. The check also keeps Decision, with
        // its random draw, out of playback.
        if (!IsPlayback) Post(Decision(BtlLogType.Summon, unit, subUnitId, dir, 0, puid));
    }

    public void CreateSpecialLog(ILuaUnit unit, int subUnitId, DirectionType dir) =>
        Post(CreateLog(BtlLogType.Special, unit, subUnitId, dir));

    /// <summary>
    /// The number lies in slot 0, where Value reads it.
    /// </summary>
    public void CreateCounterLog(ILuaUnit unit, BattleUnit target, int atk) =>
        PostAlways(CreateLog(BtlLogType.Counter, unit) with { intv = [atk] }, target);

    public void CreateSkillStandbyLog(BattleUnit unit, in ActiveSkill skill, ILuaUnit? targUnit) =>
        PostSkill(BtlLogType.SkillStandby, unit, skill, targUnit);

    public void CreateSkillMainLog(BattleUnit unit, in ActiveSkill skill, ILuaUnit? targUnit) =>
        PostSkill(BtlLogType.SkillMain, unit, skill, targUnit);

    /// <summary>
    /// Has the layout of a decision, but the action is already known and the seed's slot stays 0.
    /// No random number is drawn, so nothing has to be checked before the record is built.
    /// </summary>
    public void CreateMagicReserveLog(ILuaUnit unit, int subUnitId, ILuaUnit? target, int ruid, int puid, int actionID)
    {
        var log = About(BtlLogType.Magic, unit, subUnitId);
        log.InitForActionDecision(ruid, puid, actionID);
        Post(log, target);
    }

    public void CreateCancelMagicLog(ILuaUnit unit, int subUnitId, int puid)
    {
        var log = About(BtlLogType.CancelCast, unit, subUnitId);
        log.InitForCancelCast(puid);
        Post(log);
    }

    public void CreateTypeMoveLog(ILuaUnit unit, int subUnitId, ILuaUnit? target, int access, int distance) =>
        Post(About(BtlLogType.Move, unit, subUnitId) with { intv = [(int)MoveType.Type, access, distance] }, target);

    public void CreateFreeMoveLog(ILuaUnit unit, int subUnitId, int x, int z) =>
        Post(About(BtlLogType.Move, unit, subUnitId) with { intv = [(int)MoveType.Free, x, z] });

    /// <summary>
    /// Copies only the first numNodes entries into slots 3 and up, so nodes may be a larger buffer;
    /// a count beyond its length throws. Three nodes make six numbers.
    /// </summary>
    public void CreatePathMoveLog(ILuaUnit unit, int subUnitId, ReadOnlySpan<int> nodes, int numNodes, int speed) =>
        Post(About(BtlLogType.Move, unit, subUnitId) with
        {
            intv = [(int)MoveType.Path, speed, numNodes, .. nodes[..numNodes]],
        });

    public void CreateStartMoveLog(BattleUnit unit, PositionDir posDir, PositionDir? vec, int unitState, int option) =>
        PostPosition(BtlLogType.StartMove, unit, posDir, vec, unitState, option);

    public void CreateStepMoveLog(BattleUnit unit, PositionDir posDir, PositionDir? targOfs, int frames, int option) =>
        PostPosition(BtlLogType.StepMove, unit, posDir, targOfs, frames, option);

    /// <summary>
    /// Without a vector and an option the record has 2 numbers, or 3 if nextState isn't 0.
    /// </summary>
    public void CreateEndMoveLog(BattleUnit unit, PositionDir posDir, int nextState) =>
        PostPosition(BtlLogType.EndMove, unit, posDir, null, nextState, 0);

    /// <summary>
    /// The option is passed in the place of the value, so a reader gets it as the result of
    /// GetPosition, and the out option is 0.
    /// </summary>
    public void CreatePositionLog(BattleUnit unit, PositionDir posDir, PositionDir? vec, int option) =>
        PostPosition(BtlLogType.Position, unit, posDir, vec, option, 0);

    /// <summary>
    /// The record is about the owner, with the target as the other unit; the sub-unit has no field
    /// left and is packed into the numbers.
    /// </summary>
    public void CreateGenerateBulletLog(
        int iid, int clipGuid, BattleUnit? owner, BattleUnit? subUnit, BattleUnit? target, in BulletCreateParam param)
    {
        var log = CreateLog(BtlLogType.GenerateBullet, owner);
        log.InitForGenerateBullet(iid, clipGuid, subUnit, param);
        PostAlways(log, target);
    }

    public void CreateBulletHitLog(BattleUnit unit, int puid, int buid)
    {
        var log = AboutBody(BtlLogType.BulletHit, unit);
        log.InitForBulletHit(puid, buid);
        PostAlways(log);
    }

    /// <summary>
    /// The record is about the unit that is attracted; the attacker is the other one.
    /// </summary>
    public void CreateAttractLog(
        BattleUnit? attacker, BattleUnit target, int puid, int clipGuid, int buid, Vector3 bulletPos)
    {
        var log = AboutBody(BtlLogType.Attract, target);
        log.InitForAttract(puid, clipGuid, buid, bulletPos);
        Post(log, attacker);
    }

    /// <summary>
    /// The layer's description goes into slots 6 to 8 and the record's text, from which
    /// GetLayerInfo builds it again.
    /// </summary>
    public void CreateTLPlayerLog(
        int puid, int parentIid, int iid, int guid, int startFrame, int skipFrame, in LayerInfo li, BattleUnit? unit,
        BattleUnit? targUnit)
    {
        var log = CreateLog(BtlLogType.TLChildLyr, unit);
        log.InitForTLChildLayer(puid, parentIid, iid, guid, startFrame, skipFrame, li);
        PostAlways(log, targUnit);
    }

    public void CreateTLStopLayerLog(int puid, int iid, bool waitForMotion)
    {
        var log = CreateLog(BtlLogType.TLStopLyr);
        log.InitForTLStopLayer(puid, iid, waitForMotion);
        PostAlways(log);
    }

    /// <summary>
    /// Here waitForMotion is in slot 1, as in the record that stops a conditional layer; the one
    /// that stops a single layer has it in slot 2, behind the iid.
    /// </summary>
    public void CreateTLStopLog(int puid, bool waitForMotion)
    {
        var log = CreateLog(BtlLogType.TLStop);
        log.InitForTLStop(puid, waitForMotion);
        PostAlways(log);
    }

    /// <summary>
    /// The record is about targUnit itself, whereas CreateTLPlayerLog passes its targUnit as the
    /// other unit.
    /// </summary>
    public void CreateTLStartConditionalLayerLog(
        int puid, int iid, int childPuid, string? layerName, bool resetFrame, BattleUnit? targUnit)
    {
        var log = CreateLog(BtlLogType.TLStartCondLyr, targUnit);
        log.InitForTLStartCondLyr(puid, iid, childPuid, layerName, resetFrame);
        PostAlways(log);
    }

    public void CreateTLStopConditionalLayerLog(int puid, string? layerName, bool waitForMotion)
    {
        var log = CreateLog(BtlLogType.TLStopCondLyr);
        log.InitForTLStopCondLyr(puid, layerName, waitForMotion);
        PostAlways(log);
    }

    /// <summary>
    /// Draws a random number on each call, so callers have to return before it in playback, as both
    /// do.
    /// </summary>
    BattleLog Decision(BtlLogType type, ILuaUnit unit, int subUnitId, DirectionType dir, int ruid, int puid)
    {
        var log = CreateLog(type, unit, subUnitId, dir);
        log.InitForActionDecision(ruid, puid, 0);
        // Has to follow InitForActionDecision, which makes a new array with 0 in the seed's slot.
        log.ActionRandSeed = MakeRand();
        return log;
    }

    /// <summary>
    /// Standby and main records share this layout and differ only in their type; a skill record
    /// without a skill gets 0 as its ruid.
    /// </summary>
    void PostSkill(BtlLogType type, BattleUnit unit, in ActiveSkill skill, ILuaUnit? target)
    {
        var log = AboutBody(type, unit);
        log.InitForSkill(skill);
        Post(log, target);
    }

    /// <summary>
    /// What value means depends on the type: the unit's state for StartMove, a number of frames for
    /// StepMove, the next state for EndMove, the option for Position. A reader has to look at the
    /// type before it uses GetPosition's result.
    /// </summary>
    void PostPosition(BtlLogType type, BattleUnit unit, PositionDir posDir, PositionDir? vec, int value, int option)
    {
        var log = AboutBody(type, unit);
        log.InitForPosition(posDir, vec, value, option);
        PostAlways(log);
    }
}
