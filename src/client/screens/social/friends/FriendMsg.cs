namespace Tessary.UI.Friend;

/// <summary>Interface texts of friends, gifts and profiles.</summary>
static class FriendMsg
{
    public const int NoFriends = 30400000, NoApplications = 30400001, Friends = 30400004;
    public const int MinutesAgo = 30400007, HoursAgo = 30400008, DaysAgo = 30400009;
    public const int FriendsOfLimit = 30400104, Applications = 30400105;
    public const int SearchTitle = 30400207, EnterId = 30400208, OwnId = 30400209, NobodyFound = 30400210;
    public const int GiftCount = 30400307, SentToday = 30400310, SentDaysAgo = 30400311, AllSendPoints = 30400315;
    public const int NoGifts = 30400316, NobodyToSendTo = 30400317, SetGift = 30400318;
    public const int RequestTitle = 30400401, OwnListFull = 30400405, OtherListFull = 30400406;
    public const int DeleteTitle = 30400415, DeleteQuestion = 30400416, Requested = 30400420, Befriended = 30400421;
    public const int Profile = 31200000, PlayTime = 31200011, RequestQuestion = 31200013;
    public const int ByRank = 50000513, ByLastAccess = 50000514;

    const int MostDays = 999;

    /// <summary>How long ago a player was last seen; empty when the date can't be read.</summary>
    public static string LastAccess(string? date) =>
        !UIConst.ConvertDateTime(date, out var seen) ? ""
        : UIConst.PlayingTime(seen) switch
        {
            { Days: > 0 and var days } => Wording.Of(DaysAgo, Math.Min(days, MostDays)),
            { Hours: > 0 and var hours } => Wording.Of(HoursAgo, hours),
            { Minutes: var minutes } => Wording.Of(MinutesAgo, Math.Max(minutes, 0)),
        };

    /// <summary>As much of a comment as a row has room for.</summary>
    public static string Comment(string? comment) => comment is { Length: > UIConst.CommentMaxLength }
        ? string.Format(UIConst.CommentMaxStr, comment[..UIConst.CommentMaxLength])
        : comment ?? "";
}
