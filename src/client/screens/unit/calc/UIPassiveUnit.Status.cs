/*
 * Works out the unit's status in three calls of CalcStatus, with unitDirtyPhase telling which step
 * is next. RequireRecalc drops the buffs and starts over; the first step runs the passives of
 * outfit and equipment, the second adds equipment and ark and applies what the passives gave, the
 * third publishes the result in BattleStatus and sets IsReady. Passives leave their results in
 * Buff and EquipEdits, which the later sums read.
 */
using Tessary.Battle.Log;

namespace Tessary.UI.Calc;

/// <summary>The status takes the same steps as a battle unit's, and a third to finish.</summary>
public sealed partial class UIPassiveUnit
{
    /// <summary>
    /// Phase 0 is the finishing step, so calling CalcStatus again once it is ready publishes the
    /// same UnitStatus again.
    /// </summary>
    const int UnitPhase = 1, ArkPhase = 2;

    /// <summary>Whose passives are running, as their buffs remember it.</summary>
    const int OwnPassives = 0, ArksPassives = 1;

    readonly List<ProcessParam> EquipPassives = [], ArkPassives = [];
    List<ProcessParam> NakedPassives = [];
    /// <summary>
    /// NakedStatus and UnitStatus hold MP in battle units, EquipStatus and ArkStatus in whole MP;
    /// SumUp converts the latter two as it adds them.
    /// </summary>
    StatusParam NakedStatus, UnitStatus, EquipStatus, ArkStatus;
    ProcStatus BattleStatus;
    int unitDirtyPhase;

    public bool IsReady { get; private set; }

    /// <summary>What passives make of kinds of equipment.</summary>
    public List<LogEditEquip> EquipEdits { get; } = [];

    public StatusParam GetFinalStatus() => BattleStatus.FinalStatus;
    public ProcStatus GetStatusParam() => BattleStatus;
    /// <summary>
    /// Now and max read the same value, so a passive that compares them finds the unit at full HP
    /// and MP.
    /// </summary>
    public int GetNowStatus(StatusType type, bool finalStatus) => BattleStatus.Status.GetValue(type);
    public int GetMaxStatus(StatusType type, bool finalStatus) => BattleStatus.Status.GetValue(type);

    public void Reset()
    {
        Buff = new(this, manager);
        IsReady = false;
    }

    public void RequireRecalc()
    {
        unitDirtyPhase = UnitPhase;
        IsReady = false;
        // The first step activates the passives again, so buffs left from the last run would count
        // twice.
        Buff.RemoveAllBuffs(keepProtected: false, immediately: false);
    }

    /// <summary>One step, once the scripts are ready; true with the last.</summary>
    public bool CalcStatus()
    {
        switch (unitDirtyPhase)
        {
            case UnitPhase:
                RunOwnPassives();
                return false;
            case ArkPhase:
                SumUp();
                return false;
            default:
                // UnitStatus itself stays in battle units; only the published copy is divided,
                // which drops fractions: 12750 thousandths become 12 MP.
                BattleStatus.Status = UnitStatus with { Mp = UnitStatus.Mp / BattleUnitStatus.MpUnit };
                BattleStatus.dirty = true;
                BattleStatus.CalcFinalStatus();
                return IsReady = true;
        }
    }

    /// <summary>Passives count MP in thousandths.</summary>
    static StatusParam InBattleUnits(in StatusParam status) => status with { Mp = status.Mp * BattleUnitStatus.MpUnit };

    void RunOwnPassives()
    {
        unitDirtyPhase = ArkPhase;
        BattleStatus.Status = UnitStatus = NakedStatus;
        EquipEdits.Clear();
        EquipPassives.Clear();
        // Equipment is summed twice. This pass collects its passives while EquipEdits is empty;
        // the one at the end passes null, so that it collects none again, and applies the edits
        // that the passives have made since.
        CalcEquipStatus(EquipPassives);
        ProcessUtils.DoAutoActivateProcess(this, NakedPassives, OwnPassives);
        ProcessUtils.DoAutoActivateProcess(this, EquipPassives, OwnPassives);
        Evaluate(OwnPassives);
        CalcEquipStatus(null);
    }

    /// <summary>The unit's percentages count on its own values and equipment, the ark's on all together.</summary>
    void SumUp()
    {
        unitDirtyPhase = 0;
        // With 100 attack, 100 from equipment and a 10 % passive this makes 220; an ark's 30 gives
        // 250, and a 10 % passive of the ark 275. Adding the ark earlier would let the unit's own
        // percentages raise it too.
        var edits = CollectEdits(OwnPassives);
        UnitStatus.Add(InBattleUnits(EquipStatus));
        ProcStatus.EvaluateAddMuls(ref UnitStatus, edits);
        UnitStatus.Add(InBattleUnits(ArkStatus));
        if (ArkPassives.Count > 0)
        {
            ProcessUtils.DoAutoActivateProcess(this, ArkPassives, ArksPassives);
            Evaluate(ArksPassives);
            ProcStatus.EvaluateAddMuls(ref UnitStatus, CollectEdits(ArksPassives));
        }
        Buff.CombineElementResists(ref UnitStatus.ResistElem, UnitBuffBase.UnitBank);
        Buff.CombineBadStatusResists(ref UnitStatus.ResistStat, UnitBuffBase.UnitBank);
    }

    void CalcEquipStatus(List<ProcessParam>? passives)
    {
        EquipStatus.Clear();
        for (var pos = EquipPos.EquipPosWeapon; pos <= EquipPos.EquipPosAccessory2; pos++)
            UnitUtil.AddEquipParameter(ref EquipStatus, passives, EquipId.GetItemId(pos), EquipEdits);
    }

    void Evaluate(int whose)
    {
        ProcessUtils.DoEvaluatePassiveForUI(manager, this, UnitStatus, ProcControlUnit, whose);
        manager.GetLogManager()?.ProcLogForUnit(this, 0);
    }

    List<LogEditParam> CollectEdits(int whose)
    {
        List<LogEditParam> edits = [], buffs = [], debuffs = [];
        // Buffs of both runs lie in the same Buff; the filter on MagicNumber keeps the unit's own
        // from being applied again with the ark's.
        Buff.EvaluateAddMuls(buffs, debuffs, UnitStatus, true, buff => buff.MagicNumber == whose);
        LogEditParam.ModifyAddMuls(edits, buffs, UnitStatus, true);
        LogEditParam.ModifyAddMuls(edits, debuffs, UnitStatus, true);
        return edits;
    }

    void ProcControlUnit(
        ProcessWork work, ProcUnitWork? subj, ProcUnitWork targ, ProcTargStat type, ProcessResult result,
        ProcMethod method)
    {
        // What it may wear is known without a status.
        if (result.Command is BtlLogType.EquipPropriety) return;
        // Edits of equipment count only from the unit's own passives: when the ark's run, SumUp
        // has already added EquipStatus.
        if (result is not { Command: BtlLogType.EditEquipParam, option: LogEditEquip edit })
            ProcessUtils.BulletProcCallback(work, subj, targ, type, result, method);
        else if (work.data is OwnPassives) EquipEdits.Add(edit);
    }
}
