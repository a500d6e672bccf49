namespace Tessary.UI.Base;

/// <summary>
/// Keeps a button's whole place for the finger while its clips shrink it: a press near the edge would else be lost.
/// Lies over the button, below its other parts.
/// </summary>
public sealed class UIPressArea : Graphic
{
    Vector3 restScale;

    protected override void BuildMesh(Mesh mesh) { }

    protected override void OnCreated()
    {
        if (Transform.Parent is not UIRect button) return;
        restScale = button.LocalScale;
        Owner.Rect.Pivot = button.Pivot;
    }

    protected override void OnLateUpdate()
    {
        var scale = Transform.Parent!.LocalScale;
        if (scale.X > 0 && scale.Y > 0)
            Transform.LocalScale = new Vector3(restScale.X / scale.X, restScale.Y / scale.Y, 1);
    }
}
