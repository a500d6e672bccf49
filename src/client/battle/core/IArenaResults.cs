namespace Tessary.Battle;

/// <summary>The screen after the player's own arena battle.</summary>
public interface IArenaWinLose
{
    /// <param name="param">Blank after a loss.</param>
    void Setup(ArenaWinResultParam param);

    void Show();
    void Skip();
    bool IsBusy();
}

public struct ArenaWinResultParam
{
    public int numDefeats, earnedStars, maxDailyStars;
    public int currentArenaPoints, addedArenaPoints;
    public int currentWinPoints, addedWinPoints;
    public bool alreadyGotBonus;
}

/// <summary>The screen after a replay, which compares both sides.</summary>
public interface IArenaWatchResult
{
    enum Result { Back, Quit, Replay }

    /// <param name="teams">The attackers, then the defenders.</param>
    /// <param name="seconds">How long the battle took.</param>
    void Setup(WatchingResultTeamInfo[] teams, int seconds, Action<Result> callback);

    void EnableButtons(bool enable);
    void Hide(bool animated);
}

public struct WatchingResultTeamInfo
{
    public string handleName;
    public int leagueID, numAttacks, maxDamage, totalDamage, stars;
    public bool isWin;

    /// <summary>The side's share of all attacks, in thousandths. The screen works out this and all below.</summary>
    public int attackRatio;

    public bool isRatioUpper, isMaxUpper, isTotalUpper;

    /// <summary>Seconds that each number takes to count up.</summary>
    public float ratioDuration, maxDuration, totalDuration;
}
