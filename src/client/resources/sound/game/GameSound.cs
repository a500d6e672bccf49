using Ovrane.Sound;
using Vantrel.Audio;

namespace Tessary.Sound;

/// <summary>
/// All sound that the game asks for. Sounds have the numbers of the sound master; what plays has a handle, and handle 0
/// is no sound: it can be handed back anywhere. Before <see cref="IsReady"/> nothing sounds, and nothing fails.
/// </summary>
public static partial class GameSound
{
    /// <summary>Sounds are loaded and unloaded by these, when scenes change.</summary>
    public enum LoadType
    {
        System, Bgm, AreaMap, Home, Battle, BattleCommon, Adv, AdvCommon, Voice, StreamingVoice, Gacha,
    }

    const int SingletonSoundPlayer = 4660;

    /// <summary>Instance id of the battle's own effects, which stand while the battle does.</summary>
    const uint BattleSeId = 10;

    static readonly LoadType[] residentTypes = [LoadType.System];

    static GameSoundPlayer? soundPlayer;
    static VoicePlayer? voicePlayer;

    /// <summary>What a scene unloads when it is entered.</summary>
    public static LoadType[] HomeUnloadLoadTypes { get; } =
        [LoadType.AreaMap, LoadType.Battle, LoadType.BattleCommon, LoadType.Adv, LoadType.AdvCommon];
    public static LoadType[] BattleUnloadLoadTypes { get; } = [LoadType.AreaMap, LoadType.Home, LoadType.Gacha];
    public static LoadType[] AreaMapUnloadLoadTypes { get; } =
        [LoadType.Battle, LoadType.BattleCommon, LoadType.Gacha, LoadType.Adv, LoadType.AdvCommon];
    public static LoadType[] BattleResultUnloadLoadTypes { get; } =
        [LoadType.Battle, LoadType.BattleCommon, LoadType.Adv, LoadType.AdvCommon];

    /// <summary>False while sounds are being loaded or unloaded.</summary>
    public static bool IsReady => soundPlayer != null && SoundManager.IsValid && SoundManager.Instance.IsReady;

    public static GameSoundPlayer? FindSoundPlayer() => soundPlayer;

    /// <summary>Needs the master tables and the sound engine.</summary>
    public static void Initialize()
    {
        if (soundPlayer != null) return;
        var crc = CRC32.Compute(SingletonSoundPlayer.ToString());
        soundPlayer = new GameSoundPlayer(crc, "SoundPlayer", MasterUtil.GetSoundMstAccessor());
        soundPlayer.RegisterSoundRequestByLoadTypes(residentTypes);
        voicePlayer = new VoicePlayer(soundPlayer);
    }

    public static void Destroy()
    {
        soundPlayer = null;
        voicePlayer = null;
        CurrentSceneAudioReverbPreset = AudioReverbPreset.Off;
        DestroyBgmPlayer();
    }

    public static void RequestLoadAudio(uint reqNo) => soundPlayer?.RequestLoadAudio(reqNo);

    public static void RequestLoadAudioByLoadTypes(LoadType[] loadTypes) =>
        soundPlayer?.RegisterSoundRequestByLoadTypes(loadTypes);

    public static void UnloadAudio(LoadType[] loadTypes) => soundPlayer?.UnloadAudio(loadTypes);

    public static AudioClip? GetAudioClipByRequestID(uint reqNo) => soundPlayer?.GetAudioClip(reqNo);

    /// <summary>Those that are loaded, by their sounds.</summary>
    public static Dictionary<uint, AudioClip> GetAllAudioClips() => soundPlayer?.GetAllAudioClips() ?? [];

    /// <param name="thisId">Names the sound together with its number; 1 for the interface.</param>
    /// <param name="allowLoop">Sounds that loop are refused otherwise.</param>
    /// <returns>The sound's handle.</returns>
    public static uint PlaySe(uint reqNo, uint thisId = 1, bool allowLoop = false, SoundExpression? expression = null,
        SoundComplete? onComplete = null)
    {
        if (reqNo == 0 || !IsReady) return 0;
        var coord = new Coord(allowLoop);
        soundPlayer!.Request(reqNo, thisId, ref coord, expression, onComplete);
        return coord.Handle;
    }

    /// <summary>The same for sounds that belong to what a scene shows.</summary>
    public static uint PlaySceneSe(uint reqNo, uint thisId = 1, bool allowLoop = false,
        SoundExpression? expression = null, SoundComplete? onComplete = null) =>
        PlaySe(reqNo, thisId, allowLoop, expression, onComplete);

    /// <summary>Also while others load: a sound that loops must not stay behind.</summary>
    public static void StopSe(uint handle, float fadeTime)
    {
        if (fadeTime == 0) soundPlayer?.Stop(handle);
        else soundPlayer?.FadeOut(handle, fadeTime);
    }

    public static void MoveSeVol(uint handle, float duration, float volume) =>
        soundPlayer?.MoveVol(handle, Math.Max(duration, 0.001f), volume);

    /// <summary>Holds all sound, or the battle's effects alone, and lets it go on.</summary>
    public static void Pause(bool pause, bool seOnly)
    {
        if (soundPlayer == null) return;
        if (seOnly && pause) soundPlayer.PauseByReq(SoundKey.WildCard, BattleSeId);
        else if (seOnly) soundPlayer.ResumeByReq(SoundKey.WildCard, BattleSeId);
        else if (pause) soundPlayer.Pause();
        else soundPlayer.Resume();
    }
}
