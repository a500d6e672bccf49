/*
 * Drives the fragments below its own object and turns a tap into a touched fragment. Setup
 * collects them and gives each its master row, Activate decides which are live, and
 * SetDebrisEffect then equips the live ones, so the three belong in this order. On each frame
 * OnUpdate steps the fragments, lets one shared sound follow whether any of them shines, and casts
 * a ray for a tap. The touch callback is told in either mode, but only view mode locks further
 * touches.
 */
using Ovrane.Sound;
using Vantrel.Effects;

namespace Tessary.UI;

/// <summary>
/// The fragments that hide in an ark's illustration: it steps them, hums while one shines, and finds the touched one.
/// </summary>
public sealed class ArkFragmentManager : Component, IArkFragmentManager
{
    public delegate void AFTouchCallback(ArkFragmentData fragment, Vector3 position);

    const float Reach = 100;
    const uint AmbientSound = 100990;
    const float AmbientVolume = 0.2f;

    List<ArkFragmentData> fragmentDatas = [];
    InputAdapter? input;
    Camera? rayCamera;
    AFTouchCallback? touchCallback;
    bool isTouchable = true;
    /// <summary>
    /// Zero means that nothing sounds; Hum takes its state from this alone.
    /// </summary>
    uint effectSoundHandle;

    /// <summary>Only in the viewer does a touch take a fragment.</summary>
    public bool IsViewMode { get; set; }

    public void Initialize(InputAdapter inputAdapter) => input = inputAdapter;

    public void Setup(LayerViewObject view, int id, Camera? cam)
    {
        rayCamera = cam;
        IsViewMode = false;
        fragmentDatas = Owner.GetAllBelow<ArkFragmentData>(includeInactive: true);
        foreach (var fragment in fragmentDatas)
            fragment.Initialize(view, MasterUtil.GetArkFragmentMst(id, fragment.fragmentNo));
    }

    public void Activate(bool force)
    {
        // The rows were assigned in Setup, and CheckActivate reads them.
        foreach (var fragment in fragmentDatas) fragment.Activate(CheckActivate(fragment, force));
    }

    /// <summary>A fragment is live once it is due, and until it has been found.</summary>
    public static bool CheckActivate(ArkFragmentData fragment, bool force)
    {
        var row = fragment.GetMst();
        var texts = MasterUtil.GetArkFragmentMstAccessor();
        var player = DataManager.Instance;
        // Without force, the row's needed switch has to be on and its completion switch still off.
        return force
            || (player.IsSwitch(row.SWITCH_NEEDValue(texts), true)
                && !player.IsSwitch(row.SWITCH_COMPValue(texts), true));
    }

    public void Destroy()
    {
        // Passing null destroys each debris copy; the fragments themselves are only let go.
        foreach (var fragment in fragmentDatas) fragment.SetDebrisEffect(null);
        fragmentDatas = [];
        Hum(false);
    }

    public void SetTouchCallback(AFTouchCallback? callback) => touchCallback = callback;

    public void SetTouchable(bool touchable) => isTouchable = touchable;

    public void SetDebrisEffect(SceneObject template)
    {
        foreach (var fragment in fragmentDatas)
            if (fragment.IsActivate())
                fragment.SetDebrisEffect(template.Copy(fragment.Transform).Get<EffectInstance>());
    }

    public void Touch(Vector2 point)
    {
        // Falls back to the main camera if Setup was given none or the given one is gone.
        var camera = rayCamera != null ? rayCamera : Camera.Main;
        if (camera == null || !isTouchable || Colliders.Find(camera.ScreenToRay(point), out _, Reach) is not { } hit)
            return;
        if (hit.Get<ArkFragmentData>() is not { } fragment) return;
        touchCallback?.Invoke(fragment, fragment.Transform.Position + hit.Center);
        if (!IsViewMode) return;
        fragment.DisableDebris();
        // Stays locked until SetTouchable(true), so a second tap can't take another fragment while
        // this one is being claimed.
        isTouchable = false;
    }

    protected override void OnUpdate()
    {
        var shines = false;
        foreach (var fragment in fragmentDatas)
        {
            fragment.Step();
            // Read after Step, so a spot that has just opened or closed counts in the same frame.
            shines |= fragment.IsShowDebris;
        }
        Hum(shines);
        if (input is not null && input.IsTap()) Touch(input.GetTouchPoint());
    }

    protected override void OnDestroyed() => Hum(false);

    void Hum(bool hums)
    {
        // Called on each frame, but acts only on a change: hums true with handle 0 starts the
        // sound, hums true with a running one returns here. If PlaySe gives 0, the next frame
        // tries again.
        if (hums == (effectSoundHandle != 0)) return;
        if (!hums) GameSound.StopSe(effectSoundHandle, 0);
        effectSoundHandle = hums ? GameSound.PlaySe(AmbientSound, 1, true, ambient) : 0;
    }

    static readonly SoundExpression ambient = new() { VolumeGain = AmbientVolume };
}
