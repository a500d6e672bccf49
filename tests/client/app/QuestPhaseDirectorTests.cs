/*
 * Plays quests through QuestPhaseDirector in a running application, with probe scenes and a proxy
 * in place of the battles. The constructor prepares scenes, tables and switches and waits for
 * Home; Begin then fills the phase list and starts the quest, and Enters waits for the scene of a
 * phase. The tests move on by calling NextQuestPhase or AfterBattle themselves and judge by the
 * returned phase type, the noted checkpoints and the requests sent. The director and
 * AppManager.Battles are static, so Dispose removes the one and restores the other.
 */
using System.Collections;
using System.Reflection;
using Tessary.Battle.Log;
using static Tessary.Battle.Log.BattleSave.Status;
using static Tessary.SceneTypes;
using Phase = Tessary.Data.QuestPhaseMst;
using Quests = Tessary.QuestPhaseDirector;

namespace Vantrel.Tests;

public sealed class QuestPhaseDirectorTests : ApplicationTest
{
    /// <summary>
    /// Story and Fight are the PhaseType values that Begin writes and the director returns; it
    /// returns 0 once the quest is over.
    /// </summary>
    const int Story = 1, Fight = 2, Quest = 7;

    /// <summary>
    /// Create returns an object that both derives from NotedBattles and implements IBattles, hence
    /// the casts in either direction.
    /// </summary>
    readonly NotedBattles battles = (NotedBattles)DispatchProxy.Create<IBattles, NotedBattles>();
    readonly IBattles realBattles;

    public QuestPhaseDirectorTests()
    {
        ProbeScene.Told.Clear();
        Scenes.Sources.Add(static name => name != nameof(Shared) && Enum.TryParse<SceneTypes>(name, out var kind)
            ? Make(kind)
            : null);
        realBattles = AppManager.Battles;
        // The proxy goes in ahead of Start, so the application comes up with it already in place.
        AppManager.Battles = (IBattles)(object)battles;
        Start();
        Application.ConstConfig.Apply("Test");
        Machine.Http.Answer = static _ => null;
        new MasterTables()
            .Add(_ => new QuestMst { QUEST_ID = Quest, FAIL_RETURN_SCENE = 1 })
            .Add(
                sheet => new AdventureMst { ADVENTURE_ID = 11, SWITCH_COMP = sheet.Text("1") },
                sheet => new AdventureMst { ADVENTURE_ID = 12, SWITCH_COMP = sheet.Text("2") })
            .Add(_ => new SwitchMst { SWITCH_ID = 1, SWITCH_TYPE = 800, SWITCH_INDEX = 1 },
                _ => new SwitchMst { SWITCH_ID = 2, SWITCH_TYPE = 800, SWITCH_INDEX = 2 })
            .Load();
        // The first story is known.
        Store.UserSwitchTypeInfoList[800] = new() { SwitchType = 800, SwitchInfo = "4" };
        Application.SceneController.PushScene(Home, null, null);
        StepUntil(() => Application.SceneController.GetEntityScene(Home) != null);
    }

    static DataManager Store => DataManager.Instance;

    static Quests Director => Quests.Instance;

    public override void Dispose()
    {
        Quests.DestroyInstance();
        AppManager.Battles = realBattles;
        base.Dispose();
    }

    static SceneTemplate Make(SceneTypes kind)
    {
        var root = new SceneObject(kind.ToString(), live: false);
        root.Add<ProbeScene>().Kind = kind;
        return new SceneTemplate(kind.ToString(), [root]);
    }

    /// <summary>Phases from 1 on; stories by their id, battles by 0.</summary>
    static void Begin(int[] phases, bool resumes = false)
    {
        // The store is shared, so phases left in it are dropped first. Begin([12, 0, 11]) gives
        // story 12 as phase 1, a fight as phase 2 and story 11 as phase 3.
        Store.BattleDataInfo.Clear();
        for (var i = 0; i < phases.Length; i++)
            Store.BattleDataInfo.SetQuestPhaseMst(new Phase { PhaseNo = i + 1, PhaseType = phases[i] == 0
                ? Fight
                : Story, AdventureID = phases[i] }, false);
        Quests.SetupAndStartQuest(Quest, resumes);
        Step();
    }

