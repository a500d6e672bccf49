using Vantrel.Platform;

namespace Vantrel.Tests;

/// <summary>
/// The game in a random hand on a bad line. It survives when nothing is thrown or missing, no page lies on itself, home
/// can be reached afterwards, and game and server agree on the player. The same seed plays the same again.
/// </summary>
public sealed class RandomPlay : IDisposable
{
    const int MovesToGetHome = 3000, MovesAtAPage = 10, MovesToAKill = 700, MovesAfterACheck = 100, MovesToAPoll = 100,
        MovesToAQuit = 400, MovesToAClockChange = 800, MovesInTheFuture = 100;

    static readonly TimeSpan day = TimeSpan.FromDays(1);

    /// <summary>The server's commands for all goods and all quests cleared.</summary>
    static readonly int[] farAdvanced = [2, 20, 21, 22, 23, 24, 26, 27, 30, 32, 34, 40, 80];

    readonly FakeMachine machine = new();
    readonly WholeGame game;
    readonly Player play;
    readonly RandomHand hand;
    readonly BadLine line;
    readonly Random dice;
    readonly List<string> errors = [];

    /// <summary>Until the program ends without a word; negative while nothing threatens it.</summary>
    int movesLeft = -1;

    /// <summary>Until the clock that is a day ahead is right again; negative while it is right.</summary>
    int futureLeft = -1;

    RandomPlay(string world, int seed)
    {
        Engine.Start();
        Log.Written += Collect;
        game = new WholeGame(world, machine, seed: seed, lessons: seed % 4 == 1, download: true);
        dice = new Random(seed);
        play = new Player(Step);
        hand = new RandomHand(play, dice);
        line = new BadLine(machine, dice);
    }

    /// <param name="seed">
    /// An even one plays a far advanced player; an odd one a new player from the title on, every second with lessons.
    /// </param>
    /// <returns>What went wrong; null when the game survived.</returns>
    public static string? Run(string world, int seed, int moves)
    {
        using var run = new RandomPlay(world, seed);
        var move = 0;
        try
        {
            if (seed % 2 == 0) run.Advance();
            HttpRequest.Carrier = run.line;
            for (; move < moves; move++)
            {
                run.Move(run.hand.Move);
                run.Befall();
            }
            run.Check();
            return null;
        }
        catch (PlayException fault)
        {
            return string.Join('\n', (string[])
            [
                $"Seed {seed}, move {move}: {fault.Message}", .. run.hand.Moves, $"Last mishap: {run.line.Mishap}",
            ]);
        }
    }

    public void Dispose()
    {
        Log.Written -= Collect;
        game.Dispose();
        machine.Dispose();
    }

    void Advance()
    {
        play.SignUp();
        play.CloseLoginBonus();
        foreach (var command in farAdvanced) Ask(new DebugToolRequest($"{command}"));
        game.Restart(Step);
    }

    void Move(Action move)
    {
        move();
        if (UIPageManager.IsValid && UIPageManager.Instance is var pages && pages.GetPage(0) is { } page
            && ReferenceEquals(page, pages.GetPage(1)))
            throw new PlayException($"{page.GetType().Name} lies on itself.");
        if (Engine.IsQuitting) game.Restart(Step);
        if (line.EndsProgram)
        {
            line.EndsProgram = false;
            game.Kill();
        }
        if (line.HasSentAway && dice.Next(MovesAtAPage) == 0)
        {
            line.HasSentAway = false;
            game.Kill();
        }
    }

    /// <summary>What no hand does, but time or the machine.</summary>
    void Befall()
    {
        if (movesLeft-- == 0) game.Kill();
        else if (dice.Next(MovesToAKill) == 0)
        {
            // A new start would hide whatever has gone wrong so far.
            Check();
            movesLeft = dice.Next(MovesAfterACheck);
        }
        else if (dice.Next(MovesToAQuit) == 0 && Scenes.Active.Name == nameof(SceneTypes.Home)
            && !ConnectManager.IsAtWork) CloseWindow();
        else if (dice.Next(MovesToAPoll) == 0 && AppManager.Instance != null)
            AppManager.Instance.HomeCycleConnectElapsedTime = float.MaxValue;
        if (futureLeft-- == 0) machine.Clock.Now -= day;
        else if (futureLeft < 0 && dice.Next(MovesToAClockChange) == 0)
        {
            machine.Clock.Now += day;
            futureLeft = dice.Next(MovesInTheFuture);
        }
    }

