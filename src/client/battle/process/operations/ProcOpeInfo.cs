/*
 * Maps operation codes and buff flags to the classes that carry them out, and makes the objects.
 * The static list is the one source: byCode indexes it by code for new processes and buffs, while
 * CreateFromBuffFlag searches it in order by flag. Processes that give a buff take a detour
 * through the buff's row to reach their code, and scripted rows end in ProcOpeByScript whatever
 * their code. CreateFromSave tries the table rows first and the flag last. Unknown codes and flags
 * give null, so callers have to check. A new operation needs a row in the list, or none of these
 * paths finds it.
 */
namespace Tessary.Battle.Common;

/// <summary>Which class carries out an operation, and under which flags a buff finds it again.</summary>
public sealed record ProcOpeInfo(ProcOpeType ope, Func<ProcOpe> ctor, BuffFlag[] flags)
{
    /// <summary>The order counts: of two rows with the same flag, the first is found.</summary>
    public static readonly ProcOpeInfo[] list =
    [
        Row<ProcOpePhysDmg>(ProcOpeType.PhysDmg),
        Row<ProcOpeMagDmg>(ProcOpeType.MagDmg, BuffFlag.MagDmg),
        Row<ProcOpeFixDmg>(ProcOpeType.FixDmg),
        Row<ProcOpePctDmg>(ProcOpeType.PctDmg),
        Row<ProcOpePhysMPDmg>(ProcOpeType.PhysMPDmg),
        Row<ProcOpeMagMPDmg>(ProcOpeType.MagMPDmg),
        Row<ProcOpeFixMPDmg>(ProcOpeType.FixMPDmg),
        Row<ProcOpePctMPDmg>(ProcOpeType.PctMPDmg),
        Row<ProcOpeSuddenDeath>(ProcOpeType.SuddenDeath, BuffFlag.SuddenDeath),
        Row<ProcOpeGuardBreak>(ProcOpeType.GuardBreak, BuffFlag.GuardBreak),
        Row<ProcOpeSimpleDmg>(ProcOpeType.SimpleDmg, BuffFlag.SimpleDmg),
        Row<ProcOpeSimplePctDmg>(ProcOpeType.SimplePctDmg, BuffFlag.SimplePctDmg),
        Row<ProcOpeRecover>(ProcOpeType.Recover, BuffFlag.Recover),
        Row<ProcOpePctRecover>(ProcOpeType.PctRecover, BuffFlag.PctRecover),
        Row<ProcOpeSpEdit>(ProcOpeType.EditSp, BuffFlag.EditSp),
        Row<ProcOpeEtherEdit>(ProcOpeType.EditEther, BuffFlag.EditEther),
        Row<ProcOpeResurrect>(ProcOpeType.Resurrect, BuffFlag.Resurrect),
        Row<ProcOpeReraise>(ProcOpeType.Reraise, BuffFlag.Reraise),
        Row<ProcOpeEndure>(ProcOpeType.Endure, BuffFlag.Endure),
        Row<ProcOpeDrain>(ProcOpeType.Drain, BuffFlag.Drain),
        Row<ProcOpeRegene>(ProcOpeType.Regene, BuffFlag.Regene),
        Row<ProcOpeSpRecovVal>(ProcOpeType.SpRecovVal, BuffFlag.SpRecoverValue),
        Row<ProcOpeSpRecovInterval>(ProcOpeType.SpRecovInterval, BuffFlag.SpRecoverInterval),
        Row<ProcOpeMpRecover>(ProcOpeType.MpRecover, BuffFlag.MpRecover),
        Row<ProcOpeHpRecovPower>(ProcOpeType.HpRecovPower, BuffFlag.OfcHpHealPower, BuffFlag.DefHpHealPower),
        Row<ProcOpeMpRecovPower>(ProcOpeType.MpRecovPower, BuffFlag.OfcMpHealPower, BuffFlag.DefMpHealPower),
        Row<ProcOpeEtherRecovPower>(ProcOpeType.EtherRecovPower, BuffFlag.EtherRecovPower),
        Row<ProcOpeSummonRecovPower>(ProcOpeType.SummonRecovPower, BuffFlag.SummonRecovPower),
        Row<ProcOpeAtkEdit>(ProcOpeType.AtkEdit, EditOf(StatusType.Atk)),
        Row<ProcOpeDefEdit>(ProcOpeType.DefEdit, EditOf(StatusType.Def)),
        Row<ProcOpeMagEdit>(ProcOpeType.MagEdit, EditOf(StatusType.Mag)),
        Row<ProcOpeMndEdit>(ProcOpeType.MndEdit, EditOf(StatusType.Mdef)),
        Row<ProcOpeCrtEdit>(ProcOpeType.CrtEdit, EditOf(StatusType.Critical)),
        Row<ProcOpeMaxHpEdit>(ProcOpeType.MaxHpEdit, EditOf(StatusType.Hp)),
        Row<ProcOpeMaxMpEdit>(ProcOpeType.MaxMpEdit, EditOf(StatusType.Mp)),
        Row<ProcOpeSpdEdit>(ProcOpeType.SpdEdit, EditOf(StatusType.Spd), BuffFlag.SpdEdit),
        Row<ProcOpeSuperArmorEdit>(ProcOpeType.SuperArmor, EditOf(StatusType.SuperArmor)),
        Row<ProcOpeCastSuperArmorEdit>(ProcOpeType.CastSuperArmor, EditOf(StatusType.CastSuperArmor)),
        Row<ProcOpeStatusResist>(ProcOpeType.StatusResist, BuffFlag.BadStatusResist),
        Row<ProcOpeElemResist>(ProcOpeType.ElemResist, BuffFlag.ElemResist),
        Row<ProcOpeKiller>(ProcOpeType.Killer, BuffFlag.OfcKiller, BuffFlag.DefKiller),
        Row<ProcOpeSpdFix>(ProcOpeType.SpdFix, BuffFlag.SpdFix),
        Row<ProcOpeShorteningCast>(ProcOpeType.ShorteningCast, BuffFlag.ShorteningCast),
        Row<ProcOpeEquipParam>(ProcOpeType.EquipParam, BuffFlag.EquipParam),
        Row<ProcOpeTargetability>(ProcOpeType.Targetability, BuffFlag.Targetability),
        Row<ProcOpeAddBuffTime>(ProcOpeType.AddBuffTime, BuffFlag.AddBuffTime),
        Row<ProcOpeAddStat>(ProcOpeType.AddStat, BuffFlag.AddStat),
        Row<ProcOpeRemoveStat>(ProcOpeType.RemoveStat, BuffFlag.RemoveStat),
        Row<ProcOpeAddBadStatusTime>(ProcOpeType.AddBadStatusTime, BuffFlag.AddBadStatusTime),
        Row<ProcOpeBadStatusTime>(ProcOpeType.BadStatusTime, BuffFlag.BadStatusTime),
        Row<ProcOpeBreakTime>(ProcOpeType.BreakTime, BuffFlag.BreakTime),
        Row<ProcOpeReductionPhysDmg>(ProcOpeType.ReductionPhysDmg, BuffFlag.ReductionPhysDmg),
        Row<ProcOpeReductionMagDmg>(ProcOpeType.ReductionMagDmg, BuffFlag.ReductionMagDmg),
        Row<ProcOpeDmgPower>(ProcOpeType.DmgPower, BuffFlag.OfcDmgPower, BuffFlag.DefDmgPower),
        Row<ProcOpeVitDmgPower>(ProcOpeType.VitDmgPower, BuffFlag.OfcVitDmgPower, BuffFlag.DefVitDmgPower),
        Row<ProcOpeKillerPower>(ProcOpeType.KillerPower, BuffFlag.OfcKillerPower, BuffFlag.DefKillerPower),
        Row<ProcOpeInvalidDmg>(ProcOpeType.InvalidDmg, BuffFlag.InvalidDmg),
        Row<ProcOpeHitRate>(ProcOpeType.HitRate, BuffFlag.OfcHitRate, BuffFlag.DefHitRate),
        Row<ProcOpeOverrideElement>(ProcOpeType.OverrideElement, BuffFlag.OverrideElement),
        Row<ProcOpeKBBarrier>(ProcOpeType.KBBarrier, BuffFlag.KBBarrier),
        Row<ProcOpeAutoGuard>(ProcOpeType.AutoGuard, BuffFlag.AutoGuard),
        Row<ProcOpeGuardRate>(ProcOpeType.GuardRate, BuffFlag.GuardRate),
        Row<ProcOpeGuardValue>(ProcOpeType.GuardValue, BuffFlag.GuardValue),
        Row<ProcOpeMagicGuardable>(ProcOpeType.MagicGuardable, BuffFlag.MagicGuardable),
        Row<ProcOpeGuardShieldEdit>(ProcOpeType.GuardEndure, BuffFlag.GuardShieldEdit),
        Row<ProcOpeCounter>(ProcOpeType.Counter, BuffFlag.Counter),
        Row<ProcOpeCounterRate>(ProcOpeType.CounterRate, BuffFlag.CounterRate),
        Row<ProcOpeCounterValue>(ProcOpeType.CounterValue, BuffFlag.CounterValue),
        Row<ProcOpeMagicCounter>(ProcOpeType.MagicCounterable, BuffFlag.MagicCounter),
        Row<ProcOpeMagicCritical>(ProcOpeType.MagicCritical, BuffFlag.MagicCritical),
        Row<ProcOpeAdditionalDmg>(ProcOpeType.AdditionalDmg, BuffFlag.AdditionalDmg),
        Row<ProcOpeReductionMpCost>(ProcOpeType.ReductionMpCost, BuffFlag.SkillRole),
        Row<ProcOpeRemoveBuff>(ProcOpeType.RemoveBuff, BuffFlag.RemoveBuff),
        Row<ProcOpeInvincible>(ProcOpeType.Invincible, BuffFlag.Invincible),
        Row<ProcOpeScaleCollision>(ProcOpeType.ScaleCollision, BuffFlag.ScaleCollision),
        Row<ProcOpeSteal>(ProcOpeType.Steal, BuffFlag.Steal),
        Row<ProcOpeInvertDmgHeal>(ProcOpeType.InvertDmgHeal, BuffFlag.InvertDmgHeal),
        Row<ProcOpeTwoHands>(ProcOpeType.TwoHands, BuffFlag.TwoHands),
        Row<ProcOpeProcProbability>(ProcOpeType.ProcProbability, BuffFlag.ProcProbability),
        Row<ProcOpeProcEditParam>(ProcOpeType.ProcEditParam, BuffFlag.ProcEditParam),
        Row<ProcOpeProcReplaceParam>(ProcOpeType.ProcReplaceParam, BuffFlag.ProcReplaceParam),
        Row<ProcOpeUncontrol>(ProcOpeType.Uncontrol, BuffFlag.Uncontrol),
        Row<ProcOpeAddCharaType>(ProcOpeType.AddCharType, BuffFlag.AddCharaType),
        Row<ProcOpeChgBulletTarg>(ProcOpeType.ChgBulletTarg, BuffFlag.ChgBulletTarg),
        Row<ProcOpeChgBulletDelOnHit>(ProcOpeType.ChgBulletDelOnHit, BuffFlag.ChgBulletDelOnHit),
        Row<ProcOpeZelControl>(ProcOpeType.ZelControl, BuffFlag.ZelControl),
        Row<ProcOpeMpCostElem>(ProcOpeType.MpCostElem, BuffFlag.MpCostElem),
        Row<ProcOpeMpCostID>(ProcOpeType.MpCostID, BuffFlag.MpCostID),
        Row<ProcOpeUnitDrift>(ProcOpeType.UnitDrift, BuffFlag.UnitDrift),
        Row<ProcOpePreCast>(ProcOpeType.PreCast, BuffFlag.PreCast),
        Row<ProcOpePreCastSpeed>(ProcOpeType.PreCastSpeed, BuffFlag.PreCastSpeed),
        Row<ProcOpeNop>(ProcOpeType.ExpUp),
        Row<ProcOpeNop>(ProcOpeType.ApUp),
        Row<ProcOpeNop>(ProcOpeType.ZelUp),
        Row<ProcOpeEquipPropriety>(ProcOpeType.EquipPropriety, BuffFlag.EquipPropriety),
    ];

