/*
 * Shows a player's totals by pairing the authored records with the archives in order, up to the
 * end of the shorter array.
 */
using Tessary.UI.Friend;

namespace Tessary.UI.Profile;

/// <summary>A player's totals.</summary>
public sealed class UIProfileArchive : Component
{
    [Authored] UIProfileArchiveValue[] records = [];

    public void Setup(UserArchiveInfo[] userArchives)
    {
        foreach (var (record, archive) in records.Zip(userArchives))
            record.Setup(archive.ArchiveID, archive.ArchiveValue);
    }
}

public sealed class UIProfileArchiveValue : Component
{
    /// <summary>It counts milliseconds.</summary>
    const string PlayTimeId = "1003";

    [Authored] Label recordValue;

    public void Setup(string? id, string? value)
    {
        // Text that is missing or can't be read leaves number at 0. A play time of 5400000 gives
        // 90 minutes, shown as 1 hour and 30 minutes.
        _ = long.TryParse(value, CultureInfo.InvariantCulture, out var number);
        var minutes = number / TimeSpan.MillisecondsPerMinute;
        recordValue.Text = id == PlayTimeId
            ? Wording.Of(FriendMsg.PlayTime, minutes / TimeSpan.MinutesPerHour, minutes % TimeSpan.MinutesPerHour)
            : number.ToString(CultureInfo.InvariantCulture);
    }
}
