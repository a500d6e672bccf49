/*
 * Lays out the numbers of a record in intv, kind by kind, and takes them out again, so a writer
 * and its reader have to agree on every slot. BattleLogManager calls an Init method on a fresh
 * record before it posts it, and whoever handles the record uses the Get methods or the slot
 * properties. Some layouts vary in length; GetInt gives 0 beyond the end, so a number that was
 * left out reads as 0. The recording stores intv as it stands, so moving a slot also changes what
 * saved battles mean.
 */
using Ovrane.Timeline;
using Tessary.Battle.Bullet;

namespace Tessary.Battle.Log;

/// <summary>How each kind of record is written, and read again.</summary>
public partial struct BattleLog
{
    public record struct BuffFlagParam(BuffFlag flag, int timelineID, int timelineSeg, int trigger, int processID);

    /// <summary>
    /// One more than the highest slot in use: 19 is WeakType for damage, 8 is FadeTime for healing.
    /// SetInt ignores slots beyond the array, so a new slot needs a higher count here.
    /// </summary>
    const int DamageInts = 20, HealInts = 9;
    /// <summary>
    /// The first slot behind the edit's own numbers, where the room asked for through SetEdit
    /// begins.
    /// </summary>
    const int AfterEdit = EditParamUtil.EditInts;

    /// <summary>How many numbers the place and the way of a move take.</summary>
    readonly int PositionInts => GetFlag(LogFlag.Alias0) ? 4 : 2;

    /// <summary>
    /// Slot 2 stays 0 here; it is the place of ActionRandSeed, which Decision fills in afterwards.
    /// </summary>
    public void InitForActionDecision(int ruid, int puid, int actionID) => intv = [ruid, puid, 0, actionID];

    /// <summary>
    /// The leading 0 keeps the puid in slot 1, where SkillPuid reads it.
    /// </summary>
    public void InitForCancelCast(int puid) => intv = [0, puid];

    /// <summary>Recordings have a sixth number, which nobody uses.</summary>
    public void InitForSkill(in ActiveSkill skill) => intv =
        [skill.skill?.RUID ?? 0, skill.puid, skill.randSeed, skill.actionID, skill.skipFrame, 0];

    /// <param name="spare">The numbers of a damage record that is done with.</param>
    public void InitForDamage(int randSeed, int actionID, int[]? spare = null)
    {
        // A spare is taken over, not copied, so writing this record overwrites the one it came
        // from. It needs at least DamageInts numbers, or the values of the missing slots are
        // dropped silently.
        intv = spare ?? new int[DamageInts];
        // A spare still holds the numbers of its last hit, and whatever this hit doesn't set must
        // read as 0.
        Array.Clear(intv);
        (ActionRandSeed, ActionID) = (randSeed, actionID);
    }

    public void InitForHeal(int actionID)
    {
        InitIntV(HealInts);
        ActionID = actionID;
    }

    public void InitForBulletHit(int puid, int buid) => intv = [puid, buid];

    /// <summary>Zeros at the end are left out: most of a recording is moves.</summary>
    public void InitForPosition(PositionDir posDir, PositionDir? vec, int value, int option)
    {
        // Has to come first: PositionInts reads this flag to tell whether two slots or four
        // precede the value.
        SetFlag(LogFlag.Alias0, vec is not null);
        // An option needs the value's slot before it, even if the value is 0. Without vec, value 0
        // and option 0 make 2 numbers, value 5 and option 0 make 3, value 0 and option 7 make 4.
        intv = new int[PositionInts + (option != 0 ? 2 : value != 0 ? 1 : 0)];
        var next = posDir.ToInts(intv, 0);
        vec?.ToInts(intv, next);
        // If the value or option was left out, its slot doesn't exist and SetInt does nothing.
        SetInt(PositionInts, value);
        SetInt(PositionInts + 1, option);
    }

    /// <returns>The record's value.</returns>
    public readonly int GetPosition(out PositionDir posDir, out int option)
    {
        posDir = PositionAt(0);
        option = GetInt(PositionInts + 1);
        return GetInt(PositionInts);
    }

    /// <summary>
    /// Without the flag, slot 2 is the value and slot 3 the option, so they mustn't be read as a
    /// vector.
    /// </summary>
    public readonly PositionDir? GetMoveVec() => GetFlag(LogFlag.Alias0) ? PositionAt(2) : null;

    /// <param name="add">Room for further numbers.</param>
    public void SetEdit(in LogEditParam edit, int add) => intv = EditParamUtil.SetEdit(edit, add);

    public readonly bool GetEdit(out LogEditParam edit)
    {
        edit = default;
        return EditParamUtil.GetEdit(ref edit, intv);
    }

    public void InitForEditParam(in LogEditParam edit, int buffUID)
    {
        SetEdit(edit, 1);
        SetInt(AfterEdit, buffUID);
    }

    /// <returns>The buff that makes the edit; 0 for none.</returns>
    public readonly int GetEditParam(out LogEditParam edit) => GetEdit(out edit) ? GetInt(AfterEdit) : 0;

    /// <summary>
    /// Uses the layout of an edit record, with the process in the slot of the buff's id. The values
    /// are copied, so the caller may go on changing its own array.
    /// </summary>
    public void InitForBuff(in LogEditParam edit, int processID, int[]? values)
    {
        InitForEditParam(edit, processID);
        effs = values is null ? null : [.. values];
    }

