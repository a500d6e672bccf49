/*
 * Plays a battle straight on from a save point, then puts the saved file back, loads it and
 * compares both runs as lists of text. Snapshot writes down units, counters, save data and Lua
 * globals; GoOn adds the damage and healing that follow. Quest, seed and level must be the same
 * for both loads, or the runs would differ for reasons other than the save.
 */
using LuaNative;
using Tessary.Battle.Log;
using Vantrel.Platform;
using static Tessary.Battle.BattleManager;

namespace Vantrel.Tests;

/// <summary>A battle that was saved and resumed goes on as if it had never stopped.</summary>
public sealed class ResumeTests : BattleTest
{
    static string SavePath => Path.Combine(Folders.Persistent, BattleSave.BattleSaveFileName);

    [Theory]
    [InlineData(Umbrellas, 1)]
    [InlineData(LateTown, 2)]
    [InlineData(Clock, 3)]
    public void BetweenTwoWaves(int quest, int seed)
    {
        Rig.Load(Trials.Of(quest, seed, level: 20));
        Rig.Until(() => Battle.WaveCount == 2, seconds: 400);
        // Kept in memory because the straight run goes on to its end and may change the file; it
        // is written back before the resume.
        var file = File.ReadAllBytes(SavePath);
        var straight = GoOn(() => Battle.waveStarted);

        File.WriteAllBytes(SavePath, file);
        Rig.Load(Trials.Of(quest, seed, level: 20, resumes: true));
        AssertSame(straight, GoOn(() => Battle.waveStarted));
    }

    [Fact]
    public void ALeaderWhomThePlayerSteersIsStillHis()
    {
        // The passes depend on their order: the first wins wave one and stops in wave two, and the
        // second resumes from the save which that leaves.
        foreach (var resumes in (bool[])[false, true])
        {
            Rig.Load(new()
            {
                Quest = Delivery, Party = [new(Ren, 30)], Waves = [[Drop], [Drop]], Auto = false, Resumes = resumes,
            });
            Rig.Until(() => Battle.IsNowState(StateType.Main));
            Rig.Step(30);
            if (!resumes) Battle.ForceWin(questClear: false);
            Rig.Until(() => Battle.WaveCount == 2 && Battle.IsNowState(StateType.Main));
            Rig.Play.Tap("ねらう");
            Rig.Until(() => Battle.IsNowState(StateType.TargetSelect), 1);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AfterADefeat(bool hasPaid)
    {
        const int Marked = 5;
        Rig.Begin(Trials.Of(Clock, seed: 5, level: 20));
        Rig.Until(() => Battle.BattleElapsedFrame > 240 && Battle.IsNowState(StateType.Main));
        // Two parameters are set but only the first is marked to be kept, and its entry must
        // outlast the continue.
        foreach (var key in (int[])[Marked, 6])
            LuaGlobal.Instance!.SetAIGlobalParam(key, "left by", DynValue.NewString("a unit's script"));
        LuaGlobal.Instance!.SetAIGlobalParamKeep(Marked, true);
        foreach (var unit in Allies) Tessary.Battle.Common.ProcessUtils.DoSimpleDamage(Battle, unit, 9999, false);
        Rig.Until(() => Rig.IsAskedToContinue);
        var file = File.ReadAllBytes(SavePath);
        Rig.Answer(UiMsg.MSG_BTL_DLG_LOSE_003);
        Rig.Until(() => Battle.IsNowState(StateType.Continue));
        // Without payment the file dates from the question, so the resumed battle has to ask
        // again. With it the file is taken in the Continue state, and the resumed battle goes to
        // Main unasked.
        if (hasPaid) file = File.ReadAllBytes(SavePath);
        Rig.Until(() => Battle.IsNowState(StateType.Main));
        var straight = Snapshot();
        // The Lua globals are the last entry of a snapshot.
        Assert.Contains("5={left by=a unit's script}, 6={", straight[^1]);

        File.WriteAllBytes(SavePath, file);
        Rig.Load(Trials.Of(Clock, seed: 5, level: 20, resumes: true));
        if (!hasPaid)
        {
            Rig.Until(() => Rig.IsAskedToContinue);
            Rig.Answer(UiMsg.MSG_BTL_DLG_LOSE_003);
        }
        Rig.Until(() => Battle.IsNowState(StateType.Main));
        AssertSame(straight, Snapshot());
        Rig.Finish();
    }

    /// <returns>How all stand when the fight goes on, and all that happens from then on.</returns>
    static List<string> GoOn(Func<bool> fights)
    {
        // The snapshot is taken before the watch starts and the battle is finished, so it shows
        // the state at the moment the fight goes on.
        Rig.Until(fights);
        var state = Snapshot();
        var watch = new BattleWatch(Rig);
        Rig.Finish();
        // Ids of plays and bullets are counted anew.
        return [.. state, .. watch.Records.Where(record => record.Contains("Damage") || record.Contains("Heal"))
            .Select(record => record[..record.IndexOf(',')])];
    }

    static List<string> Snapshot()
    {
        var data = new BattleDataSave();
        data.Save();
        return
        [
            .. Allies.Concat(Enemies).SelectMany(Describe),
            $"summon {Battle.PlayerParty.SummonPoint.Now}, counters {string.Join(',', Battle.saveParam.Save())}",
            Json.Write(data), $"{LuaGlobal.Instance!.CopyAIGlobalParam()}",
        ];
    }

    static string[] Describe(BattleUnit unit) =>
    [
        $"{unit.GetUniqueID()} {Json.Write(unit.Status.SaveInfo())} of {unit.Status.Guard.Max}",
        $"{unit.GetUniqueID()} {string.Join(',', Enum.GetValues<StatusType>().Select(type => unit.GetMaxStatus(type, true)))}",
        .. unit.Status.Buff.SaveRemainBuffs().Select(buff =>
            $"{unit.GetUniqueID()} {buff.fg} {string.Join(',', buff.inf[..4])} {string.Join(' ', buff.opes.Select(ope => ope.str))}"),
    ];

    /// <summary>
    /// Entries are compared before the counts, so that a failure shows the first text that differs.
    /// Zip stops at the shorter list: with 10 and 12 entries the first 10 are compared, and the
    /// count then catches the other two.
    /// </summary>
    static void AssertSame(List<string> straight, List<string> resumed)
    {
        foreach (var (before, after) in straight.Zip(resumed)) Assert.Equal(before, after);
        Assert.Equal(straight.Count, resumed.Count);
    }
}
