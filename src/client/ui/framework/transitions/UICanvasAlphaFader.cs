using Vantrel.Skeletal;

namespace Tessary.UI;

/// <summary>Fades what lies below it together with its skeletal figures, which a canvas group leaves alone.</summary>
public sealed class UICanvasAlphaFader : Component
{
    [Authored] bool excludeCanvasGroup;
    [Authored] bool excludeSkeletonGraphic;
    [Authored] bool excludeSkeletonAnimation;

    CanvasGroup? canvasGroup;
    List<SkeletonGraphic> skeletonGraphics = [];
    List<SkeletonRenderer> skeletonAnimations = [];
    Tween? fader;
    float currentAlpha;

    /// <summary>Looks anew for what to fade; switching the component on does the same.</summary>
    public void ApplyTargets()
    {
        canvasGroup = excludeCanvasGroup ? null : Get<CanvasGroup>();
        skeletonGraphics = excludeSkeletonGraphic ? [] : Owner.GetAllBelow<SkeletonGraphic>(includeInactive: true);
        skeletonAnimations = excludeSkeletonAnimation ? [] : Owner.GetAllBelow<SkeletonRenderer>(includeInactive: true);
    }

    public void ShowFade(bool show, float duration, Action? complete) => ShowFade(show, duration, false, complete);

    /// <summary>A fade under way ends at once, with its own completion.</summary>
    /// <param name="duration">Seconds.</param>
    /// <param name="isIndependentUpdate">By real time.</param>
    public void ShowFade(bool show, float duration, bool isIndependentUpdate, Action? complete)
    {
        fader?.Complete();
        Follow(show ? 0 : 1);
        fader = Tweens.To(() => currentAlpha, Follow, show ? 1 : 0, duration).With(Ease.InQuad).OwnedBy(this);
        fader.IsUnscaled = isIndependentUpdate;
        if (complete is not null) fader.Completed += complete;
    }

    /// <param name="forceActive">Keeps the canvas group open to input below full alpha, too.</param>
    public void SetAlpha(float alpha, bool forceActive)
    {
        if (canvasGroup != null)
        {
            canvasGroup.Alpha = alpha;
            canvasGroup.Interactable = forceActive || alpha >= 1;
        }
        foreach (var graphic in skeletonGraphics) graphic.Color = graphic.Color.WithAlpha(alpha);
        foreach (var figure in skeletonAnimations) figure.Color = figure.Color.WithAlpha(alpha);
    }

    protected override void OnEnabled() => ApplyTargets();

    void Follow(float alpha)
    {
        currentAlpha = alpha;
        SetAlpha(alpha, false);
    }
}
