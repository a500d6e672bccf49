/*
 * Checks scene objects from creation to destruction: the order of component calls, copying, search
 * by path, transforms and routines. Most tests attach a Probe, either to read its static Calls or
 * just to have a component that can run routines. Frames pass only through Step, so anything seen
 * before a Step happened at once.
 */
using System.Collections;

namespace Vantrel.Tests;

public class SceneObjectTests : EngineTest
{
    public SceneObjectTests() => Probe.Calls.Clear();

    [Fact]
    public void CallsComeInOrderOfALife()
    {
        var parent = new SceneObject("parent");
        var probe = new SceneObject("a", parent).Add<Probe>();
        Step(2);
        parent.Active = false;
        parent.Active = true;
        EngineObject.Destroy(parent);
        // A destroyed component equals null, but the reference still leads to the object, so its
        // owner's name can be read.
        Assert.True(probe == null);
        Assert.Equal("a", probe!.Owner.Name);
        Step();
        // Start comes once, before the first update; switching the parent off and on enables the
        // probe again without a second start.
        Assert.Equal(["probe created", "probe enabled", "probe start", "probe update", "probe update",
            "probe disabled", "probe enabled", "probe disabled", "probe destroyed"], Probe.Calls);
    }

    [Fact]
    public void FrameCallsGoOnWhenManyLeave()
    {
        var probes = Enumerable.Range(0, 40).Select(i => new SceneObject("a").Add<Probe>()).ToList();
        Step();
        foreach (var probe in probes.Take(30)) probe.Owner.Active = false;
        // Cleared after the switching off, so that only the updates of the ten probes left are
        // counted.
        Probe.Calls.Clear();
        Step();
        Assert.Equal(10, Probe.Calls.Count);
    }

    [Fact]
    public void TemplatesSleepAndCopiesKeepTheirShape()
    {
        var template = new SceneObject("t", live: false) { Active = false };
        var inner = new SceneObject("inner", template, live: false);
        var outside = new SceneObject("outside");
        var probe = template.Add<Probe>();
        probe.Target = inner.Transform;
        probe.Label = "copied";
        probe.RunTimeState = 5;
        probe.Targets.AddRange([outside.Transform, inner.Transform, null]);
        Step();
        // Neither creation nor the step reaches a component on an object that isn't live.
        Assert.Empty(Probe.Calls);
        Assert.Null(SceneObject.Find("t"));

        // Copies the whole object that holds the probe and returns the matching component on the
        // copy.
        var copy = SceneObject.Copy(probe, outside.Transform);
        Assert.Equal("t(Clone)", copy.Owner.Name);
        Assert.False(copy.Owner.Active);
        // The copy is live and so gets created, but it inherits Active = false and isn't enabled.
        Assert.Equal(["copied created"], Probe.Calls);
        Assert.Same(copy.Transform.Children[0], copy.Target);
        // References into the copied tree move to the copy, those to objects outside stay as they
        // are, and null keeps its place in the list.
        Assert.Equal([outside.Transform, copy.Target, null], copy.Targets);
        Assert.Equal(0, copy.RunTimeState);
    }

    [Fact]
    public void PathsLeadUpAndIntoInactiveObjects()
    {
        var root = new SceneObject("root");
        var page = new SceneObject("page", root) { Active = false };
        var high = new SceneObject("HighLayer", new SceneObject("nonScalePanel", root));
        // A path may start at an inactive object and climb with "..". FindBelow also returns
        // inactive objects, while SceneObject.Find passes over them.
        Assert.Same(high, page.FindBelow("../nonScalePanel/HighLayer"));
        Assert.Same(page, root.FindBelow("page"));
        Assert.Null(SceneObject.Find("page"));
        Assert.Same(high, SceneObject.Find("HighLayer"));
    }

    [Fact]
    public void WorldPlacementIsKeptWhenAsked()
    {
        var far = new SceneObject("far");
        far.Transform.Position = new Vector3(10, 0, 0);
        far.Transform.EulerAngles = new Vector3(0, 90, 0);
        far.Transform.LocalScale = new Vector3(2);
        var child = new SceneObject("child").Transform;
        child.Position = new Vector3(1, 2, 3);
        child.SetParent(far.Transform, keepWorld: true);
        Assert.True(Vector3.Distance(new Vector3(1, 2, 3), child.Position) < 1e-4);
        Assert.True(Vector3.Distance(Vector3.One, child.WorldScale) < 1e-4);
        // Without keepWorld the local values stay, about (-1.5, 1, -4.5) after the turn and the
        // halving by the parent, and now count as the world position.
        child.SetParent(null);
        Assert.True(Vector3.Distance(new Vector3(1, 2, 3), child.Position) > 1);
    }

