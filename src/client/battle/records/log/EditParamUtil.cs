/*
 * Packs status edits and buff infos into flat int arrays and unpacks them again, for log records
 * and for saves. Each writer has a reader that takes the numbers by the same places, so a change
 * to one must be made in the other. An edit starts with the five numbers of its BuffInfo, which
 * Write lays down for both kinds of array.
 */
namespace Tessary.Battle.Log;

/// <summary>A status edit as saves hold it.</summary>
public struct BuffAddMulSave
{
    public int[]? p;
}

/// <summary>Status edits as numbers, for the log and for saves.</summary>
public static class EditParamUtil
{
    /// <summary>
    /// An edit is those 5 and 8 more, at places 5 to 12; longer arrays are accepted, shorter ones
    /// refused.
    /// </summary>
    public const int InfoInts = 5, EditInts = 13;

    /// <summary>
    /// The first number holds Affiliation in bits 0 to 15, LifeType in 16 to 23 and the switches
    /// above.
    /// </summary>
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
        edit.BuffID = rest[0];
        edit.BuffCategory = rest[1];
        edit.BuffGroup = rest[2];
        edit.Add = rest[3];
        edit.Mul = rest[4];
        edit.PostAdd = rest[5];
        edit.LastValue = rest[6];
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
        info.Affiliation = (ushort)ints[0];
        info.LifeType = (LifeType)(byte)(ints[0] >> LifeTypeShift);
        info.IsDebuff = switches[0];
        info.RemoveOnDeactivated = switches[1];
        info.LocalID = ints[1];
        info.PassiveID = ints[2];
        info.Life = ints[3];
        info.BuffUID = ints[4];
        return true;
    }

    /// <summary>
    /// No edits give null, which LoadEdits reads as an empty list.
    /// </summary>
    public static BuffAddMulSave[]? SaveEdits(List<LogEditParam>? edits) =>
        edits is { Count: > 0 } ? [.. edits.Select(edit => new BuffAddMulSave { p = SetEdit(edit, 0) })] : null;

    public static void LoadEdits(List<LogEditParam> edits, BuffAddMulSave[]? saved)
    {
        edits.Clear();
        foreach (var record in saved ?? [])
        {
            var edit = new LogEditParam();
            // Records that are too short are left out, so the list can be shorter than the save.
            if (GetEdit(ref edit, record.p)) edits.Add(edit);
        }
    }

    static void Write(in BuffInfo info, int[] ints)
    {
        var switches = Bits.Pack(info.IsDebuff, info.RemoveOnDeactivated);
        // Affiliation 3 and a LifeType of 2 without switches make 3 + 2 * 65536 = 131075. A
        // LifeType over 255 would spill into the switches.
        ints[0] = info.Affiliation | (int)info.LifeType << LifeTypeShift | switches << SwitchShift;
        ints[1] = info.LocalID;
        ints[2] = info.PassiveID;
        ints[3] = info.Life;
        ints[4] = info.BuffUID;
    }
}
