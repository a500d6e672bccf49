/*
 * Holds a film as pictures that are still encoded, and turns it into bytes and back. Write and
 * Read go through the same fields in the same order, so a change to one needs the same in the
 * other. The sound isn't in the bytes, only its name: Read returns that beside the clip, and the
 * second step of Kind looks it up.
 */
using System.Text;
using Vantrel.Audio;

namespace Vantrel.Video;

/// <summary>A film: a row of JPEG pictures of one size, and perhaps a sound.</summary>
public sealed class VideoClip(int width, int height, float frameRate, IReadOnlyList<byte[]> pictures) : EngineObject
{
    /// <summary>In archives: size, rate, the sound's name, and each picture behind its length.</summary>
    public static AssetKind Kind { get; } = AssetKind.InSteps("film", static source => Read(source.Bytes),
        static (source, film) =>
        {
            if (film.SoundName.Length > 0) film.Clip.Sound = source.Find<AudioClip>(film.SoundName);
            return film.Clip;
        });

    /// <summary>
    /// Keeps the decoded size within an int: 4096 * 4096 * 4 is 67,108,864 bytes, which FilmReel
    /// allocates at once.
    /// </summary>
    const int LongestSide = 4096;

    public int Width { get; } = width;

    public int Height { get; } = height;

    /// <summary>Frames in a second.</summary>
    public float FrameRate { get; } = frameRate;

    public IReadOnlyList<byte[]> Pictures { get; } = pictures;

    public int Frames => Pictures.Count;

    public AudioClip? Sound { get; set; }

    /// <param name="soundName">Of an asset; empty for a silent film.</param>
    public byte[] Write(string soundName)
    {
        var file = new MemoryStream();
        using var writer = new BinaryWriter(file, Encoding.UTF8);
        writer.Write(Width);
        writer.Write(Height);
        writer.Write(FrameRate);
        writer.Write(soundName);
        foreach (var picture in Pictures)
        {
            writer.Write(picture.Length);
            writer.Write(picture);
        }
        return file.ToArray();
    }

    /// <exception cref="InvalidDataException">The file is cut off or of another form.</exception>
    public static (VideoClip Clip, string SoundName) Read(byte[] file)
    {
        using var reader = new BinaryReader(new MemoryStream(file), Encoding.UTF8);
        try
        {
            var width = reader.ReadInt32();
            var height = reader.ReadInt32();
            var rate = reader.ReadSingle();
            // Written as a negation so that NaN is refused too; "rate < 1" would let it pass.
            if (width is < 1 or > LongestSide || height is < 1 or > LongestSide || !(rate >= 1))
                throw new InvalidDataException("not a film");
            var sound = reader.ReadString();
            var pictures = new List<byte[]>();
            // No count is stored, so pictures go on to the end of the file, and a film without any
            // is valid.
            while (reader.BaseStream.Position < file.Length)
            {
                var length = reader.ReadInt32();
                // ReadBytes returns fewer bytes at the end instead of throwing, so a length of 12
                // with 10 bytes left has to be caught here.
                if (length < 0 || length > file.Length - reader.BaseStream.Position) throw new EndOfStreamException();
                pictures.Add(reader.ReadBytes(length));
            }
            return (new VideoClip(width, height, rate, pictures), sound);
        }
        catch (Exception fault) when (fault is IOException or FormatException)
        {
            // The exception thrown above for a short picture is an IOException and ends here as
            // well, while "not a film" passes through, as InvalidDataException is neither of the
            // two kinds.
            throw new InvalidDataException("the film is cut off");
        }
    }
}
