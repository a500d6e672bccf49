/*
 * Whirls a story's last picture away into the battle that follows. LoadEncountEffect brings in one
 * copy, which publishes itself as Instance; Setup aims the given cameras at a texture, and Begin
 * hands a coroutine to the state machine, which late updates step. Capture waits for the drawing,
 * gives the cameras back and goes on into Animate, where a clip moves the authored fields and
 * ApplyShaderParam copies them into the two images' materials. Hide undoes all this and also runs
 * before each new capture, so the cameras are never measured while still widened.
 */
namespace Tessary.Battle;

/// <summary>
/// From a story into its battle: the story's last picture is kept, and whirls away under rays of light.
/// </summary>
public sealed class EncountEffect : Component
{
    /// <summary>
    /// Finished still counts as shown, because IsShow only rules out None: the last pose stays up
    /// until Hide.
    /// </summary>
    public enum Phase { None, Capture, Ready, Anim, Finished }

    readonly record struct CameraInfo(Camera camera, float orgFov, float orgSize);

    const string AssetName = "EncountEffect", Archive = "ui", LoadGroup = "Encount";
    const int EncounterSe = 100270;

    /// <summary>The picture is taken wider than it was seen, so that it can turn without showing its edges.</summary>
    const float CaptureZoomScale = 1.3333f, PictureZoom = 1.8f, WidestView = 176;
    /// <summary>
    /// GetElapsed answers this when neither a capture nor the clip is under way, so that a wait for
    /// a moment within the first 10 seconds doesn't hang on a hidden or finished effect.
    /// </summary>
    const float LongAgo = 10;

    static readonly int rot1Id = ShaderProperty.Id("_Rot1"), rot2Id = ShaderProperty.Id("_Rot2"),
        rot3Id = ShaderProperty.Id("_Rot3"),
        rotId = ShaderProperty.Id("_Rot"), scaleId = ShaderProperty.Id("_Scale"),
        tintId = ShaderProperty.Id("_TintColor");

    [Authored] EncountImage image, rayImage;
    [Authored("moves all that follows")] ClipPlayer anim;
    [Authored("of the three copies of the picture")] float scale1 = 1, scale2 = 1, scale3 = 1;
    [Authored("degrees")] float rot1, rot2, rot3, rayRot;
    [Authored] Color tintColor = Color.White, rayColor = new(1, 1, 1, 0.1f);
    [Authored("how much each copy counts")] float colorMul1 = 0.75f, colorMul2 = 0.5f, colorMul3 = 0.25f;
    [Authored("white on top")] float colorAdd;
    [Authored] Vector2 rayCenter;
    [Authored("what is too dark to shine")] float rayCutout = 0.5f;
    [Authored] float rayLength;

    readonly MiniStateMachine msm = new();
    /// <summary>
    /// The views as they were before Zoom widened them. Empty means that there is nothing to
    /// restore.
    /// </summary>
    CameraInfo[] cameraInfos = [];
    RenderTexture? captureTex;
    Phase phase;
    /// <summary>
    /// Width over height, 9 to 16 until a camera tells otherwise, and the enlargement found by
    /// Zoom, already divided by PictureZoom.
    /// </summary>
    float aspect = 0.5625f, adjScale = 1;
    Action? capturedCallback;

    public static EncountEffect? Instance { get; private set; }

    public bool IsCaptureBusy() => phase == Phase.Capture;
    public bool IsShow() => phase != Phase.None;

    /// <summary>Seconds since the picture began to move.</summary>
    public float GetElapsed() => phase switch
    {
        Phase.Capture => 0,
        Phase.Anim => anim.IsPlaying ? anim[anim.DefaultClip!.Name].Time : 0,
        _ => LongAgo,
    };