    /// <summary>
    /// Must stay below list, because static fields are initialised from top to bottom and this one
    /// reads it. Codes have to be unique, as ToDictionary throws on a repeated key and the type
    /// then fails to load. A class may repeat: ProcOpeNop stands under three codes.
    /// </summary>
    static readonly Dictionary<ProcOpeType, ProcOpeInfo> byCode = list.ToDictionary(static row => row.ope);

    /// <summary>
    /// Filled by ForOneUse at the first damage or heal of this row, then handed out again.
    /// </summary>
    ProcOpe? shared;

    public static ProcOpe? CreateFromProcess(in ProcessParam process)
    {
        // The row may already hang on the parameter; otherwise the process ID must be set so that
        // it can be looked up.
        var row = process.ProcessMst ?? MstManager.Instance.GetProcessMst(process.ProcessID);
        // Here Operation is an operation code. The script test comes first, so a scripted process
        // that gives a buff never has its Operation read as a buff ID.
        if (row.Script || process.Method != (int)ProcMethod.Buff)
            return CreateFromProcess((ProcOpeType)row.Operation, row.Script);
        // For a process that gives a buff, Operation holds a buff ID instead: with 12, buff row 12
        // is fetched and that row's own Operation names the class.
        return CreateFromBuff(row.Operation);
    }

