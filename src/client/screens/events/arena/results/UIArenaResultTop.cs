/*
 * Presents the result after the player's own battle and leads back to the arena. Setup decides the
 * winner, sums up both sides for the detail view and shows the spoils; the owner then calls
 * UpdateLogic to move the figures on. Two callbacks from the detail view change what the next
 * button does: at first nothing, then skip, and finally return.
 */
using Tessary.Battle;
using Tessary.Scene;
using Tessary.UI.Unit;

namespace Tessary.UI.Arena;

/// <summary>After the player's own battle: both sides' figures, and the way back.</summary>
public sealed class UIArenaResultTop : Component
{
    const int Won = 1, Lost = 2, DefeatsToWin = 2;

    [Authored] UIProxyButton nextButton;
    [Authored] UIArenaResultDetail detailUI;
    [Authored] UIArenaSpoils spoils;

    ArenaResultScene baseScene;
    bool isBusy, isComplete;

    static DataManager Store => DataManager.Instance;

    public bool IsWin { get; private set; }

    /// <summary>0 for the attackers, 1 for the defenders.</summary>
    public static int CheckWinTeam() => Store.ArenaSaveInfo.StateType switch
    {
        Won => 0,
        Lost => 1,
        _ => Store.BattleDataInfo.NumKills[0] >= DefeatsToWin ? 0 : 1,
    };

    public void Setup(ArenaResultScene scene)
    {
        var battle = Store.BattleDataInfo;
        // Taken before ArenaSaveInfo.Setup(0) below, so that call cannot alter the outcome shown.
        var winner = CheckWinTeam();
        this.BindTexts();
        baseScene = scene;
        IsWin = winner == 0;
        isBusy = true;
        isComplete = false;
        nextButton.SetClickCallback(OnNextButton);
        detailUI.Setup([SumUp(0), SumUp(1)], (int)MathF.Ceiling(battle.BattleTime),
            () => isBusy = false, () => isComplete = true);
        Store.ArenaSaveInfo.Setup(0);
        spoils.Show();

        WatchingResultTeamInfo SumUp(int side)
        {
            var user = Store.BattleSetupInfo?.UserInfo.ElementAtOrDefault(side);
            return new()
            {
                handleName = user?.HandleName ?? "", leagueID = user?.LeagueID ?? 0,
                numAttacks = battle.TotalHits[side], maxDamage = battle.MaxDamages[side],
                totalDamage = battle.TotalDamages[side],
                isWin = side == winner, stars = side == winner ? battle.NumKills[side] - 1 : 0,
            };
        }
    }

    public void UpdateLogic() => detailUI.UpdateLogic();

    void OnNextButton()
    {
        if (isComplete) baseScene.ReturnToArena();
        else if (!isBusy) detailUI.OnSkip();
    }
}
