/*
 * Holds the numbers by which texts are looked up, so that screens name a text and not its number.
 * UIHomeEventMenu, for example, hands them to Wording.Of for its icon titles.
 */
namespace Tessary.UI;

/// <summary>Interface texts of events, missions and the log-in bonus.</summary>
static class EventMsg
{
    public const int Missions = 61000000, News = 61000002, Until = 61000007, Progress = 61000009;
    public const int MissionDone = 61000010, MissionDetail = 61000012, NoMissions = 61000015, NoneReceived = 61000016;
    public const int BeginnerDetail = 61000017, BeginnerDone = 61000020, CannotCarry = 32000201, BagsFull = 30000300;
    /// <summary>
    /// With Missions above, these title the icons of the home's event menu.
    /// </summary>
    public const int Events = 39240002, ArenaButton = 39240011, Beginner = 39240012, Bonus = 39240013;

    public const int DateFormat = 33000000, Period = 33000001, Day = 33000002, Amount = 33000003;

    public const int KeyPrice = 30000100, Days = 30000101, Hours = 30000102, Minutes = 30000103;
    public const int PlaysADay = 30800210, PlaysATerm = 30800211, Weekdays = 30800221;
    /// <summary>
    /// These three follow one another, but that is no rule here.
    /// </summary>
    public const int DaysLeft = 30800212, HoursLeft = 30800213, MinutesLeft = 30800214;
    public const int PlaysLeft = 30800215, NoPlaysLeft = 30800234, Over = 30800235, BestTime = 30800218;
    /// <summary>
    /// The hours and minutes forms lie in different ranges, 30800216 and 39240030, so neither can
    /// be reckoned from the other. The same holds for StaysOpenHours and StaysOpenMinutes.
    /// </summary>
    public const int OpensForHours = 30800216, OpensForMinutes = 39240030, UseKeys = 30800224;
    public const int StaysOpenHours = 30800225, StaysOpenMinutes = 39240031;
    public const int EndedTitle = 30800236, Ended = 30800237, FetchUntil = 39240032, FetchDateFormat = 39240033;
    public const int NoOrbsTitle = 30800227, NoOrbs = 30800228, RefillTitle = 30800232, Refill = 30800233;
    public const int OrbsFull = 39240034;
    public const int NeedPoints = 30800525, Receive = 30800526, NotYet = 30800527, GotReward = 30800528;
    public const int WonWithPoints = 39240035, Ranking = 39240051;
    public const int NormalMode = 39240046, HardMode = 39240047;
}
