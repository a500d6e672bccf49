using Vantrel.Platform;

namespace Vantrel.Video;

/// <summary>Decodes a film's pictures beside the main thread: one at a time, always into the same memory.</summary>
sealed class FilmReel(VideoClip clip)
{
    readonly Texture picture = new(clip.Width, clip.Height, new byte[clip.Width * clip.Height * 4]);
    Task<bool>? decoding;
    int asked = -1;

    public bool IsDamaged { get; private set; }

    /// <summary>
    /// Hands over the picture that has been decoded since the last call, if any, and begins with the one that is due.
    /// Those that were due in between are dropped.
    /// </summary>
    public bool Advance(int frame, RenderTexture into)
    {
        if (decoding is { IsCompleted: false }) return false;
        var isNew = decoding is { Result: true };
        IsDamaged |= decoding is { Result: false };
        decoding = null;
        if (isNew)
        {
            picture.SetPixels(picture.Pixels!);
            Graphics.Copy(picture, into);
        }
        if (frame == asked) return isNew;
        asked = frame;
        decoding = Background.Run(Decode);
        return isNew;
    }

    /// <summary>What is being decoded no longer counts as shown.</summary>
    public void Rewind()
    {
        decoding?.Wait();
        decoding = null;
        asked = -1;
    }

    public void Release() => EngineObject.Destroy(picture);

    bool Decode() => TextureFile.TryDecodeInto(clip.Pictures[asked], picture.Pixels!, clip.Width, clip.Height);
}
