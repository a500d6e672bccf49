namespace Tessary.UI;

/// <summary>Turns its mark a little with every frame that is drawn, so that a stall can be seen.</summary>
public sealed class ResouceLoadingAnimation : Component
{
    const float DegreesPerFrame = -8;

    static readonly Quaternion step = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, DegreesPerFrame * MathF.PI / 180);

    [Authored] UIRect loadImg;

    protected override void OnUpdate() => loadImg.LocalRotation *= step;
}