    /// <summary>
    /// A script wins even over a code that has no row. Each call makes a new object, which may
    /// therefore keep a buff and a trigger of its own.
    /// </summary>
    public static ProcOpe? CreateFromProcess(ProcOpeType ope, bool useScript) =>
        useScript ? new ProcOpeByScript() : byCode.GetValueOrDefault(ope)?.ctor();

    /// <summary>
    /// Finds the class only. Both flags of a pair lead to the same one, OfcKiller and DefKiller to
    /// ProcOpeKiller, and the side isn't set here; for a saved operation Load restores it. Rows
    /// without flags, such as PhysDmg, are never found.
    /// </summary>
    public static ProcOpe? CreateFromBuffFlag(BuffFlag flag)
    {
        foreach (var row in list)
            if (Array.IndexOf(row.flags, flag) >= 0) return row.ctor();
        return null;
    }

    /// <summary>
    /// Its row tells the class better than its flag: edits of MP and attack share theirs with others.
    /// </summary>
    public static ProcOpe? CreateFromSave(int[] saved)
    {
        // The order is that in which ProcOpe.Save writes its first three numbers. Null or a
        // shorter array gives null.
        if (saved is not [var flag, var buffID, var processID, ..]) return null;
        // No row lists ByScript, so the search by flag would miss it.
        if ((BuffFlag)flag == BuffFlag.ByScript) return new ProcOpeByScript();
        // The buff row goes before the process row when both IDs are set. With both 0 only the
        // flag is left.
        var byRow = buffID != 0 ? CreateFromBuff(buffID)
            : processID != 0 ? CreateFromProcess(ParamOf(processID)) : null;
        // A scripted row saved under another flag stands for a flag that the script raised, so the
        // flag decides there. It also decides when the row gives nothing or a class that can't
        // stand in a buff, such as ProcOpeNop.
        return byRow is ProcOpeBuffGeneric and not ProcOpeByScript ? byRow : CreateFromBuffFlag((BuffFlag)flag);
    }

