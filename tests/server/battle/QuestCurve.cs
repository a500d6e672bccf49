using Tessary.Battle;

namespace Vantrel.Tests;

/// <summary>
/// The quests as a new player meets them who plays each once, automatically, and buys nothing, but uses what they
/// bring.
/// </summary>
public static class QuestCurve
{
    const int Ren = 101001, Hina = 102001, Gou = 103001, Mio = 104001, Breeze = 1, Shower = 2;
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

    /// <returns>The share of the battles that are won, and the seconds that one takes on average.</returns>
    public static (double Won, double Seconds) Play(BattleRig rig, int step, int battles)
    {
        int won = 0, frames = 0;
        for (var seed = 1; seed <= battles; seed++)
        {
            rig.Load(new() { Quest = Steps[step].Quest, Party = Steps[step].Party, Seed = seed, Hud = new QuietHud() });
            rig.AfterFrame = () => frames++;
            if (rig.Finish() == TrialBattle.Ending.Won) won++;
        }
        return ((double)won / battles, frames * rig.FrameTime / battles);
    }
}
