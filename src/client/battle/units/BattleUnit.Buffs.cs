/*
 * Carries buffs, parameter edits, terrain effects and bad statuses from the battle log into the
 * unit's Status, and shows them on its Hud. The ProcLog methods unpack a record and pass it on;
 * the OnAdd and OnRemove methods answer when something has come or gone, by updating icons,
 * effects and, while recording, the log. Many of them do nothing for a dead unit or before the
 * wave has started. A bad status can also break off what the unit is about to do and grey the
 * player's commands.
 */
using Ovrane.Timeline;
using Tessary.Battle.Log;

namespace Tessary.Battle.Unit;

// Buffs, edits and bad statuses, as the log brings them.
public abstract partial class BattleUnit
{
    /// <summary>Which of its buffs a process means.</summary>
    const int OnlyBuffs = 0, OnlyDebuffs = 1;

    public Buff? AddBuff(LogEditParam edit, int processID, int[]? procParams, ILuaUnit? subject) =>
        Status.Buff.AddBuff(edit, processID, procParams, subject, manager.waveStarted);

    public void AddBuffFlag(ProcOpe procOpe, Buff buff, int timelineID) =>
        Status.Buff.AddFlag(procOpe, buff, this, timelineID);

    public void ProcLogBuff(in BattleLog log, BattleUnit? subject)
    {
        var processID = log.GetBuffParam(out var edit);
        // Only a replay builds the buff here from the record; otherwise AddBuffNow gets the edit
        // with null.
        var buff = manager.IsPlayback ? AddBuff(edit, processID, log.procParams, subject) : null;
        Status.Buff.AddBuffNow(edit, buff);
    }

    public void ProcLogAddFlag(in BattleLog log, BattleUnit? subject)
    {
        log.GetBuffFlagParam(out var edit, out var param);
        Status.Buff.AddFlag(param.flag, edit, log.procParams, subject, param.timelineID, param.processID,
            (ProcTrigger)param.trigger);
    }

    public void ProcLogBuffTime(in BattleLog log)
    {
        // Sets the remaining life outright instead of adding to it; a UID that matches no buff is
        // passed over.
        if (Status.Buff.GetBuffByUID(log.GetInt(0)) is { } buff) buff.Info.Life = log.GetInt(1);
    }

    public void ProcLogRemoveBuff(int buffUID)
    {
        if (Status.IsAlive) Status.Buff.RemoveBuffByUID(buffUID);
    }

    public void ProcLogRemoveBuff(LogRemoveBuff remove)
    {
        if (!Status.IsAlive) return;
        // The two flags stand for buffs and debuffs: 0 gives true and false, 1 gives false and
        // true, and any other value takes both.
        Status.Buff.RemoveBuffByGroup(remove.RemoveGroup, remove.RemoveTarg != OnlyDebuffs,
            remove.RemoveTarg != OnlyBuffs);
    }

    public void ExtendBuffTime(int buffType, int frames, int buffID)
    {
        if (frames != 0 && manager.waveStarted)
            Status.Buff.ExtendBuffTime(frames, buffType != OnlyDebuffs, buffType != OnlyBuffs, buffID,
                manager.IsRecording);
    }

    /// <summary>An edit without a buff is kept only when it lasts, or when it changes a maximum.</summary>
    public void ProcLogEditParam(in BattleLog log)
    {
        var buffUID = log.GetEditParam(out var edit);
        // Set before the returns below, so the triggers learn even of an edit that is then
        // dropped.
        Status.UnitTriggers.SetFlag(edit.StatType);
        if (buffUID != 0)
        {
            // The buff may be gone by the time its edit arrives; then nothing changes and
            // battleDirty stays as it was.
            if (Status.Buff.GetBuffByUID(buffUID) is not { } buff) return;
            buff.ActivateParam(edit);
        }
        else
        {
            if (edit.StatType is not (StatusType.Hp or StatusType.Mp)
                && edit.Info.LifeType is not (LifeType.Wave or LifeType.Ever))
                return;
            Status.RegisterAddMuls(edit);
        }
        Status.battleDirty = true;
    }

