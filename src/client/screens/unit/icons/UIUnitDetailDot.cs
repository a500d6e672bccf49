/*
 * Wraps a UIUnitDot in a fade: LoadUnit makes it transparent and starts the load, and once the
 * figure stands it plays unseen until FadeIn is called. OnUpdate drives both the load and the
 * fade, so neither gets on while this component isn't updated.
 */
namespace Tessary.UI.Unit;

/// <summary>Loads a figure out of sight, and fades it.</summary>
public sealed class UIUnitDetailDot : Component
{
    [Authored] public UIUnitDot UnitDot;
    [Authored] CanvasGroup Fader;

    bool fadeBusy, fadeIn;
    float fadeElapsed, fadeTimespan;

    public void LoadUnit(int unitDressID, int characterIndex, string initAnimeName = UnitFigure.Idle)
    {
        fadeBusy = false;
        Fader.Alpha = 0;
        UnitDot.Create(UnitUtil.GetCharacterId(unitDressID, characterIndex), dot =>
        {
            dot.Show(true);
            dot.PlayAnime(initAnimeName, true, 0);
        });
    }

    public void Clear()
    {
        UnitDot.Destroy();
        fadeBusy = false;
    }

    public bool IsReady() => UnitDot.IsReady();
    public void FadeIn(float timespan) => Fade(true, timespan);
    public void FadeOut(float timespan) => Fade(false, timespan);

    public Vector2 GetScreenPos()
    {
        // Without a camera the position is taken as one on the screen already.
        var camera = Owner.GetAbove<Canvas>()!.Camera;
        var place = UnitDot.Transform.Position;
        return (camera != null ? camera.WorldToScreen(place) : place).AsVector2();
    }

    protected override void OnUpdate()
    {
        UnitDot.UpdateLogic();
        if (!fadeBusy) return;
        fadeElapsed += Time.Delta;
        // A timespan of 0 ends the fade at the first update without dividing by it; 0.05 s of 0.2
        // gives 0.25.
        var progress = fadeTimespan > 0 ? Math.Min(fadeElapsed / fadeTimespan, 1) : 1;
        Fader.Alpha = fadeIn ? progress : 1 - progress;
        fadeBusy = progress < 1;
    }

    void Fade(bool isIn, float timespan)
    {
        fadeBusy = true;
        fadeIn = isIn;
        // A fade starts from its own beginning whatever the present alpha, so FadeIn on a visible
        // figure hides it first.
        fadeElapsed = 0;
        fadeTimespan = timespan;
    }
}
