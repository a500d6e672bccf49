using Tessary.Battle.Log;

namespace Tessary.Battle.Unit;

/// <summary>A maximum as it was last computed, and the edits that made it.</summary>
public struct MaxValueHolder
{
    public BuffAddMul buffAddMul;
    public BuffAddMul debuffAddMul;
    public int lastValue;

    /// <returns>How far the maximum has moved.</returns>
    public int Calc(int baseValue)
    {
        var before = lastValue;
        lastValue = (buffAddMul + debuffAddMul).Calc(baseValue);
        return lastValue - before;
    }
}

/// <summary>
/// From the naked values to those that count. The unit's status is what it brings along with its passives, and takes
/// two steps to compute; the battle status adds buffs and bad statuses, and is computed whenever they change.
/// </summary>
public sealed partial class BattleUnitStatus
{
    const int UnitPhase = 1, ArkPhase = 2;
    /// <summary>Whose passives are running, as their buffs remember it.</summary>
    const int OwnPassives = 0, ArksPassives = 1, LaterPassives = 2;

    public StatusParam UnitStatus;
    public ProcStatus BattleStatus;
    public readonly List<LogEditParam> UnitAddMuls = [];
    public readonly List<LogEditParam> ArkAddMuls = [];
    /// <summary>Edits that belong to no buff. They last until the next wave.</summary>
    public readonly List<LogEditParam> BattleStatusAddMuls = [];
    /// <summary>Which step of the unit's status comes next; 0 when it is up to date.</summary>
    public int unitDirtyPhase;
    public bool battleDirty;

    readonly List<LogEditParam> BuffAddMuls = [], DebuffAddMuls = [];
    MaxValueHolder lastMaxHpAddMul, lastMaxMpAddMul, lastMaxVitAddMul;

    /// <summary>Nothing has happened to its gauges yet: they are full, whatever their maxima become.</summary>
    bool isFresh = true;

    public ProcStatus GetStatusParam() => BattleStatus;

    public int GetMaxStatus(StatusType type, bool finalStatus) => BattleStatus.GetMaxStatus(type, finalStatus);

    public int GetNowStatus(StatusType type, bool finalStatus) => BattleStatus.GetNowStatus(type, finalStatus);

    /// <summary>Does the next step of what is out of date.</summary>
    /// <returns>The status is up to date.</returns>
    public bool UpdateBattleStatus(bool isPlayback)
    {
        switch (unitDirtyPhase)
        {
            case UnitPhase:
                if (LuaGlobal.Instance != null && LuaGlobal.Instance.IsReady()) CalcUnitStatus1(isPlayback);
                return false;
            case ArkPhase:
                CalcUnitStatus2(isPlayback);
                return false;
            default:
                CalcBattleStatus(isPlayback);
                return true;
        }
    }

    /// <summary>Runs the passives of the unit and its equipment. A replay learns their results from the log.</summary>
    public void CalcUnitStatus1(bool isPlayback)
    {
        unitDirtyPhase = ArkPhase;
        UnitStatus = logUnit.nakedSt;
        UnitAddMuls.Clear();
        if (isPlayback) return;
        CalcEquipStatus();
        ProcessUtils.DoAutoActivateProcess(owner, NakedPassives, OwnPassives);
        ProcessUtils.DoAutoActivateProcess(owner, EquipPassives, OwnPassives);
        RunStatusPassives(OwnPassives);
        // The passives may have edited kinds of equipment.
        CalcEquipStatus();
    }

    /// <summary>The unit's percentages count on its own values and equipment, the ark's on all together.</summary>
    public void CalcUnitStatus2(bool isPlayback)
    {
        battleDirty = true;
        unitDirtyPhase = 0;
        if (!isPlayback)
        {
            CollectPassiveEdits(UnitAddMuls, OwnPassives);
            AddEquipment();
            ArkAddMuls.Clear();
            ProcessUtils.DoAutoActivateProcess(owner, ArkPassives, ArksPassives);
            RunStatusPassives(ArksPassives);
            CollectPassiveEdits(ArkAddMuls, ArksPassives);
            FinishUnitStatus();
        }
        UnitStatus.Hp = Math.Max(UnitStatus.Hp, 1);
    }

    public void CalcBattleStatus(bool isPlayback)
    {
        if (!battleDirty) return;
        BuildBattleStatus(isPlayback);
        if (isFresh) Fill();
        else Guard.FitIfNew(lastMaxHpAddMul.lastValue);
        owner.UpdatePanel();
    }

    /// <summary>
    /// A gauge grows with its maximum when a buff raises it, not when a debuff ends; it always shrinks.
    /// </summary>
    public void CalcMaxValue()
    {
        var hp = CalcMaxValue(ref lastMaxHpAddMul, StatusType.Hp);
        var mp = CalcMaxValue(ref lastMaxMpAddMul, StatusType.Mp);
        var vit = CalcMaxValue(ref lastMaxVitAddMul, StatusType.Vit);
        EditMaxHp(lastMaxHpAddMul.lastValue, hp);
        EditMaxMp(lastMaxMpAddMul.lastValue, mp);
        EditMaxVit(lastMaxVitAddMul.lastValue, vit);
    }

