using Ovrane.Sound;
using Tessary.Resources;
using Vantrel.Assets;
using Vantrel.Audio;
using Vantrel.Video;

namespace Tessary;

/// <summary>
/// Loads a film and plays it as soon as it is there. Whoever owns it calls <see cref="Update"/> every frame.
/// </summary>
public sealed class MovieController
{
    /// <summary>A player that stands still for so long is pushed on.</summary>
    const float PausedTimeLimit = 1;

    readonly VideoPlayer videoPlayer;
    readonly AudioSource? audioSource;
    readonly Action? finishCallback;
    readonly float defaultVolume;

    AssetBundleLoadAssetOperation? bundleReq;
    AssetLoad? resourceRequest;
    string movieName = "";
    bool isPlayed, isPause, isReadyPlay;
    long prevFrame;
    float pausedTime;

    /// <param name="finishCallback">
    /// At the end, and at the end of each turn of a loop. Also for a film that can't be played.
    /// </param>
    public MovieController(VideoPlayer videoPlayer, AudioSource? audioSource = null, Action? finishCallback = null)
    {
        this.videoPlayer = videoPlayer;
        this.audioSource = audioSource;
        this.finishCallback = finishCallback;
        defaultVolume = audioSource != null ? audioSource.Volume : 1;
        videoPlayer.Ended += Finished;
    }

    /// <summary>From the wish to play until the end, paused or not.</summary>
    public bool IsPlaying { get; private set; }

    public bool IsLoading => bundleReq != null || resourceRequest != null;

    /// <summary>What was asked for has come.</summary>
    public bool HasFilm => videoPlayer.Clip != null || !string.IsNullOrEmpty(videoPlayer.Url);

    public bool IsPrepared() => videoPlayer.IsPrepared;

    /// <summary>Nothing happens for the film that was asked for last.</summary>
    public void PrepareLoadFromAssetBundle(string assetBundleName, string name)
    {
        if (!TakeName(name)) return;
        bundleReq = AssetBundleManager.LoadAssetAsync(assetBundleName, name, typeof(VideoClip));
    }

    /// <summary>The same from the built-in resources.</summary>
    public void PrepareLoad(string name)
    {
        if (!TakeName(name)) return;
        resourceRequest = BuiltIn.Load<VideoClip>(name);
    }

    public void PlayOnLoadFromAssetBundle(string assetBundleName, string name)
    {
        PrepareLoadFromAssetBundle(assetBundleName, name);
        Play();
    }

    public void PlayOnLoad(string name)
    {
        PrepareLoad(name);
        Play();
    }

    public void PlayOnLoadFromURL(string url)
    {
        if (TakeName(url)) videoPlayer.Url = url;
        Play();
    }

    public void Prepare() => videoPlayer.Prepare();

    /// <summary>From the start, once it is loaded.</summary>
    public void Play()
    {
        IsPlaying = true;
        isPause = false;
        isReadyPlay = IsLoading;
        if (IsLoading) return;
        videoPlayer.Stop();
        videoPlayer.Play();
        isPlayed = true;
        WatchAnew();
        if (!videoPlayer.IsPlaying) Finished();
    }

    public void Stop()
    {
        videoPlayer.Stop();
        IsPlaying = isPlayed = isPause = isReadyPlay = false;
    }

    public void Pause()
    {
        if (!IsPlaying || isPause) return;
        if (isPlayed) videoPlayer.Pause();
        isPause = true;
    }

    public void Resume()
    {
        if (!IsPlaying || !isPause) return;
        isPause = false;
        if (!isPlayed) return;
        videoPlayer.Play();
        WatchAnew();
    }

    public void Update()
    {
        if (bundleReq is { IsDone: true }) TakeArchived();
        else if (resourceRequest is { IsDone: true }) TakeBuiltIn();
        ReadyPlay();
        WatchProgress();
    }

    /// <summary>Starts what was asked for while it loaded.</summary>
    void ReadyPlay()
    {
        if (isReadyPlay && !IsLoading && !isPause) Play();
    }

    void TakeArchived()
    {
        if (audioSource != null)
        {
            audioSource.Volume = defaultVolume * SoundManager.GetCategoryVolume(SoundCategory.Movie)
                * SoundManager.GetCategoryMasterVolume(SoundCategory.Movie, byDecibel: false);
        }
        Take(bundleReq!.GetAsset<VideoClip>());
    }

    void TakeBuiltIn() => Take(resourceRequest!.Get<VideoClip>());

    void Take(VideoClip? clip)
    {
        DropLoad();
        videoPlayer.Sound = audioSource;
        videoPlayer.Clip = clip;
    }

    bool TakeName(string name)
    {
        if (name == movieName) return false;
        movieName = name;
        DropLoad();
        return true;
    }

    /// <summary>What was loaded outlives its archive.</summary>
    void DropLoad()
    {
        bundleReq?.Dispose();
        bundleReq = null;
        resourceRequest = null;
    }

    void WatchAnew()
    {
        prevFrame = videoPlayer.Frame;
        pausedTime = 0;
    }

    void WatchProgress()
    {
        if (!videoPlayer.IsPlaying || videoPlayer.Frame != prevFrame)
        {
            WatchAnew();
            return;
        }
        pausedTime += Time.Delta;
        if (pausedTime <= PausedTimeLimit) return;
        videoPlayer.Pause();
        videoPlayer.Frame = prevFrame;
        videoPlayer.Play();
        pausedTime = 0;
    }

    void Finished()
    {
        if (!videoPlayer.IsPlaying) Stop();
        finishCallback?.Invoke();
    }
}
