/*
 * Runs one cut-in at a time through a state: Play starts the loads and sets Wait, OnUpdate polls
 * them and calls Begin, and Stop brings everything back to None. Begin copies the loaded template
 * into the studio, hands it the illustration from the layer view point, links the name to it and
 * switches the cameras and the image on. StartUp makes the render texture once resources are set
 * up, and no cut-in begins before that. Stop is the common way out for the end of the film, an
 * error, a timeout and a caller.
 */
using Tessary.Resources;

namespace Tessary.Common.Cutin;

/// <summary>
/// Shows who lets off a special: the unit's illustration and name in a short film, drawn into an image.
/// </summary>
public sealed class CutinController : Component
{
    public enum State { None, Wait, Ready, Play, Pause }

    const string LoadGroup = "cutin";
    const int CutinSe = 100240;
    const float IllustrationSpeed = 2;

    /// <summary>Seconds after which a cut-in that hasn't come is given up.</summary>
    const float LoadLimit = 5;

    [Authored("where it is filmed; leaves the canvas, whose place and scale would carry it along")] Transform studio;
    [Authored] LayerViewPoint layerViewPoint;
    [Authored] RawImage targetImage;
    [Authored("holds the cameras")] SceneObject cameraLayerRoot;
    [Authored] CutinText cutinText;

    State state;
    RenderTexture? renderTexture;
    AssetBundleLoadAssetContainerOperation? asyncOp;
    CutinPlayer? player;
    string cutinName = "", cutinBundleName = "";
    int cutinUnitDressId;
    bool isReadyText;
    float waited;

    static ResourceGroupManager Groups => AppManager.Instance.ResourceGroupManager;

    /// <summary>While it loads, too.</summary>
    public bool IsPlay() => state != State.None;
    public bool IsPause() => state == State.Pause;
    public State GetState() => state;

    public void Play(int unitDressId, int characterIndex)
    {
        // A call while another cut-in loads, plays or is paused is dropped, not queued.
        if (state == State.None) AsyncLoad(unitDressId, characterIndex);
    }

    public void Stop()
    {
        if (state == State.None) return;
        // The name lets go of the player's skeleton and the view point clears the illustration,
        // which has hung below the player since SetSS, before the player itself is destroyed.
        cutinText.Reset();
        Show(false);
        layerViewPoint.Clear();
        if (player != null) Destroy(player.Owner);
        player = null;
        // Tells OnDestroyed that the group needs no removal any more.
        asyncOp = null;
        state = State.None;
        Groups.RemoveGroup(LoadGroup);
    }

    public void Pause()
    {
        // Ignored in Wait: there is no player yet, and the cut-in still starts once it has loaded.
        if (state != State.Play) return;
        player!.Pause();
        state = State.Pause;
    }

    public void Resume()
    {
        if (state != State.Pause) return;
        player!.Resume();
        state = State.Play;
    }

    protected override void OnCreated() => targetImage.Owner.Active = cameraLayerRoot.Active = false;

    protected override void OnStart() => StartRoutine(StartUp());

    protected override void OnUpdate()
    {
        // Asked in Play alone, as a paused player has its clip player switched off and must not be
        // taken for finished.
        if (state == State.Play && !player!.IsPlaying()) Stop();
        if (state != State.Wait) return;
        // Unscaled, so the limit also runs out while the game's time stands still.
        waited += Time.UnscaledDelta;
        // An error or the limit wins over a start. Otherwise four things must be there: the bundle
        // (no operation counts as done), the illustration, the name's sprite and the render
        // texture.
        if (layerViewPoint.IsError() || waited > LoadLimit) Stop();
        else if (asyncOp is not { IsDone: false } && layerViewPoint.IsDone() && isReadyText && renderTexture != null)
            Begin();
    }

    protected override void OnDestroyed()
    {
        if (asyncOp != null && AppManager.Instance != null) Groups.RemoveGroup(LoadGroup);
        if (renderTexture != null) Destroy(renderTexture);
        // StartUp took the studio out of the hierarchy, so it doesn't go with this object.
        if (studio != null) Destroy(studio.Owner);
    }

    IEnumerator StartUp()
    {
        while (AppManager.Instance == null || !AppManager.Instance.IsSetupResourcesFinished) yield return null;
        studio.SetParent(null);
        // Rounded up to whole pixels: 640.2 by 360 gives a texture of 641 by 360.
        var size = targetImage.Owner.Rect;
        renderTexture = new RenderTexture((int)MathF.Ceiling(size.Width),
            (int)MathF.Ceiling(size.Height)) { Name = "cutinRender" };
        targetImage.Texture = renderTexture;
        // OnCreated switched the camera root off, so a search without inactive objects would miss
        // these cameras.
        foreach (var camera in cameraLayerRoot.GetAllBelow<Camera>(includeInactive: true))
            camera.Target = renderTexture;
        layerViewPoint.Initialize(renderTexture, useRenderTexture: true);
        layerViewPoint.PlaySpeed = IllustrationSpeed;
        layerViewPoint.IsLoop = false;
        layerViewPoint.SetScale(1);
        cutinText.Initialize();
    }

    void AsyncLoad(int id, int characterIndex)
    {
        cutinUnitDressId = id;
        // Cleared before LoadIcon is called, since its callback sets it, perhaps at once.
        isReadyText = false;
        waited = 0;
        state = State.Wait;
        var characterId = UnitUtil.GetCharacterId(id, characterIndex);
        var row = MasterUtil.GetCharacterMst(characterId);
        layerViewPoint.LoadUnitDetail(characterId, 1, 0);
        cutinName = row.CUTIN_FILE_NAMEValue() ?? "";
        cutinBundleName = MasterUtil.GetAssetBundleFileName(row.UNIT_SS_AB_ID) ?? "";
        if (cutinBundleName.Length > 0) Groups.Add(LoadGroup, cutinBundleName, cutinName, typeof(SceneObject));
        asyncOp = Groups.LoadGroupAsync(LoadGroup);
        UIPageManager.Instance.LoadIcon(IconCollectionType.cutinNameText, id, 0, (_, sprite, _, _) =>
        {
            // The answer can come after this object is gone or after a Play for another outfit,
            // whose name it must not replace.
            if (this == null || cutinUnitDressId != id) return;
            isReadyText = true;
            cutinText.SetupSprite(sprite);
        });
    }

    void Begin()
    {
        var template = asyncOp?.GetAsset<SceneObject>(cutinBundleName, cutinName);
        // A template needs a CutinPlayer on its root; without one the cut-in is given up like a
        // failed load.
        if (template == null || template.Get<CutinPlayer>() == null)
        {
            Log.Once($"The cut-in of outfit {cutinUnitDressId} is missing.");
            Stop();
            return;
        }
        player = template.Copy(studio).Get<CutinPlayer>()!;
        // Set before Play, as the clip may call PlayStartVoice, which reads it.
        player.UnitDressId = cutinUnitDressId;
        player.SsController.SetSS(layerViewPoint.GetSS()!);
        cutinText.SetupController(player.TextController);
        BattleUtils.PlaySe(CutinSe, false, 0, 1);
        player.Play();
        Show(true);
        // SetLocation moves the cameras only when the view point is done, so the stored place is
        // applied here.
        layerViewPoint.ApplyLocation();
        state = State.Play;
    }

    void Show(bool show)
    {
        layerViewPoint.ShowCamera(show);
        targetImage.Owner.Active = cameraLayerRoot.Active = show;
    }
}
