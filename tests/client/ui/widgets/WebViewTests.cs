/*
 * Drives the game's web pages from the answer of a fake server to the tap on a link. Show sets the
 * answer, opens the page over a given place and steps the game on; TapOn then finds a link by its
 * words and taps it. What a link did is read from Machine.Pages, the requests sent, App.Calls and
 * the count of closings. App.CurrentSceneType decides whether links into the game work, so tests
 * set it before they tap or show.
 */
namespace Vantrel.Tests;

public class WebViewTests : SharedUITest
{
    const string Site = "http://game.test/help/index.html";

    readonly UIRect place;
    readonly Canvas canvas;
    int closed;

    public WebViewTests()
    {
        canvas = UI.CommonCanvas;
        place = new SceneObject("place", UI.GetLayer(LayerTypes.High).Owner, rect: true).Rect;
        place.AnchorMin = Vector2.Zero;
        place.AnchorMax = Vector2.One;
        // Stretched over its whole parent, the place loses 50 on the left and right and 100 above
        // and below, which are the margins expected of the page.
        place.SizeDelta = new Vector2(-100, -200);
    }

    void Show(string page)
    {
        // Each request gets this same page, so a link followed to another address still finds the
        // same links there.
        Machine.Http.Answer = _ => FakeHttp.Reply(page);
        WebViewManager.Instance.Show(Site, place, canvas.Camera!, canvas.Owner.Rect, () => closed++);
        Play.Step(3);
    }

    /// <summary>On the words themselves.</summary>
    void TapOn(string link)
    {
        foreach (var label in SceneObject.FindComponents<Label>())
        {
            if (!label.Text.Contains(link)) continue;
            // A label can be wider than its words, so the tap goes to its first letter. The link
            // must therefore open its label.
            var first = label.Characters[0];
            var place = label.Transform.ToWorld(new Vector3((first.BottomLeft + first.TopRight) / 2, 0));
            Play.Tap(canvas.Camera!.WorldToScreen(place).AsVector2());
            return;
        }
        Assert.Fail($"There is no link {link}.");
    }

    /// <summary>
    /// The number is ticks divided by 60,000,000 and cut off: 59,999,999 gives 0 and 120,000,001
    /// gives 2. It joins an existing query with "&amp;" and stays in front of the fragment.
    /// </summary>
    [Theory]
    [InlineData("http://a/b", 120_000_001, "http://a/b?date=2")]
    [InlineData("http://a/b?id=1", 59_999_999, "http://a/b?id=1&date=0")]
    [InlineData("http://a/b?id=1#top", 60_000_000, "http://a/b?id=1&date=1#top")]
    public void PagesAreAskedForAnewNowAndThen(string url, long ticks, string expected) =>
        Assert.Equal(expected, WebView.AddDate(url, ticks));

    [Fact]
    public void APageCoversItsPlace()
    {
        Show("<h1>ヘルプ</h1><p>本文</p>");
        var page = SceneObject.FindComponent<WebPage>()!;
        Assert.Equal((50, 100, 50, 100), page.Margins);
        Assert.True(Play.Sees("ヘルプ"));
        Span<Vector3> corners = stackalloc Vector3[4], expected = stackalloc Vector3[4];
        page.Owner.Rect.GetWorldCorners(corners);
        place.GetWorldCorners(expected);
        Assert.InRange(Vector3.Distance(corners[0], expected[0]), 0, 0.1f);
        Assert.InRange(Vector3.Distance(corners[2], expected[2]), 0, 0.1f);
    }

    [Fact]
    public void LinksSpeakToTheGame()
    {
        Store.UserInfo.FriendID = "12 3";
        Host.ConstConfig.Current.InquiryURI = "https://support.test/?id={0}";
        Show("""
            <p><a href="app:inquiry">問い合わせ</a></p>
            <p><a href="https://other.test/x">外へ</a></p>
            <p><a href="file:///etc/passwd">中へ</a></p>
            <p><a href="app:anything">謎</a></p>
            <p><a href="next.html">次へ</a></p>
            <p><a href="app:gachaTop">ガチャ</a></p>
            """);
        // Four taps open only two pages: the file address and the unknown app link do nothing.
        foreach (var link in new[] { "問い合わせ", "外へ", "中へ", "謎" }) TapOn(link);
        Assert.Equal(["https://support.test/?id=12%203", "https://other.test/x"],
            Machine.Pages.Select(static page => page.AbsoluteUri));
        App.CurrentSceneType = SceneTypes.Invalid;
        TapOn("ガチャ");
        Assert.Equal(0, closed);
        App.CurrentSceneType = SceneTypes.Home;
        TapOn("次へ");
        Play.Step(3);
        Assert.Equal("http://game.test/help/next.html", Machine.Http.Sent[^1].Url);
        TapOn("ガチャ");
        Assert.Equal((1, "open Gacha"), (closed, App.Calls[^1]));
        Assert.Null(SceneObject.FindComponent<WebPage>());
    }

    [Theory, InlineData("exchange", "open Shop"), InlineData("stories/101001", "open UnitStoryUnitList")]
    public void LinksLeadStraightToWhatTheyTellOf(string link, string call)
    {
        Show($"""<p><a href="app:{link}">そこへ</a></p>""");
        App.CurrentSceneType = SceneTypes.Home;
        TapOn("そこへ");
        Play.Step(5);
        Assert.Contains(call, App.Calls);
    }

    [Fact]
    public void BeforeTheGameNoLinkLeadsIntoIt()
    {
        App.CurrentSceneType = SceneTypes.Invalid;
        Show("""<p><a href="app:event/9111">クエストへ</a></p><p><a href="app:inquiry">問い合わせ</a></p><p>本文</p>""");
        Assert.False(Play.Sees("クエストへ"));
        Assert.True(Play.Sees("問い合わせ") && Play.Sees("本文"));
    }

    [Fact]
    public void ALostPageCanBeTriedAgain()
    {
        Machine.Http.Answer = static _ => FakeHttp.Reply("gone", 404);
        // The answer is swapped before the tap on retry, because that tap sends the next request.
        WebViewManager.Instance.Show(Site, place, canvas.Camera!, canvas.Owner.Rect, null);
        Play.Step(3);
        Assert.True(Play.Sees("#20000004"));
        Machine.Http.Answer = static _ => FakeHttp.Reply("<p>やっと来た</p>");
        Play.Tap("retry");
        Play.Step(3);
        Assert.True(Play.Sees("やっと来た") && !Play.Sees("#20000004"));
    }
}
