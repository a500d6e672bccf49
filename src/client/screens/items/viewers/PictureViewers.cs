/*
 * Shows an item either as a flat picture that can be dragged and scaled, or as a model drawn in an
 * overlaid scene. In both pages Setup opens the page and starts Load, which waits for the asset
 * and then fills the Image or RawImage, while Finish takes that content away again. OnUpdate can
 * run before the content has arrived, so Place tests the sprite and the model page tests
 * freeLookViewer. The model page has to push its scene before Load can search it for the viewer.
 */
using Tessary.Resources;

namespace Tessary.UI;

/// <summary>A picture to move and to magnify. The magnification stays from one picture to the next.</summary>
public sealed class UIItemImageViewer : ItemViewerPage<UIItemImageViewer>
{
    const float DragLimitScale = 0.3f, FadeTime = 0.5f;
    /// <summary>At a scale of 100, every picture is as wide as this.</summary>
    const float BaseImageWidth = 2048;
    const float WheelStep = 0.1f;

    [Authored] Image picture;
    [Authored] float dragSpeed = 5, pinchSpeed = 2, scaleLimitMax = 2, scaleLimitMin = 0.5f;

    /// <summary>
    /// A percentage of BaseImageWidth: 40 makes a picture 2048 * 40 / 100 = 819.2 wide.
    /// </summary>
    float curScale = 40;

    public void Setup(string? itemName, string bundleType, string bundleName, Action? finishCallback)
    {
        Open(itemName, finishCallback);
        // Alpha 0 keeps the picture unseen until Load has placed it and fades it in.
        picture.Color = Color.White.WithAlpha(0);
        picture.Owner.Rect.AnchoredPosition = Vector2.Zero;
        StartRoutine(Load(bundleType, bundleName));
    }

    protected override void Finish()
    {
        Tweens.Kill(picture);
        picture.Sprite = null;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        var input = CommonUIManager.Instance.InputAdapter;
        var pinch = (input.IsPinch() ? input.GetPinchDistanceDelta() : 0) + Input.WheelDelta * WheelStep;
        // Frames without input end here, so OnOperate is called only when the player pinches,
        // drags or turns the wheel.
        if (pinch == 0 && !input.IsDrag()) return;
        OnOperate();
        curScale = Math.Clamp(curScale + pinch * pinchSpeed, scaleLimitMin, scaleLimitMax);
        Place(input.IsDrag() ? input.GetTouchPointDelta() * dragSpeed : Vector2.Zero);
    }

    IEnumerator Load(string archive, string name)
    {
        using var load = AssetBundleManager.LoadAssetAsync(archive, name, typeof(Sprite));
        yield return load;
        picture.Sprite = load.GetAsset<Sprite>();
        if (picture.Sprite == null) yield break;
        Place(Vector2.Zero);
        picture.FadeTo(1, FadeTime).OwnedBy(picture);
    }

    void Place(Vector2 move)
    {
        // Input may come before Load is done. The new scale is kept in curScale all the same and
        // takes effect when Load calls Place.
        if (picture.Sprite == null) return;
        var rect = picture.Owner.Rect;
        // The width follows from curScale alone and the height keeps the sprite's proportions. A
        // sprite of 1024 x 512 at scale 40 is multiplied by 2048 / 1024 * 40 / 100 = 0.8 and
        // becomes 819.2 x 409.6, which lets it move 245.76 sideways and 122.88 up or down.
        rect.SizeDelta = picture.Sprite.Size * (BaseImageWidth / picture.Sprite.Size.X * curScale / 100);
        var reach = rect.SizeDelta * DragLimitScale;
        rect.AnchoredPosition = Vector2.Clamp(rect.AnchoredPosition + move, -reach, reach);
    }
}

/// <summary>A model on a stage of its own, under a camera that circles it.</summary>
public sealed class UIItem3DViewer : ItemViewerPage<UIItem3DViewer>
{
    const string SceneName = "ot_3dviewer_scene", SceneArchive = "bg_other";

    [Authored("shows what the stage's camera sees")] RawImage stage;

    SceneController.SceneAsyncOperation? sceneOperation;
    UIFreeLookViewer? freeLookViewer;

    static SceneController Scenes => AppManager.Instance.SceneController;

    public void Setup(string? itemName, string bundleType, string bundleName, Action? finishCallback)
    {
        Open(itemName, finishCallback);
        stage.Enabled = false;
        sceneOperation = Scenes.PushSceneByOverlap(SceneName, SceneArchive, SceneTypes.AreaMap, null, null);
        StartRoutine(Load(bundleType, bundleName));
    }

    /// <summary>A stage that is still on its way couldn't be taken down.</summary>
    public override bool CanHideByBackButton(PageContext context) => sceneOperation is not { IsDone: false };

    public override void ShowManual(bool isShow)
    {
        base.ShowManual(isShow);
        if (isShow && freeLookViewer != null) freeLookViewer.StartAutoRotate();
    }

    protected override void Finish()
    {
        Scenes.PopSceneByOverlap(SceneName);
        // The render texture is made by Load for this page alone, so it is destroyed here before
        // the reference is dropped.
        if (stage.Texture != null) Destroy(stage.Texture);
        sceneOperation = null;
        freeLookViewer = null;
        stage.Texture = null;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (freeLookViewer != null && !IsTransitionBusy()) freeLookViewer.UpdateLogic();
    }

    IEnumerator Load(string archive, string name)
    {
        // Requested before the wait for the scene, so that both load at the same time.
        using var load = AssetBundleManager.LoadAssetAsync(archive, name, typeof(SceneObject));
        yield return sceneOperation;
        yield return load;
        var viewer = Scenes.GetSceneByName(SceneName)?.Roots.Select(static root => root.GetBelow<UIFreeLookViewer>())
            .FirstOrDefault(static found => found != null);
        // Without a viewer or a model the stage stays disabled and freeLookViewer stays null,
        // which leaves OnUpdate with nothing to drive.
        if (viewer == null || load.GetAsset<SceneObject>() is not { Exists: true } template) yield break;
        viewer.Setup(OnOperate);
        viewer.SetTarget(template.Copy(viewer.Transform));
        var picture = new RenderTexture(Screen.Width, Screen.Height, true, TextureFormat.Rgba8);
        viewer.Owner.GetBelow<Camera>()!.Target = picture;
        stage.Texture = picture;
        stage.Enabled = true;
        viewer.Start();
        // Set last, because OnUpdate and ShowManual take a non-null viewer as one that has its
        // target and its camera.
        freeLookViewer = viewer;
    }
}