    /// <param name="callback">Gets none when the transition is missing.</param>
    public static IEnumerator LoadEncountEffect(Action<EncountEffect?>? callback = null)
    {
        // A reboot takes the picture along with the canvas that it lay on.
        if (Instance != null && Instance.image == null) Destroy(Instance.Owner);
        if (Instance == null)
        {
            var groups = AppManager.Instance.ResourceGroupManager;
            groups.Add(LoadGroup, Archive, AssetName, typeof(SceneObject));
            var load = groups.LoadGroupAsync(LoadGroup)!;
            while (!load.IsDone) yield return null;
            // Instance is asked again below, since another load may have finished during the wait,
            // and a second copy would take its place.
            var template = load.GetAsset<SceneObject>(Archive, AssetName);
            // It is shown across the change from the story's scene to the battle's.
            if (template != null && Instance == null) Scenes.KeepAlive(template.Copy());
            groups.RemoveGroup(LoadGroup);
            load.Dispose();
        }
        callback?.Invoke(Instance);
    }

    /// <summary>Takes the cameras' picture and plays.</summary>
    /// <param name="parent">On the canvas that shows it.</param>
    /// <param name="callback">The picture covers the screen.</param>
    public void Setup(IReadOnlyList<Camera> cameras, Transform parent, Action? callback)
    {
        // Comes before the views are recorded: a capture still running has widened them, and the
        // wide view would be stored as the one to return to.
        Hide(resetCamera: true);
        cameraInfos =
            [.. cameras.Select(static camera => new CameraInfo(camera, camera.FieldOfView, camera.OrthographicSize))];
        image.Transform.SetParent(parent);
        image.Transform.LocalPosition = Vector3.Zero;
        image.Transform.LocalRotation = Quaternion.Identity;
        image.Owner.SetLayerRecursively(parent.Owner.Layer);
        var canvas = parent.Owner.GetAbove<Canvas>();
        // A canvas 1280 high and an aspect of 0.5625 give an image and a texture of 720 by 1280.
        var height = canvas != null ? canvas.Root.Owner.Rect.Height : Screen.ReferenceHeight;
        if (cameras.Count > 0) aspect = cameras[0].Aspect;
        image.Owner.Rect.SizeDelta = new Vector2(height * aspect, height);
        captureTex = new RenderTexture((int)(height * aspect), (int)height) { Name = "Capture" };
        image.SetTexture(captureTex);
        rayImage.SetTexture(captureTex);
        // Wipes what the clip left in the fields last time. Zoom sends them to the materials, so
        // it has to follow.
        InitShaderParam();
        Zoom();
        Begin(Phase.Capture, Capture(), callback);
    }

    /// <summary>Plays without taking a picture.</summary>
    public void StartEffect(Action? callback) => Begin(Phase.Anim, Animate(), callback);

    public void Hide(bool resetCamera)
    {
        // A capture cut short gives the cameras back whatever was asked; they would otherwise go
        // on drawing into the texture destroyed below. It needs cameraInfos, which is emptied
        // further down.
        if (resetCamera || phase == Phase.Capture) RestoreCameras();
        if (image != null)
        {
            image.Owner.Active = false;
            image.SetTexture(null);
            rayImage.SetTexture(null);
        }
        if (captureTex != null) Destroy(captureTex);
        captureTex = null;
        // A callback still waiting is dropped without being called.
        capturedCallback = null;
        cameraInfos = [];
        phase = Phase.None;
        msm.Stop();
        anim.Stop();
        Owner.Active = false;
    }

    protected override void OnCreated() => Instance = this;

    protected override void OnLateUpdate()
    {
        if (msm.active) msm.Update();
    }

    protected override void OnDestroyed()
    {
        // A copy that has been replaced must not clear the newer one's entry.
        if (ReferenceEquals(Instance, this)) Instance = null;
        Hide(resetCamera: false);
        // Setup may have moved the image under somebody else's canvas, where it wouldn't go along
        // with this owner.
        if (image != null) Destroy(image.Owner);
    }

    void Begin(Phase first, IEnumerator course, Action? callback)
    {
        phase = first;
        capturedCallback = callback;
        Owner.Active = image.Owner.Active = true;
        msm.Run(course);
    }

    IEnumerator Capture()
    {
        // The cameras draw into the texture between two late updates.
        yield return null;
        // The texture is filled by now. From here IsCaptureBusy is false, and one more late update
        // passes before the clip starts.
        RestoreCameras();
        phase = Phase.Anim;
        yield return null;
        yield return Animate();
    }

