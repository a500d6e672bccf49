namespace Vantrel.Platform;

/// <summary>Makes a texture of a PNG or JPEG file.</summary>
public sealed class HttpTexture : HttpMemory
{
    /// <summary>None until all has come, and when the content is no image.</summary>
    public Texture? Texture { get; private set; }

    protected internal override void OnEnd()
    {
        base.OnEnd();
        try
        {
            Texture = TextureFile.Open(Data);
        }
        catch (InvalidDataException)
        {
            // Servers send error pages where an image was asked for.
        }
    }
}
