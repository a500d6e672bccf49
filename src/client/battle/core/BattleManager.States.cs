namespace Tessary.Battle;

/// <summary>Which state comes next. What is asked for in one step begins with the next.</summary>
public sealed partial class BattleManager
{
    public enum StateType
    {
        None, FirstStage, Start, Main, Summon, CutIn, LastAttack, Win, Lose, WaveOut, WaveIn, Continue, ArenaEnd,
        ArenaWatchingEnd, StopWatching, Break, BreakEnd, GiveUp, TimeUp, ForceFinish, TargetSelect, UnitSelect, Magic,
        Menu, ContinueSetup, ArenaTimeout, ArenaResult, Preview,
    }

    /// <summary>Requests for the states that go by rank. Each state clears those that it has served.</summary>
    [Flags]
    public enum StateFlg
    {
        /// <summary>No request: the current state gives way to forced ones only.</summary>
        Paused = 1 << 0,
        Break = 1 << 1,
        Lose = 1 << 2,
        Win = 1 << 3,
        BreakEnd = 1 << 4,
        LastAttack = 1 << 5,
        WaveOut = 1 << 6,
        ArenaEnd = 1 << 7,
        ArenaReplayEnd = 1 << 8,
        StopWatching = 1 << 9,
        CutIn = 1 << 10,
        TimeUp = 1 << 11,
        ArenaTimeout = 1 << 12,
        GiveUp = 1 << 13,
        ArenaResult = 1 << 14,
    }

    /// <summary>How the wave has ended; it is set once, by whatever comes first.</summary>
    public enum BattleStateType { Battle, Win, Lose, TimeUp, Clear }

    readonly record struct StateChgInfo(StateFlg flg, StateType type, bool forcedExec = false);

    /// <summary>The first that is requested wins, over any plain reservation.</summary>
    static readonly StateChgInfo[] StateChgInfos =
    [
        new(StateFlg.GiveUp, StateType.GiveUp),
        new(StateFlg.StopWatching, StateType.StopWatching),
        new(StateFlg.ArenaTimeout, StateType.ArenaTimeout),
        new(StateFlg.TimeUp, StateType.TimeUp, forcedExec: true),
        new(StateFlg.Break, StateType.Break),
        new(StateFlg.BreakEnd, StateType.BreakEnd, forcedExec: true),
        new(StateFlg.CutIn, StateType.CutIn, forcedExec: true),
        new(StateFlg.LastAttack, StateType.LastAttack, forcedExec: true),
        new(StateFlg.ArenaResult, StateType.ArenaResult),
        new(StateFlg.ArenaEnd, StateType.ArenaEnd),
        new(StateFlg.ArenaReplayEnd, StateType.ArenaWatchingEnd),
        new(StateFlg.Win, StateType.Win),
        new(StateFlg.Lose, StateType.Lose),
        new(StateFlg.WaveOut, StateType.WaveOut),
    ];

    readonly StateMachineDelegator state = new();
    StateType stateType, nextStateType;
    StateFlg stateFlg;

    /// <summary>What the current state shows, step by step. It ends with the state.</summary>
    readonly MiniStateMachine show = new();

    public StateType GetNowState() => stateType;
    public bool IsNowState(StateType type) => stateType == type;
    public bool IsBattleState(BattleStateType type) => battleState == type;
    public bool IsBattleJudged() => battleState != BattleStateType.Battle;

    /// <summary>Won or lost; a time-up doesn't count.</summary>
    public bool IsBattleJudgedRaw() => battleState is BattleStateType.Win or BattleStateType.Lose;

    /// <param name="forceChange">Replaces an earlier reservation, which otherwise wins.</param>
    public void ReserveNextState(StateType next, bool forceChange = false)
    {
        foreach (var row in StateChgInfos)
        {
            if (row.type != next) continue;
            SetFlg(row.flg);
            return;
        }
        if (stateType == StateType.WaveOut && next != StateType.WaveIn) return;
        if ((forceChange || nextStateType == StateType.None) && next != stateType) nextStateType = next;
    }

    public void SetFlg(StateFlg flg) => stateFlg |= flg;
    public void ResetFlg(StateFlg flg) => stateFlg &= ~flg;
    public bool IsSetFlg(StateFlg flg) => (stateFlg & flg) != 0;
    public void ClearAllFlg() => stateFlg = 0;

    void ChangeState()
    {
        var next = ChooseState();
        if (next == StateType.None) return;
        nextStateType = StateType.None;
        if (next == stateType) return;
        stateType = next;
        if (HandlerOf(next) is not { } handler) return;
        show.Stop();
        fightSteps = 0;
        state.Transition(handler);
    }

    StateType ChooseState()
    {
        if (stateFlg == 0) return nextStateType;
        var paused = IsSetFlg(StateFlg.Paused);
        foreach (var row in StateChgInfos)
            if (IsSetFlg(row.flg) && (row.forcedExec || !paused)) return row.type;
        return paused ? StateType.None : nextStateType;
    }

    /// <summary>Drops all requests, and with them the hold of the current state.</summary>
    public void LeaveFor(StateType next)
    {
        ClearAllFlg();
        ReserveNextState(next, forceChange: true);
    }

    /// <summary>No state runs until another is reserved.</summary>
    void StopStates()
    {
        ClearAllFlg();
        stateType = nextStateType = StateType.None;
        show.Stop();
        state.Transition(null);
    }

    StateMachineDelegator.State? HandlerOf(StateType type) => type switch
    {
        StateType.FirstStage or StateType.WaveIn => Entry.WaveIn,
        StateType.Start => Entry.Start,
        StateType.Main => BattleStateMain,
        StateType.Summon => Films.Summon,
        StateType.CutIn => Specials.CutIn,
        StateType.LastAttack => BattleStateLastAttack,
        StateType.Win => Victory.Win,
        StateType.Lose => Defeat.Lose,
        StateType.WaveOut => Exit.WaveOut,
        StateType.Continue => Defeat.Continue,
        StateType.ArenaEnd => Arena.ArenaEnd,
        StateType.ArenaWatchingEnd => Replay.ArenaWatchingEnd,
        StateType.StopWatching => Replay.StopWatching,
        StateType.Break => Breaks.Break,
        StateType.BreakEnd => Breaks.BreakEnd,
        StateType.GiveUp => Defeat.GiveUp,
        StateType.TimeUp => Defeat.TimeUp,
        StateType.ForceFinish => Replay.ForceFinish,
        StateType.TargetSelect or StateType.UnitSelect => Menus.Select,
        StateType.Magic => Menus.Magic,
        StateType.Menu => Menus.Menu,
        StateType.ContinueSetup => SavePoints.ContinueSetup,
        StateType.ArenaTimeout => Arena.ArenaTimeout,
        StateType.ArenaResult => Arena.ArenaResult,
        _ => null,
    };
}
