/*
 * Loads one illustration at a time out of an archive, places a copy of it under this component and
 * has a set of cameras draw it. Initialize makes or takes the texture and points the cameras at it
 * or at the screen. Load starts StateWait, which requests the asset; StateComplete then copies it,
 * lets the load go and plays it if IsAutoPlay is set. OnUpdate drives these states, so a load only
 * finishes while the component is updated. A second component holds art behind the illustration.
 */
using Tessary.Resources;

namespace Tessary.Common;

/// <summary>
/// Shows the illustration of a unit or an ark with cameras of its own: into a texture that an image shows, or straight
/// onto the screen, where the image is only a cover for fades.
/// </summary>
public partial class LayerViewPoint : Component
{
    public enum SSType { Unit, Ark }

    readonly record struct LoadParam(SSType ssType, int id, float alpha, float fade);

    /// <summary>Drawing onto the screen, the cameras come after the scene's.</summary>
    const float DirectDepth = 12;

    static readonly Vector3 arkCameraOffset = new(0, 2, -25);
    /// <summary>
    /// Numbers the views, so that each has a load group of its own (layer0, layer1 and so on) and
    /// ReleaseLoad in one view doesn't remove the group of another.
    /// </summary>
    static int viewCount;

    [Authored("holds the cameras")] Transform? viewCameraRoot;
    [Authored("for art behind the illustration", Optional = true)] LayerViewPointUI? viewPointUI;
    [Authored("shows the texture, or covers the view", Optional = true)] RawImage? viewImage;

    readonly string loadGroupName = $"layer{viewCount++}";
    readonly StateMachineDelegator stateMachine = new();
    List<Camera> renderCameras = [];
    /// <summary>
    /// Holds the depth of the camera at the same index in renderCameras, as it was before
    /// SwitchRenderTexture changed it.
    /// </summary>
    float[] renderCameraDepths = [];
    ClearMode initClearFlags;
    RenderTexture? renderTexture;
    /// <summary>
    /// createRenderTexture means that the texture is the view's own and has to be destroyed with
    /// it. isMissing is set by LoadComplete and reset when Load starts another file.
    /// </summary>
    bool createRenderTexture, useRenderTexture = true, isMissing;
    LayerViewObject? layerViewObject;
    AssetBundleLoadAssetContainerOperation? asyncOp;
    string loadFileName = "", loadAssetBundleName = "";
    /// <summary>
    /// The load taken up last. It is kept after loading, because Play reads its fade and IsDone
    /// compares it with the default to tell whether anything was asked for.
    /// </summary>
    LoadParam request;

    /// <summary>Waits for the end of a fade.</summary>
    LoadParam? loadParam;

    public float PlaySpeed { get; set; } = 1;

    /// <summary>Plays as soon as it is loaded.</summary>
    public bool IsAutoPlay { get; set; }
    public bool IsLoop { get; set; } = true;
    public bool IsInitialized { get; private set; }

    /// <summary>A frame before the illustration is there.</summary>
    public Action? OnLoadComplete { get; set; }

    static ResourceGroupManager Groups => AppManager.Instance.ResourceGroupManager;

    /// <param name="refTexture">Without one it makes its own.</param>
    /// <param name="useRenderTexture">Draws into the texture instead of the screen.</param>
    public void Initialize(RenderTexture? refTexture, bool useRenderTexture)
    {
        if (IsInitialized) return;
        IsInitialized = true;
        this.useRenderTexture = useRenderTexture;
        viewCameraRoot.IfExists?.LocalPosition = initCameraPos;
        ShowCamera(false);
        Transform.LocalScale = Vector3.One;
        // The texture has to exist before the switch, which hands it to the cameras. It is made
        // even when they draw onto the screen.
        CreateRenderTexture(refTexture);
        SwitchRenderTexture(useRenderTexture);
    }

    public void LoadUnitDetail(int characterId, float alpha, float fadeTime) =>
        Load(SSType.Unit, characterId, alpha, fadeTime);

    public void LoadArk(int arkId, float alpha, float fadeTime) => Load(SSType.Ark, arkId, alpha, fadeTime);

    /// <param name="alpha">How much of it shows at first.</param>
    /// <param name="fadeTime">Seconds over which it comes when it is played.</param>
    public void Load(SSType type, int id, float alpha, float fadeTime)
    {
        // Stored first, so that a call during a fade-out leaves it waiting. A further call
        // replaces it, and only the latest request survives.
        loadParam = new LoadParam(type, id, alpha, fadeTime);
        if (showFade.active && !fadeIn) return;
        request = loadParam.Value;
        loadParam = null;
        var (file, archive) = GetSSAssetName(type, id);
        // The same illustration isn't loaded again; the request's new fade counts for the next
        // Play, but its alpha isn't applied here. While that file is still loading there is no
        // object yet, so the load starts over.
        if (file == loadFileName && layerViewObject != null)
        {
            if (IsAutoPlay && layerViewObject.IsReady()) Play();
            return;
        }
        DestroyIllustration();
        // Set for each new file, so that a unit shown after an ark doesn't keep the ark's offset.
        cameraOffset = type == SSType.Ark ? arkCameraOffset : Vector3.Zero;
        loadFileName = file;
        loadAssetBundleName = archive;
        isMissing = false;
        stateMachine.Transition(StateWait);
    }

