namespace Vantrel.Tests;

/// <summary>
/// The quests as a new player meets them who plays each once, automatically, and buys nothing, but uses what they
/// bring.
/// </summary>
public static class QuestCurve
{
    const int Ren = 101001, Hina = 102001, Gou = 103001, Mio = 104001, Yoru = 105001;
    const int Breeze = 1, Shower = 2, Dusk = 4;
    const string Knife = "1:1001", Lantern = "1:1701", Hammer = "1:1301", Bow = "1:1401";
    const string Coat = "2:2101", Raincoat = "2:2201", Badge = "3:3001", Compass = "3:3002";

    static readonly int[] strengthAndLife = [6, 8];

    /// <summary>The levels are those of the journey: from the quests before, and from their cookies.</summary>
    public static readonly (string Name, int Quest, TrialUnit[] Party)[] Steps =
    [
        ("delivery", 11, [new(Ren, 1, Breeze), new(Hina), new(Gou)]),
        ("umbrellas", 2,
            [new(Ren, 6, Breeze, Equipment: $"{Knife}-{Coat}", Pieces: strengthAndLife), new(Hina, 3), new(Gou, 3)]),
        ("late", 3,
        [
            new(Ren, 7, Breeze, 2, Equipment: $"{Knife}-{Coat}-{Badge}", Pieces: strengthAndLife),
            new(Hina, 5, Shower, Equipment: $"{Lantern}-{Raincoat}"), new(Gou, 5), new(Mio, Equipment: Bow),
        ]),
        ("clock", 4,
        [
            new(Ren, 8, Breeze, 2, Equipment: $"{Knife}-{Coat}-{Badge}", Pieces: strengthAndLife),
            new(Hina, 7, Shower, Equipment: $"{Lantern}-{Raincoat}"), new(Gou, 7, Equipment: Hammer),
            new(Mio, 5, Equipment: $"{Bow}-{Compass}"),
        ]),
    ];

    /// <summary>
    /// The road as somebody meets it who equips nothing and feeds nobody: at the levels that the quests name, with the
    /// helper whom the list offers first.
    /// </summary>
    public static readonly (string Name, int Quest, TrialUnit[] Party)[] Newcomers =
    [
        ("umbrellas", 2, Newcomer(4)), ("late", 3, Newcomer(6)), ("clock", 4, Newcomer(9)),
    ];

    /// <summary>Who has just beaten the clock.</summary>
    static readonly TrialUnit[] veterans =
    [
        Steps[3].Party[0] with { Level = 10 }, Steps[3].Party[1] with { Level = 9 },
        Steps[3].Party[2] with { Level = 9, Ark = Dusk }, Steps[3].Party[3] with { Level = 8 },
    ];

    /// <summary>
    /// What lies beside the road, met by the party that is about to play a quest of the road with as many stars, or
    /// with the next more. A trial has no guests: Yoru stands in for himself.
    /// </summary>
    public static readonly (string Name, int Quest, TrialUnit[] Party)[] Sides =
    [
        ("sorting", 9011, Steps[0].Party), ("cookies", 9021, Steps[0].Party), ("glue", 9031, Steps[0].Party),
        ("seeds", 9111, Steps[0].Party), ("cards", 9211, Steps[0].Party),
        ("coins", 9041, Steps[1].Party), ("box", 9051, Steps[1].Party), ("field", 9112, Steps[1].Party),
        ("last-letter", 9221, Steps[1].Party), ("shortcut", 1912, Steps[1].Party),
        ("pie", 9022, Steps[2].Party), ("gears", 9032, Steps[2].Party), ("blizzard", 9212, Steps[2].Party),
        ("yarn", 1931, Steps[2].Party),
        ("postbox", 1401, veterans), ("unsent", 1402, [veterans[0], veterans[1], new(Yoru, 25), veterans[3]]),
    ];

    /// <summary>Parties that meet their equals in the arena.</summary>
    static readonly TrialUnit[][] matches =
    [
        [new(Ren, 5), new(Hina, 5), new(Gou, 5), new(Mio, 5)], [new(Mio, 9), new(Yoru, 9), new(Gou, 9), new(Hina, 9)],
        [new(Gou, 14), new(Hina, 14), new(Yoru, 14), new(Ren, 14)],
        [new(Yoru, 30), new(Hina, 30), new(Mio, 30), new(Ren, 30)],
    ];

    static TrialUnit[] Newcomer(int level) =>
        [new(Ren, level, Breeze), new(Hina, level), new(Gou, level), new(Mio, 9)];

    /// <param name="byHand">Not automatically, but with a <see cref="SensibleHand"/>.</param>
    /// <returns>The share of the battles that are won, and the seconds that one takes on average.</returns>
    public static (double Won, double Seconds) Play(BattleRig rig, int quest, TrialUnit[] party, int battles,
        bool byHand = false) =>
        Play(rig, battles, byHand, seed => new()
        {
            Quest = quest, Party = party, Seed = seed, Auto = !byHand, Hud = new QuietHud(),
        });

    public static (double Won, double Seconds) PlayArena(BattleRig rig, int battles, bool byHand = false) =>
        Play(rig, battles, byHand, seed =>
        {
            var party = matches[seed % matches.Length];
            return new() { Party = party, Rivals = party, Seed = seed, Auto = !byHand, Hud = new QuietHud() };
        });

    static (double Won, double Seconds) Play(BattleRig rig, int battles, bool byHand, Func<int, TrialBattle> of)
    {
        int won = 0, frames = 0;
        for (var seed = 1; seed <= battles; seed++)
        {
            rig.Load(of(seed));
            var hand = byHand ? new SensibleHand(rig.Battle) : null;
            rig.AfterFrame = () =>
            {
                frames++;
                hand?.Play();
            };
            if (rig.Finish() == TrialBattle.Ending.Won
                || rig.Battle.IsBattleState(BattleManager.BattleStateType.Win))
                won++;
        }
        return ((double)won / battles, frames * rig.FrameTime / battles);
    }
}
