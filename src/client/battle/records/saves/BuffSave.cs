/*
 * Turns a buff into rows of numbers and back, with one BuffOpeSave for each of its entries.
 * FromBuff makes the record; ToBuff fills a buff that the caller supplies and returns the bank it
 * belongs to. LoadCheck has to pass before ToBuff, which indexes the main row without checking its
 * length. An entry that can't be read doesn't stop the load but leaves the buff disabled.
 */
namespace Tessary.Battle.Log;

/// <summary>A buff with its life, its entries, and how giver and owner stood when it was added.</summary>
public sealed class BuffSave
{
    /// <summary>
    /// Positions in ints, in the order in which FromBuff lists the values. A new one needs its
    /// place in both, and NumInts raised.
    /// </summary>
    enum IntsOfs
    {
        slot, buffID, trigger, statusLife, length, magicNumber, timer, effTimelineID, buffWorkFlag, subjUnitUID,
    }

    public const int NumInts = 10;

    public int fg;
    public int[] inf = [], ints = [], bwk = [];
    public ProcStatusSave sbj, own;
    public BuffOpeSave[] opes = [];

    /// <param name="slot">Its bank.</param>
    public static BuffSave FromBuff(Buff buff, int slot) => new()
    {
        fg = buff.MakeSaveFlag(),
        inf = EditParamUtil.SetBuffInfo(buff.Info),
        ints =
        [
            slot, buff.BuffID, (int)buff.Trigger, (int)buff.statusLife, buff.Length, buff.MagicNumber, buff.Timer,
            buff.EffTimelineID, buff.BuffWorkFlag, buff.SubjUnit is null ? 0 : buff.subjStatus.UniqueID,
        ],
        bwk = [.. buff.BuffWork],
        sbj = ProcStatusSave.FromProcStatus(buff.subjStatus),
        own = ProcStatusSave.FromProcStatus(buff.ownerStatus),
        opes = [.. buff.opes.Select(BuffOpeSave.FromBuffOpe)],
    };

    /// <summary>
    /// The first number must be one of the two banks. BattleUnitSave.LoadCheck asks this of each
    /// buff, so one bad row makes LoadFromFile answer DataError for the whole file.
    /// </summary>
    public bool LoadCheck() => ints is [UnitBuffBase.UnitBank or UnitBuffBase.BattleBank, ..] && ints.Length >= NumInts;

    /// <returns>Its bank.</returns>
    public int ToBuff(Buff buff, ILuaUnitManager? manager, ILuaUnit owner)
    {
        buff.FromSaveFlag(fg);
        EditParamUtil.GetBuffInfo(ref buff.Info, inf);
        // An id of 0 names no master record, and the buff then keeps the BuffMst it came with.
        if (At(IntsOfs.buffID) != 0)
            (buff.BuffMst, buff.isExactlyBuff) = (MstManager.Instance.GetBuffMst(At(IntsOfs.buffID)), true);
        (buff.Trigger, buff.statusLife) = ((ProcTrigger)At(IntsOfs.trigger), (ProcTrigger)At(IntsOfs.statusLife));
        (buff.Length, buff.Timer, buff.MagicNumber) = (At(IntsOfs.length), At(IntsOfs.timer), At(IntsOfs.magicNumber));
        (buff.EffTimelineID, buff.BuffWorkFlag) = (At(IntsOfs.effTimelineID), At(IntsOfs.buffWorkFlag));
        // Copies nothing, instead of throwing, when the saved row is longer than the buff's own; a
        // shorter row leaves the remaining places untouched.
        bwk.AsSpan().TryCopyTo(buff.BuffWork);

        var giver = At(IntsOfs.subjUnitUID);
        (buff.OwnerUnit, buff.ownerStatus) = (owner, own.ToProcStatus(owner.GetUniqueID()));
        // A giver who is no longer found leaves SubjUnit null, but the status saved for him still
        // counts. Without such a status, a giver who is the owner takes the owner's.
        if (sbj.IsValid()) (buff.SubjUnit, buff.subjStatus) = (manager?.GetUnitByID(giver), sbj.ToProcStatus(giver));
        else if (giver == owner.GetUniqueID()) (buff.SubjUnit, buff.subjStatus) = (owner, own.ToProcStatus(giver));

        // With no saved entries, those already in the buff stay.
        if (opes.Length > 0) buff.opes.Clear();
        foreach (var saved in opes)
        {
            // What can't be read must not act.
            buff.enabled &= saved.ToBuffOpe(out var entry, buff);
            // Added even if unreadable, so that the entries after it keep their positions.
            buff.opes.Add(entry);
        }
        return At(IntsOfs.slot);
    }

