namespace Tessary.Common;

/// <summary>Turns its object the way the camera looks, late in each frame.</summary>
public class Billboard : CustomComponent
{
    /// <summary>World units per unit of distance, for the scale that keeps the size on screen.</summary>
    const float ScalePerDepth = 0.01f;

    [Authored("keeps its size on screen at any distance")]
    public bool useFixedScale;

    [Authored("size for that")]
    public float fixedScale = 1f;

    [Authored("first key of the drawing order in the battle's world canvas")]
    public int uiSortOrder;

    /// <summary>Second key; the battle writes it.</summary>
    public int uiZOrder;

    /// <summary>In degrees, on top of facing the camera.</summary>
    protected Vector3 addRotation;

    Transform? cameraTrans;
    Camera? camera;

    /// <summary>Faces the main camera unless another one is set.</summary>
    public void SetupBillboard()
    {
        if (cameraTrans == null && Camera.Main is { Exists: true } main) SetCameraTrans(main.Transform);
    }

    public void SetCameraTrans(Transform target)
    {
        cameraTrans = target;
        camera = target.Owner.GetBelow<Camera>(includeInactive: true);
    }

    /// <summary>Replaces the extra rotation.</summary>
    public void AddBillboardRotation(Vector3 angles) => addRotation = angles;

    protected override void OnStart() => SetupBillboard();

    /// <summary>What appears late in a frame would be drawn once in the size it was made in.</summary>
    protected override void OnEnabled()
    {
        if (useFixedScale) Face();
    }

    protected override void OnLateUpdate() => Face();

    void Face()
    {
        SetupBillboard();
        if (cameraTrans == null) return;

        Transform.Rotation = Angles.Look(cameraTrans.Forward, Vector3.UnitY);
        if (addRotation != Vector3.Zero) Transform.LocalAngles += addRotation;
        if (useFixedScale && camera != null) Transform.LocalScale = new Vector3(SizeAt(camera));
    }

    /// <summary>The scale that keeps its size on screen.</summary>
    protected float SizeAt(Camera camera) => fixedScale * camera.DistanceTo(Transform.Position) * ScalePerDepth;
}