    /// <summary>
    /// For a process that runs at once. Damage and heals keep nothing, so one of each serves all hits.
    /// </summary>
    public static ProcOpe? ForOneUse(ProcOpeType ope)
    {
        if (!byCode.TryGetValue(ope, out var row)) return null;
        // Other operations write flag, trigger or buff into themselves, so each use needs its own.
        // A field added to a damage or heal class would carry its value from one hit to the next,
        // across units.
        return ProcessUtils.IsDamageOrHealOperation(ope) ? row.shared ??= row.ctor() : row.ctor();
    }

    /// <summary>
    /// Goes straight to the overload that takes a code, so a buff's Operation is never taken for
    /// another buff ID.
    /// </summary>
    static ProcOpe? CreateFromBuff(int buffID)
    {
        var row = MstManager.Instance.GetBuffMst(buffID);
        return CreateFromProcess((ProcOpeType)row.Operation, row.UseScript != 0);
    }

    /// <summary>
    /// CreateFromProcess reads Method from the parameter and not from the row, so a bare ID
    /// wouldn't do: the parameter is filled from the table first.
    /// </summary>
    static ProcessParam ParamOf(int processID)
    {
        var param = new ProcessParam();
        param.FromProcessMst(MstManager.Instance.GetProcessMst(processID));
        return param;
    }

    /// <summary>
    /// The new() constraint is why each listed class needs a public constructor without parameters.
    /// Without flags the array is empty, not null, so the search by flag can pass over the row.
    /// </summary>
    static ProcOpeInfo Row<T>(ProcOpeType ope, params BuffFlag[] flags) where T : ProcOpe, new() =>
        new(ope, static () => new T(), flags);

    /// <summary>
    /// Uses the same mapping as ProcOpeStatEdit.SavedFlag; if the two differed, saved stat edits
    /// could no longer be found by flag.
    /// </summary>
    static BuffFlag EditOf(StatusType type) => ProcessWork.StatTypeToBuffFlag(type);
}
