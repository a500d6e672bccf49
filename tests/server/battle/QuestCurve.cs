using Tessary.Battle;

namespace Vantrel.Tests;

/// <summary>The quests as a new player meets them who plays each once, automatically, and buys nothing.</summary>
public static class QuestCurve
{
    const int Ren = 101001, Hina = 102001, Gou = 103001, Mio = 104001, Breeze = 1;

    /// <summary>The levels are what the quests before have brought.</summary>
    public static readonly (string Name, int Quest, TrialUnit[] Party)[] Steps =
    [
        ("delivery", 11, Founders(1)),
        ("umbrellas", 2, Founders(3)),
        ("late", 3, [.. Founders(5), new(Mio)]),
        ("clock", 4, [.. Founders(6), new(Mio, 5)]),
    ];

    static TrialUnit[] Founders(int level) => [new(Ren, level), new(Hina, level), new(Gou, level, Breeze)];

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
