namespace Vantrel.Server.Shops;

/// <summary>What the player's records say of one product.</summary>
readonly ref struct Purchase(ref int scheduleId, ref int count, ref string day)
{
    public readonly ref int ScheduleId = ref scheduleId;
    public readonly ref int Count = ref count;
    /// <summary>When the present stock was first bought from.</summary>
    public readonly ref string Day = ref day;
}
