namespace Tessary.Battle.Effect;

/// <summary>Keeps a square before the battle's camera, so large that it fills the view.</summary>
public sealed class Backdrop : Component
{
    const float Distance = 30;

    /// <summary>Room for the camera's shakes.</summary>
    const float Margin = 1.15f;

    protected override void OnLateUpdate()
    {
        var camera = EffectManager.GetMainCamera();
        if (camera == null) return;
        var middle = camera.ViewportToWorld(new(0.5f, 0.5f, Distance));
        var corner = camera.ViewportToWorld(new(1, 1, Distance));
        var side = 2 * Margin * Vector3.Distance(middle, corner);
        Transform.Position = middle;
        Transform.Rotation = camera.Transform.Rotation;
        Transform.LocalScale = Angles.Divide(new Vector3(side),
            Transform.Parent != null ? Transform.Parent.WorldScale : Vector3.One);
    }
}
