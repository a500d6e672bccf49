using System.Collections;
using Tessary.Lua;

namespace Vantrel.Tests;

/// <summary>
/// What the world doesn't need yet is tried in quests of its own, in the world's own words. Here they are played from
/// their start to their result.
/// </summary>
public sealed class ProvingGroundTests : PlayedGame
{
    const int Staging = 9901, Rules = 9902, MostSeconds = 200;

    [Theory]
    // The guest who came and went, the questions that the units asked, and where the leap has led.
    [InlineData(Staging, "guests", 4)]
    [InlineData(Staging, "answers", 7)]
    [InlineData(Rules, "tried", 14)]
    public void AllOfItWorks(int quest, string result, int expected)
    {
        SignUp();
        CloseLoginBonus();
        var complaints = new List<string>();
        void Note(LogLevel level, string text)
        {
            if (level > LogLevel.Info) complaints.Add(text);
        }
        Log.Written += Note;
        var told = 0;
        var phases = new SortedSet<int>();
        var isOver = false;
        AppManager.Instance.StartRoutine(Play(quest, () => isOver = true));
        for (var frame = 0; !isOver && frame < 60 * MostSeconds; frame++)
        {
            SkipStory();
            if (BattleManager.IsValid && BattleManager.Instance.initializedAll)
            {
                BattleManager.Instance.OnTouchFullscreen();
                phases.Add(Store.BattleDataInfo.PhaseNo);
            }
            if (QuestLuaExecuter.Instance is var script && script != null)
                told = Math.Max(told, script.GetIntValue(result));
            play.Step();
        }
        Log.Written -= Note;
        Assert.Empty(complaints.Distinct());
        Assert.Equal((expected, quest == Staging ? "2 4 5" : "1", 1),
            (told, string.Join(' ', phases), Store.UserQuestInfoList.GetValueOrDefault(quest).ClearCnt));
    }

    static IEnumerator Play(int quest, Action over)
    {
        yield return TrialQuest.Run(quest);
        over();
    }
}
