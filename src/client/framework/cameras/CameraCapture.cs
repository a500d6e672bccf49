namespace Tessary.Common;

/// <summary>Copies what the camera on its object has just drawn into a texture.</summary>
public class CameraCapture : Component
{
    RenderTexture? captureImage;

    /// <summary>The next capture is the last.</summary>
    public bool Once { get; set; }

    public void SetRenderTexture(RenderTexture? texture) => captureImage = texture;

    public RenderTexture? GetRenderTexture() => captureImage;

    /// <summary>While nobody captures it, a camera whose picture is covered isn't drawn at all.</summary>
    public void SetEnableCapture(bool enable) => Enabled = enable;

    public void Clear()
    {
        captureImage = null;
        Enabled = false;
    }

    protected override void OnCreated() => Enabled = false;

    protected override void OnAfterRender()
    {
        if (captureImage == null) return;
        Get<Camera>()!.CopyPicture(captureImage);
        if (!Once) return;
        Enabled = false;
        Once = false;
    }
}
