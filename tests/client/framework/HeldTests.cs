/*
 * Checks values that several holders can change for a while and that return to their base when the
 * holds end. Product multiplies its base by what is taken, and All is true until someone takes
 * false.
 */
using Tessary.Common;

namespace Vantrel.Tests;

public class HeldTests : EngineTest
{
    sealed class Dip : Span
    {
        public Dip(Held<float> volume, Held<bool> menu)
        {
            Keep(volume.Take(0.5f));
            Keep(menu.Take(false));
        }
    }

    [Fact]
    public void AllIsGivenBackInAnyOrderAndOnce()
    {
        var volume = Held.Product(0.8f);
        var menu = Held.All();
        var first = new Dip(volume, menu);
        var second = new Dip(volume, menu);
        // Two holds give 0.8 * 0.5 * 0.5 = 0.2.
        Assert.Equal((0.2f, false), (volume.Value, menu.Value));
        first.Dispose();
        // A second Dispose must change nothing, or the other holder's share would be lost too.
        first.Dispose();
        Assert.Equal((0.4f, false), (volume.Value, menu.Value));
        second.Dispose();
        Assert.Equal((0.8f, true, false), (volume.Value, menu.Value, menu.IsHeld));
    }

    [Fact]
    public void AHoldEndsWithItsOwner()
    {
        var owner = new SceneObject("page");
        var touches = Held.All();
        touches.Take(false, owner);
        Assert.False(touches.Value);
        EngineObject.Destroy(owner);
        // The hold goes with its owner, checked after the frame that follows Destroy.
        Step();
        Assert.True(touches.Value);
    }
}
