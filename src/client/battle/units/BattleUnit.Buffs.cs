using Ovrane.Timeline;
using Tessary.Battle.Log;
using static Tessary.Battle.Unit.UnitBuffBase;

namespace Tessary.Battle.Unit;

// Buffs, edits and bad statuses: as the log brings them, and what they change about the unit when they come and go.
public abstract partial class BattleUnit
{
    const int NormalTargetability = 100;
    const int LowestTargetability = -3;

    /// <summary>Which of its buffs a process means.</summary>
    const int OnlyBuffs = 0, OnlyDebuffs = 1;

    static ReadOnlySpan<int> TargetabilityTable => [0, 25, 50, 100, 200, 500, 1200, 2500, 5000];

    /// <summary>Its weight when scripts pick a target.</summary>
    public int Targetability = NormalTargetability;

    /// <summary>A buff has changed its maximum.</summary>
    protected bool shouldBeUpdateHp, shouldBeUpdateMp;

    int FindAllFlags(BuffFlag flag) => Status.Buff.FindAllFlags(flag);

    FindResult FindFlags(BuffFlag flag, FindFilter filter, int value = 0) =>
        Status.Buff.FindAllFlagsWithFilter(flag, filter, value);

    /// <summary>The first value of one of the flags that the last search found.</summary>
    int FoundValue(int index)
    {
        var found = Indices[index];
        return Status.Buff.GetBank(BattleBank)[found.buffIdx].GetValues(found.opeIdx) is [var value, ..] ? value : 0;
    }

    public Buff? FindBuffFlag(BuffFlag flag, out int opeIdx) => Status.Buff.FindFlag(flag, out opeIdx);

    public void OnProcessBulletPassive(ProcessWork work, ProcTrigger trigger, PassiveMethod callback,
        ProcPassiveSituation situation) => Status.Buff.Evaluate(work, situation, trigger, callback, false);

    public Buff? AddBuff(LogEditParam edit, int processID, int[]? procParams, ILuaUnit? subject) =>
        Status.Buff.AddBuff(edit, processID, procParams, subject, manager.waveStarted);

    public void AddBuffFlag(ProcOpe procOpe, Buff buff, int timelineID) =>
        Status.Buff.AddFlag(procOpe, buff, this, timelineID);

    public void ProcLogBuff(in BattleLog log, BattleUnit? subject)
    {
        var processID = log.GetBuffParam(out var edit);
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
        if (Status.Buff.GetBuffByUID(log.GetInt(0)) is { } buff) buff.Info.Life = log.GetInt(1);
    }

    public void ProcLogRemoveBuff(int buffUID)
    {
        if (Status.IsAlive) Status.Buff.RemoveBuffByUID(buffUID);
    }

