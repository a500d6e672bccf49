/*
 * Plays a short ripple at each point tapped, from a fixed pool of ten widgets. Each widget waits
 * in one of two queues, free or running: Show moves one from free to running, and Release stops it
 * and moves it back. Running ones stand in order of their start, so the head is the one to end
 * first. OnUpdate is meant to be called regularly, since finished ripples are given back there.
 */
using Vantrel.Skeletal;

namespace Tessary.UI;

/// <summary>A ripple under each finger that lands; with too many at once the oldest begins anew.</summary>
sealed class TapEffects
{
    const int tapEffectMax = 10;
    const string TapAnimation = "cmn_tap_eff";

    readonly Queue<SkeletonGraphic> tapEffects = new(tapEffectMax), activeTapEffects = new(tapEffectMax);
    readonly SceneObject tapRoot;
    readonly Canvas canvas;

    /// <param name="template">The first of the pool; the others are copies beside it.</param>
    public TapEffects(SkeletonGraphic template, Canvas canvas)
    {
        tapRoot = template.Owner.Parent!;
        this.canvas = canvas;
        template.Owner.Active = false;
        tapEffects.Enqueue(template);
        while (tapEffects.Count < tapEffectMax) tapEffects.Enqueue(SceneObject.Copy(template, tapRoot.Transform));
    }

    public bool IsShown
    {
        get => tapRoot.Active;
        set
        {
            if (!value) ClearTapEffect();
            tapRoot.Active = value;
        }
    }

    public void OnUpdate(Vector2[]? tapPoints)
    {
        // A call gives back one finished ripple at most; the next ones follow in later calls. A
        // missing track counts as finished too, so such a widget can't block the queue.
        if (activeTapEffects.TryPeek(out var oldest) && oldest.Figure.Tracks?[0] is null or { IsComplete: true })
            Release();
        if (!IsShown || tapPoints is null) return;
        foreach (var point in tapPoints) Show(point);
    }

    public void Show(Vector2 screenPoint)
    {
        if (canvas.Camera is not { Exists: true } camera) return;
        if (tapEffects.Count == 0) Release();
        var effect = tapEffects.Dequeue();
        // The tap as a share of the camera's picture, 0 to 1 each way. Less a half it is measured
        // from the centre: 0.5 lands at 0, and 1 at half the canvas's width or height.
        var share = (screenPoint - camera.PixelRect.Min) / camera.PixelRect.Size;
        effect.Transform.LocalPosition = new Vector3((share - new Vector2(0.5f)) * canvas.Owner.Rect.Size, 0);
        effect.Owner.Active = true;
        effect.Figure.Tracks?.Set(0, TapAnimation, loops: false);
        activeTapEffects.Enqueue(effect);
    }

    void ClearTapEffect()
    {
        while (activeTapEffects.Count > 0) Release();
    }

    void Release()
    {
        var effect = activeTapEffects.Dequeue();
        effect.Figure.Tracks?.Clear(0);
        effect.Owner.Active = false;
        tapEffects.Enqueue(effect);
    }
}
