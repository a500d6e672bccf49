/*
 * Checks how proxy components fetch their localized content from a LocalizeResolvers, and how
 * ProxyComponentHelper waits for a row of them. A proxy looks up its entry by name in OnLoaded and
 * reports the outcome through its load state. The helper polls these states over several calls,
 * switching off the objects of proxies that are done.
 */
using Ovrane.Localization;

namespace Vantrel.Tests.Framework;

public class LocalizeResolversTests : GameTest
{
    /// <summary>
    /// Stays in Loading until the test calls Finish, to hold up the helper at a chosen place.
    /// </summary>
    sealed class SlowProxy : ProxyComponentBase
    {
        public override void OnLoaded(LocalizeResolvers resolvers) => loadState = LangLoadState.Loading;

        public void Finish() => loadState = LangLoadState.Loaded;
    }

    static LocalizeResolvers Resolvers(params LocalizeResolvers.Entry[] entries)
    {
        var resolvers = new SceneObject("local").Add<LocalizeResolvers>();
        AuthoredMembers.Find(typeof(LocalizeResolvers), "entries2D")!.Set(resolvers, entries);
        return resolvers;
    }

    [Fact]
    public void AProxyTakesACopyOfItsEntry()
    {
        var art = new SceneObject("new", rect: true, live: false).Add<Image>();
        // The first entry of that name has no item, and the lookup passes on to the second.
        var resolvers = Resolvers(new() { name = "new" }, new() { name = "new", item = art });
        var proxy = new SceneObject("proxy", rect: true).Add<ProxyImage2D>();
        proxy.imageName = "new";
        proxy.OnLoaded(resolvers);
        Assert.Equal(LangLoadState.Loaded, proxy.GetLoadState());
        Assert.Same(proxy.Transform, proxy.image!.Transform.Parent);

        proxy.imageName = "old";
        // A name without an entry ends in Error, even though the earlier load succeeded.
        proxy.OnLoaded(resolvers);
        Assert.Equal(LangLoadState.Error, proxy.GetLoadState());
    }

    [Fact]
    public void WaitingGoesOnWhereItStopped()
    {
        ProxyComponentBase[] proxies = [Add<ProxyImage2D>(), Add<SlowProxy>(), Add<ProxyImage2D>()];
        ProxyComponentHelper.OnLoadedComps(proxies, Resolvers());
        var helper = new ProxyComponentHelper();
        Assert.False(helper.UpdateLoad(proxies));
        // The helper works in order and stops at the slow proxy, so the third stays active
        // although nothing holds it up.
        Assert.Equal([false, true, true], proxies.Select(static proxy => proxy.Owner.Active));
        ((SlowProxy)proxies[1]).Finish();
        // The place is kept in the helper, so waiting has to go on with the same helper and the
        // same array.
        Assert.True(helper.UpdateLoad(proxies));
        Assert.Equal([false, false, false], proxies.Select(static proxy => proxy.Owner.Active));

        static T Add<T>() where T : Component, new() => new SceneObject("proxy", rect: true).Add<T>();
    }
}
