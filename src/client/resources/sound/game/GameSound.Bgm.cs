namespace Tessary.Sound;

public static partial class GameSound
{
    static BgmPlayer? bgmPlayer;

    /// <summary>Made with the first music, and there until <see cref="Destroy"/>.</summary>
    static BgmPlayer BgmPlayer
    {
        get
        {
            if (bgmPlayer != null) return bgmPlayer;
            var holder = new SceneObject("BgmPlayer");
            Scenes.KeepAlive(holder);
            return bgmPlayer = holder.Add<BgmPlayer>();
        }
    }

    /// <summary>Nothing changes when that music plays already. Negative times fit the fade-out.</summary>
    public static void PlayBgm(uint reqNo, float volume = 1, float fadeOutTime = 1, bool forceFadeIn = false,
        float delay = -1, float fadeInTime = -1)
    {
        if (soundPlayer != null && BgmPlayer.GetCurrentBgmID() != reqNo)
            BgmPlayer.PlayBgm(reqNo, volume, fadeOutTime, forceFadeIn, delay, fadeInTime);
    }

    public static void FadeOutBgm(float time) => bgmPlayer.IfExists?.StopBgm(time);

    public static void MoveBgmVol(float duration, float volume) => bgmPlayer.IfExists?.MoveVol(duration, volume);

    /// <summary>Lowers the music until the same owner calls <see cref="DuckOutBgm"/>.</summary>
    public static void DuckInBgm(int owner) => bgmPlayer.IfExists?.DuckInBgm(owner);

    public static void DuckOutBgm(int owner) => bgmPlayer.IfExists?.DuckOutBgm(owner);

    /// <summary>Number of the music that plays; 0 without.</summary>
    public static uint GetCurrentBgmID() => bgmPlayer != null ? bgmPlayer.GetCurrentBgmID() : 0;

    public static bool IsSameBgm(uint reqNo) => bgmPlayer != null && bgmPlayer.GetCurrentBgmID() == reqNo;

    /// <summary>Tells the number of the music that plays; the check itself is reserved, and answers false.</summary>
    public static bool CheckMemoryBgm(out uint reqNo)
    {
        reqNo = GetCurrentBgmID();
        return bgmPlayer != null && bgmPlayer.CheckMemory();
    }

    /// <summary>Makes a sound that plays already the music, so that the next one replaces it.</summary>
    public static void SetBgmSoundHandle(uint handle) => BgmPlayer.Adopt(handle);

    static void DestroyBgmPlayer()
    {
        if (bgmPlayer != null) EngineObject.Destroy(bgmPlayer.Owner);
        bgmPlayer = null;
    }
}
