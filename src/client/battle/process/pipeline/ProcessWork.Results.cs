using Tessary.Battle.Log;

namespace Tessary.Battle.Common;

// What operations fill their results with.
public sealed partial class ProcessWork
{
    /// <summary>How long something lasts that a trigger has set off.</summary>
    public static LifeType Trigger2Life(ProcTrigger trigger, ProcMethod method) => method switch
    {
        ProcMethod.Continuous => LifeType.Status,
        ProcMethod.Process => ProcessUtils.IsProcessTrigger(trigger) ? LifeType.Process : LifeType.Transient,
        _ when trigger == ProcTrigger.WaveStart => LifeType.Wave,
        _ => ProcessUtils.IsBulletTrigger(trigger) ? LifeType.Transient : LifeType.Ever,
    };

    public static bool IsStatusTrigger(ProcTrigger trigger) => trigger
        is >= ProcTrigger.ChangeHP and <= ProcTrigger.ChangeUnitStatus
        or ProcTrigger.ChangeSurvivors or ProcTrigger.ChangeTerrainEffect or ProcTrigger.ByInterval
        or ProcTrigger.ChangeBg;

    public static BuffFlag StatTypeToBuffFlag(StatusType type) => BuffFlag.Status + (int)type;

    public static bool IsDebuff(int add, int mul, int postAdd) => add < 0 || mul < 0 || postAdd < 0;

    /// <summary>The life of a flag that is raised now; in a simulation it must not outlast the hit.</summary>
    public LifeType FlagLife(ProcMethod method) => IsReal ? Trigger2Life(procTrigger, method) : LifeType.Transient;

    public void SetAddFlag(ref ProcessResult result, BuffFlag flag, bool isDebuff, ProcMethod method)
    {
        result.Edit.FromProcParam(procParam);
        result.Edit.Info.LifeType = Trigger2Life(procTrigger, method);
        result.Edit.Info.IsDebuff = isDebuff;
        result.Command = BtlLogType.AddFlag;
        result.BuffFlag = flag;
        result.ActionID = actionID;
        result.option = parameters.ToArray();
        if (currentProcess != null)
        {
            result.TimelineID = currentProcess.TimelineID;
            result.TimelineSeg = ProcessUtils.MainSegment;
        }
    }

    public void SetEditParam(ref ProcessResult result, StatusType type, ProcMethod method)
    {
        ref var edit = ref result.Edit;
        if (currentProcess != null) edit.FromProcParam(procParam);
        edit.StatType = type;
        edit.BuffGroup = buffGroup;
        edit.Add = parameters[0];
        edit.Mul = parameters[1];
        edit.PostAdd = parameters[2];
        edit.Info.IsDebuff = IsDebuff(edit.Add, edit.Mul, edit.PostAdd);
        edit.Info.LifeType = Trigger2Life(procTrigger, method);
        result.Command = BtlLogType.EditParam;
        result.ActionID = actionID;
    }

    /// <summary>Ties a buff that changes processes to the work whose process woke it.</summary>
    public void SetProcOpeUID(Buff? buff)
    {
        if (buff == null || situation != ProcPassiveSituation.Process) return;
        var work = parentWork;
        while (work is { situation: ProcPassiveSituation.Process }) work = work.parentWork;
        if (work != null) buff.ProcOpeUID = work.procOpeUID;
    }

    public void AddProcSucceeded(ProcOpeType ope, bool ok)
    {
        if (bullet != null && enabledBulletPassive) bullet.ProcessSucceeds.Add(new((int)ope, ok));
    }

    /// <summary>A target gets one timeline of a work: the last, unless a prior one holds the place.</summary>
    /// <param name="effID">The timeline's segment; below 1 its main one.</param>
    public void AddEffTimeline(int tlId, bool isPrior, int effID, BattleUnit? owner, BattleUnit? target)
    {
        if (tlId == 0) return;
        var info = new ProcTimelineInfo(tlId, effID >= 1 ? effID : ProcessUtils.MainSegment, owner, target, isPrior);
        for (var i = 0; i < effTimelineInfos.Count; i++)
        {
            if (effTimelineInfos[i].target != target) continue;
            if (isPrior || !effTimelineInfos[i].isPrior) effTimelineInfos[i] = info;
            return;
        }
        effTimelineInfos.Add(info);
    }

    /// <summary>Asks for the running process's timeline; a script has to name the segment.</summary>
    public void CheckEffectProcess(BattleUnit? owner, BattleUnit? target, int effID = -1)
    {
        if (currentProcess != null && (effID > 0 || !currentProcess.Script))
            AddEffTimeline(currentProcess.TimelineID, false, effID, owner, target);
    }

    /// <summary>Asks for the timeline of a buff's row, on the unit.</summary>
    public void CheckEffectBuff(Buff buff, BattleUnit? unit, int effID = -1)
    {
        if (buff is { isExactlyBuff: true, BuffMst: { } row }) AddEffTimeline(row.TimelineID, false, effID, unit, unit);
    }

    public void ClearEffectProcess() => effTimelineInfos.Clear();
}
