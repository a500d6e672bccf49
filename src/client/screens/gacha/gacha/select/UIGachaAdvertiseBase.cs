/*
 * Runs the looping films inside a draw's poster, and lays out a caption with a brace on either
 * side. The poster starts its films together when it appears and stops them when it disappears,
 * while each UIGachaInsertVideo ties a player to the image that it draws on.
 */
using Vantrel.Video;

namespace Tessary.UI.Gacha;

/// <summary>A draw's poster. Its films play while its card stands in the middle.</summary>
public sealed class UIGachaAdvertiseBase : UIBase
{
    [Authored(Optional = true)] UIGachaInsertVideo[] InsertVideos = [];

    public void OnAppearance()
    {
        foreach (var video in InsertVideos) video.Play();
    }

    public void OnDisappearance()
    {
        foreach (var video in InsertVideos) video.Stop();
    }
}

/// <summary>A film that goes round inside a poster.</summary>
public sealed class UIGachaInsertVideo : Component
{
    [Authored] RawImage videoSurface;
    [Authored] VideoPlayer videoSource;

    public VideoPlayer GetVideoSource() => videoSource;

    public void Play() => videoSource.Play();

    public void Pause() => videoSource.Pause();

    public void Stop() => videoSource.Stop();

    protected override void OnCreated()
    {
        videoSource.Surface = videoSurface;
        videoSource.Loops = true;
        videoSurface.Enabled = false;
    }
}

/// <summary>A caption between two braces.</summary>
public sealed class UIGachaMenuBannerBase : UIBase
{
    const float BraceGap = 12;

    [Authored] Label Text;
    [Authored(Optional = true)] UIRect? BraceL, BraceR;

    public void SetCaptionString(string caption)
    {
        Text.Text = caption;
        // Measured after the text is set, since the preferred size follows from it.
        var size = Text.Owner.Rect.SizeDelta = new Vector2(Text.PreferredWidth, Text.PreferredHeight);
        // A caption 100 wide has its braces at −62 and 62: half the width plus the gap. A banner
        // without braces is fine.
        BraceL.IfExists?.AnchoredPosition = new Vector2(-(size.X / 2 + BraceGap), 0);
        BraceR.IfExists?.AnchoredPosition = new Vector2(size.X / 2 + BraceGap, 0);
    }
}