    /// <summary>The illustration is ready or known to be missing; or none was ever asked for.</summary>
    public bool IsDone() => layerViewObject != null ? layerViewObject.IsReady() : isMissing || request == default;

    public bool IsError() => isMissing || (layerViewObject != null && layerViewObject.IsError());

    /// <summary>A load waits for the end of a fade.</summary>
    public bool IsLoadEngage() => loadParam != null;

    public void Play()
    {
        // Does nothing while the illustration is loading; StateComplete calls it again when
        // IsAutoPlay is set.
        if (layerViewObject == null) return;
        ShowCamera(true);
        ApplyLocation();
        layerViewObject.Play();
        if (request.fade > 0) ShowFade(true, request.fade, false);
    }

    public void Stop()
    {
        ShowCamera(false);
        if (IsPlayable) layerViewObject!.Stop();
    }

    public void Pause()
    {
        if (IsPlayable) layerViewObject!.Pause();
    }

    public void Resume()
    {
        if (IsPlayable) layerViewObject!.Resume();
    }

    /// <summary>Lets the illustration go, also one that is still being loaded.</summary>
    public void Clear()
    {
        // Ends the load and the state machine first, so that StateComplete can't bring in an
        // illustration after this one is gone.
        ReleaseLoad();
        stateMachine.Transition(null);
        Stop();
        Destroy();
    }

    /// <summary>Lets the illustration go; the view stays.</summary>
    public void Destroy()
    {
        location.Stop();
        shake.Stop();
        shakeOffset = Vector3.Zero;
        wipe.Stop();
        showFade.Stop();
        DestroyIllustration();
    }

    public void ShowCamera(bool show)
    {
        viewCameraRoot.IfExists?.Owner.Active = show;
        if (!show && showFade.active) FinishShowFade();
    }

    public RenderTexture? GetRenderTexture() => renderTexture;

    /// <summary>None while the cameras are off.</summary>
    public Camera? GetCamera() => viewCameraRoot != null ? viewCameraRoot.Owner.GetBelow<Camera>() : null;

    public Bounds GetBound() => layerViewObject != null ? layerViewObject.GetBound() : default;
    public LayerViewObject? GetSS() => layerViewObject;

    public void AttachBackUI(Transform transform)
    {
        if (viewPointUI == null) return;
        // Attached before the layer is set, because the layer goes to whatever hangs below the
        // plane at that moment.
        viewPointUI.Attach(transform);
        viewPointUI.SetupUILayer();
    }

    public void DetachBackUI() => viewPointUI.IfExists?.ResetUILayer();

    protected override void OnCreated()
    {
        if (viewCameraRoot == null) return;
        initCameraPos = viewCameraRoot.LocalPosition;
        // Takes inactive cameras too, as the root may be switched off. Depths and the last
        // camera's clear mode are saved once, before any switch alters them.
        renderCameras = viewCameraRoot.Owner.GetAllBelow<Camera>(includeInactive: true);
        renderCameraDepths = [.. renderCameras.Select(static camera => camera.Depth)];
        if (renderCameras is [.., var last]) initClearFlags = last.ClearMode;
    }

    protected override void OnUpdate()
    {
        stateMachine.UpdateMe();
        // IsDone also holds for a missing illustration and for a view that was never given one, so
        // the motions run there too, but not during a load.
        if (IsDone()) UpdateMotions();
    }

    protected override void OnDestroyed()
    {
        ReleaseLoad();
        ReleaseRenderTexture();
        IsInitialized = false;
    }

    /// <summary>
    /// Guards Stop, Pause and Resume, which do nothing while the illustration is absent or not
    /// ready. Their null-forgiving access relies on it.
    /// </summary>
    bool IsPlayable => layerViewObject != null && layerViewObject.IsReady();

    /// <summary>
    /// Looks up the asset's file and archive name. A missing file name, an archive ID of 0 or an
    /// unknown archive name becomes an empty text, which StateWait takes as nothing to load.
    /// </summary>
    static (string File, string Archive) GetSSAssetName(SSType type, int id)
    {
        if (type == SSType.Ark)
        {
            var ark = MasterUtil.GetArkMst(id);
            return Named(ark.ARK_SS_FILE_NAMEValue(), ark.ARK_SS_AB_ID);
        }
        var character = MasterUtil.GetCharacterMst(id);
        return Named(character.UNIT_SS_FILE_NAMEValue(), character.UNIT_SS_AB_ID);

        static (string, string) Named(string? file, int archiveId) =>
            (file ?? "", archiveId != 0 ? MasterUtil.GetAssetBundleFileName(archiveId) ?? "" : "");
    }

