/*
 * Registers the owner's camera as a view of the effect system while the component is enabled, and
 * answers through IEffectView from the authored fields. OnCreated finds or adds the camera that
 * enabling and disabling then use. The billboard push on enable is matched by a pop on disable.
 */
using Vantrel.Effects;

namespace Tessary.Battle;

/// <summary>On a camera that draws effects: which of them, in what light, and which way up.</summary>
public sealed class BattleEffectCamera : Component, IEffectView
{
    /// <summary>The brightness of particles that the light adds nothing to.</summary>
    const float Ambient = 0.5f;

    [Authored("without one, particles are unlit", Optional = true)] public Light? TargetLight;
    [Authored] public float SceneLightScale = 1, SceneAmbientScale = 1;
    [Authored] public int[] DrawLayerTable = [EffectInstance.DefaultEffectLayer];
    [Authored("particles face this camera, whichever draws them")] public bool BillboardCamera;
    [Authored] public bool VerticalReverse;

    /// <summary>
    /// Holds what OnEnabled read, so that changing BillboardCamera while enabled can't leave a push
    /// without its pop.
    /// </summary>
    bool RequiredBillboardCamera;

    public Camera RefCamera { get; private set; }

    Color IEffectView.Lighting
    {
        get
        {
            if (TargetLight == null) return Color.White;
            var direct = TargetLight.Color.ToVector() * TargetLight.Intensity * SceneLightScale;
            // Caps each channel at 1: with both scales at 1, a white light of intensity 0.3 gives
            // 0.8, and one of 0.7 gives 1, not 1.2.
            var lit = Vector4.Min(direct + new Vector4(Ambient * SceneAmbientScale), Vector4.One);
            return Color.FromVector(lit).WithAlpha(1);
        }
    }

    bool IEffectView.IsUpsideDown => VerticalReverse;

    bool IEffectView.Draws(int effectLayer) => DrawLayerTable.AsSpan().Contains(effectLayer);

    protected override void OnCreated() => RefCamera = Owner.GetOrAdd<Camera>();

    protected override void OnEnabled()
    {
        EffectSystem.SetView(RefCamera, this);
        RequiredBillboardCamera = BillboardCamera;
        if (RequiredBillboardCamera) EffectSystem.PushBillboardCamera(RefCamera);
    }

    protected override void OnDisabled()
    {
        EffectSystem.SetView(RefCamera, null);
        if (RequiredBillboardCamera) EffectSystem.PopBillboardCamera(RefCamera);
    }
}
