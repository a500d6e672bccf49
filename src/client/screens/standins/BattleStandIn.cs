/*
 * Stands in for a fight: StartBattle lists the enemies of the current phase on the panel, and End
 * reports a win or a loss to the scene. Init has to come before that, since End calls the scene it
 * keeps.
 */
using System.Collections;
using Tessary.Battle;
using Tessary.Data;
using Tessary.UI;
using Vantrel;

namespace Tessary.Scene;

/// <summary>Names the enemies of the phase and takes the player's word for how the battle went.</summary>
public sealed class BattleStandIn : Component, IBattleManager
{
    const int Message = 39900001;
    const float ShowTime = 0.5f;

    [Authored] StandInPanel panel;

    BattleScene scene;
    int phase;

    static BattleDataInfo Battle => DataManager.Instance.BattleDataInfo;

    public void Init(BattleScene scene) => this.scene = scene;

    public IEnumerator SetUp(BattleSetupInfo info, bool isPreload)
    {
        yield break;
    }

    public void StartBattle()
    {
        phase = Battle.PhaseNo;
        // Enemies are counted by name, so two monster IDs that share a name make one entry, such
        // as "Name ×2".
        var enemies = Battle.WaveBattleInfoList.Where(static enemy => enemy.PhaseNo == Battle.PhaseNo)
            .Select(static enemy => Battle.MonsterMstContainer.GetValueOrDefault(enemy.MonsterID).Name)
            .GroupBy(static name => name);
        panel.Tell(Message, string.Join("\n", enemies.Select(static same => $"{same.Key} ×{same.Count()}")),
            () => End(true), () => End(false));
        CommonUIManager.Instance.FadeOut(ShowTime, null);
    }

    /// <summary>
    /// StartBattle notes the phase it began, so this turns true again once PhaseNo moves on.
    /// </summary>
    public bool ShouldBeStart() => phase != Battle.PhaseNo;

    public void UpdateMe(float elapsedTime) { }
    public void LateUpdateMe() { }
    public void OnTouchBackKey() { }
    public void OnAppPause(bool pause) { }
    public void HideBg() { }
    public void Dispose() { }

    void End(bool isWin)
    {
        // The flags are opposite: a win passes false here, but true to AfterBattle.
        if (QuestPhaseDirector.IsArena) scene.AfterArenaBattle(!isWin);
        else scene.AfterBattle(isWin);
    }
}
