/*
 * Loads units and arks into a LayerViewPoint and passes placing, fading, wiping and pausing on to
 * it. Each load first goes through ProvideLayerViewPoint, which prepares a view point only if
 * there is none or it isn't initialized. Preparation takes one of two ways: with drawsIntoImage a
 * copy of the template gets the raw image to draw into, otherwise a render texture is made for the
 * image and the screen's view point, or a copy below this object, is initialized. Without a view
 * point the passed-on calls do nothing.
 */
namespace Tessary.UI.Common;

/// <summary>
/// Shows the illustration of a unit or an ark through a view point: the screen's own, or one that it makes.
/// </summary>
public class UIIllustImage : UIBase
{
    const string TextureName = "SS";

    [Authored("copied unless the screen has one", Optional = true)] LayerViewPoint? layerViewPointTemplate;
    [Authored] RawImage rawImage;
    [Authored("its own view point draws into the image, which fills the screen: the rest of the page lies over it")]
    bool drawsIntoImage;

    LayerViewPoint? layerViewPoint;
    UIDynamicRenderTexture? renderTexture;
    /// <summary>
    /// Set once Initialize has been called on the present view point by the shared way, so that it
    /// isn't called twice while IsInitialized is still false.
    /// </summary>
    bool initVP;

    public Color AddColor { get; set; } = Color.White;

    /// <summary>The illustration is on its way.</summary>
    public bool IsBusy => layerViewPoint == null || !layerViewPoint.IsDone() || layerViewPoint.IsLoadEngage();

    public void SetLayerViewPoint(LayerViewPoint? viewPoint)
    {
        // Handing in the same view point again must not clear initVP, or the next load could
        // initialize it a second time.
        if (layerViewPoint == viewPoint) return;
        layerViewPoint = viewPoint;
        initVP = false;
    }

    public LayerViewPoint? GetLayerViewPoint() => layerViewPoint;

    public RawImage GetRawImage() => rawImage;

    public UIDynamicRenderTexture? GetRenderTexture() => renderTexture;

    /// <summary>Sees to it that there is one, ready to load; none without a template.</summary>
    public LayerViewPoint? ProvideLayerViewPoint()
    {
        if (layerViewPoint == null || !layerViewPoint.IsInitialized) PrepareViewPoint();
        // Set on every call, so each load puts back autoplay and looping even if a caller has
        // turned them off.
        if (layerViewPoint != null) layerViewPoint.IsAutoPlay = layerViewPoint.IsLoop = true;
        return layerViewPoint;
    }

    public void LoadUnitSS(int characterId, Vector3 position, float scale, float alpha, float fadeTime)
    {
        if (ProvideLayerViewPoint() is not { } view) return;
        view.LoadUnitDetail(characterId, alpha, fadeTime);
        view.SetLocation(position, scale);
        // Comes last, so that a view point that was inactive already has its content requested and
        // its place set when it turns on.
        view.Owner.Active = true;
    }

    public void LoadArkSS(int arkId, Vector3 position, float scale, float alpha)
    {
        if (ProvideLayerViewPoint() is not { } view) return;
        view.LoadArk(arkId, alpha, 0);
        view.SetLocation(position, scale);
        view.Owner.Active = true;
    }

    /// <summary>Leaves the place as it is.</summary>
    public void LoadUnitDetail(int characterId, float alpha, float fadeTime)
    {
        if (ProvideLayerViewPoint() is not { } view) return;
        view.LoadUnitDetail(characterId, alpha, fadeTime);
        view.Owner.Active = true;
    }

    public void Clear()
    {
        if (layerViewPoint == null) return;
        layerViewPoint.Stop();
        layerViewPoint.Destroy();
    }

    public void DestroySS() => layerViewPoint.IfExists?.Destroy();

    public override void Show(bool show)
    {
        base.Show(show);
        // Pausing follows visibility in both directions: showing also resumes a view point that a
        // caller had paused. The camera is switched only once loading is done.
        Pause(!show);
        if (layerViewPoint != null && layerViewPoint.IsDone()) layerViewPoint.ShowCamera(show);
    }

    public void Pause(bool pause)
    {
        if (layerViewPoint == null) return;
        if (pause) layerViewPoint.Pause();
        else layerViewPoint.Resume();
    }

    /// <summary>
    /// Switches the raw image alone; the view point goes on playing behind it. Use Show or Pause to
    /// halt that as well.
    /// </summary>
    public void ShowImage(bool show) => rawImage.Enabled = show;

    public void ShowFade(bool show, float time) => layerViewPoint.IfExists?.ShowFade(show, time, false);

    public void SetLocation(Vector3 position, float scale) => layerViewPoint.IfExists?.SetLocation(position, scale);

    public void SetPosition(Vector3 position) => layerViewPoint.IfExists?.SetPosition(position);

    public void SetScale(float scale) => layerViewPoint.IfExists?.SetScale(scale);

    public void AnimLocation(Vector3 position, float scale, float time) =>
        layerViewPoint.IfExists?.AnimLocation(position, scale, time);

    public void WipeIn(int side, float time) => layerViewPoint.IfExists?.WipeIn(side, time);

    public void WipeOut(int side, float time) => layerViewPoint.IfExists?.WipeOut(side, time);

    public Bounds GetBound() => layerViewPoint != null ? layerViewPoint.GetBound() : default;

    public Camera? GetCamera() => layerViewPoint != null ? layerViewPoint.GetCamera() : null;

    protected override void OnDestroyed()
    {
        // The own copy lies outside the canvas and wouldn't go with this object, so it is
        // destroyed here. In the other case the view point is either the screen's or a child of
        // this object.
        if (drawsIntoImage && layerViewPoint != null) Destroy(layerViewPoint.Owner);
        base.OnDestroyed();
    }

    /// <summary>Outside the canvas, whose scale and cameras aren't for it.</summary>
    void PrepareOwnViewPoint()
    {
        layerViewPoint = layerViewPointTemplate!.Owner.Copy().Get<LayerViewPoint>()!;
        // The copy takes over the template's active state, so it is turned on in case the template
        // is kept inactive. It gets its image before Initialize, which is told to use a render
        // texture; the field renderTexture stays null this way.
        layerViewPoint.Owner.Active = true;
        layerViewPoint.SetViewImage(rawImage);
        layerViewPoint.Initialize(null, useRenderTexture: true);
    }

    void PrepareViewPoint()
    {
        if (drawsIntoImage)
        {
            PrepareOwnViewPoint();
            return;
        }
        // Made once and kept when the view point changes. The image needs its final size by now,
        // since the ratio is read only here.
        if (renderTexture == null)
        {
            renderTexture = Owner.Add<UIDynamicRenderTexture>();
            var place = rawImage.Owner.Rect;
            // The texture is at least as high as the reference screen, and its width follows the
            // image's ratio: with a reference of 1080, a screen of 720 and an image of 800 by 400,
            // it gets height 1080 and ratio 2.
            var height = Math.Max(Screen.ReferenceHeight, Screen.Height);
            rawImage.Texture = renderTexture.Create(TextureName, height, place.Width / place.Height, pot: false,
                low: false);
        }
        // Only fills a gap: a view point given through SetLayerViewPoint is kept, and the template
        // isn't copied.
        if (layerViewPoint == null && layerViewPointTemplate != null)
        {
            layerViewPoint = SceneObject.Copy(layerViewPointTemplate, Transform);
            layerViewPoint.Name = "layerView";
            layerViewPoint.Transform.Position = Vector3.Zero;
        }
        if (initVP || layerViewPoint == null) return;
        initVP = true;
        layerViewPoint.Initialize(null, useRenderTexture: false);
    }
}
