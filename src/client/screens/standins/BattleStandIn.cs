using Tessary.Connect;
using Tessary.Data;
using Tessary.UI.Base;
using Tessary.Util;
using Vantrel;

namespace Tessary.Scene;

/// <summary>Names the enemies of the phase and takes the player's word for how the battle went.</summary>
public sealed class BattleStandIn : StandInScene, IBattleScene
{
    const int Message = 39900001;

    [Authored] UIProxyButton loseButton;

    static BattleDataInfo Battle => DataManager.Instance.BattleDataInfo;

    public override SceneTypes GetSceneType() => SceneTypes.Battle;

    public void StartBattle(bool forceRestart) => Prepare();

    public void SetVisible(bool visible) => Owner.Active = visible;

    protected override void Prepare()
    {
        Answer(loseButton, static () => QuestPhaseDirector.Instance.AfterBattle(false));
        var enemies = Battle.WaveBattleInfoList.Where(static enemy => enemy.PhaseNo == Battle.PhaseNo)
            .Select(static enemy => Battle.MonsterMstContainer.GetValueOrDefault(enemy.MonsterID).Name).GroupBy(static name => name);
        Tell(Message, string.Join("\n", enemies.Select(static same => $"{same.Key} ×{same.Count()}")));
    }

    protected override void GoOn() => QuestPhaseDirector.Instance.AfterBattle(true);
}
