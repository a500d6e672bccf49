/*
 * Covers three kinds of singleton: a plain object made on first use, a component looked up by its
 * object's tag, and components that are made on demand on one shared object. Each test also checks
 * what destroying the instance takes with it.
 */
using Ovrane;

namespace Vantrel.Tests.Framework;

public class SingletonTests : GameTest
{
    sealed class Store : Singleton<Store>;

    sealed class Fast : SingletonComponentFast<Fast>;

    sealed class First : SingletonComponent<First>;

    sealed class Second : SingletonComponent<Second>;

    [Fact]
    public void APlainOneIsMadeOnFirstUse()
    {
        Assert.Null(Store.InstanceOrNull);
        var first = Store.Instance;
        Assert.Same(first, Store.Instance);
        Store.Destroy();
        Assert.Null(Store.InstanceOrNull);
        Assert.NotSame(first, Store.Instance);
        // The instance is reached through the type, so without this it would outlast the test.
        Store.Destroy();
    }

    [Fact]
    public void ATaggedOneIsFoundButNeverMade()
    {
        Assert.Throws<InvalidOperationException>(() => Fast.Instance);
        // A tagged object without the component must not end the search, so this one is created
        // ahead of the real holder.
        _ = new SceneObject("empty") { Tag = "GameController" };
        var holder = new SceneObject("holder") { Tag = "GameController" };
        var found = holder.Add<Fast>();
        Assert.Same(found, Fast.Instance);

        var other = new SceneObject("other");
        // A second Fast is not kept: Add gives something equal to null, but the object it was
        // added to lives on.
        Assert.True(other.Add<Fast>() == null);
        Assert.True(other != null);

        Fast.Destroy();
        // Destroy takes the whole holder object with it, not just the component.
        Assert.True(holder == null);
        Assert.False(Fast.IsValid);
        Assert.Null(Fast.InstanceOrNull);
    }

    [Fact]
    public void OthersShareAnObjectThatSurvives()
    {
        var first = First.Instance;
        var second = Second.Instance;
        Assert.Same(first.Owner, second.Owner);
        Assert.Equal("SingletonSceneObject", first.Owner.Name);

        // This source answers any name with an empty scene, so the load can replace the current
        // one.
        Scenes.Sources.Add(name => new SceneTemplate(name, []));
        Scenes.Load("next");
        Step(2);
        Assert.Same(first, First.Instance);

        // Just the component goes. The shared object stays with Second, and the next First is
        // added to it again.
        First.DestroyInstance();
        Assert.True(first == null);
        Assert.Same(second, Second.Instance);
        Assert.Same(second.Owner, First.Instance.Owner);
    }
}