    void CreateRenderTexture(RenderTexture? given)
    {
        // A given texture stays the caller's: ReleaseRenderTexture only drops the reference to it
        // and destroys none but its own.
        createRenderTexture = given == null;
        renderTexture = given != null ? given
            : new RenderTexture(Screen.Width, Screen.Height, false,
                CommonUtil.GetLessRenderTextureFormat(TextureFormat.Rgba8))
            {
                Name = "VIEW",
                Wrap = TextureWrap.Repeat,
            };
        viewImage.IfExists?.Texture = renderTexture;
    }

    void ReleaseRenderTexture()
    {
        viewImage.IfExists?.Texture = null;
        if (createRenderTexture && renderTexture != null) Destroy(renderTexture);
        renderTexture = null;
    }

    void SwitchRenderTexture(bool on)
    {
        for (var i = 0; i < renderCameras.Count; i++)
        {
            renderCameras[i].Target = on ? renderTexture : null;
            // Counts from the saved depth, so that repeated switches don't add up: a camera of
            // depth 1 gets 13 on the screen and 1 again in the texture.
            renderCameras[i].Depth = renderCameraDepths[i] + (on ? 0 : DirectDepth);
        }
        // On the screen the last camera clears nothing, so that the picture drawn before it stays
        // visible behind the illustration.
        if (renderCameras is [.., var last]) last.ClearMode = on ? initClearFlags : ClearMode.Nothing;
    }

    void StateWait(StateMachineDelegator.Signal signal)
    {
        if (signal == StateMachineDelegator.Signal.Enter)
        {
            // A load that was still running is dropped first, since the new one uses the same
            // group name.
            ReleaseLoad();
            // Without both names asyncOp stays null. Execute counts that as finished, and
            // LoadComplete then reports the illustration as missing, so the caller isn't left
            // waiting.
            if (loadFileName.Length == 0 || loadAssetBundleName.Length == 0) return;
            Groups.Add(loadGroupName, loadAssetBundleName, loadFileName, typeof(SceneObject));
            asyncOp = Groups.LoadGroupAsync(loadGroupName);
        }
        else if (signal == StateMachineDelegator.Signal.Execute && asyncOp is not { IsDone: false })
        {
            // First, since the owner may ask for another one.
            stateMachine.Transition(StateComplete);
            OnLoadComplete?.Invoke();
        }
    }

    void StateComplete(StateMachineDelegator.Signal signal)
    {
        if (signal != StateMachineDelegator.Signal.Execute) return;
        // The asset has to be fetched and copied before ReleaseLoad, which disposes the operation
        // it comes from.
        LoadComplete();
        ReleaseLoad();
        stateMachine.Transition(null);
        if (IsAutoPlay) Play();
    }

    void LoadComplete()
    {
        var template = asyncOp?.GetAsset<SceneObject>(loadAssetBundleName, loadFileName);
        // An asset that loads but carries no LayerViewObject counts as missing as well.
        isMissing = template == null || template.Get<LayerViewObject>() == null;
        if (isMissing)
        {
            Log.Once($"The illustration of {request.ssType} {request.id} is missing.");
            return;
        }
        layerViewObject = template!.Copy(Transform).Get<LayerViewObject>()!;
        layerViewObject.Initialize(PlaySpeed, IsLoop);
        layerViewObject.SetupFragment(request.id, renderCameras.FirstOrDefault());
        ViewImageActive(true);
        SetAlpha(request.alpha);
    }

    void ReleaseLoad()
    {
        if (asyncOp == null) return;
        // The manager can be gone already when the program ends; the operation is disposed all the
        // same.
        if (AppManager.Instance != null) Groups.RemoveGroup(loadGroupName);
        asyncOp.Dispose();
        asyncOp = null;
    }

    void DestroyIllustration()
    {
        if (layerViewObject == null) return;
        layerViewObject.Release();
        Destroy(layerViewObject.Owner);
        // Cleared at once, so that IsPlayable, IsDone and Load don't take the released object for
        // a present one.
        layerViewObject = null;
    }
}

/// <summary>A plane behind the illustration that screens hang their own art on.</summary>
public sealed class LayerViewPointUI : Component
{
    [Authored] Transform uiPlane;

    public void Attach(Transform transform) => transform.SetParent(uiPlane);

    public void SetupUILayer()
    {
        uiPlane.Owner.Active = true;
        uiPlane.Owner.SetLayerRecursively(Layers.Find("Unit3"));
    }

    /// <summary>
    /// Takes the first child each time, because the list shrinks with every one that leaves; a
    /// rising index would skip children.
    /// </summary>
    public void Detach()
    {
        while (uiPlane.ChildCount > 0) uiPlane.Children[0].SetParent(null);
    }

    public void ResetUILayer()
    {
        // Detached first, so that switching the plane off doesn't hide the screens' art. Nothing
        // here sets that art's layer back.
        Detach();
        uiPlane.Owner.Active = false;
    }
}