    public void OnAddBuff(Buff buff)
    {
        // OnRemoveBuff makes the same test, so that icons come and go in pairs.
        if (buff.isExactlyBuff) Hud.AddBuffIcon(buff);
        BuffEffects.OnActivateBuff(buff, true);
    }

    public void OnRemoveBuff(Buff buff, bool immediately)
    {
        if (manager.IsRecording) manager.LogMng.CreateRemoveBuffLog(this, buff.Info.BuffUID);
        // Two timelines may play here: the one set on this buff, and below the one its master data
        // names, for an exact buff.
        if (buff.EffTimelineID != 0) EffectTimelines.Play(buff.EffTimelineID, TimeLineId.Remove, this);
        if (buff.isExactlyBuff)
        {
            if (buff.BuffMst is { TimelineID: not 0 and var timeline })
                EffectTimelines.Play(timeline, TimeLineId.Remove, this);
            Hud.RemoveBuffIcon(buff, immediately);
        }
        BuffEffects.OnActivateBuff(buff, false);
        Status.battleDirty = true;
        Hud.UpdateEther();
    }

    public void SetTerrainProcs(List<ProcessParam>? terrainProcs, TerrainEffectType terrainEffType)
    {
        // Terrain passives are evaluated again only when SetTerrainEffect returns true.
        if (Status.SetTerrainEffect(terrainProcs, terrainEffType)) Status.DoEvaluatePassive(PassiveAffiliation.Terrain);
    }

    public void ProcLogBadStatus(in BattleLog log)
    {
        if (log.GetFlag(LogFlag.Resisted)) Hud.DrawResisted();
        else SetBadStatus((BadStatusType)log.Value, log.GetInt(1));
    }

    /// <param name="frames">0 for as long as that status usually lasts.</param>
    public void SetBadStatus(BadStatusType type, int frames)
    {
        if (!Status.IsAlive) return;
        Statistics.SetBadStatus(type);
        // Freeze and paralysis break off an action that is still being prepared, with its counter
        // and intent. One that has reached Main is not cut short here.
        if (type is BadStatusType.Freeze or BadStatusType.Paralysis
            && nowState is UnitState.Access or UnitState.Move or UnitState.Standby or UnitState.Operation)
        {
            Counter.Cancel();
            Intent.Cancel(UnitState.None);
            Intent.Forget();
            ReserveNextState(UnitState.Damage);
        }
        Status.SetBadStatus(type, frames);
        Hud.AddBadStatusIcon(type);
        ApplyBadStatusToPanel(false);
    }

    public void ExtendBadStatusTime(BadStatusType statType, int frames)
    {
        if (manager.waveStarted) Status.BadStatus.ExtendBuffTime(statType, frames);
    }

    public void OnRemovedBadStatus(BadStatusType type, bool immediately)
    {
        // A status removed immediately leaves no record, even while recording.
        if (manager.IsRecording && !immediately) manager.LogMng.CreateRemoveBadStatusLog(this, type);
        Hud.RemoveBadStatusIcon(type, immediately);
        Status.OnRemovedBadStatus(type);
        // Comes after Status has dropped the effect, so that the commands it had greyed can light
        // up again.
        ApplyBadStatusToPanel(false);
        // In any other state its motion is that state's own.
        if (nowState is UnitState.Idle or UnitState.Wait) ResetToIdle();
    }

    /// <summary>Greys the commands that the operated unit can't use.</summary>
    public void ApplyBadStatusToPanel(bool forced)
    {
        if (!IsOperationUnit && !forced) return;
        // What forbids action greys all three; skills and magic can also be greyed on their own.
        var able = !Status.IsDisabledAction(true);
        Hud.EnableAction(able);
        Hud.EnableAllSkill(able && !Status.IsDisabledSkill());
        Hud.EnableMagic(able && !Status.IsDisabledMagic());
    }
}