    int At(IntsOfs place) => ints[(int)place];
}

/// <summary>One entry of a buff.</summary>
public struct BuffOpeSave
{
    const int Head = 3;

    /// <summary>
    /// Flag, switches, the number of values, and those without the zeros at their end: "32:1:3:0:2000".
    /// </summary>
    public string? str;
    /// <summary>The operation; the entry's edit; the operation's parameters.</summary>
    public int[]? ope, par, opr;

    public static BuffOpeSave FromBuffOpe(BuffOpe entry)
    {
        // ToBuffOpe reads these switches back by position, 0 to 6, so the order here is part of
        // the file format. Without an operation only the first one means anything.
        var switches = entry.procOpe is { } made
            ? Bits.Pack(entry.active, made.isSubjTrigger, made.isDebuff, made.isMiss, made.forStatus, made.allValues,
                made.param.HasPassiveLine)
            : Bits.Pack(entry.active);
        var values = entry.values.AsSpan();
        // The count is taken before trimming, so the dropped zeros can be put back: values 0,
        // 2000, 0 are written as count 3 followed by 0 and 2000.
        int[] numbers = [(int)entry.BuffFlag, switches, values.Length, .. values.TrimEnd(0)];
        var save = new BuffOpeSave
        {
            str = string.Join(UtilityConst.Colon, numbers), par = EditParamUtil.SetEdit(entry.ActiveParam, 0),
        };
        // Without an operation ope stays null, which ToBuffOpe takes to mean that there is none.
        entry.procOpe?.Save(ref save);
        return save;
    }

    public readonly bool ToBuffOpe(out BuffOpe entry, Buff buff)
    {
        // Gives the early returns below an empty entry to hand out, as the caller adds it in any
        // case.
        entry = default;
        var text = new PackedText(str);
        // Runs over at least the three head fields, so a text with only two fails here, as does
        // any field that isn't a number.
        for (var i = 0; i < Math.Max(text.Count, Head); i++)
            if (!text.TryNumber(i, out _)) return false;
        var (switches, count) = (new Bits(text.Number(1)), text.Number(2));
        // Bounds the array made below, whatever a damaged file claims.
        if (count is < 0 or > byte.MaxValue) return false;
        (entry.BuffFlag, entry.active) = ((BuffFlag)text.Number(0), switches[0]);
        // For a count of 3 this reads places 3 to 5. Where zeros were trimmed, it relies on Number
        // giving 0 past the end of the text.
        entry.values = [.. Enumerable.Range(Head, count).Select(place => text.Number(place))];
        if (ope is { Length: > 0 })
        {
            entry.procOpe = ProcOpeInfo.CreateFromSave(ope);
            if (entry.procOpe is not { } made) return false;
            made.Load(this);
            (made.buff, made.isSubjTrigger, made.isDebuff) = (buff, switches[1], switches[2]);
            (made.isMiss, made.forStatus, made.allValues) = (switches[3], switches[4], switches[5]);
            made.param.HasPassiveLine = switches[6];
        }
        // The way of combining isn't saved but worked out again: from the operation, else from the
        // flag, else AddMul.
        entry.combineInfo = (entry.procOpe ?? ProcOpeInfo.CreateFromBuffFlag(entry.BuffFlag))?.GetCombineInfo()
            ?? new(BuffCombineType.AddMul);
        return EditParamUtil.GetEdit(ref entry.ActiveParam, par);
    }
}
