/*
 * Holds the small records that buffs and units put into the resume file: status values, a unit's
 * standing, bullet works, past actions and equipment edits. Each has a writer that lays the values
 * out in rows or texts and a reader that takes them back by the same positions. The rows are read
 * through SavedNumbers.At, which answers for missing numbers, so the readers don't check lengths
 * themselves.
 */
namespace Tessary.Battle.Log;

/// <summary>Status values and both kinds of resistance, as texts.</summary>
public struct StatusParamSave
{
    public string? bas, elmRes, staRes;

    public static StatusParamSave FromStatusParam(in StatusParam status) => new()
    {
        bas = status.StringifyParam(), elmRes = status.ResistElem.Stringify(), staRes = status.ResistStat.Stringify(),
    };

    public readonly StatusParam ToStatusParam()
    {
        var status = new StatusParam();
        status.FromString(bas);
        status.ResistElem.FromString(elmRes);
        status.ResistStat.FromString(staRes);
        return status;
    }
}

/// <summary>How a unit stood when a buff was added.</summary>
public struct ProcStatusSave
{
    /// <summary>HP, MP, the break gauge, and both super armours without what a skill lent.</summary>
    public int[]? cur;
    public StatusParamSave sta;
    public BuffAddMulSave[]? ams;

    /// <summary>
    /// The armours are kept twice: bare in cur, and in sta as the larger of own and lent. With 10
    /// of its own and 30 lent, cur gets 10 and sta gets 30.
    /// </summary>
    public static ProcStatusSave FromProcStatus(in ProcStatus ps) => new()
    {
        cur =
        [
            ps.Current.Hp, ps.Current.Mp, ps.Current.Vit, ps.Status.SuperArmor, ps.Status.CastSuperArmor,
        ],
        sta = StatusParamSave.FromStatusParam(ps.Status with
        {
            SuperArmor = Math.Max(ps.Status.SuperArmor, ps.LentSuperArmor),
            CastSuperArmor = Math.Max(ps.Status.CastSuperArmor, ps.LentCastSuperArmor),
        }),
        ams = EditParamUtil.SaveEdits(ps.AddMuls),
    };

    /// <summary>
    /// A record that was never filled has a null cur; BuffSave.ToBuff then looks elsewhere for the
    /// giver's status.
    /// </summary>
    public readonly bool IsValid() => cur is { Length: > 0 };

    /// <param name="uniqueID">Whose it is, which the record doesn't say.</param>
    public readonly ProcStatus ToProcStatus(int uniqueID)
    {
        var status = sta.ToStatusParam() with { UniqueID = uniqueID };
        // The -1 marks an armour that a short row lacks, for which the figure in sta is used
        // below.
        var (armor, castArmor) = (cur.At(3, -1), cur.At(4, -1));
        var ps = new ProcStatus { Current = new() { Hp = cur.At(0), Mp = cur.At(1), Vit = cur.At(2) } };
        // Here status still has the larger figures from sta; the bare ones from cur go into
        // ps.Status only afterwards. In the example of 10 and 30, 30 is lent and 10 becomes the
        // unit's own.
        ps.LendArmor(status.SuperArmor, status.CastSuperArmor);
        ps.Status = status with
        {
            SuperArmor = armor < 0 ? status.SuperArmor : armor,
            CastSuperArmor = castArmor < 0 ? status.CastSuperArmor : castArmor,
        };
        // The list must exist before LoadEdits can fill it.
        ps.AddMuls = [];
        EditParamUtil.LoadEdits(ps.AddMuls, ams);
        return ps;
    }
}

public struct BulletWorkSave
{
    public int[]? p, w;

    public static BulletWorkSave Save(BulletWork work) =>
        new() { p = [work.Affiliation, work.LocalId, work.ProcessId, work.Flag], w = [.. work.Work] };

    public readonly BulletWork Load()
    {
        var work = new BulletWork { Affiliation = p.At(0), LocalId = p.At(1), ProcessId = p.At(2), Flag = p.At(3) };
        // A null or overlong row copies nothing, and the new work keeps its initial values.
        w.AsSpan().TryCopyTo(work.Work);
        return work;
    }
}

public struct BattleActionRecordSave
{
    public int[]? p;

    /// <summary>
    /// Time is stored in whole milliseconds, rounded up: 1.2341 seconds becomes 1235 and loads as
    /// 1.235.
    /// </summary>
    public static BattleActionRecordSave Save(BattleActionRecord record) => new()
    {
        p =
        [
            record.skillType, record.skillIndex, record.skillSlot, record.targSide, record.uid,
            (int)MathF.Ceiling(record.time * 1000),
        ],
    };

    public readonly BattleActionRecord Load() => new(p.At(0), p.At(1), p.At(2), p.At(3), p.At(4), p.At(5) / 1000f);
}

public struct LogEditEquipSave
{
    public int[]? intv;

    /// <summary>The factor came from ten-thousandths, so rounding finds them again.</summary>
    public static LogEditEquipSave Save(LogEditEquip edit) => new()
    {
        intv =
        [
            edit.Affiliation, edit.LocalID, (int)edit.EquipType, (int)edit.Type,
            (int)MathF.Round(edit.Mul * BuffAddMul.Whole),
        ],
    };

    /// <summary>
    /// The cast comes before the division, so the fraction survives: 1500 ten-thousandths load as
    /// 0.15.
    /// </summary>
    public readonly LogEditEquip Load() => new()
    {
        Affiliation = intv.At(0),
        LocalID = intv.At(1),
        EquipType = (EquipType)intv.At(2),
        Type = (StatusType)intv.At(3),
        Mul = (float)intv.At(4) / BuffAddMul.Whole,
    };
}

/// <summary>
/// A null row has no length, so the comparison is false and the fallback is returned, just as for
/// an index past the end: At(3, -1) on three numbers gives -1. Negative indices aren't caught.
/// </summary>
static class SavedNumbers
{
    /// <summary>Files come from outside, and their rows of numbers may be short.</summary>
    public static int At(this int[]? numbers, int index, int otherwise = 0) =>
        index < numbers?.Length ? numbers[index] : otherwise;
}
