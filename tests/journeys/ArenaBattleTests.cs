/*
 * Fights arena battles against the server and checks what is reported, saved, uploaded and
 * replayed. The constructor takes a new player through matching and starts a battle; AwaitFight
 * then gives a test the running fight, which it plays out with PlayUntil or cuts short with
 * ForceWin. Failures are staged by swapping the answer of the fake HTTP, and a stopped program by
 * Reboot or Kill, after which the saved battle decides what the next login does.
 */
using Tessary.Battle.Log;
using Tessary.Battle.UI;
using static Tessary.Battle.BattleManager;

namespace Vantrel.Tests;

/// <summary>Battles of the arena with the server: reported, uploaded and watched.</summary>
public sealed class ArenaBattleTests : PlayedGame
{
    /// <summary>
    /// xUnit makes a new instance for each test and each row of a theory, so no battle or account
    /// is carried over from one to the next.
    /// </summary>
    public ArenaBattleTests()
    {
        SignUp();
        CloseLoginBonus();
        Send(new ArenaInitializeRequest());
        Send(new ArenaMatchingRequest());
        Send(new ArenaBattleStartRequest());
        Store.BattleDataInfo.Clear();
        Store.InitArenaStage();
        Store.BattleSetupInfo = Store.CreateArenaBattleSetupInfo();
        // Needs the matching above to be done: it fills the list whose first entry becomes the
        // opponent.
        Store.BattleSetupInfo.AddOpponent(
            UIArenaMatchingData.Create(Store.ArenaMatchingUserInfoList[0], [.. Store.ArenaEnemyInfoList]));
        QuestPhaseDirector.Instance.StartArenaBattle();
    }

    static BattleManager Battle => BattleManager.Instance;

    [Fact]
    public void ABattleIsUploadedAndItsReplayEndsAlike()
    {
        AwaitFight();
        var fought = PlayUntil(StateType.ArenaEnd);
        Skip(() => IsIn(SceneTypes.ArenaResult));
        Assert.Equal(0, Store.UserArenaInfo.arena_battle_state);
        Assert.True(BattleSave.LoadFromFile() == BattleSave.Result.Ok
            && BattleSave.Instance!.status == BattleSave.Status.Expired);

        Send(new ArenaGetBattleLogListRequest());
        using var http = new HttpClient();
        using var text = new StreamReader(http.Send(new(HttpMethod.Get, Store.ArenaBattleLogListList[0].BattleLogUrl),
            TestContext.Current.CancellationToken).Content.ReadAsStream(TestContext.Current.CancellationToken));
        // The finished battle's data has to go before the replay is set up, in the same order as
        // in the constructor.
        Store.BattleDataInfo.Clear();
        Store.InitArenaStage();
        Store.BattleSetupInfo = Store.CreateArenaWatchSetupInfo(
            BattleLogUtil.ConvertFromUploadData(text.ReadToEnd(), out var crc)!, crc, out _);
        QuestPhaseDirector.Instance.StartArenaBattleWatch("");
        Assert.True(AwaitFight().IsPlayback);
        // Compares the HP of all units just before the end, so a replay that strays from the fight
        // in its damage is noticed even if the same side wins.
        Assert.Equal(fought, PlayUntil(StateType.ArenaWatchingEnd));
        Tap("アリーナへ");
        Until(() => IsIn(SceneTypes.Arena));
    }

    [Fact]
    public void TheWinnersStarsAreSeenUnlitUntilEachLightsUp()
    {
        AwaitFight().ForceWin(false);
        Store.BattleDataInfo.NumKills[0] = 3;
        List<(int Seen, int Lit)> counts = [];
        Skip(() => IsIn(SceneTypes.ArenaResult));
        // Waits until no star is left from the opening of the scene, so that only those of the
        // award are counted.
        Until(() => SceneObject.FindComponent<ArenaStar>() == null);
        Until(() =>
        {
            var stars = SceneObject.FindComponents<ArenaStar>();
            var count = (stars.Count, stars.Count(static star => star.Owner.FindBelow("body/lit")!.Active));
            // Notes changes only. An empty list yields (0, 0), so frames without stars add
            // nothing, while a star lit too early or shown too late would leave an extra entry.
            if (count != counts.LastOrDefault()) counts.Add(count);
            return count is (2, 2);
        });
        Assert.Equal([(2, 0), (2, 1), (2, 2)], counts);
    }

