/*
 * Redirects the background's camera into a texture and shows that texture on a quad or on a mesh
 * of pieces. HangPicture prepares texture, distance and centre for a camera; ApplyShow then resets
 * the surfaces, Capture switches the camera's target, StopRendering freezes the image, and
 * ShowFracture swaps quad for mesh. UpdatePicture carries the keyed blur, dissolve and mask over
 * to the materials. The camera's viewport and clear mode are borrowed and have to be given back
 * when the picture goes.
 */
namespace Tessary;

/// <summary>
/// The captured picture. It hangs before the cameras where they see a height of 2, and holds just the stage's part of
/// the screen.
/// </summary>
public sealed partial class BreakController
{
    const int RenderTexHeight = 1024;
    const float MinBlurLevel = 0.02f, MaxBlurLevel = 12;

    /// <summary>Taller screens than this show the fight higher up, and the cracks start there.</summary>
    const float BaseAspect = 16 / 9f, TallScreenBias = 0.03f;

    static readonly int keyParam = ShaderProperty.Id("_Param"), keyFParam = ShaderProperty.Id("_FParam"),
        keyRParam = ShaderProperty.Id("_RParam"), keyMonoLevel = ShaderProperty.Id("_MonoLevel");

    [Authored("holds all that follows")] Transform CameraAttachGroup;
    [Authored("hides the stage behind the picture")] Renderer Mask;
    [Authored("of size 1; shows the picture while it is whole")] Renderer Quad;
    [Authored("from −1 to 1; shows its pieces", Optional = true)] Renderer? FractureMesh;
    [Authored("the cracks, which turn with the pieces", Optional = true)] Transform? CrackEffScaleTrans;
    [Authored] float FractureMeshScale = 2;
    [Authored("turns the cracks anew each time")] bool RandomRotation;
    [Authored("the share of the shake that the picture takes")] float ZoomFactor = 0.3f;
    [Authored("where on the picture the cracks start")] float centerOfsY = 0.5f;
    [Authored] Color maskColor = Color.Clear;

    Camera? BgCamera;
    RenderTexture? renderTex;
    bool renderTexAttached;
    ClearMode bgCameraClearFlags;
    Rect bgViewport;
    Vector3 cameraAttachGroupBase;

    /// <summary>Height by width of the picture.</summary>
    float screenAspect = 1;

    void HangPicture(Camera? camera)
    {
        // The former camera gets its viewport and target back before BgCamera is replaced;
        // afterwards it could no longer be reached.
        Capture(false);
        BgCamera = camera;
        if (camera == null) return;
        bgCameraClearFlags = camera.ClearMode;
        camera.ClearMode = ClearMode.Color;
        screenAspect = 1 / camera.Aspect;
        // Keeps the camera's proportions at a fixed height: an aspect of 16:9 makes screenAspect
        // 0.5625 and the width 1821. The texture is replaced only when this width changes.
        var width = (int)MathF.Ceiling(RenderTexHeight / screenAspect);
        if (renderTex == null || renderTex.Width != width)
        {
            ReleasePicture();
            renderTex = new RenderTexture(width, RenderTexHeight) { Name = "BreakRenderTex" };
        }
        // Moves beside the camera just once; a later setup finds another parent and leaves it
        // there.
        if (CameraAttachGroup.Parent == Transform) CameraAttachGroup.SetParent(camera.Transform.Parent);
        // At this distance the view is 2 high, since half its height is distance × tan(half the
        // angle). A field of 60 degrees gives about 1.73.
        cameraAttachGroupBase = new(0, 0, 1 / MathF.Tan(camera.FieldOfView / 2 * Angles.ToRadians));
        CameraAttachGroup.LocalPosition = cameraAttachGroupBase;
        Quad.Transform.LocalScale = new(2 / screenAspect, 2, 1);

        // A portrait screen of 1080 by 2400 gives 1.25 and thus a bias of 0.0375. With centerOfsY
        // at 0.5 the centre then lies at a height of 0.075.
        var tallness = (float)Screen.Height / Screen.Width / BaseAspect;
        var centerOfsBias = tallness > 1.001f ? tallness * TallScreenBias : 0;
        var center = new Vector3(0, (centerOfsY + centerOfsBias - 0.5f) * 2, 0);
        CrackEffScaleTrans.IfExists?.LocalPosition = center;
        if (FractureMesh == null) return;
        FractureMesh.Transform.LocalPosition = center;
        FractureMesh.Transform.LocalScale = new(FractureMeshScale);
        var size = FractureMeshScale * 0.5f;
        // Takes a point of the mesh to its share of the picture: half the scale as factor,
        // corrected for width, then the centre as offset. A scale of 2 gives (screenAspect, 1,
        // 0.5, centre).
        FractureMesh.Material.Set(keyFParam, new Vector4(size * screenAspect, size, 0.5f, centerOfsY + centerOfsBias));
    }