    void Enters(SceneTypes scene, int phase)
    {
        StepUntil(() => Application.SceneController.CurrentSceneType == scene
            && Application.SceneController.GetEntityScene(scene) != null);
        Assert.Equal(phase, Store.BattleDataInfo.PhaseNo);
    }

    [Fact]
    public void PhasesFollowEachOther()
    {
        Begin([12, 0, 11]);
        Enters(Adv, 1);
        Assert.Equal(Fight, Director.NextQuestPhase());
        Enters(SceneTypes.Battle, 2);
        Assert.Equal(Story, Director.AfterBattle(true));
        Enters(Adv, 3);
        Assert.Equal(0, Director.NextQuestPhase());
        // Stories are left with a checkpoint; battles have one of their own.
        Assert.Equal([QuestStart, QuestNext, QuestNext, QuestNext], battles.Saves);
        SeeRequest(new QuestRequest.StoryEnd());
    }

    [Fact]
    public void KnownStoriesCanBeSkipped()
    {
        Store.ScenarioSetting.SetValue(ConfigScenarioType.StorySkip, 1);
        // Both phases with the known story 11 are passed over, so phase 3 comes first; story 12
        // isn't known and is shown despite the setting.
        Begin([11, 11, 0, 12]);
        Enters(SceneTypes.Battle, 3);
        Assert.Equal(Story, Director.AfterBattle(true));
        Enters(Adv, 4);
    }

    [Fact]
    public void ADefeatEndsTheQuestUnlessThePhaseForgivesIt()
    {
        Begin([0, 0]);
        Enters(SceneTypes.Battle, 1);
        // Only the first phase gets IgnoreLose, and only after Begin has filled the list. So the
        // first defeat leads to the second fight, and the next one ends the quest with GiveUp.
        Store.BattleDataInfo.QuestPhaseMstList[0] = Store.BattleDataInfo.QuestPhaseMstList[0] with { IgnoreLose = 1 };
        Assert.Equal(Fight, Director.AfterBattle(false));
        Assert.Equal(0, Director.AfterBattle(false));
        SeeRequest(new QuestRequest.GiveUp());
    }

    [Fact]
    public void AnInterruptedQuestGoesOnInItsPhase()
    {
        // Has to be set before Begin, because a resumed quest takes its phase from Restore.
        battles.SavedPhase = 2;
        Begin([0, 0], resumes: true);
        Enters(SceneTypes.Battle, 2);
        Assert.True(Director.BeShouldResumeBattle());
        Assert.Empty(battles.Saves);
    }

    [Fact]
    public void KnownResultsAreNotFetchedAgain()
    {
        Begin([0]);
        Enters(SceneTypes.Battle, 1);
        // With a result for the quest already in the list, the director goes to BattleResult
        // without a StoryEnd request, and its instance is gone by then.
        Store.QuestResultList.Add(new QuestResult { QuestId = Quest });
        Assert.Equal(0, Director.AfterBattle(true));
        Enters(BattleResult, 1);
        Assert.Empty(Sent(new QuestRequest.StoryEnd()));
        Assert.Null(Quests.InstanceOrNull);
    }

    void SeeRequest(BaseRequest request) => StepUntil(() => Sent(request).Any());

    /// <summary>
    /// The request passed in only lends its address: the end of each sent URL is compared, whatever
    /// the host.
    /// </summary>
    IEnumerable<Platform.HttpRequest> Sent(BaseRequest request) =>
        Machine.Http.Sent.Where(sent => sent.Url.EndsWith(request.GetUrl(), StringComparison.Ordinal));

    /// <summary>Notes the checkpoints; all else is over at once.</summary>
    public class NotedBattles : DispatchProxy
    {
        public List<BattleSave.Status> Saves { get; } = [];
        public int SavedPhase { get; set; }

        protected override object? Invoke(MethodInfo? method, object?[]? arguments)
        {
            if (method!.Name == nameof(IBattles.Save)) Saves.Add((BattleSave.Status)arguments![0]!);
            if (method.Name == nameof(IBattles.Restore)) return SavedPhase;
            if (method.ReturnType == typeof(IEnumerator)) return Enumerable.Empty<object>().GetEnumerator();
            // Null serves void and reference types; a method that returns another value type needs
            // a line of its own, as null can't be unboxed.
            return method.ReturnType == typeof(bool) ? false : null;
        }
    }
}
