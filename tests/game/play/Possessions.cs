/*
 * Turns the state held by DataManager into sets of text lines. RandomPlay takes List before and
 * after it asks the server for the player, and Choices before and after a restart, and reports the
 * lines found on one side only. As these are sets, the order of rows doesn't matter, and equal
 * lines count once.
 */
using System.Text.Json;

namespace Vantrel.Tests;

/// <summary>
/// What the game believes the player has, a line for each thing, so that two beliefs can be compared.
/// </summary>
public static class Possessions
{
    /// <summary>
    /// Public fields are skipped by the serializer unless asked for; properties without a setter
    /// stay out of the comparison.
    /// </summary>
    static readonly JsonSerializerOptions withFields = new() { IncludeFields = true, IgnoreReadOnlyProperties = true };

    /// <summary>
    /// Read anew at each use, so that a set taken after a restart comes from the instance of that
    /// moment.
    /// </summary>
    static DataManager Store => DataManager.Instance;

    public static HashSet<string> List()
    {
        var items = Store.UserItem;
        var units = Store.UserUnit.PublicInfo;
        return
        [
            $"{Store.TotalZel} zel", $"{Store.TotalDia} crystals", $"{Store.UserTeamInfo.FriendPoint} friend points",
            $"{items.SoulInfo.Blue} blue souls", $"{items.SoulInfo.Red} red souls",
            $"{Store.UserArenaInfo.arena_point} arena points",
            .. Counts(items.ItemEquipInfoList, static item => item.Possession),
            .. Counts(items.ItemMaterialInfoList, static item => item.Possession),
            .. Counts(items.ItemImportantInfoList, static item => item.Possession),
            .. Counts(items.ItemUnitSoulInfoList, static item => item.Possession),
            .. Counts(Store.UserQuestInfoList, static quest => quest.ClearCnt),
            .. Rows(items.ArkInfoList.Values), .. Rows(units.UnitInfoList.Values),
            .. Rows(units.UnitDressInfoList.Values), .. Rows(units.UnitDressEquipInfoList.Values),
        ];

        // A row with a count of 0 gives no line, so it equals a row that isn't there.
        static IEnumerable<string> Counts<T>(Dictionary<int, T> rows, Func<T, int> count) =>
            rows.Where(row => count(row.Value) > 0).Select(row => $"{typeof(T).Name} {row.Key} × {count(row.Value)}");
    }

    /// <summary>What the player decides without paying for it: parties, and what is worn.</summary>
    public static HashSet<string> Choices() =>
    [
        .. Rows(Store.UserUnit.DeckInfoList), .. Rows(Store.UserUnit.PublicInfo.UnitDressEquipInfoList.Values),
        .. Store.UserUnit.PublicInfo.UnitInfoList.Values.Select(static unit => $"{unit.UnitID} in {unit.UnitDressID}"),
    ];

    static IEnumerable<string> Rows<T>(IEnumerable<T> rows) =>
        rows.Select(static row => JsonSerializer.Serialize(row, withFields));
}
