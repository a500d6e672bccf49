/*
 * Loads a banner picture over a faked network and checks what is shown, what is asked for and
 * which callbacks come. The constructor wires a banner with an image and a loading sign, Setup
 * starts it and writes its callbacks to the told list, and Shown sums up the visible part. The
 * answer of the fake can be swapped in the middle of a test.
 */
using SkiaSharp;

namespace Vantrel.Tests;

public class ResourceImageTests : NetTest
{
    static readonly byte[] png = MakePng();

    readonly UIResourceImage banner;
    readonly RawImage image;
    readonly SceneObject loading;
    readonly List<string> told = [];

    public ResourceImageTests()
    {
        Host.ConstConfig.Current.NoticeURI = "http://game.test/";
        var place = new SceneObject("banner", rect: true);
        image = new SceneObject("image", place, rect: true).Add<RawImage>();
        loading = new SceneObject("loading", place, rect: true);
        banner = place.Add<UIResourceImage>().Fill(("bannerImg", image), ("lodingUI", loading.Rect));
    }

    static byte[] MakePng()
    {
        using var bitmap = new SKBitmap(8, 4);
        return bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }

    void Setup(string path = "notice/a.png") => banner.Setup(path, ResourceUtil.CacheType.Notice, true,
        isThere => told.Add(isThere ? "there" : "wanted"), () => told.Add("came"));

    string Shown => image.Owner.Active ? "banner" : loading.Active ? "loading" : "nothing";

    [Fact]
    public void BannersAreAskedForUntilTheyComeAndKept()
    {
        // A reply that is no picture leaves the loading sign up, and the request is sent again:
        // four times within 150 steps.
        Machine.Http.Answer = static _ => FakeHttp.Reply("<html>wait</html>");
        Setup();
        Step(150);
        Assert.Equal(("loading", 4), (Shown, Machine.Http.Sent.Count));
        Assert.Equal("http://game.test/notice/a.png", Machine.Http.Sent[^1].Url);
        Machine.Http.Answer = static _ => FakeHttp.Reply(png);
        Step(120);
        Assert.Equal(("banner", 8, "wanted, came"), (Shown, image.Owner.Rect.Width, string.Join(", ", told)));
        var count = Machine.Http.Sent.Count;
        Setup();
        // A kept picture is shown within Setup itself, with "there" and no new request.
        Assert.Equal(("banner", "there", count), (Shown, told[^1], Machine.Http.Sent.Count));
        // An empty path hides both parts and calls nothing back, so told stays at three entries.
        Setup("");
        Assert.Equal(("nothing", 3), (Shown, told.Count));
    }

    [Fact]
    public void WhatHasComeIsKeptForLater()
    {
        Machine.Http.Answer = static _ => FakeHttp.Reply(png);
        Setup();
        Machine.Advance(1);
        banner.RequestDispose();
        // Takes the bare file name, although Setup was given the folder too.
        banner.ResumeReadImage("a.png");
        Assert.Equal("banner", Shown);
    }
}
