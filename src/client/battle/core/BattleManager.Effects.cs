using Ovrane.Timeline;
using Tessary.Battle.Effect;

namespace Tessary.Battle;

public static class BattleSoundIDs
{
    public const int Decide = 100050, Refuse = 100100, TargetChange = 100600;
    public const int Lose = 100080, Summon = 100170, Resume = 100280, Continue = 100290;
}

/// <summary>Sounds, voices, effects and auras at their places on the stage.</summary>
public sealed partial class BattleManager
{
    /// <summary>A time stop pauses the sounds of the second kind, and not its own.</summary>
    const uint TimeStopSounds = 1, BattleSounds = 10;

    /// <summary>So far before the camera a sound is heard best.</summary>
    const float EarDistance = 8;

    /// <summary>It is heard half way between its place and the ear.</summary>
    /// <returns>Its handle; 0 for none.</returns>
    public uint PlaySeWithPosition(int soundId, IntVector position, bool allowLoop = false, bool hasTimeStop = false)
    {
        if (soundId == 0) return 0;
        var (camera, place) = (GetMainCamera(), position.ToVector3());
        var heardAt = (camera.Transform.Position + camera.Transform.Forward * EarDistance + place) / 2;
        return BattleUtils.PlaySeWithPosition(soundId, place, camera, heardAt, allowLoop,
            hasTimeStop ? TimeStopSounds : BattleSounds, 1);
    }

    public void StopSe(uint soundHandle, float fadeOutTime) => BattleUtils.StopSe(soundHandle, fadeOutTime);

    public uint PlayVoiceWithPosition(ITLUnit unit, VoiceTag voiceTag, IntVector position, float volume) =>
        PlayVoiceWithPosition(unit, voiceTag.ToString(), position, volume);

    /// <summary>The operated unit is always heard as from near by.</summary>
    public uint PlayVoiceWithPosition(ITLUnit unit, string? voiceTag, IntVector position, float volume)
    {
        if (string.IsNullOrEmpty(voiceTag)
            || unit is not BattleUnit { Status.UnitDressID: not 0 and var dress } speaker)
            return 0;
        return speaker.IsOperationUnit
            ? BattleUtils.PlayVoice(dress, voiceTag, volume)
            : BattleUtils.PlayVoiceWithPosition(dress, voiceTag, position, GetMainCamera(), position, volume);
    }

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

    public void OnFinishDead(IDyingUnit unit) => ((BattleUnit)unit).OnFinishDead();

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

    public void ShowUnitAura(int partyIndex, bool show) => ShowUnitAura(PartyList[partyIndex], show);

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
