/*
 * Compares two states of the story switches and reports the limit breaks of owned outfits whose
 * switch differs between them. BackupStorySwitchInfo stores the state in a static field, and
 * CheckStorySwitchUpdate sets the current one against it. The backup has to be taken before the
 * new switches are written, or both sides are equal and nothing is found.
 */
using System.Diagnostics.CodeAnalysis;

namespace Tessary.UI.Unit;

/// <summary>Finds the limit breaks that the story has opened since it last looked.</summary>
public static class UIUnitLimitbreakChecker
{
    public record struct Switch(int unitDressId, int switchId, bool before, bool after);

    const int SwitchTypeStoryQuest = 800;

    /// <summary>
    /// Shared by all callers; null until a backup has found switch data.
    /// </summary>
    static string? backupStorySwitchInfo;

    static string? StorySwitches =>
        DataManager.Instance.UserSwitchTypeInfoList.GetValueOrDefault(SwitchTypeStoryQuest).SwitchInfo;

    public static void Setup() => BackupStorySwitchInfo();

    /// <summary>Just before the server's new switches are written.</summary>
    public static void BackupStorySwitchInfo() => backupStorySwitchInfo = StorySwitches;

    /// <summary>Each change is told once.</summary>
    public static bool CheckStorySwitchUpdate([NotNullWhen(true)] out Switch[]? result)
    {
        // Read before the backup below overwrites it. That backup makes a second call find no
        // difference.
        var before = backupStorySwitchInfo;
        var now = StorySwitches;
        BackupStorySwitchInfo();
        List<Switch> changes = [];
        var rows = MasterUtil.GetUnitDressLimitbreakMstAccessor();
        // Equal texts end the loop before its first row, so the master table is walked only after
        // a change.
        for (var i = 0; before != now && i < rows.NumOfRows; i++)
        {
            rows.GetRow(i, out var row);
            // Leaves out outfits the player does not have, rows whose switch is not a number, and
            // switches that are missing or of another type.
            if (!DataManager.Instance.UserUnit.PublicInfo.UnitDressInfoList.ContainsKey(row.UNIT_DRESS_ID)
                || !int.TryParse(row.SWITCH_NEEDValue(rows), CultureInfo.InvariantCulture, out var id)
                || MasterUtil.GetSwitchMst(id) is not { SWITCH_TYPE: SwitchTypeStoryQuest } need)
                continue;
            var change = new Switch(row.UNIT_DRESS_ID, id, CommonUtil.CheckDecryptor(before, need.SWITCH_INDEX),
                CommonUtil.CheckDecryptor(now, need.SWITCH_INDEX));
            // Either direction counts, so a switch that went off is reported too; the two flags
            // tell the caller which it was.
            if (change.before != change.after) changes.Add(change);
        }
        result = changes.Count > 0 ? [.. changes] : null;
        return result is not null;
    }
}
