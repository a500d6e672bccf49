/*
 * Writes a tiny clip with its sound's name to bytes and reads it back, expecting equal values, or
 * an InvalidDataException when the end is missing.
 */
using Vantrel.Video;

namespace Vantrel.Tests.Video;

public class VideoClipTests
{
    [Fact]
    public void AFilmComesBackFromItsFileUnlessThatIsCutOff()
    {
        var file = new VideoClip(4, 2, 24, [[1, 2], [3, 4, 5]]).Write("wind");

        var (clip, sound) = VideoClip.Read(file);

        Assert.Equal((4, 2, 24f, "wind"), (clip.Width, clip.Height, clip.FrameRate, sound));
        Assert.Equal([[1, 2], [3, 4, 5]], clip.Pictures);
        Assert.Throws<InvalidDataException>(() => VideoClip.Read(file[..^1]));
        // Six bytes can't hold even what precedes the pictures.
        Assert.Throws<InvalidDataException>(() => VideoClip.Read(file[..6]));
    }
}
