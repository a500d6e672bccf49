using Vantrel;
using Vantrel.Rendering;

namespace Tessary.Common;

/// <summary>Copies what the camera on its object has just drawn into a texture.</summary>
public class CameraCapture : Component
{
    RenderTexture? captureImage;
    bool capturing;

    /// <summary>The next capture is the last.</summary>
    public bool Once { get; set; }

    public void SetRenderTexture(RenderTexture? texture) => captureImage = texture;

    public RenderTexture? GetRenderTexture() => captureImage;

    public void SetEnableCapture(bool enable) => capturing = enable;

    public void Clear()
    {
        captureImage = null;
        capturing = false;
    }

    protected override void OnAfterRender()
    {
        if (!capturing || captureImage == null) return;
        Get<Camera>()!.CopyPicture(captureImage);
        if (!Once) return;
        capturing = false;
        Once = false;
    }
}
