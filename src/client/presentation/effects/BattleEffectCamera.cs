using Vantrel;
using Vantrel.Effects;
using Vantrel.Rendering;

namespace Tessary.Battle;

/// <summary>
/// On a camera that draws effects. Particles are unlit and drawn with all else on the camera's layers.
/// </summary>
public sealed class BattleEffectCamera : Component
{
    [Authored("particles face this camera, whichever draws them")] public bool BillboardCamera;

    bool RequiredBillboardCamera;

    public Camera RefCamera { get; private set; }

    protected override void OnCreated() => RefCamera = Owner.GetOrAdd<Camera>();

    protected override void OnEnabled()
    {
        EffectSystem.SetDrawing(RefCamera, true);
        RequiredBillboardCamera = BillboardCamera;
        if (RequiredBillboardCamera) EffectSystem.PushBillboardCamera(RefCamera);
    }

    protected override void OnDisabled()
    {
        if (RequiredBillboardCamera) EffectSystem.PopBillboardCamera(RefCamera);
    }
}