    IEnumerator Animate()
    {
        BattleUtils.PlaySe(EncounterSe, false, 0, 1);
        anim.Rewind();
        anim.Play();
        // The field is emptied before the call, so a callback that starts another run keeps the
        // callback it sets there.
        var captured = capturedCallback;
        capturedCallback = null;
        captured?.Invoke();
        // The values are sent at least once even if the clip ends at once, and once more after the
        // loop for its last pose.
        do
        {
            ApplyShaderParam();
            yield return null;
        }
        while (anim.IsPlaying);
        phase = Phase.Finished;
        ApplyShaderParam();
    }

    /// <summary>Widens the views, and works out by how much the picture must be enlarged to look as before.</summary>
    void Zoom()
    {
        // Turn multiplies by PictureZoom again, so the two cancel and only the ratio of the views
        // is left. A view of 60 degrees widens to about 106.7, the half widths are 1.343 and
        // 0.577, and the picture is enlarged about 2.33 times.
        adjScale = 1 / PictureZoom;
        foreach (var (camera, view, size) in cameraInfos)
        {
            camera.Target = captureTex;
            // An orthographic camera draws into the texture too, but keeps its size and leaves the
            // enlargement alone.
            if (camera.Orthographic) continue;
            // The tangent grows without bound towards 180 degrees, so a view of 100, which would
            // become 177.8, stops at 176.
            camera.FieldOfView = Math.Min(view * CaptureZoomScale * CaptureZoomScale, WidestView);
            // There is one picture for all cameras, so the first one's view decides.
            if (camera == cameraInfos[0].camera) adjScale *= HalfWidth(camera.FieldOfView) / HalfWidth(view);
        }
        ApplyShaderParam();

        static float HalfWidth(float degrees) => MathF.Tan(degrees / 2 * Angles.ToRadians);
    }

    void RestoreCameras()
    {
        foreach (var (camera, view, size) in cameraInfos)
        {
            // A camera may have gone with its scene since it was recorded.
            if (camera == null) continue;
            camera.Target = null;
            camera.FieldOfView = view;
            camera.OrthographicSize = size;
        }
    }

    void InitShaderParam()
    {
        rot1 = rot2 = rot3 = rayRot = colorMul3 = colorAdd = 0;
        scale1 = scale2 = scale3 = colorMul1 = 1;
        colorMul2 = 0.3f;
        rayCutout = 0.5f;
        tintColor = Color.White;
        rayColor = Color.White.WithAlpha(0);
        rayCenter = Vector2.Zero;
    }

    void ApplyShaderParam()
    {
        var imgMat = image.MaterialForDrawing;
        var rayMat = rayImage.MaterialForDrawing;
        imgMat.Set(rot1Id, Turn(rot1, scale1));
        imgMat.Set(rot2Id, Turn(rot2, scale2));
        imgMat.Set(rot3Id, Turn(rot3, scale3));
        // The same property name carries different things in the two materials: weights and added
        // white here, cutout, length and centre for the rays.
        imgMat.Set(scaleId, new Vector4(colorMul1, colorMul2, colorMul3, colorAdd));
        imgMat.Set(tintId, tintColor);
        rayMat.Set(rotId, Turn(rayRot, scale3));
        rayMat.Set(scaleId, new Vector4(rayCutout, rayLength, rayCenter.X, rayCenter.Y));
        rayMat.Set(tintId, rayColor);
    }

    /// <summary>
    /// With no turn, a scale of 1, no widened view and an aspect of 0.5625 the result is (1.78, 0,
    /// 0, 1).
    /// </summary>
    Vector4 Turn(float degrees, float scale)
    {
        var (sin, cos) = MathF.SinCos(degrees * Angles.ToRadians);
        cos *= scale * adjScale * PictureZoom;
        return new Vector4(cos / aspect, -sin / aspect, sin, cos);
    }
}

/// <summary>An image with a material of its own.</summary>
public sealed class EncountImage : RawImage
{
    /// <summary>
    /// Copied from the base material when first asked for and kept, so that values set here don't
    /// show on other images with the same base.
    /// </summary>
    Material? localMat;

    public override Material MaterialForDrawing =>
        localMat != null ? localMat : localMat = new Material(base.MaterialForDrawing);

    public void SetTexture(Texture? texture) => MaterialForDrawing.MainTexture = Texture = texture;
}