    public void ProcLogRemoveBuff(LogRemoveBuff remove)
    {
        if (!Status.IsAlive) return;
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
        Status.UnitTriggers.SetFlag(edit.StatType);
        if (buffUID != 0)
        {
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

    /// <summary>Its skills are counted from 1; 0 means all.</summary>
    public void ProcLogEditSp(in BattleLog log)
    {
        var slot = log.GetInt(2);
        for (var i = 0; i < Status.SkillList.Count; i++)
            if (slot == 0 || slot == i + 1) Status.SkillList[i].EditSp(log.GetInt(0) * Point, log.GetInt(1) / Whole);
    }

    public void ProcLogEditEther(in BattleLog log) =>
        EditEther(log.GetInt(0) * Point, log.GetInt(1) / Whole, log.GetInt(2));

    public void OnAddBuff(Buff buff)
    {
        if (buff.isExactlyBuff) Hud.AddBuffIcon(buff);
        OnActivateBuff(buff, true);
    }

    public void OnActivateBuff(Buff buff, bool activate)
    {
        if (activate && !buff.IsActive) return;
        for (var i = 0; i < buff.numFlags; i++)
        {
            switch (buff.GetFlag(i))
            {
                case BuffFlag.SpRecoverValue or BuffFlag.SpRecoverInterval:
                    ApplySpRecoverValue();
                    break;
                case BuffFlag.GuardShieldEdit:
                    ApplyGuardShield();
                    break;
                case BuffFlag.Targetability:
                    ApplyTargetability();
                    break;
                case BuffFlag.Uncontrol:
                    UncontrolByProcess();
                    break;
                case BuffFlag.AddCharaType:
                    CollectCharaTypes();
                    break;
                case BuffFlag.Status:
                    shouldBeUpdateHp |= buff.GetActiveParam(i).StatType == StatusType.Hp;
                    shouldBeUpdateMp |= buff.GetActiveParam(i).StatType == StatusType.Mp;
                    break;
            }
        }
        if (buff.forStatus) Status.battleDirty = true;
    }

    public virtual void OnRemoveBuff(Buff buff, bool immediately)
    {
        if (manager.IsRecording) manager.LogMng.CreateRemoveBuffLog(this, buff.Info.BuffUID);
        if (buff.EffTimelineID != 0) EffectTimelines.Play(buff.EffTimelineID, TimeLineId.Remove, this);
        if (buff.isExactlyBuff)
        {
            if (buff.BuffMst is { TimelineID: not 0 and var timeline })
                EffectTimelines.Play(timeline, TimeLineId.Remove, this);
            Hud.RemoveBuffIcon(buff, immediately);
        }
        OnActivateBuff(buff, false);
        Status.battleDirty = true;
    }

    /// <summary>What the unit has brought along is the base of what the battle makes of its skills' recovery.</summary>
    void ApplySpRecoverValue()
    {
        var buffs = Status.Buff;
        buffs.CombineAddMulFlags(BuffFlag.SpRecoverValue, 0, out var baseAdd, out var baseMul, out var basePostAdd,
            UnitBank);
        buffs.CombineAddMulFlags(BuffFlag.SpRecoverValue, 0, out var add, out var mul, out var postAdd);
        var interval = buffs.CombineSingleIntFlags(BuffFlag.SpRecoverInterval);
        foreach (var skill in Status.SkillList)
        {
            skill.SetBaseRecoverParam(baseAdd, baseMul, basePostAdd);
            (skill.SpRecovAdd, skill.SpRecovMul, skill.SpRecovPostAdd, skill.SpRecovInterval) =
                (add, mul, postAdd, interval);
            skill.CalcSpRecover();
        }
    }

    void ApplyGuardShield()
    {
        const int ComparedOn = 1000;
        Status.Buff.CombineAddMulFlags(BuffFlag.GuardShieldEdit, ComparedOn, out var add, out var mul, out var postAdd);
        Status.EditMaxGuardShield(add, mul, postAdd);
    }

    public void ApplyTargetability()
    {
        var level = Status.Buff.CombineSingleIntFlags(BuffFlag.Targetability);
        Targetability = TargetabilityTable[Math.Clamp(level - LowestTargetability, 0, TargetabilityTable.Length - 1)];
    }

    void UncontrolByProcess()
    {
        const int Skills = 0, Magic = 1, Both = 2;
        bool noSkills = false, noMagic = false;
        for (var i = FindAllFlags(BuffFlag.Uncontrol) - 1; i >= 0; i--)
        {
            noSkills |= FoundValue(i) is Skills or Both;
            noMagic |= FoundValue(i) is Magic or Both;
        }
        Status.SetDisabledByProcess(noSkills, noMagic);
        ApplyBadStatusToPanel(false);
    }

    /// <summary>Its own type stays first, and those that buffs add follow in the order they came.</summary>
    void CollectCharaTypes()
    {
        var types = Status.CharTypes;
        var (before, used) = (types.Count, 1);
        var found = FindAllFlags(BuffFlag.AddCharaType);
        for (var i = 0; i < found; i++)
        {
            var type = (CharacterType)FoundValue(i);
            if (!types.Contains(type)) types.Add(type);
            used |= 1 << types.IndexOf(type);
        }
        if (used == (1 << before) - 1) return;
        Status.UnitTriggers.ChgCharTypes = true;
        for (var i = types.Count - 1; i > 0; i--)
            if ((used & 1 << i) == 0) types.RemoveAt(i);
    }

    public void SetTerrainProcs(List<ProcessParam>? terrainProcs, TerrainEffectType terrainEffType)
    {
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
        if (type is BadStatusType.Freeze or BadStatusType.Paralysis
            && nowState is UnitState.Access or UnitState.Move or UnitState.Standby or UnitState.Operation)
        {
            Counter.Cancel();
            CancelAction(UnitState.None);
            ResetActiveSkill(true);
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

    public void RecoveryBadStatus(BadStatusType type) => Status.RecoveryBadStatus(type);

    public void RecoveryAllBadStatuses() => Status.AllRecoveryBadStatus();

    public void OnRemovedBadStatus(BadStatusType type, bool immediately)
    {
        if (manager.IsRecording && !immediately) manager.LogMng.CreateRemoveBadStatusLog(this, type);
        Hud.RemoveBadStatusIcon(type, immediately);
        Status.OnRemovedBadStatus(type);
        ApplyBadStatusToPanel(false);
        // In any other state its motion is that state's own.
        if (nowState is UnitState.Idle or UnitState.Wait) ResetToIdle();
    }

    /// <summary>Greys the commands that the operated unit can't use.</summary>
    public void ApplyBadStatusToPanel(bool forced)
    {
        if (!IsOperationUnit && !forced) return;
        var able = !Status.IsDisabledAction(true);
        Hud.EnableAction(able);
        Hud.EnableAllSkill(able && !Status.IsDisabledSkill());
        Hud.EnableMagic(able && !Status.IsDisabledMagic());
    }
}