    /// <summary>On any page: what the player has chosen on it and on others is still so afterwards.</summary>
    void CloseWindow()
    {
        HttpRequest.Carrier = machine.Http;
        var chosen = Possessions.Choices();
        game.Restart(Step);
        play.LeaveTitle();
        play.Until(static () => DataManager.Instance.UserUnit.DeckInfoList.Count > 0);
        var kept = Possessions.Choices();
        if (!chosen.SetEquals(kept))
            throw new PlayException($"The player had chosen {string.Join(", ", chosen.Except(kept))}"
                + $"\nThere is {string.Join(", ", kept.Except(chosen))}");
        HttpRequest.Carrier = line;
    }

    void Check()
    {
        // Who has no name yet has no home.
        if (!DataManager.Instance.UserInfo.IsValid()) return;
        HttpRequest.Carrier = machine.Http;
        GoHome();
        CompareWithServer();
        HttpRequest.Carrier = line;
    }

    /// <summary>Backwards where that works, and forwards where it doesn't.</summary>
    void GoHome()
    {
        for (var left = MovesToGetHome; !IsHome(); left--)
        {
            if (left == 0) throw new PlayException($"Home can't be reached from {Scenes.Active.Name}. {Describe()}");
            if (BattleManager.InstanceOrNull is { Exists: true, initializedAll: true } battle
                && battle.IsNowState(BattleManager.StateType.Main))
                battle.ForceWin(questClear: false);
            Move(dice.Next(3) == 0 ? hand.TapAControl : hand.Back);
            play.Step(30);
        }
    }

    static string Describe()
    {
        var common = CommonUIManager.Instance;
        var hits = new List<UIHit>();
        EventSystem.Current?.Raycast(new Vector2(Screen.Width, Screen.Height) / 2, hits);
        return $"Touch: {common.TouchBlocks}, blocker: {common.IsEnableBlocker()}, fade: {common.IsFadeActive()}, "
            + $"connection: {ConnectManager.IsAtWork}, lesson: {UIHost.Current.IsRunningTutorial}, "
            + $"in front: {hits.Select(static hit => hit.Object.Path).FirstOrDefault()}\n{Aim.Texts}";
    }

    bool IsHome() => Scenes.Active.Name == nameof(SceneTypes.Home) && !ConnectManager.IsAtWork
        && UIPageManager.Instance.GetPageStackCount() == 0 && play.CanTap("quest");

    void CompareWithServer()
    {
        var believed = Possessions.List();
        Ask(new GetUserInfoRequest());
        var told = Possessions.List();
        if (believed.SetEquals(told)) return;
        throw new PlayException($"The game believes {string.Join(", ", believed.Except(told))}"
            + $"\nThe server says {string.Join(", ", told.Except(believed))}");
    }

    void Ask(BaseRequest request)
    {
        var call = ServerCall.Send(request);
        play.Until(() =>
        {
            // What doesn't fit into the bags is told in a window.
            if (play.CanTap("OK")) play.Tap("OK");
            return call.IsDone;
        });
        if (!call.Succeeded) throw new PlayException($"The server refuses {request}.");
    }

    void Step()
    {
        machine.Advance(1 / 60f);
        Engine.Step(1 / 60f);
        machine.Http.Sent.Clear();
        if (errors.Count > 0) throw new PlayException(errors[0]);
    }

    void Collect(LogLevel level, string text)
    {
        if (level == LogLevel.Error || text.Contains(" has no ")) errors.Add(text);
    }
}
