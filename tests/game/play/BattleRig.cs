using Vantrel.Platform;
using Vantrel.Server;

namespace Vantrel.Tests;

/// <summary>
/// The whole game without a window, with a new player logged in, in which one real battle after another is fought and
/// stepped by hand. The server only serves the start.
/// </summary>
public sealed class BattleRig : IDisposable
{
    public const float Frame = 1 / 60f;

    readonly FakeMachine machine = new();
    readonly WholeGame game;

    /// <param name="world">The folder of the built world.</param>
    public BattleRig(string world)
    {
        Engine.Start();
        Log.Written += Collect;
        game = new WholeGame(world, machine);
        Play = new(() => Step());
        Play.SignUp();
        Play.CloseLoginBonus();
    }

    public Player Play { get; }

    public TrialBattle Trial { get; private set; }

    public BattleManager Battle => Trial.Manager!;

    /// <summary>The seconds of a frame.</summary>
    public float FrameTime { get; set; } = Frame;

    /// <summary>What the log has been told since the battle was started.</summary>
    public List<string> Errors { get; } = [];

    public List<string> Warnings { get; } = [];

    /// <summary>Runs after each frame, until another battle is started.</summary>
    public Action? AfterFrame { get; set; }

    public void Dispose()
    {
        Log.Written -= Collect;
        Archive.IsMissing = null;
        game.Dispose();
        machine.Dispose();
    }

    /// <summary>Drops the battle before, and loads this one up to its opening.</summary>
    /// <param name="missing">Which assets, named "archive/asset", the battle must do without.</param>
    public BattleManager Load(TrialBattle trial, Predicate<string>? missing = null)
    {
        Archive.IsMissing = missing;
        Trial = trial;
        AfterFrame = null;
        Errors.Clear();
        Warnings.Clear();
        Tessary.UI.CommonUIManager.Instance.GetMessageBox().Owner.Active = false;
        trial.Start();
        Until(() => trial.Manager != null && trial.Manager.initializedAll);
        return Battle;
    }

    /// <summary>The same up to the first step in which the units fight.</summary>
    public BattleManager Begin(TrialBattle trial)
    {
        Load(trial);
        Until(() => Battle.IsNowState(BattleManager.StateType.Main));
        return Battle;
    }

    /// <summary>Fights it from beginning to end.</summary>
    public TrialBattle.Ending Fight(TrialBattle trial)
    {
        Load(trial);
        return Finish();
    }

    /// <summary>Lets the running battle come to its end.</summary>
    /// <param name="continues">How many defeats it takes to give up.</param>
    public TrialBattle.Ending Finish(float seconds = 900, int continues = 0)
    {
        Until(() =>
        {
            if (IsAskedToContinue) Answer(--continues >= 0 ? UiMsg.MSG_BTL_DLG_LOSE_003 : UiMsg.MSG_BTL_DLG_LOSE_004);
            return Trial.End != TrialBattle.Ending.None;
        }, seconds);
        return Trial.End;
    }

    public bool IsAskedToContinue => Battle.IsNowState(BattleManager.StateType.Lose)
        && Play.CanTap(UiMsgUtil.GetUiMsg(UiMsg.MSG_BTL_DLG_LOSE_003));

    public void Answer(UiMsg button) => Play.Tap(UiMsgUtil.GetUiMsg(button));

    public void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
        {
            machine.Advance(FrameTime);
            Engine.Step(FrameTime);
            AfterFrame?.Invoke();
        }
    }

    /// <param name="seconds">Of the game's time.</param>
    /// <exception cref="PlayException">It didn't happen, or an error came first.</exception>
    public void Until(Func<bool> reached, float seconds = 60)
    {
        for (var left = seconds / FrameTime; !reached(); Step())
            if (--left < 0 || Errors.Count > 0) throw new PlayException(Describe());
    }

    /// <summary>Where the battle stands, and what has gone wrong.</summary>
    public string Describe() => string.Join('\n', (string[])
    [
        .. Errors.Take(2), .. Warnings.Distinct().Take(8),
        Trial?.Manager == null
            ? $"No battle; the scene is {Scenes.Active.Name}."
            : $"Seed {Trial.Seed}, wave {Battle.WaveCount}, step {Battle.BattleElapsedFrame}, {Battle.GetNowState()}",
        .. Trial?.Manager == null ? [] : Battle.PartyList.SelectMany(party => party.UnitList).Select(Describe),
    ]);

    static string Describe(BattleUnit unit) =>
        $"{unit.GetUniqueID()} {unit.UnitName}: {unit.nowState}, HP {unit.Status.GetHp()}, at {unit.GetPosition()}";

    void Collect(LogLevel level, string text)
    {
        if (level != LogLevel.Info) (level == LogLevel.Error ? Errors : Warnings).Add(text);
    }
}
