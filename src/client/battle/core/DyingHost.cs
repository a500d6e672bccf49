using Tessary.Battle.Effect;

namespace Tessary.Battle;

/// <summary>What the pictures of the fallen need of the battle.</summary>
sealed class DyingHost(BattleManager battle) : IDieControlHost
{
    /// <summary>The camera that draws this layer, or else the nearest to it.</summary>
    public Camera GetMainCamera(int layer)
    {
        var cameras = battle.CameraMng.GetMainCameras();
        return cameras[Math.Clamp(layer - BattleLayers.Unit, 0, cameras.Length - 1)];
    }

    public void PrepareEffect(int effID) => ScriptOrders.LoadEffect(effID);

    public void PlayEffect(IDyingUnit unit, int effID, Vector3 position, DirectionType dir, int colorTrigger)
    {
        var effect = battle.PlayEffect(effID, (BattleUnit)unit, position, dir);
        if (effect != null && colorTrigger != 0) effect.SetColorTrigger(colorTrigger);
    }

    public void OnFinishDead(IDyingUnit unit) => ((BattleUnit)unit).Death.OnDissolved();
}
