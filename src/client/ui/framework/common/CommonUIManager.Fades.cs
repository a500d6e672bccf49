namespace Tessary.UI;

/// <summary>The cover between scenes, and the signs shown while the player waits.</summary>
public sealed partial class CommonUIManager
{
    WaitingIndicators indicators;
    FadeInParam fadeInParam;
    float faderStartTime;
    bool controlShowLoading;
    UILoading.LoadingType loadingType;

    public FadeController Fader { get; private set; }
    public Canvas FaderCanvas { get; private set; }

    /// <summary>Covers the screen in black.</summary>
    /// <param name="time">Seconds; 0 covers at once.</param>
    /// <param name="showLoading">Shows the loading sign when the screen stays covered.</param>
    public void FadeIn(float time, Action? endAction, FadeInParam? param, bool showLoading) =>
        FadeIn(time, endAction, param, showLoading, UILoading.LoadingType.Default);

    public void FadeInBattle(float time, Action? endAction, FadeInParam? param) =>
        FadeIn(time, endAction, param, true, UILoading.LoadingType.Battle);

    void FadeIn(float time, Action? endAction, FadeInParam? param, bool showLoading, UILoading.LoadingType type)
    {
        fadeInParam.Init();
        if (param is { } given) fadeInParam = given;
        if (fadeInParam.unscaledTime) Fader.FadeUnscaledTime();
        faderStartTime = Time.Now;
        loadingType = type;
        controlShowLoading = showLoading;
        // What the end starts has the last word.
        Fader.FadeIn(time, endAction);
    }

    public void FadeInColor(float time, Color color, Action? endAction) => Fader.FadeIn(time, color, endAction);

    public void FadeInColor(float time, Color color, bool showLoading, Action? endAction)
    {
        controlShowLoading = showLoading;
        FadeInColor(time, color, endAction);
    }

    /// <summary>Uncovers the screen.</summary>
    public void FadeOut(float time, Action? endAction) => Fader.FadeOut(time, endAction);

    public void SetFadeColor(Color color) => Fader.SetFadeColor(color);

    /// <summary>A fade is under way.</summary>
    public bool IsFadeActive() => Fader is { IsActive: true };

    public void FadeTerminate() => Fader?.FadeTerminate();

    /// <summary>The cover hides some of the screen.</summary>
    public bool IsShowFader() => Fader is not null && Fader.IsShowFader();

    /// <param name="delay">Seconds after the fade began; 0 shows it at once.</param>
    public void ShowLoading(float delay)
    {
        if (delay <= 0)
        {
            indicators.ShowLoading(loadingType);
            return;
        }
        if (indicators.IsLoadingShown) return;
        fadeInParam.showLoadingDelay = delay;
        controlShowLoading = true;
    }

    public void HideLoading() => indicators.HideLoading();

    /// <summary>The last call wins.</summary>
    public void ShowConnecting(bool show, bool noBackDrop) => indicators.ShowConnecting(show, noBackDrop);

    public void ShowProgress(bool isActive) => indicators.ShowProgress(isActive);

    /// <param name="rate">0 to 1.</param>
    /// <param name="downloadedSize">Bytes, as the total.</param>
    public void SetProgress(float rate, uint downloadedSize, uint totalSize) =>
        indicators.SetProgress(rate, downloadedSize, totalSize);

    void OnFaderFadeOut()
    {
        controlShowLoading = false;
        HideLoading();
    }

    void ShowLateLoading()
    {
        if (!controlShowLoading || Time.Now - faderStartTime < fadeInParam.showLoadingDelay) return;
        ShowLoading(0);
        controlShowLoading = false;
    }
}

/// <summary>When a covered screen tells that it is loading.</summary>
public struct FadeInParam
{
    /// <summary>Seconds after the fade began.</summary>
    public float showLoadingDelay;

    /// <summary>The fade goes by real time.</summary>
    public bool unscaledTime;

    public void Init()
    {
        showLoadingDelay = 2;
        unscaledTime = false;
    }
}