    /// <summary>Neither kills nor raises.</summary>
    public void EditMaxHp(int newVal, int diff)
    {
        if (!IsAlive) return;
        if (diff > 0) Guard.Now += diff / 2;
        Follow(ref Current.Hp, Math.Max(newVal, 1), diff);
    }

    public void EditMaxMp(int newVal, int diff) => Follow(ref Current.Mp, newVal, diff);

    public void EditMaxVit(int newVal, int diff) => Follow(ref Current.Vit, newVal, diff);

    public void Fill()
    {
        Current.Hp = Math.Max(lastMaxHpAddMul.lastValue, 1);
        Current.Mp = lastMaxMpAddMul.lastValue;
        Current.Vit = lastMaxVitAddMul.lastValue;
        Guard.Fill(Current.Hp);
        if (manager.IsArena) InitArenaMp();
    }

    public void RegisterAddMuls(in LogEditParam param)
    {
        LogEditParam.ModifyAddMuls(BattleStatusAddMuls, param, BattleStatus.Status, false);
        UnitTriggers.SetFlag(param.StatType);
        battleDirty = true;
    }

    static void Follow(ref int current, int maximum, int diff)
    {
        if (diff > 0) current += diff;
        else if (diff < 0) current = Math.Min(current, Math.Max(maximum, 0));
    }

    /// <returns>By how much the gauge is to follow.</returns>
    int CalcMaxValue(ref MaxValueHolder maxValue, StatusType type)
    {
        // A gauge that was taken over stands below a maximum that only buffs can still move.
        if (maxValue.lastValue == 0) maxValue.lastValue = BattleStatus.Status.GetValue(type);
        var before = maxValue.buffAddMul;
        maxValue.buffAddMul = maxValue.debuffAddMul = default;
        if (BattleStatus.AddMuls is { } edits)
        {
            LogEditParam.CombineAddMuls2(edits, type, false, ref maxValue.buffAddMul);
            LogEditParam.CombineAddMuls2(edits, type, true, ref maxValue.debuffAddMul);
        }
        var diff = maxValue.Calc(BattleStatus.Status.GetValue(type));
        return diff < 0 || before.NotEquals(maxValue.buffAddMul) ? diff : 0;
    }

    void RunStatusPassives(int whose)
    {
        var status = new ProcStatus { Status = UnitStatus, Current = Current, dirty = true };
        if (isFresh) status.Current = new() { Hp = UnitStatus.Hp, Mp = UnitStatus.Mp, Vit = UnitStatus.Vit };
        ProcessUtils.DoEvaluatePassive(
            manager, owner, status, ProcPassiveSituation.Passive, ProcControlUnit, whose, StatusTriggers);
        ProcOwnLog();
    }

    /// <summary>Takes the results of the passives that shape the status.</summary>
    void ProcControlUnit(
        ProcessWork work, ProcUnitWork? subj, ProcUnitWork targ, ProcTargStat type, ProcessResult result,
        ProcMethod method)
    {
        if (result.Command is not (BtlLogType.EquipPropriety or BtlLogType.EditEquipParam))
            ProcessUtils.BulletProcCallback(work, subj, targ, type, result, method);
        else if (work.data is OwnPassives && result.option is LogEditEquip edit)
        {
            EquipEdits.Add(edit);
            unitDirtyPhase = Math.Max(unitDirtyPhase, UnitPhase);
        }
    }

    void CollectPassiveEdits(List<LogEditParam> edits, int whose)
    {
        CollectBuffEdits(true, buff => buff.MagicNumber == whose);
        MergeBuffEdits(edits);
    }

    void CollectBuffEdits(bool forUnitStatus, Predicate<Buff>? filter)
    {
        BuffAddMuls.Clear();
        DebuffAddMuls.Clear();
        Buff.EvaluateAddMuls(BuffAddMuls, DebuffAddMuls, UnitStatus, forUnitStatus, filter);
    }

    void MergeBuffEdits(List<LogEditParam> edits)
    {
        LogEditParam.ModifyAddMuls(edits, BuffAddMuls, UnitStatus, true);
        LogEditParam.ModifyAddMuls(edits, DebuffAddMuls, UnitStatus, true);
    }

    void AddEquipment()
    {
        UnitStatus.Add(EquipStatus);
        ProcStatus.EvaluateAddMuls(ref UnitStatus, UnitAddMuls);
        UnitStatus.Add(ArkStatus);
    }

    void FinishUnitStatus()
    {
        ProcStatus.EvaluateAddMuls(ref UnitStatus, ArkAddMuls);
        Buff.CombineElementResists(ref UnitStatus.ResistElem, UnitBuffBase.UnitBank);
        Buff.CombineBadStatusResists(ref UnitStatus.ResistStat, UnitBuffBase.UnitBank);
    }

    void BuildBattleStatus(bool isPlayback)
    {
        battleDirty = false;
        BattleStatus.Status = UnitStatus;
        BattleStatus.dirty = true;
        BattleStatus.ClearAddMuls();
        if (!isPlayback)
        {
            CollectBuffEdits(false, null);
            BadStatus.EvaluateAddMuls(BuffAddMuls, DebuffAddMuls);
            LogEditParam.ModifyAddMuls(BattleStatus.AddMuls!, BattleStatusAddMuls, UnitStatus, true);
            MergeBuffEdits(BattleStatus.AddMuls!);
        }
        CalcMaxValue();
    }
}
