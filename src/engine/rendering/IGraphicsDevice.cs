namespace Vantrel.Rendering;

public interface IGraphicsDevice
{
    string Name { get; }
    string Vendor { get; }
    string Version { get; }

    void BeginFrame();
    void Draw(Camera camera, DrawList list);
    void EndFrame();

    /// <summary>Brings the card's copy up to date.</summary>
    void Prepare(Texture texture);

    void Copy(Texture from, RenderTexture into, Material? through);

    /// <summary>The camera's own part of its target.</summary>
    void CopyPicture(Camera camera, RenderTexture into);

    /// <summary>The way back.</summary>
    void PutPicture(RenderTexture from, Camera camera);

    /// <summary>RGBA, 8 bits each, first row at the bottom.</summary>
    byte[] ReadPixels(RenderTexture texture, int level);

    /// <summary>What the screen shows, in the same form.</summary>
    byte[] ReadScreen();
}
