using Ovrane.Timeline;
using Tessary.Battle.Effect;

namespace Tessary.Battle;

/// <summary>Effects and auras at their places on the stage.</summary>
public sealed partial class BattleManager
{
    public void PrepareEffect(int effID) => ScriptOrders.LoadEffect(effID);

    public SparkController? PlayEffect(int effectID, ITLUnit? unit, Vector3 position, DirectionType dir,
        Vector3? scale = null) =>
        Effects.PlayEffect(new UnitEffParam
        {
            effectId = effectID, unit = unit, pos = position, scale = scale ?? Vector3.One, dir = dir,
        }) as SparkController;

    public void PlayEffect(IDyingUnit unit, int effID, Vector3 position, DirectionType dir, int colorTrigger)
    {
        var effect = PlayEffect(effID, (BattleUnit)unit, position, dir);
        if (effect != null && colorTrigger != 0) effect.SetColorTrigger(colorTrigger);
    }

    public void OnFinishDead(IDyingUnit unit) => ((BattleUnit)unit).Death.OnDissolved();

    /// <summary>The camera that draws this layer, or else the nearest to it.</summary>
    public Camera GetMainCamera(int layer)
    {
        var cameras = CameraMng.GetMainCameras();
        return cameras[Math.Clamp(layer - BattleLayers.Unit, 0, cameras.Length - 1)];
    }

    public void CleanupBuff(Buff.CleanLevel level)
    {
        foreach (var unit in AllUnits) unit.GetBuff().Cleanup(level);
    }

    public static void ShowUnitAura(BaseBattleParty party, bool show)
    {
        foreach (var unit in party.UnitList)
        {
            unit.Aura.IdleOnly &= !show;
            if (show) unit.Aura.Start();
            else unit.Aura.End();
        }
    }

    void UpdateUnitAura()
    {
        foreach (var unit in AllUnits)
            if (unit.IsAlive()) unit.Aura.Step();
    }
}
