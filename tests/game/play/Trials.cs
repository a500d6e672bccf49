namespace Vantrel.Tests;

/// <summary>Battles of all kinds in the sample world, a different one for each seed.</summary>
public static class Trials
{
    public const int Delivery = 11, Umbrellas = 2, LateTown = 3, Clock = 4, Arena = 0, Proving = 9902;

    public static readonly int[] Places = [Delivery, Umbrellas, LateTown, Clock, Arena];

    /// <summary>What a damaged world lacks, as words in "archive/asset".</summary>
    public static readonly string[] Losses =
    [
        "skill/", "skill/ren", "_timeline", "character/hina", "character/kettle", "formation_", "lua/", "lua/courier",
        "lua/aiCommon", "lua/process", "effect/", "TerrainFx", "ot_stage",
    ];

    static readonly int[] dresses = [101001, 102001, 103001, 104001, 105001],
        magics = [20101, 20102, 20103, 20104, 20105];

    /// <param name="place">A quest, or the arena.</param>
    /// <param name="level">Of the party; 0 for any.</param>
    /// <param name="commander">Leads the party, which otherwise fights by itself.</param>
    public static TrialBattle Of(int place, int seed, int level = 0, bool resumes = false,
        RandomCommander? commander = null)
    {
        var dice = new Random(seed);
        return new()
        {
            Quest = place == Arena ? Delivery : place,
            Seed = seed,
            Party = Party(),
            Rivals = place == Arena ? Party() : null,
            Resumes = resumes,
            Hud = commander as IBattleHud ?? new QuietHud(),
            Auto = commander is null,
            Beast = commander is null ? 0 : 1,
        };

        TrialUnit[] Party() =>
        [
            .. dresses.OrderBy(_ => dice.Next()).Take(dice.Next(3, 5)).Select(dress => new TrialUnit(
                dress, level > 0 ? level : dice.Next(1, 16), Ark: dice.Next(3), Magic: dice.GetItems(magics, 2))),
        ];
    }

    /// <summary>For a <see cref="RandomScript"/>: from water to dry land. Half of them ignore defeats.</summary>
    public static TrialBattle Staged(int seed, RandomCommander commander) => new()
    {
        Quest = Proving, Seed = seed, Party = Of(Proving, seed).Party, Waves = [[1, 2], [3], [2, 5], [6], [1]],
        Terrains = [2, 2, 0, 2, 0], IgnoresDefeats = seed % 2 == 0, Beast = 1, Hud = commander, Auto = false,
    };

    public static Predicate<string> Lacking(string word) =>
        asset => asset.Contains(word, StringComparison.OrdinalIgnoreCase);
}