    /// <returns>The process that gives the buff.</returns>
    public readonly int GetBuffParam(out LogEditParam edit) => GetEditParam(out edit);

    public void InitForBuffFlag(in ProcessResult result, ProcTrigger trigger)
    {
        // The flag comes first because GetEditParam returns that slot. The process stands before
        // the trigger, while BuffFlagParam takes the trigger first, so the reader asks for slot 4
        // before slot 3.
        ReadOnlySpan<int> rest =
            [(int)result.BuffFlag, result.TimelineID, result.TimelineSeg, result.ProcessID, (int)trigger];
        SetEdit(result.Edit, rest.Length);
        rest.CopyTo(intv.AsSpan(AfterEdit));
    }

    public readonly void GetBuffFlagParam(out LogEditParam edit, out BuffFlagParam param) => param = new(
        (BuffFlag)GetEditParam(out edit), GetInt(AfterEdit + 1), GetInt(AfterEdit + 2), GetInt(AfterEdit + 4),
        GetInt(AfterEdit + 3));

    public void InitForGenerateBullet(int iid, int clipGuid, BattleUnit? subUnit, in BulletCreateParam param)
    {
        // The unit's code lies above two flag bits. Unit 3, sub-unit 1, facing right is 3 * 16 + 1
        // * 2 + 1 = 51; with only attachIsDead set, the packed number is 51 * 4 + 1 = 205. No
        // sub-unit gives code 0.
        var code = subUnit == null ? 0 : EncodeUnit(subUnit.GetUniqueID(), subUnit.subUnitId, subUnit.Direction);
        var packed = code << 2 | Bits.Pack(param.attachIsDead, param.antiKB);
        intv = [param.processor?.puid ?? 0, iid, clipGuid, packed, param.buid, param.attachedBullet];
        // Adds slots 6 and 7 only for this flag; the reader tests the same bit before it looks
        // there.
        if (param.attachIsDead) Append(param.attachPos);
    }

    /// <returns>The bullet's id.</returns>
    public readonly int ToBulletCreateParam(ref BulletCreateParam param, out int subUnitCode)
    {
        var packed = new Bits(GetInt(3));
        subUnitCode = GetInt(3) >> 2;
        (param.attachIsDead, param.antiKB) = (packed[0], packed[1]);
        (param.buid, param.attachedBullet) = (GetInt(4), GetInt(5));
        // Otherwise attachPos keeps what the caller had in it.
        if (param.attachIsDead) param.attachPos = PositionAt(6).ToVector3();
        return param.buid;
    }

    public void InitForAttract(int puid, int clipGuid, int buid, Vector3 bulletPos)
    {
        intv = [puid, clipGuid, buid];
        if (bulletPos != Vector3.Zero) Append(bulletPos);
    }

    /// <summary>Where the bullet of an attraction stood; zero when the record doesn't say.</summary>
    public readonly Vector3 GetAttractPosition() => PositionAt(3).ToVector3();

    public void InitForTLChildLayer(
        int puid, int parentIid, int iid, int guid, int startFrame, int skipFrame, in LayerInfo li)
    {
        // Three enums share one number, eight bits apart: 2, 1 and 3 give 2 + 256 + 196608 =
        // 196866. GetLayerInfo cuts each out as a byte, so their values have to stay within 0 to
        // 255.
        var kind = (int)li.layerType | (int)li.appearTarg << 8 | (int)li.appearRange << 16;
        intv = [puid, parentIid, iid, guid, startFrame, skipFrame, kind, li.id, li.index];
        str = li.scriptName;
    }

    public readonly void GetLayerInfo(out LayerInfo li) => li = new()
    {
        layerType = (LayerType)(byte)GetInt(6),
        appearTarg = (AppearTarget)(byte)(GetInt(6) >> 8),
        appearRange = (AppearRange)(byte)(GetInt(6) >> 16),
        id = GetInt(7),
        index = GetInt(8),
        scriptName = str,
    };

    public void InitForTLStopLayer(int puid, int iid, bool waitForMotion) =>
        intv = [puid, iid, Bits.Pack(waitForMotion)];

    public void InitForTLStop(int puid, bool waitForMotion) => intv = [puid, Bits.Pack(waitForMotion)];

    public void InitForTLStartCondLyr(int puid, int iid, int childPuid, string? layerName, bool resetFrame) =>
        (intv, str) = ([puid, iid, childPuid, Bits.Pack(resetFrame)], layerName);

    public void InitForTLStopCondLyr(int puid, string? layerName, bool waitForMotion) =>
        (intv, str) = ([puid, Bits.Pack(waitForMotion)], layerName);

    /// <summary>
    /// Puts the place into two new slots behind the present ones, so the fixed slots have to be
    /// filled before.
    /// </summary>
    void Append(Vector3 place)
    {
        var position = new PositionDir();
        position.SetVector(place);
        Array.Resize(ref intv, Length + 2);
        position.ToInts(intv, intv.Length - 2);
    }

    /// <summary>
    /// Needs both slots; a record that is too short gives a new PositionDir that nothing was read
    /// into.
    /// </summary>
    readonly PositionDir PositionAt(int slot)
    {
        var position = new PositionDir();
        if (Length > slot + 1) position.FromInts(intv!, slot);
        return position;
    }
}
