using Ovrane.Timeline;
using Tessary.Battle.Effect;

namespace Tessary.Battle;

/// <summary>The stage, and the effects and auras on it.</summary>
public sealed partial class BattleManager
{
    /// <summary>What a script does with the effects of its tag.</summary>
    public enum EffectControl { Show, Hide, RemoveShown, RemoveAll }

    public SparkController? PlayEffect(int effectID, ITLUnit? unit, Vector3 position, DirectionType dir,
        Vector3? scale = null) =>
        Effects.PlayEffect(new UnitEffParam
        {
            effectId = effectID, unit = unit, pos = position, scale = scale ?? Vector3.One, dir = dir,
        }) as SparkController;

    /// <param name="forScript">Those that a script has played, or else all others.</param>
    public void ControlEffect(EffectControl mode, bool forScript)
    {
        if (mode is EffectControl.Show or EffectControl.Hide)
            Effects.HideByScript(mode == EffectControl.Hide, forScript);
        else if (mode is EffectControl.RemoveShown or EffectControl.RemoveAll)
            Effects.RemoveByScript(forScript, mode == EffectControl.RemoveAll);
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

    /// <param name="color">0xRRGGBB, through which it fades.</param>
    public void ChangeBg(int bgID, int color, float fadeOutTime, float fadeInTime)
    {
        Changes.Background = true;
        BgMng.ChangeBg(bgID, new Color((color >> 16 & 255) / 255f, (color >> 8 & 255) / 255f, (color & 255) / 255f, 1),
            fadeOutTime, fadeInTime);
    }

    public void SetSceneVisible(bool visible) => scene.SetVisible(visible);
}