    [Theory]
    [InlineData(-1, 1, 1)]
    [InlineData(1, 1, -1)]
    [InlineData(-1, -1, 1)]
    public void WhatIsTurnedBelowAMirrorLooksThatWay(float x, float y, float z)
    {
        var mirror = new SceneObject("mirror").Transform;
        mirror.EulerAngles = new Vector3(10, 70, 0);
        mirror.LocalScale = new Vector3(x, y, z);
        var child = new SceneObject("child", mirror.Owner).Transform;
        var turn = Angles.ToRotation(new Vector3(20, 40, 5));
        child.Rotation = turn;
        // A quaternion and its negative are the same rotation, hence the absolute value.
        Assert.True(Math.Abs(Quaternion.Dot(turn, child.Rotation)) > 0.9999f);
        var forward = child.ToWorld(Vector3.UnitZ) - child.Position;
        // A mirrored z axis turns the forward direction round; mirrored x or y leave it alone. The
        // scales are 1 or -1, so the length stays 1.
        Assert.True(Vector3.Distance(z * Vector3.Transform(Vector3.UnitZ, turn), forward) < 1e-4);
    }

    [Fact]
    public void AngleOrderIsZThenXThenY()
    {
        var rotation = Angles.ToRotation(new Vector3(90, 90, 0));
        // x turns +y to +z (left-handed), then y turns +z to +x.
        Assert.True(Vector3.Distance(Vector3.UnitX, Vector3.Transform(Vector3.UnitY, rotation)) < 1e-5);
        // Angles between 0 and 360 must come back as they were, 200 not as -160. The x angle stays
        // below 90, where the three angles are unambiguous.
        var angles = new Vector3(30, 200, 340);
        Assert.True(Vector3.Distance(angles, Angles.FromRotation(Angles.ToRotation(angles))) < 1e-2);
    }

    [Fact]
    public void RoutinesRunToTheirFirstWaitAtOnce()
    {
        var seen = new List<int>();
        var owner = new SceneObject("owner").Add<Probe>();
        IEnumerator Inner()
        {
            seen.Add(2);
            yield return null;
            seen.Add(3);
        }
        IEnumerator Outer()
        {
            seen.Add(1);
            // Inner runs to its own first wait inside this call, so 2 is there before any frame.
            // When Inner ends, Outer goes on in the same frame and adds 4.
            yield return owner.StartRoutine(Inner());
            seen.Add(4);
            yield return Wait.Seconds(0.05f);
            seen.Add(5);
        }
        owner.StartRoutine(Outer());
        Assert.Equal([1, 2], seen);
        Step();
        Assert.Equal([1, 2, 3, 4], seen);
        owner.Owner.Active = false;
        // Three frames are the 0.05 seconds waited for. The routine finishes although its owner is
        // inactive by now.
        Step(3);
        Assert.Equal(5, seen[^1]);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void StoppedRoutinesLetGoOfWhatTheyHold(bool fromWithin)
    {
        var held = new List<string>();
        var owner = new SceneObject("owner").Add<Probe>();
        IEnumerator Inner()
        {
            using var inner = new Hold("inner", held);
            // Stops the routine while it is running. An iterator can't be disposed in the middle
            // of its own step, so both holds must still be there on the next line and be released
            // later.
            if (fromWithin) owner.StopRoutines();
            Assert.Equal(["outer", "inner"], held);
            yield return null;
            held.Add("never");
        }
        IEnumerator Outer()
        {
            using var outer = new Hold("outer", held);
            yield return null;
            yield return Inner();
        }
        owner.StartRoutine(Outer());
        Step();
        // Disposing has to reach the nested Inner as well as Outer, since each holds something in
        // a using that only its own iterator can release.
        owner.StopRoutines();
        Assert.Empty(held);
    }

    [Fact]
    public void ARoutineThatEndsWithItsOwnerMayStartAnother()
    {
        var owner = new SceneObject("owner").Add<Probe>();
        var heir = new SceneObject("heir").Add<Probe>();
        var isOver = false;
        IEnumerator Rest()
        {
            yield return null;
            isOver = true;
        }
        IEnumerator Work()
        {
            try
            {
                while (true) yield return null;
            }
            finally
            {
                heir.StartRoutine(Rest());
            }
        }
        // Starting runs Work to its first yield, inside the try; an iterator that was never
        // entered would skip the finally when disposed.
        owner.StartRoutine(Work());
        // Ending the owner's routines runs the finally, which starts a routine on another object
        // while the first ones are still being cleared away. That new routine must not get lost.
        EngineObject.Destroy(owner.Owner);
        Step(3);
        Assert.True(isOver);
    }

    /// <summary>
    /// Its name is in the list from construction until Dispose, so the list shows which using
    /// blocks are still open.
    /// </summary>
    sealed class Hold : IDisposable
    {
        readonly string name;
        readonly List<string> held;

        public Hold(string name, List<string> held)
        {
            this.name = name;
            this.held = held;
            held.Add(name);
        }

        public void Dispose() => held.Remove(name);
    }

    [Fact]
    public void DestroyedObjectsFindNoWayBackIntoAScene()
    {
        var gone = new SceneObject("gone");
        EngineObject.Destroy(gone);
        Scenes.KeepAlive(gone);
        // An index of -1 means it stands in no list of siblings, so KeepAlive didn't put it back
        // among the roots.
        Assert.Equal(-1, gone.Transform.SiblingIndex);
    }
}
