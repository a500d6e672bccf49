namespace Tessary.UI.EventDungeon;

/// <summary>What the lists of event dungeons share.</summary>
public static class UIEventDungeonConst
{
    public enum ListType
    {
        Nomal = 0,
        Sealed = 1,
    }

    public enum DungeonEventType
    {
        Permanently = 1,
        Special = 2,
        Guerilla = 3,
        Weekly = 4,
    }

    /// <summary>How often a dungeon can be played.</summary>
    public enum PlayType
    {
        Unlimited = 0,
        Oneday = 1,
        Term = 2,
    }

    [Flags]
    public enum WeekType
    {
        Sunday = 64,
        Monday = 32,
        Tuseday = 16,
        Wednesday = 8,
        Thursday = 4,
        Friday = 2,
        Saturday = 1,
    }

    /// <summary>A digit for each day from Sunday on.</summary>
    public const string AllWeek = "1111111";

    public const int EventAreaId = 900;

    /// <summary>Seconds that the lists take to move and to change their size.</summary>
    public const float DefaultTransitionTimespan = 0.25f;

    const int FirstDayName = 30800203;

    public static WeekType WeekData(DayOfWeek day) => (WeekType)((int)WeekType.Sunday >> (int)day);

    /// <param name="week">As <see cref="AllWeek"/>; any other text names no day.</param>
    public static bool IsHeldOn(string? week, DayOfWeek day) =>
        int.TryParse(week, NumberStyles.BinaryNumber, null, out var days) && ((WeekType)days).HasFlag(WeekData(day));

    public static string weekName(DayOfWeek day) => Wording.Of(FirstDayName + (int)day) ?? "";
}