    void ReleasePicture()
    {
        Capture(false);
        if (renderTex != null) Destroy(renderTex);
    }

    void ApplyShow(bool show)
    {
        CameraAttachGroup.Owner.Active = show;
        Elapsed = 0;
        if (!show)
        {
            Capture(false);
            StopRendering(false);
            ApplyShake(Vector3.Zero);
        }
        // The quad stays hidden until Capture has given the texture something to show.
        Quad.Owner.Active = false;
        Quad.Material.MainTexture = show ? renderTex : Texture.White;
        if (FractureMesh == null) return;
        FractureMesh.Owner.Active = false;
        FractureMesh.Material.MainTexture = Quad.Material.MainTexture;
        if (show && RandomRotation) Turn(FractureMesh, Battle.BattleRandom.Looks.Range(-180f, 180f));
    }

    void Turn(Renderer pieces, float degrees)
    {
        // Pieces, cracks and material need the same angle, or the cracks leave the edges they
        // belong to. The material takes it as a matrix, row by row: 90 degrees gives (0, −1, 1,
        // 0).
        pieces.Transform.LocalAngles = new(0, 0, degrees);
        CrackEffScaleTrans.IfExists?.LocalAngles = new(0, 0, degrees);
        var (sin, cos) = MathF.SinCos(degrees * Angles.ToRadians);
        pieces.Material.Set(keyRParam, new Vector4(cos, -sin, sin, cos));
    }

    /// <summary>Lets the background's camera draw into the picture, or onto the screen again.</summary>
    void Capture(bool on)
    {
        // A second call with the same value must stop here: it would store the full viewport as
        // the one to restore.
        if (BgCamera == null || on == renderTexAttached) return;
        renderTexAttached = on;
        if (on)
        {
            bgViewport = BgCamera.Viewport;
            BgCamera.Viewport = Rect.Unit;
            BgCamera.Target = renderTex;
            Quad.Owner.Active = true;
        }
        else
        {
            BgCamera.Viewport = bgViewport;
            BgCamera.Target = null;
            // StopRendering may have switched the camera off, and the screen needs it again.
            BgCamera.Enabled = true;
        }
    }

    void StopRendering(bool stop)
    {
        if (BgCamera == null) return;
        // With the camera off the texture keeps its last frame, which is the frozen picture.
        BgCamera.Enabled = !stop;
        BgCamera.ClearMode = bgCameraClearFlags;
    }

    void ShowFracture(bool show)
    {
        Quad.Owner.Active = !show;
        FractureMesh.IfExists?.Owner.Active = show;
    }

    void UpdatePicture()
    {
        // Half a level gives 6.01. Values keyed outside 0 to 1 are clamped, for the blur as for
        // the dissolve.
        var blur = float.Lerp(MinBlurLevel, MaxBlurLevel, Math.Clamp(BlurLevel, 0, 1));
        var param = new Vector4(0, Math.Clamp(1 - Dissolve, 0, 1), 0, blur);
        Quad.Material.Set(keyParam, param);
        FractureMesh.IfExists?.Material.Set(keyParam, param);
        Mask.Owner.Active = MaskAlpha > 0;
        if (MaskAlpha > 0) Mask.Material.Color = maskColor.WithAlpha(Math.Min(MaskAlpha, 1));
    }
}
