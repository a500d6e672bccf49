/*
 * Keeps one fixed set of status objects for a unit and switches them on and off instead of
 * creating and dropping them. Set hands a duration to one of them, UpdateMe ages the active ones,
 * and expiry, Recovery and RecoveryAllBadStatuses all finish through End, which informs the owner.
 * Expiry raises the trigger bit here, while the two recovery methods only return what ended and
 * leave the trigger to their caller.
 */
namespace Tessary.Battle.Unit;

/// <summary>The ten bad statuses of one unit, of which any number may be active.</summary>
public sealed class BattleUnitBadStatus(BattleUnit owner, BattleManager manager)
{
    /// <summary>Scripts may ask to notice a status only after this many frames.</summary>
    const int NoticeFrames = 30;
    const float MinSpeed = 0.1f;

    /// <summary>
    /// The order here decides only the order in which the loops visit the statuses; mask bits come
    /// from BadStatusToIndex through BitOf.
    /// </summary>
    readonly BadStatusBase[] badStatuses =
    [
        new BadStatusPoison(BadStatusType.Poison),
        new BadStatusParalysis(),
        new(BadStatusType.Sick),
        new(BadStatusType.Darkness),
        new(BadStatusType.Curse),
        new(BadStatusType.Silence),
        new(BadStatusType.Seal),
        new BadStatusFreeze(),
        new BadStatusRage(),
        new BadStatusDeadlyPoison(),
    ];

    /// <summary>The status's bit in masks of bad statuses.</summary>
    public static int BitOf(BadStatusType type) =>
        BattleConstants.BadStatusToIndex(type) is >= 0 and var index ? 1 << index : 0;

    /// <summary>One step; buffs change how fast a status wears off.</summary>
    public void UpdateMe(UnitBuffBase buff)
    {
        foreach (var status in badStatuses)
        {
            // A true result from the status's own UpdateMe means that it is over and must be ended
            // here.
            if (!status.Active || !status.UpdateMe(SpeedOf(status.Type, buff))) continue;
            owner.Status.UnitTriggers.AddedBadStatusF |= BitOf(status.Type);
            End(status, false);
        }
    }

    /// <summary>Lets the active ones do what they do in this step.</summary>
    public void Evaluate()
    {
        foreach (var status in badStatuses)
            if (status.Active) status.OnProc(manager, owner);
    }

    /// <summary>
    /// Null for a type that has no entry in the array, which makes Set do nothing and Recovery and
    /// IsBadStatus return false.
    /// </summary>
    public BadStatusBase? GetClass(BadStatusType type)
    {
        foreach (var status in badStatuses)
            if (status.Type == type) return status;
        return null;
    }

    public void Set(BadStatusType type, int duration) => GetClass(type)?.Set(owner, duration);

    /// <returns>It was active.</returns>
    public bool Recovery(BadStatusType type)
    {
        if (GetClass(type) is not { Active: true } status) return false;
        End(status, false);
        return true;
    }

    /// <returns>The bits of those that ended.</returns>
    public int RecoveryAllBadStatuses(bool immediately)
    {
        var ended = 0;
        foreach (var status in badStatuses)
        {
            if (!status.Active) continue;
            ended |= BitOf(status.Type);
            End(status, immediately);
        }
        return ended;
    }

    public void ShowAgain()
    {
        owner.StatusMarks.Clear();
        foreach (var status in badStatuses)
            if (status.Active) status.ShowAgain(owner);
    }

    public bool IsBadStatus(BadStatusType type, bool considerElapsed) =>
        GetClass(type) is { Active: true } status && (!considerElapsed || status.GetElapsed() >= NoticeFrames);

    /// <param name="statType">0 for all.</param>
    public void ExtendBuffTime(BadStatusType statType, int frame)
    {
        // Inactive statuses are passed over, so extra time can't start one.
        foreach (var status in badStatuses)
            if (status.Active && (statType == 0 || statType == status.Type)) status.Life += frame;
    }

    /// <summary>
    /// Appends to the caller's lists, which CollectBuffEdits empties while gathering the buffs'
    /// edits, so this has to run after it.
    /// </summary>
    public void EvaluateAddMuls(List<LogEditParam> addMuls, List<LogEditParam> debuffAddMuls)
    {
        foreach (var status in badStatuses)
            if (status.Active) status.EvaluateAddMuls(addMuls, debuffAddMuls);
    }

    static float SpeedOf(BadStatusType type, UnitBuffBase buff)
    {
        var found = buff.FindAllFlags(BuffFlag.BadStatusTime);
        var filled = buff.CombineBuffsWithFilter(found, 0, UnitBuffBase.CombineFilter.CompareVal0B, (int)type);
        // The combined value is in ten-thousandths: −5000 gives 0.5, half speed, while −9500 would
        // give 0.05 and is raised to 0.1, so that a status still wears off.
        return Math.Max(UnitBuffBase.CombineSingleIntSimple(filled) * 0.0001f + 1, MinSpeed);
    }

    void End(BadStatusBase status, bool immediately)
    {
        status.Recovery(owner);
        owner.OnRemovedBadStatus(status.Type, immediately);
    }
}
