/*
 * Copies the camera's picture, passes it through each active effect of the matching volumes and
 * puts the result back. Two textures of the camera's size take turns as source and destination.
 * They are made when the first active effect turns up, so without one nothing is copied.
 */
namespace Vantrel.Rendering;

/// <summary>Runs the effects of the volumes over the finished picture of the camera on the same object.</summary>
public sealed class PostLayer : Component
{
    RenderTexture? picture, other;

    [Authored("bits of the layers whose volumes count")]
    public int VolumeMask { get; set; } = -1;

    internal void Apply(Camera camera, IGraphicsDevice device)
    {
        var taken = false;
        foreach (var volume in PostVolume.Active)
        {
            // The shift binds tighter than the mask: layer 3 tests bit 8.
            if ((VolumeMask & 1 << volume.Owner.Layer) == 0 || volume.Profile == null) continue;
            foreach (var effect in volume.Profile.Effects)
            {
                if (!effect.IsActive) continue;
                if (!taken) Take(camera);
                taken = true;
                // The swap below makes this result the next source, so picture is the latest one
                // when PutPicture gets it.
                effect.Render(picture!, other!);
                (picture, other) = (other, picture);
            }
        }
        if (taken) device.PutPicture(picture!, camera);
    }

    void Take(Camera camera)
    {
        var width = (int)MathF.Round(camera.PixelRect.Width);
        var height = (int)MathF.Round(camera.PixelRect.Height);
        if (picture == null || picture.Width != width || picture.Height != height)
        {
            Release();
            picture = new RenderTexture(width, height, hasDepth: false) { Name = "Post 1" };
            other = new RenderTexture(width, height, hasDepth: false) { Name = "Post 2" };
        }
        camera.CopyPicture(picture);
    }

    protected internal override void OnDestroyed() => Release();

    void Release()
    {
        Destroy(picture);
        Destroy(other);
    }
}
