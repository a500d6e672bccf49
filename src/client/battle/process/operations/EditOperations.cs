/*
 * Turns processes that change a unit's numbers, gauges, equipment, bad statuses or buffs into
 * battle log results. Each class gives its flag and number of values to the base constructor, and
 * its ProcControl copies work.parameters into the result passed by reference; stat edits leave
 * that to work.SetEditParam. What each position in the parameters means is fixed class by class,
 * so indexes here and table rows must change together. No ProcControl here touches destWork, and
 * all of them return true.
 */
using Tessary.Battle.Log;

namespace Tessary.Battle.Common;

/// <summary>Changes one of the unit's numbers: add, multiply, add after.</summary>
public abstract class ProcOpeStatEdit(StatusType statType, int numValues = 3)
    : ProcOpeBuffAddMul(BuffFlag.Status, numValues, forStatus: true)
{
    /// <summary>
    /// Save writes this flag, one by stat, while the live flag stays BuffFlag.Status. ProcOpeInfo
    /// lists the stat classes under the same mapping, so a saved edit can be found by its flag;
    /// Load then leaves the live flag alone.
    /// </summary>
    protected override BuffFlag SavedFlag => ProcessWork.StatTypeToBuffFlag(statType);

    public override bool ProcControl(
        ProcessWork work, ProcUnitWork? sourceWork, ProcUnitWork destWork, ref ProcessResult result, ProcMethod method)
    {
        // NewBuff copies the trigger into the buff and Save stores it, so it has to be up to date
        // before either runs.
        trigger = work.procTrigger;
        work.SetEditParam(ref result, statType, method);
        return true;
    }

    /// <summary>All edits keep the one flag; which number they change is in their record.</summary>
    protected override void FixFlag(BuffFlag flag) { }
}

public sealed class ProcOpeAtkEdit() : ProcOpeStatEdit(StatusType.Atk);

public sealed class ProcOpeDefEdit() : ProcOpeStatEdit(StatusType.Def);

public sealed class ProcOpeMagEdit() : ProcOpeStatEdit(StatusType.Mag);

public sealed class ProcOpeMndEdit() : ProcOpeStatEdit(StatusType.Mdef);

public sealed class ProcOpeCrtEdit() : ProcOpeStatEdit(StatusType.Critical);

public sealed class ProcOpeMaxHpEdit() : ProcOpeStatEdit(StatusType.Hp);

public sealed class ProcOpeMaxMpEdit() : ProcOpeStatEdit(StatusType.Mp);

/// <summary>
/// With one value GetCombineInfo gives numParams 1, so Harms looks at the first number alone.
/// </summary>
public sealed class ProcOpeSuperArmorEdit() : ProcOpeStatEdit(StatusType.SuperArmor, 1);

public sealed class ProcOpeCastSuperArmorEdit() : ProcOpeStatEdit(StatusType.CastSuperArmor, 1);

/// <summary>Fills or drains a gauge at once: points, and a share of all that it holds.</summary>
public abstract class ProcOpeGaugeEdit(BuffFlag flag, int numValues, BtlLogType command)
    : ProcOpeBuffAddMul(flag, numValues, isMiss: true)
{
    /// <summary>
    /// The base would count all numValues, 3 for SP, though the last of them is no amount. With 2,
    /// Harms sees only add and multiply: [-50, 0, 7] is a debuff, [50, 0, 7] is not.
    /// </summary>
    public override BuffCombineInfo GetCombineInfo() => base.GetCombineInfo() with { numParams = 2 };

    public override bool ProcControl(
        ProcessWork work, ProcUnitWork? sourceWork, ProcUnitWork destWork, ref ProcessResult result, ProcMethod method)
    {
        // Work that isn't real leaves the result as it came and still counts as a success.
        if (!work.IsReal) return true;
        trigger = work.procTrigger;
        // Sets isDebuff from the sign of the amounts, but only while buffID is 0; an operation
        // from a buff row keeps what the row said.
        FixDebuff(flag, work.parameters);
        result.Command = command;
        result.ActionID = work.actionID;
        result.Edit.Add = work.parameters[0];
        result.Edit.Mul = work.parameters[1];
        result.Value = work.parameters[2];
        return true;
    }
}

/// <summary>The third value is the skill's number; 0 for all.</summary>
public sealed class ProcOpeSpEdit() : ProcOpeGaugeEdit(BuffFlag.EditSp, 3, BtlLogType.EditSp);

