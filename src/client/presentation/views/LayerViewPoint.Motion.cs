namespace Tessary.Common;

/// <summary>
/// Where the illustration stands, and how it comes and goes. All this waits while one is being loaded.
/// </summary>
public partial class LayerViewPoint
{
    /// <summary>How far it slides.</summary>
    const float SSOutSideX = 20;
    const float AppearScale = 2, AppearBounce = 1.1f;

    /// <summary>The cameras move the other way.</summary>
    protected Vector3 position;
    protected float scale = 1;

    readonly MiniStateMachine location = new(), shake = new(), wipe = new(), showFade = new();
    Vector3 initCameraPos, cameraOffset, shakeOffset;
    bool fadeIn, clearAtFinishFade;

    public Action? OnFadeStart { get; set; }
    public Action? OnFadeComplete { get; set; }

    public void ApplyLocation()
    {
        var place = initCameraPos + cameraOffset;
        if (viewCameraRoot != null && scale != 0)
            viewCameraRoot.LocalPosition = place with { Z = place.Z / scale } - position - shakeOffset;
    }

    public void SetLocation(Vector3 position, float scale)
    {
        this.position = position;
        this.scale = scale;
        if (IsDone()) ApplyLocation();
    }

    public void SetPosition(Vector3 position) => SetLocation(position, scale);
    public void SetScale(float scale) => SetLocation(position, scale);

    public void AnimLocation(Vector3 position, float scale, float time)
    {
        var startPosition = this.position;
        var startScale = this.scale;
        location.Start(sm =>
        {
            var share = EaseOut(Run(sm, time));
            SetLocation(Vector3.Lerp(startPosition, position, share), float.Lerp(startScale, scale, share));
        });
    }

    /// <summary>From close by to its size, with a bounce.</summary>
    public void AppearLocation(float time, float delay)
    {
        location.Run(Appear(time, delay, scale));
        scale = AppearScale;
        ApplyLocation();
    }

    IEnumerator Appear(float time, float delay, float size)
    {
        while (location.elapsed < delay) yield return null;
        yield return Zoom(0.6f * time, AppearScale, size);
        yield return Zoom(0.2f * time, size, size * AppearBounce);
        yield return Zoom(0.2f * time, size * AppearBounce, size);
    }

    IEnumerator Zoom(float time, float from, float to) =>
        location.Over(time, share => SetScale(float.Lerp(from, to, EaseOut(share))));

    /// <summary>On top of whatever else moves it, which goes on to its end.</summary>
    public void ShakeLocation(float time, float magnitude) => shake.Start(sm =>
    {
        shakeOffset = Run(sm, time) < 1
            ? new Vector3(Rng.Range(-1f, 1), Rng.Range(-1f, 1), 0) * magnitude : Vector3.Zero;
        ApplyLocation();
    });

    /// <param name="side">Below 1 for the left.</param>
    public void WipeIn(int side, float time)
    {
        var isFirst = true;
        wipe.Start(sm =>
        {
            if (isFirst) ShowView(true);
            isFirst = false;
            var progress = Run(sm, time);
            SetAlpha(Math.Min(1.5f * progress, 1));
            SetPosition(position with { X = OutsideOn(side) * (1 - EaseOut(progress)) });
        });
    }

    public void WipeOut(int side, float time) => wipe.Start(sm =>
    {
        var progress = Run(sm, time);
        if (progress >= 1) ShowView(false);
        SetAlpha(1 - Math.Max((progress - 0.5f) * 2, 0));
        SetPosition(position with { X = OutsideOn(side) * progress });
    });

    /// <param name="clear">Lets the illustration go at the end of a fade that takes time.</param>
    public void ShowFade(bool show, float time, bool clear)
    {
        if (layerViewObject == null) return;
        fadeIn = show;
        clearAtFinishFade = clear && time > 0;
        if (time <= 0)
        {
            FinishShowFade();
            return;
        }
        showFade.Start(sm =>
        {
            var progress = sm.GetProgress(time);
            if (progress >= 1) FinishShowFade();
            else Reveal(show ? progress : 1 - progress);
        });
        ViewImageActive(true);
        Reveal(show ? 0 : 1);
        OnFadeStart?.Invoke();
    }

    /// <summary>The image's alpha is taken for how much of the view shows.</summary>
    public void SetViewImage(RawImage? image)
    {
        viewImage = image;
        if (image != null) SetAlpha(image.Color.A);
    }

    /// <param name="alpha">How much of the view shows.</param>
    public void SetAlpha(float alpha) => SetViewImageAlpha0(useRenderTexture ? alpha : 1 - alpha);

    /// <summary>The image's own alpha.</summary>
    public void SetViewImageAlpha0(float alpha)
    {
        if (viewImage != null) viewImage.Color = viewImage.Color.WithAlpha(alpha);
    }

    public void SetViewImageReverseH(bool reverse)
    {
        if (reverse && viewImage != null) viewImage.Transform.LocalAngles = new Vector3(180, 0, 0);
    }

    public void SetViewImageReverseAuto() => SetViewImageReverseH(false);

    /// <summary>Only a cover is switched.</summary>
    public void ViewImageActive(bool active)
    {
        if (!useRenderTexture && viewImage != null) viewImage.Owner.Active = active;
    }

    void UpdateMotions()
    {
        if (location.active) location.Update();
        if (shake.active) shake.Update();
        if (wipe.active) wipe.Update();
        if (showFade.active) showFade.Update();
    }

    /// <summary>Without an image to fade or to cover it, the illustration fades itself.</summary>
    void Reveal(float visibility)
    {
        SetAlpha(visibility);
        layerViewObject.IfExists?.SetAlpha(viewImage != null ? 1 : visibility);
    }

    void FinishShowFade()
    {
        var visibility = fadeIn ? 1 : 0;
        showFade.Stop();
        ViewImageActive(false);
        layerViewObject.IfExists?.SetAlpha(visibility);
        SetAlpha(visibility);
        OnFadeComplete?.Invoke();
        if (clearAtFinishFade) Clear();
        if (loadParam is var (type, id, alpha, fade)) Load(type, id, alpha, fade);
    }

    void ShowView(bool show)
    {
        ShowCamera(show);
        viewImage.IfExists?.Enabled = show;
    }

    /// <summary>The share of the time that has passed; the machine stops at its end.</summary>
    static float Run(MiniStateMachine sm, float time)
    {
        var progress = sm.GetProgress(time);
        if (progress >= 1) sm.Stop();
        return progress;
    }

    static float OutsideOn(int side) => side < 1 ? -SSOutSideX : SSOutSideX;

    static float EaseOut(float progress) => 1 - MathF.Pow(1 - progress, 3);
}
