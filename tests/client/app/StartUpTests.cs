/*
 * Follows the application from its creation through fetching the configuration to the choice of a
 * server, with scripted HTTP replies. The replies are set before the application comes up, since
 * it begins to fetch by itself.
 */
using Tessary.Scene;

namespace Vantrel.Tests;

public sealed class StartUpTests : ApplicationTest
{
    [Fact]
    public void TheConfigurationIsFetchedUntilItCanBeRead()
    {
        var faults = new Queue<Func<Platform.HttpReply?>>(
        [
            static () => throw new HttpRequestException("no network"),
            static () => FakeHttp.Reply("gone", 500),
            static () => FakeHttp.Reply("no cipher text"),
            static () => FakeHttp.Reply(Convert.ToBase64String(new byte[52])),
        ]);
        // The four faults are used up in turn, then the readable configuration answers the fifth
        // request.
        Machine.Http.Answer = _ => faults.TryDequeue(out var fault) ? fault() : Configuration;
        AppManager.Create();
        for (var attempt = 1; attempt <= 4; attempt++)
        {
            StepUntil(() => OpenBox != null);
            Assert.Equal(attempt, Machine.Http.Sent.Count);
            OpenBox!.OnBackKey();
            // The retry doesn't follow the key at once: 20 steps pass without a request, and only
            // later does the count grow.
            Step(20);
            Assert.Equal(attempt, Machine.Http.Sent.Count);
            StepUntil(() => Machine.Http.Sent.Count > attempt);
        }
        StepUntil(() => Application.IsInitialized);
        Assert.Single(Machine.Http.Sent.Select(static request => request.Url).Distinct());
        Assert.Equal("Test", Application.ConstConfig.DefaultServerName);
    }

    [Fact]
    public void ThereIsOneApplication()
    {
        var first = AppManager.Create();
        Assert.Same(first, AppManager.Create());
    }

    [Fact]
    public void SeveralServersAreOfferedAndTheChoiceIsRemembered()
    {
        Machine.Http.Answer = request => request.Url.Contains("conf")
            ? FakeHttp.Reply(EnvConst.EncodeData("""
                {"Servers":[{"Name":"Default"},{"Name":"East","AppURI":"http://east"},{"Name":"West","AppURI":"http://west"}]}
                """))
            : null;
        Scenes.Load("Splash");
        var play = new Player(() => Step());
        play.Until(() => play.Sees("West : "), "the list");
        play.Tap("West : ");
        play.Until(() => Machine.Http.Sent[^1].Url.StartsWith("http://west/"), "the first request");
        // West is the third entry in the configuration but has index 1, so Default isn't counted
        // among the choices.
        Assert.Equal(1, LoginServerSelect.GetLastSelectServerIndex());
    }
}
