/*
 * Keeps a player's archive, a list of ids and values stored as text. Update refreshes the
 * profile's figures, while Clears and SetClears use the same list with a quest's id as the key.
 * Find and Set do the reading and writing for both, so a quest whose id equals one of the
 * constants would share its entry.
 */
namespace Vantrel.Server.Players;

/// <summary>
/// The numbers that a player's profile shows, and by the quest's id how often an event's quest was cleared in its
/// present round.
/// </summary>
static class Archives
{
    const int PlayTime = 1003, Units = 1005, Arks = 1006, ArkSkills = 1009, ClearedQuests = 1021;

    public static void Update(Exchange exchange)
    {
        var player = exchange.Player;
        // Play time is the one figure that adds to its stored value: 60000 milliseconds and a
        // session's 1500 make 61500. The others are counted afresh from the player's records.
        var playTime =
            Find(player, PlayTime) + (long)exchange.Session.TakePlayTime(exchange.Time.Instant).TotalMilliseconds;
        (int Id, long Value)[] entries =
        [
            (PlayTime, playTime),
            (Units, player.Units.Count),
            (Arks, player.Arks.Count),
            (ArkSkills, player.LearnedSkills.Sum(
                static unit => CountOf(unit.SkillInfo) + CountOf(unit.PassiveSkillInfo))),
            (ClearedQuests, player.Quests.Count(static quest => quest.ClearCnt > 0)),
        ];
        foreach (var (id, value) in entries) Set(player, id, value);

        // Flags that decode to null count as no skills.
        static int CountOf(string learned) => Tessary.Util.CommonUtil.FlagDecryptor(learned)?.Length ?? 0;
    }

    public static long Clears(Player player, int questId) => Find(player, questId);

    public static void SetClears(Player player, int questId, long count)
    {
        // A missing entry reads as 0, so setting 0 for a quest that has none adds nothing to the
        // list.
        if (Find(player, questId) != count) Set(player, questId, count);
    }

    /// <summary>As others are told.</summary>
    public static string Describe(Player player) =>
        string.Join(',', player.Archive.All.Select(static entry => $"{entry.ArchiveID}:{entry.ArchiveValue}"));

    static void Set(Player player, int id, long value)
    {
        var entry = T_USER_ARCHIVE_INFO.Blank() with { ArchiveID = $"{id}", ArchiveValue = $"{value}" };
        // A known id is replaced where it stands, which keeps the order that Describe shows and
        // leaves one entry per id.
        var index = player.Archive.All.FindIndex(known => known.ArchiveID == entry.ArchiveID);
        if (index < 0) player.Archive.All.Add(entry);
        else player.Archive.All[index] = entry;
    }

    /// <summary>
    /// When no entry matches, Find gives a default one whose value is null; that doesn't parse and
    /// so yields 0, as does text that is no number.
    /// </summary>
    static long Find(Player player, int id) =>
        long.TryParse(player.Archive.All.Find(entry => entry.ArchiveID == $"{id}").ArchiveValue, out var value)
            ? value
            : 0;
}
