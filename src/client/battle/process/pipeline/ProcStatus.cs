/*
 * Works out a unit's status by laying a list of edits over the base values, and only when it is
 * asked for. FromStatusParam, AddEdit and LendArmor mark the struct dirty; GetMaxStatus with final
 * set calls CalcFinalStatus, which starts again from Status, applies the edits and then the lent
 * armor, and clears the mark. Code that writes Status or the list directly must set dirty too, or
 * the old FinalStatus is returned.
 */
namespace Tessary.Battle.Common;

/// <summary>A unit's status with the edits that lie on it. A plain copy shares the list of edits.</summary>
public struct ProcStatus
{
    public CurrentStatus Current;
    public StatusParam Status;
    /// <summary><see cref="Status"/> with the edits; valid after <see cref="CalcFinalStatus"/>.</summary>
    public StatusParam FinalStatus;
    public List<LogEditParam>? AddMuls;
    /// <summary>What a skill lends its user while it lasts. It isn't computed, and outlasts each computing.</summary>
    public int LentSuperArmor, LentCastSuperArmor;
    public bool dirty;

    public readonly int UniqueID => Status.UniqueID;

    /// <summary>
    /// Empties the list before letting go of it, so plain copies that share it lose their edits
    /// too.
    /// </summary>
    public void Dispose()
    {
        AddMuls?.Clear();
        AddMuls = null;
    }

    /// <summary>A copy with a list of its own.</summary>
    public void CopyFrom(in ProcStatus src)
    {
        // Fetched first, because assigning this overwrites AddMuls.
        var edits = src.AddMuls != null ? [.. src.AddMuls] : AddMuls;
        this = src;
        AddMuls = edits;
    }

    /// <summary>A copy that keeps its edits in <paramref name="edits"/>, for those who copy often.</summary>
    public void CopyFrom(in ProcStatus src, List<LogEditParam> edits)
    {
        // If both already share the list, clearing it would wipe the source's edits.
        if (src.AddMuls != edits)
        {
            edits.Clear();
            if (src.AddMuls != null) edits.AddRange(src.AddMuls);
        }
        this = src;
        AddMuls = edits;
    }

    public void FromStatusParam(in StatusParam src)
    {
        Status = src;
        AddMuls?.Clear();
        dirty = true;
    }

    public void ClearAddMuls() => (AddMuls ??= []).Clear();

    public readonly List<LogEditParam>? GetAddMuls() => AddMuls;

    public void AddEdit(in LogEditParam edit)
    {
        (AddMuls ??= []).Add(edit);
        dirty = true;
    }

    public void LendArmor(int armor, int castArmor)
    {
        LentSuperArmor = armor;
        LentCastSuperArmor = castArmor;
        dirty = true;
    }

    public void CalcFinalStatus()
    {
        if (!dirty) return;
        FinalStatus = Status;
        if (AddMuls is [_, ..]) EvaluateAddMuls(ref FinalStatus, AddMuls);
        // Needed here as well, since EvaluateAddMuls doesn't run without edits.
        FinalStatus.Hp = Math.Max(FinalStatus.Hp, 1);
        // The larger one counts, not the sum: 3 from edits and 2 lent give 3.
        FinalStatus.SuperArmor = Math.Max(FinalStatus.SuperArmor, LentSuperArmor);
        FinalStatus.CastSuperArmor = Math.Max(FinalStatus.CastSuperArmor, LentCastSuperArmor);
        dirty = false;
    }

    public static void EvaluateAddMuls(ref StatusParam param, List<LogEditParam> addMuls)
    {
        // The loop reads the shared tmpAddMuls, so no other list may be combined until it is over.
        LogEditParam.CombineAddMuls(addMuls);
        foreach (ref var edit in LogEditParam.tmpAddMuls.AsSpan())
        {
            var type = edit.StatType;
            switch (type)
            {
                case StatusType.Vit or StatusType.Ether:
                    break;
                case StatusType.SuperArmor or StatusType.CastSuperArmor:
                    param.SetValue(type, Math.Max(param.GetValue(type), edit.CalcValueClipped(0, 0)));
                    break;
                case ProcessWork.SpeedOverride:
                    // Replaces Spd instead of adding to it; Add only tells whether an override is
                    // there.
                    if (edit.Add != 0) param.Spd = edit.PostAdd;
                    break;
                default:
                    param.SetValue(type, edit.CalcValueClipped(param.GetValue(type), type == StatusType.Hp ? 1 : 0));
                    break;
            }
        }
    }

    public int GetNowStatus(StatusType type, bool final) => type switch
    {
        StatusType.Hp => Current.Hp,
        StatusType.Mp => Current.Mp,
        StatusType.Vit => Current.Vit,
        StatusType.Ether => Current.Ether,
        _ => GetMaxStatus(type, final),
    };

    /// <summary>
    /// With final set it may compute and store FinalStatus, so it isn't readonly. Called through an
    /// in parameter it works on a copy, and the computing isn't kept.
    /// </summary>
    public int GetMaxStatus(StatusType type, bool final)
    {
        if (!final) return Status.GetValue(type);
        CalcFinalStatus();
        return FinalStatus.GetValue(type);
    }
}
