using Ovrane.Timeline;

namespace Tessary.Battle;

public static class BattleSoundIDs
{
    public const int Decide = 100050, Refuse = 100100, TargetChange = 100600;
    public const int Lose = 100080, Summon = 100170, Resume = 100280, Continue = 100290;
}

/// <summary>What is heard of a battle, and how loudly, from where its camera stands.</summary>
public sealed class BattleSounds(BattleManager battle)
{
    /// <summary>The owner of a time stop's own sounds, which it doesn't pause.</summary>
    const uint TimeStopSounds = 1;

    /// <summary>So far before the camera a sound is heard best.</summary>
    const float EarDistance = 8;

    /// <summary>Shares of the player's volumes.</summary>
    const float BattleVolume = 0.8f, SpecialVolume = 1.6f;

    const float VolumeFadeTime = 0.6f;

    bool isHushed;

    Camera Ear => battle.CameraMng.GetMainCamera();

    /// <summary>It is heard half way between its place and the ear.</summary>
    /// <returns>Its handle; 0 for none.</returns>
    public uint PlaySeWithPosition(int soundId, IntVector position, bool allowLoop = false, bool hasTimeStop = false)
    {
        if (soundId == 0) return 0;
        var (camera, place) = (Ear, position.ToVector3());
        var heardAt = (camera.Transform.Position + camera.Transform.Forward * EarDistance + place) / 2;
        return BattleUtils.PlaySeWithPosition(soundId, place, camera, heardAt, allowLoop,
            hasTimeStop ? TimeStopSounds : BattleUtils.PausableThisId);
    }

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
            : BattleUtils.PlayVoiceWithPosition(dress, voiceTag, position, Ear, position, volume);
    }

    /// <param name="hush">What plays is held.</param>
    public void ApplyVolumes(bool hush)
    {
        if (hush != isHushed) BattleUtils.PauseSe(hush);
        isHushed = hush;
        var loudness = battle.Specials.IsPlaying ? SpecialVolume : BattleVolume;
        GameConfig.ApplySceneVolume(BattleVolume, loudness, Math.Max(loudness, 1), VolumeFadeTime);
    }

    /// <summary>Nothing of it lasts longer than the battle.</summary>
    public static void Release()
    {
        BattleUtils.PauseSe(false);
        GameConfig.ApplySceneVolume();
    }
}
