namespace Tessary.Battle.Log;

/// <summary>A status edit as saves hold it.</summary>
public struct BuffAddMulSave
{
    public int[]? p;
}

/// <summary>Status edits as numbers, for the log and for saves.</summary>
public static class EditParamUtil
{
    public const int InfoInts = 5, EditInts = 13;

    const int LifeTypeShift = 16, SwitchShift = 24;

    /// <param name="add">Room for further numbers.</param>
    public static int[] SetEdit(in LogEditParam edit, int add)
    {
        var ints = new int[EditInts + add];
        Write(edit.Info, ints);
        ReadOnlySpan<int> rest =
        [
            edit.BuffID, edit.BuffCategory, edit.BuffGroup, edit.Add, edit.Mul, edit.PostAdd, edit.LastValue,
            (int)edit.StatType,
        ];
        rest.CopyTo(ints.AsSpan(InfoInts));
        return ints;
    }

    /// <summary>Leaves the edit alone when the numbers are too few.</summary>
    public static bool GetEdit(ref LogEditParam edit, int[]? ints)
    {
        if (ints is not { Length: >= EditInts }) return false;
        GetBuffInfo(ref edit.Info, ints);
        var rest = ints.AsSpan(InfoInts);
        (edit.BuffID, edit.BuffCategory, edit.BuffGroup) = (rest[0], rest[1], rest[2]);
        (edit.Add, edit.Mul, edit.PostAdd, edit.LastValue) = (rest[3], rest[4], rest[5], rest[6]);
        edit.StatType = (StatusType)rest[7];
        return true;
    }

    public static int[] SetBuffInfo(in BuffInfo info)
    {
        var ints = new int[InfoInts];
        Write(info, ints);
        return ints;
    }

    public static bool GetBuffInfo(ref BuffInfo info, int[]? ints)
    {
        if (ints is not { Length: >= InfoInts }) return false;
        var switches = new Bits(ints[0] >> SwitchShift);
        (info.Affiliation, info.LifeType) = ((ushort)ints[0], (LifeType)(byte)(ints[0] >> LifeTypeShift));
        (info.IsDebuff, info.RemoveOnDeactivated) = (switches[0], switches[1]);
        (info.LocalID, info.PassiveID, info.Life, info.BuffUID) = (ints[1], ints[2], ints[3], ints[4]);
        return true;
    }

    public static BuffAddMulSave[]? SaveEdits(List<LogEditParam>? edits) =>
        edits is { Count: > 0 } ? [.. edits.Select(edit => new BuffAddMulSave { p = SetEdit(edit, 0) })] : null;

    public static void LoadEdits(List<LogEditParam> edits, BuffAddMulSave[]? saved)
    {
        edits.Clear();
        foreach (var record in saved ?? [])
        {
            var edit = new LogEditParam();
            if (GetEdit(ref edit, record.p)) edits.Add(edit);
        }
    }

    static void Write(in BuffInfo info, int[] ints)
    {
        var switches = Bits.Pack(info.IsDebuff, info.RemoveOnDeactivated);
        ints[0] = info.Affiliation | (int)info.LifeType << LifeTypeShift | switches << SwitchShift;
        (ints[1], ints[2], ints[3], ints[4]) = (info.LocalID, info.PassiveID, info.Life, info.BuffUID);
    }
}
