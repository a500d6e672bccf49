namespace Tessary.Battle.Common;

/// <summary>
/// The road of every effect in a battle. A process passes its condition and its chance, passives may change it, and
/// then its script runs, its buff is given or its operation is carried out. Damage and heals gather in the units'
/// works and are pushed to the log at the end; everything else goes through the work's callback at once.
/// </summary>
public static partial class ProcessUtils
{
    /// <summary>The segment of an effect timeline that shows the effect coming.</summary>
    public const int MainSegment = 2;

    /// <summary>What a process is made of, wherever it comes from.</summary>
    readonly record struct ProcessSource(
        int ProcessID, BuffMst? BuffRow, bool Scripted, ProcTargStat From, ProcTargStat To, int Condition,
        int[] CondParam, int Probability)
    {
        public ProcessSource(int processID, ProcessMst row, int probability) : this(
            processID, null, row.Script, (ProcTargStat)row.SourceType, (ProcTargStat)row.DestType, row.Condition,
            row.CondParam, probability) { }

        public ProcessSource(int processID, BuffMst row) : this(
            processID, row, row.UseScript != 0, (ProcTargStat)row.SourceType, (ProcTargStat)row.DestType,
            row.Condition, row.CondParam, ProcessWork.Pct100) { }
    }

    public static bool IsDamageOperation(ProcOpeType ope) => ope
        is >= ProcOpeType.PhysDmg and <= ProcOpeType.SuddenDeath
        or >= ProcOpeType.PhysMPDmg and <= ProcOpeType.SimpleDmg;

    public static bool IsHealOperation(ProcOpeType ope) =>
        ope is ProcOpeType.Recover or ProcOpeType.PctRecover or ProcOpeType.Drain;

    public static bool IsDamageOrHealOperation(ProcOpeType ope) => IsDamageOperation(ope) || IsHealOperation(ope);

    public static bool IsWorkType(ProcTargStat stat) => (stat & ProcTargStat.Mask)
        is >= ProcTargStat.SubjWork and <= ProcTargStat.BuffSubjWork
        or ProcTargStat.BulletSample or ProcTargStat.BuffSample;

    /// <summary>Runs the work's <see cref="ProcessWork.currentProcess"/> with these values.</summary>
    public static bool DoProcess(ProcessWork work, in ProcessParam param)
    {
        work.procParam = param;
        work.SetParameters(param.Params);
        work.currentProcess ??= MstManager.Instance.GetProcessMst(param.ProcessID);
        return Run(work, new(param.ProcessID, work.currentProcess, param.Probability));
    }

    /// <summary>Runs what a buff or a standing passive does.</summary>
    public static bool DoProcess(ProcessWork work, Buff buff)
    {
        if (buff.ProcOpe is not { } ope) return work.succeeded = false;
        work.SetParameters(buff.GetValues(0));
        (work.isFailed, work.buff) = (false, buff);
        ref var param = ref work.procParam;
        param.LocalID = buff.Info.LocalID;

        ProcessSource source;
        if (buff is { isExactlyBuff: true, BuffMst: { } buffRow })
        {
            source = new(work.currentProcess?.ProcessId ?? ope.processID, buffRow);
            param.FromBuffMst(buffRow, source.ProcessID);
            param.Affiliation = buff.Info.Affiliation;
        }
        else
        {
            work.currentProcess = ope.ProcessMst;
            // A bare flag has no process behind it.
            if (work.currentProcess is not { } row) return work.succeeded = false;
            source = new(ope.param.ProcessID, row, ope.param.Probability);
            param.FromProcessMst(row);
            param.Affiliation = ope.edit.Info.Affiliation;
            if (ope.param.HasPassiveLine) param.PassiveID = ope.param.PassiveID;
        }
        if (buff.Info.PassiveID != 0) (param.HasPassiveLine, param.PassiveID) = (true, buff.Info.PassiveID);
        return Run(work, source);
    }

    /// <summary>Wakes the passives that watch for processes of this one's categories. They don't wake others.</summary>
    public static bool DoProcOnProc(
        ProcessWork work, ProcTrigger ofcTrigger, ProcTrigger defTrigger, ProcessMst? procMst, ILuaUnit? subj,
        ILuaUnit? targ)
    {
        if (work.situation == ProcPassiveSituation.Process) return false;
        if (procMst?.Categories == null) return true;
        subj?.GetBuff().EvaluateProcessPassive(work, ofcTrigger, procMst);
        targ?.GetBuff().EvaluateProcessPassive(work, defTrigger, procMst);
        return true;
    }

    public static void DeactivateProcessBuff(ProcUnitWork? subjWork, ProcUnitWork? targWork)
    {
        if (subjWork?.unit is BattleUnit subj) subj.GetBuff().Cleanup(Buff.CleanLevel.Process);
        if (targWork?.unit is BattleUnit targ && targWork.unit != subjWork?.unit)
            targ.GetBuff().Cleanup(Buff.CleanLevel.Process);
    }