public sealed class ProcOpeEtherEdit() : ProcOpeGaugeEdit(BuffFlag.EditEther, 2, BtlLogType.EditEther);

/// <summary>A kind of equipment, one of its numbers, and the share by which that grows.</summary>
public sealed class ProcOpeEquipParam() : ProcOpeBuffGeneric(BuffFlag.EquipParam, 3)
{
    public override bool ProcControl(
        ProcessWork work, ProcUnitWork? sourceWork, ProcUnitWork destWork, ref ProcessResult result, ProcMethod method)
    {
        result.Command = BtlLogType.EditEquipParam;
        result.ActionID = work.actionID;
        result.option = new LogEditEquip
        {
            Affiliation = work.procParam.Affiliation,
            LocalID = work.procParam.LocalID,
            EquipType = (EquipType)work.parameters[0],
            Type = (StatusType)work.parameters[1],
            Mul = 1 + work.parameters[2] * ProcessWork.IntToPercent,
        };
        // Its own buff only needs waking. Without one, the flag goes into the buff that the work
        // carries, with the first parameter as key; if there is none either, only the log entry is
        // made.
        if (buff != null) buff.SetActive();
        else work.buff?.ActivateFlag(flag, GetCombineInfo(), work.FlagLife(method), 0, work.parameters, 2);
        return true;
    }

    /// <summary>
    /// Fewer than three values never match. [1, 2, -500] harms, [1, 2, 500] does not.
    /// </summary>
    protected override bool Harms(int[] values) => values is [_, _, < 0, ..];
}

/// <summary>A kind of equipment, and whether the unit may wear it.</summary>
public sealed class ProcOpeEquipPropriety() : ProcOpeBuffGeneric(BuffFlag.EquipPropriety, 2)
{
    public override bool ProcControl(
        ProcessWork work, ProcUnitWork? sourceWork, ProcUnitWork destWork, ref ProcessResult result, ProcMethod method)
    {
        result.Command = BtlLogType.EquipPropriety;
        result.ActionID = work.actionID;
        // Any second value other than 0 enables the equipment.
        result.option = new LogEquipPropriety
        {
            EquipType = (EquipType)work.parameters[0], Enabled = work.parameters[1] != 0,
        };
        return true;
    }
}

/// <summary>A bad status, and its frames.</summary>
public sealed class ProcOpeAddStat() : ProcOpeBuffGeneric(BuffFlag.AddStat, 2, isMiss: true)
{
    public override bool ProcControl(
        ProcessWork work, ProcUnitWork? sourceWork, ProcUnitWork destWork, ref ProcessResult result, ProcMethod method)
    {
        if (!work.IsReal) return true;
        result.Command = BtlLogType.AddBadStatus;
        result.ActionID = work.actionID;
        result.Value = work.parameters[0];
        // The frames travel in Edit.Add, since Value already holds the status.
        result.Edit.Add = work.parameters[1];
        return true;
    }
}

public sealed class ProcOpeRemoveStat() : ProcOpeBuffGeneric(BuffFlag.RemoveStat, isMiss: true)
{
    const int DelayWithoutBullet = 60;

    public override bool ProcControl(
        ProcessWork work, ProcUnitWork? sourceWork, ProcUnitWork destWork, ref ProcessResult result, ProcMethod method)
    {
        if (!work.IsReal) return true;
        result.Command = BtlLogType.RemoveBadStatus;
        result.ActionID = work.actionID;
        result.Value = work.parameters[0];
        // With a bullet, the delay stays as the caller set it.
        if (work.bullet == null) result.Delay = DelayWithoutBullet;
        return true;
    }
}

/// <summary>Buffs, debuffs or both, and their group.</summary>
public sealed class ProcOpeRemoveBuff() : ProcOpeBuffGeneric(BuffFlag.RemoveBuff, 2)
{
    public override bool ProcControl(
        ProcessWork work, ProcUnitWork? sourceWork, ProcUnitWork destWork, ref ProcessResult result, ProcMethod method)
    {
        if (!work.IsReal) return true;
        result.Command = BtlLogType.RemoveBuff;
        result.ActionID = work.actionID;
        // Both numbers go on unchecked by this method; whoever reads the log entry picks the
        // buffs.
        result.option = new LogRemoveBuff { RemoveTarg = work.parameters[0], RemoveGroup = work.parameters[1] };
        return true;
    }
}
