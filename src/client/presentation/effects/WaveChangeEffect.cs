/*
 * Makes the stage rush past by drawing BgCamera's view into a small texture on the inside of a
 * tube. Initialized has to run first, as it makes the texture, the tube and the material. UpdateMe
 * sets bend, blur, fade and scrolling and switches the tube with BlurVelocity; OnLateUpdate keeps
 * it around the camera. WaveChangeCylinder builds the mesh once and reshapes it whenever its front
 * or back bone has moved.
 */
namespace Tessary;

/// <summary>
/// The stage rushing past: a small picture of it, blurred, on the inside of a tube around the camera.
/// </summary>
public sealed class WaveChangeEffect : Component
{
    const int RenderTexWidth = 180, RenderTexHeight = 320;
    const float MinBlurLevel = 0.1f, MaxBlurLevel = 20;

    /// <summary>The bend of the tube's ends: seen from the side, and the near and far one seen along it.</summary>
    const float EvenBend = 1.3f, NearBend = 0.001f, FarBend = 1.6f;

    static readonly int paramId = ShaderProperty.Id("_Param"), placeId = ShaderProperty.Id("_BlurTex_ST");

    [Authored("what it sees is shown on the tube", Optional = true)] public Camera? BgCamera;
    [Authored] public WaveChangeCylinder Cylinder;
    [Authored] public Vector2 textureScale = new(2, 1);
    [Authored] public float scrollSpeed = 0.5f;
    [Authored] public Transform BlurDirection;
    [Authored] public float BlurVelocity = 0.5f, Dissolve;

    Material? CachedMaterial;
    RenderTexture? renderTex;
    float scrollOfs;
    bool CachedShow, renderTexAttached;

    public bool IsReady() => CachedMaterial != null;

    public void Initialized()
    {
        scrollOfs = 0;
        if (renderTex == null)
            renderTex = new RenderTexture(RenderTexWidth,
                RenderTexHeight) { Samples = 2, Name = "WaveChangeRenderTex" };
        // Has to come before the next line, because it adds the renderer whose material is taken.
        Cylinder.Initialized();
        CachedMaterial = Cylinder.Get<MeshRenderer>()!.Material;
        // Follows the material, without which ApplyShow would return before it has hidden the
        // tube.
        ApplyShow(false);
        Owner.Active = false;
    }

    public void ApplyShow(bool show)
    {
        CachedShow = show;
        if (CachedMaterial == null) return;
        AttachRenderTex(show);
        CachedMaterial.MainTexture = show ? renderTex : Texture.White;
        Cylinder.Owner.Active = show;
    }

    public void UpdateMe()
    {
        if (CachedMaterial == null || BgCamera == null) return;
        Cylinder.Transform.LocalRotation = BlurDirection.LocalRotation;
        // The cosine of the angle between blur and view, from −1 to 1.
        var bend = BendOf(Vector3.Dot(BlurDirection.Forward, BgCamera.Transform.Forward));
        // A velocity of 0.5 gives a blur of 10.05.
        var blur = float.Lerp(MinBlurLevel, MaxBlurLevel, Math.Clamp(BlurVelocity, 0, 1));
        CachedMaterial.Set(paramId, new Vector4(bend, blur, 1 - Math.Clamp(Dissolve, 0, 1)));
        // The remainder keeps the offset between −1 and 1: from −0.9, a step of 0.2 leads to −0.1.
        scrollOfs = (scrollOfs - scrollSpeed * Time.Delta) % 1;
        CachedMaterial.Set(placeId, new Vector4(textureScale, 0, scrollOfs));
        // Switches only on a change, so the camera's target isn't set anew each frame.
        if (BlurVelocity > 0 != CachedShow) ApplyShow(!CachedShow);
    }

    /// <param name="along">1 where the blur runs the way the camera looks, −1 where it comes against it.</param>
    public static Vector2 BendOf(float along)
    {
        // Going from 0.25 to 0.75, turn runs from −1 to 1 and share from 0 to 1, steepest at its
        // ends. At 0.6 turn is 0.4 and share 0.82. Up to 0.25 either way the bend is even, so both
        // branches agree around 0.
        var turn = Math.Clamp((along >= 0 ? along - 0.5f : along + 0.5f) * 4, -1, 1);
        var share = MathF.CopySign(1 - MathF.Pow(1 - Math.Abs(turn), 2), turn) * 0.5f + 0.5f;
        return along >= 0
            ? Vector2.Lerp(new(EvenBend), new(NearBend, FarBend), share)
            : Vector2.Lerp(new(FarBend, NearBend), new(EvenBend), share);
    }

    protected override void OnLateUpdate()
    {
        if (!IsReady() || BgCamera == null) return;
        var tube = Cylinder.Transform;
        var camera = BgCamera.Transform;
        // The camera's rotation as seen from the tube's parent, since local angles are set below.
        var seen = tube.Parent != null ? Quaternion.Inverse(tube.Parent.Rotation) * camera.Rotation : camera.Rotation;
        tube.Position = camera.Position;
        tube.LocalAngles = Angles.FromRotation(BlurDirection.LocalRotation * seen) with { X = 0 };
    }