    /// <summary>Ends what was to last for one hit.</summary>
    public static void ExitRootProcess(ILuaUnitManager? manager) => manager?.CleanupBuff(Buff.CleanLevel.Transient);

    /// <summary>Makes each process a passive of the unit, which waits for its trigger, unless it is one.</summary>
    /// <param name="option">The <see cref="Buff.MagicNumber"/> of those buffs.</param>
    public static void DoAutoActivateProcess(ILuaUnit? unit, List<ProcessParam> procs, int option)
    {
        if (unit == null) return;
        foreach (ref var process in CollectionsMarshal.AsSpan(procs))
        {
            if (unit.GetBuff().GetBuffByUID(process.BuffUID) != null) continue;
            process.ProcessMst ??= MstManager.Instance.GetProcessMst(process.ProcessID);
            if (ProcOpeInfo.CreateFromProcess(process) is not { } ope || !ope.Register(unit, process, 0, option))
                continue;
            ope.buff!.isProtected = ope.buff.isPassive = true;
            process.BuffUID = ope.buff.Info.BuffUID;
        }
    }

    static bool Run(ProcessWork work, in ProcessSource source)
    {
        var (method, operation) = ((ProcMethod)work.procParam.Method, (ProcOpeType)work.procParam.Operation);
        var forced = !source.Scripted && IsDamageOrHealOperation(operation);
        var dest = !source.Scripted && work.overrideTarget >= 1 ? (ProcTargStat)work.overrideTarget : source.To;
        var onSubject = !source.Scripted && dest is ProcTargStat.SubjWork or ProcTargStat.SubjStat;
        var targID = onSubject ? work.subjUnitId : work.targUnitId;

        var (self, subj, targ) = (work.GetUnit(work.selfUnitId), work.subjWork?.unit, work.GetUnit(targID));
        var targWork = dest == 0 ? work.SetTargUnit(targ) : work.GetUnitWork(dest, targID, forced, false);
        work.scriptParam = new(source.BuffRow, targID, targWork, self);

        work.succeeded = CheckCondition(source.Condition, targID, self, source.CondParam);
        if (work.succeeded)
        {
            work.currentProcess ??= MstManager.Instance.GetProcessMst(source.ProcessID);
            var chance = work.currentProbability = source.Probability / (float)ProcessWork.Pct100;
            DoProcOnProc(work, ProcTrigger.OnOfsProcLot, ProcTrigger.OnDefProcLot, work.currentProcess, subj, targ);
            CheckProbability(work, targWork, ref chance);
            work.succeeded = CalcSuccess(chance);
        }

        var watched = source.ProcessID != 0 && work.buff is not { isExactlyBuff: true };
        if (work.succeeded && watched)
            DoProcOnProc(
                work, ProcTrigger.BeforeOfsProcInvoke, ProcTrigger.BeforeDefProcInvoke, work.currentProcess, subj,
                targ);
        if (work.succeeded && source.ProcessID != 0)
            CheckProcessParameter(work, work.subjWork, targWork, source.ProcessID);

        if (source.Scripted) RunScript(work);
        else if (method != ProcMethod.Buff) RunOperation(work, source with { To = dest }, operation, method, targID);
        else if (work.succeeded) work.BuffControl(source.BuffRow?.Operation ?? work.currentProcess!.Operation, targID);

        if (work.succeeded && watched)
            DoProcOnProc(
                work, ProcTrigger.AfterOfsProcInvoke, ProcTrigger.AfterDefProcInvoke, work.currentProcess, subj, targ);
        if (work.situation != ProcPassiveSituation.Process) DeactivateProcessBuff(work.subjWork, targWork);
        return work.succeeded;
    }

    /// <summary>Also after a failed roll: the script may want to know, and its calls come to nothing then.</summary>
    static void RunScript(ProcessWork work)
    {
        var lua = LuaGlobal.Instance != null ? LuaGlobal.Instance.GetProcessLuaExecuter() : null;
        if (lua == null) return;
        if (work.hasTriggers) lua.SetUnitTriggers(work.unitTriggers);
        var (buffRow, targID, targWork, self) = work.scriptParam;
        if (buffRow != null) lua.ExecuteBuff(buffRow.BuffId, targID, work.parameters, targWork?.unit);
        else lua.ExecuteProcess(work.procParam.ProcessID, targID, work.parameters, self);
    }

    static void RunOperation(
        ProcessWork work, in ProcessSource source, ProcOpeType operation, ProcMethod method, int targID)
    {
        var forced = IsDamageOrHealOperation(operation);
        if (work.succeeded && work.ProcControl(operation, method, source.From, work.selfUnitId, source.To, targID))
        {
            var unit = work.GetUnitWork(source.To, targID, forced, true)?.BattleUnit;
            work.CheckEffectProcess(unit, unit);
            if (source.BuffRow != null) work.CheckEffectBuff(work.buff!, unit);
        }
        work.isFailed |= forced && !work.succeeded;
        work.AddProcSucceeded(operation, work.succeeded);
    }
}