    [Fact]
    public void ALogStaysSavedUntilItsUploadHasSucceeded()
    {
        AwaitFight();
        // Only the upload fails; the report of the result still gets through, as the state of 0
        // below shows.
        Machine.Http.Answer = request => request.Url.Contains(ActionkeyConst.URL_ARENA_BATTLE_LOG_UPLOAD)
            ? FakeHttp.Reply("", 500)
            : FakeHttp.Fetch(request);
        PlayUntil(StateType.ArenaEnd);
        Until(() => play.CanTap("再試行"));
        Assert.Equal(0, Store.UserArenaInfo.arena_battle_state);
        Assert.NotEqual(BattleSave.Status.Expired, BattleSave.Instance!.status);

        Machine.Http.Answer = FakeHttp.Fetch;
        Tap("再試行");
        Skip(() => IsIn(SceneTypes.ArenaResult));
        Assert.True(BattleSave.LoadFromFile() == BattleSave.Result.Ok
            && BattleSave.Instance.status == BattleSave.Status.Expired);
    }

    [Fact]
    public void ABattleThatIsOverButUnreportedIsReportedAtTheNextLogin()
    {
        AwaitFight().ForceWin(false);
        // As the end of the battle does just before its report.
        BattleSave.Instance!.SaveBattle(Battle, BattleSave.Status.ArenaWin, ResumeType.ArenaEnd, false);
        Reboot();
        LeaveTitle();
        Until(() => IsIn(SceneTypes.Home));
        Assert.Equal(0, Store.UserArenaInfo.arena_battle_state);
        Assert.True(Store.UserArenaInfo.trophy > 0);
    }

    [Fact]
    public void AWinIsReportedForItsOwnBattleOnly()
    {
        AwaitFight().ForceWin(false);
        Machine.Http.Answer = request => request.Url.Contains(ActionkeyConst.URL_ARENA_BATTLE_LOG_UPLOAD)
            ? FakeHttp.Reply("", 500)
            : FakeHttp.Fetch(request);
        // By now the win is reported but its log isn't uploaded, so the save is still there to be
        // misread at the next login.
        Until(() => play.CanTap("再試行"));
        Machine.Http.Answer = FakeHttp.Fetch;
        var trophies = Store.UserArenaInfo.trophy;
        // The second time the next battle has begun, but isn't loaded yet.
        for (var i = 0; i < 2; i++)
        {
            Kill();
            LeaveTitle();
            Until(() => IsIn(SceneTypes.Home));
            Assert.Equal(trophies, Store.UserArenaInfo.trophy);
            // Opens a new battle on the server while the old win is still saved. On the second
            // round the login must not credit that win to it.
            Send(new ArenaMatchingRequest());
            Send(new ArenaBattleStartRequest());
        }
    }

    [Theory]
    [InlineData(StateType.Main)]
    [InlineData(StateType.Menu)]
    [InlineData(StateType.Magic)]
    [InlineData(StateType.TargetSelect)]
    public void WhoStaysAwayTooLongHasLostWhateverWasOpen(StateType open)
    {
        AwaitFight().ReserveNextState(open);
        Until(() => Battle.IsNowState(open));
        play.Step(60);
        Battle.OnAppPause(true);
        BattleSave.Instance!.st -= 10 * 60;
        Battle.OnAppPause(false);
        play.Step(60);
        var display = (BattleUIManager)Battle.Hud;
        Component[] panels =
            [display.menuGroup!.BattleMenu, display.menuGroup.MagicPanel, display.targetGroup!.UnitSelect];
        // Looks at the whole hierarchy, since a panel is also gone when one of its parents is
        // switched off.
        Assert.DoesNotContain(panels, panel => panel.Owner.ActiveInHierarchy);
        Tap("OK");
        Until(() => IsIn(SceneTypes.Arena));
        Assert.Equal((0, 0), (Store.UserArenaInfo.arena_battle_state, Store.UserArenaInfo.trophy));
    }

    static void Send(BaseRequest request)
    {
        var call = ServerCall.SendAlone(request);
        Until(() => call.IsDone);
        // A setup step that is refused fails here, and not later as a puzzling timeout.
        Assert.True(call.Succeeded);
    }

    /// <returns>Everybody's HP at the last step before it.</returns>
    static int[] PlayUntil(StateType end)
    {
        int[] hp = [];
        // The HP is read before each step, so the last reading precedes the end state. If that
        // state is already there, the result is empty.
        for (var frame = 0; !Battle.IsNowState(end); frame++, Step())
        {
            // Ten minutes at 60 frames a second; a battle that never ends fails instead of hanging
            // the run.
            Assert.True(frame < 60 * 600);
            hp = [.. Battle.PartyList.SelectMany(party => party.UnitList).Select(unit => unit.Status.GetHp())];
        }
        return hp;
    }
}