    protected override void OnDestroyed()
    {
        // The camera has to let go of the texture before it is destroyed.
        AttachRenderTex(false);
        if (renderTex != null) Destroy(renderTex);
    }

    void AttachRenderTex(bool attach)
    {
        // Without a camera the flag is left as it was, so it tells only what has really been done.
        if (renderTexAttached == attach || BgCamera == null) return;
        BgCamera.Target = attach ? renderTex : null;
        renderTexAttached = attach;
    }
}

/// <summary>A tube that is seen from within, stretched between two bones at its ends.</summary>
public sealed class WaveChangeCylinder : Component
{
    const float radius = 0.5f;

    [Authored("parts around and along it")] public int HorzDiv = 32, VertDiv = 8;

    readonly Mesh mesh = new();
    /// <summary>
    /// The unbent positions. Each pose is worked out from these, as bending bent vertices would add
    /// up.
    /// </summary>
    Vector3[] rest = [];
    Transform front, back;
    (Matrix4x4, Matrix4x4) posedFor;

    public bool IsInitialized { get; private set; }

    public void Initialized()
    {
        if (IsInitialized) return;
        // Both ends are included, so 32 by 8 parts need 33 by 9 vertices. The last column lies on
        // the first, but has 1 and not 0 as its texture coordinate.
        for (var j = 0; j <= VertDiv; j++)
            for (var i = 0; i <= HorzDiv; i++) mesh.Add(VertexAt(i / (float)HorzDiv, j / (float)VertDiv));
        for (var i = 0; i < HorzDiv; i++)
            for (var j = 0; j < VertDiv; j++)
            {
                // A row holds HorzDiv + 1 vertices: with 32 parts, column 2 of row 1 is 35, and
                // its neighbour in the next row is 68.
                var near = i + j * (HorzDiv + 1);
                var far = i + (j + 1) * (HorzDiv + 1);
                mesh.AddTriangle(near, near + 1, far);
                mesh.AddTriangle(far, near + 1, far + 1);
            }
        mesh.Changed();
        rest = [.. mesh.Vertices.ToArray().Select(static vertex => vertex.Position)];
        front = new SceneObject("Front", Owner).Transform;
        back = new SceneObject("Back", Owner).Transform;
        Owner.GetOrAdd<MeshFilter>().Mesh = mesh;
        Owner.GetOrAdd<MeshRenderer>();
        IsInitialized = true;
    }

    protected override void OnLateUpdate()
    {
        // posedFor starts as zero matrices, which no bone's pose equals, so the first late update
        // shapes the mesh.
        if (!IsInitialized || posedFor == (PoseOf(front), PoseOf(back))) return;
        var (frontPose, backPose) = posedFor = (PoseOf(front), PoseOf(back));
        var vertices = mesh.Vertices;
        // The second texture coordinate holds the place along the tube: at 0 a vertex follows the
        // front bone, at 1 the back one, and between them a mixture.
        for (var i = 0; i < vertices.Length; i++)
            vertices[i].Position = Vector3.Lerp(Vector3.Transform(rest[i], frontPose),
                Vector3.Transform(rest[i], backPose), vertices[i].Uv1.Y);
        mesh.Changed();
    }

    protected override void OnDestroyed() => Destroy(mesh);

    static Matrix4x4 PoseOf(Transform bone) => Matrix4x4.CreateScale(bone.LocalScale)
        * Matrix4x4.CreateFromQuaternion(bone.LocalRotation) * Matrix4x4.CreateTranslation(bone.LocalPosition);

    /// <summary>Most of the picture is crowded into the ends, which are far away.</summary>
    static Vertex VertexAt(float around, float along)
    {
        var (sin, cos) = MathF.SinCos(MathF.Tau * around);
        // The three pieces meet at 0.4 and 0.6. The first eighth of the tube already takes 0.3 of
        // the picture, while the middle half takes only 0.2.
        var v = along switch
        {
            < 0.25f => 0.4f * (1 - MathF.Pow(1 - 4 * along, 2)),
            < 0.75f => 0.4f + (along - 0.25f) * 0.4f,
            _ => 0.6f + 0.4f * MathF.Pow(4 * (along - 0.75f), 2),
        };
        // The tube runs from 1 to −1 along Z, and its normals point inwards, to where the camera
        // is.
        return new Vertex(new Vector3(radius * cos, radius * sin, 1 - 2 * along), Color32.White, new Vector2(around, v))
        {
            Uv1 = new Vector2(1 - along, along),
            Normal = new Vector3(-cos, -sin, 0),
            Tangent = new Vector4(sin, -cos, 0, 1),
        };
    }
}
