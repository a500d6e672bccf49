/*
 * Checks the recursive find and remove helpers on a small tree of scene objects, and a component
 * that follows a target. Tree gives each test root with unit_a and unit_b below it, and unit_inner
 * below unit_a.
 */
using Tessary.Common;

namespace Vantrel.Tests.Framework;

public class SceneObjectHelperTests : GameTest
{
    static SceneObject Tree()
    {
        var root = new SceneObject("root");
        var a = new SceneObject("unit_a", root);
        _ = new SceneObject("unit_inner", a);
        _ = new SceneObject("unit_b", root);
        return root;
    }

    [Fact]
    public void AFindStopsBelowAnAcceptedObject()
    {
        var seen = new List<string>();
        bool See(SceneObject found, bool answer)
        {
            seen.Add(found.Name);
            return answer;
        }

        // Accepting unit_a keeps the search away from its child unit_inner, while its sibling
        // unit_b is still visited.
        Tree().SetFindRecursively("unit", found => See(found, true));
        Assert.Equal(["unit_a", "unit_b"], seen);
        seen.Clear();
        // The name is a regular expression, and [ai] leaves out unit_b. Refusing unit_a lets the
        // search go on to unit_inner.
        Tree().SetFindRecursively("^unit_[ai]", found => See(found, false));
        Assert.Equal(["unit_a", "unit_inner"], seen);
    }

    [Fact]
    public void RemovingLeavesTheObjectItself()
    {
        var root = Tree();
        root.SetRemoveRecursively();
        // The operator matters here: a destroyed scene object compares equal to null although the
        // reference is still set.
        Assert.True(root != null);
        Assert.Equal(0, root.Transform.ChildCount);
    }

    [Fact]
    public void AFollowerStaysWithItsTarget()
    {
        var target = new SceneObject("target").Transform;
        var follower = new SceneObject("follower").Add<FollowComponent>();
        follower.SetTarget(target, FollowComponent.Types.Position);
        target.LocalPosition = new Vector3(1, 2, 3);
        // The position is copied during a frame, so the follower needs this step to catch up.
        Step();
        Assert.Equal(target.LocalPosition, follower.Transform.LocalPosition);

        // Following as a child needs no frame: the parent is set and the local position zeroed at
        // once.
        follower.SetTarget(target, FollowComponent.Types.Parent);
        Assert.Equal((target, Vector3.Zero), (follower.Transform.Parent, follower.Transform.LocalPosition));
    }
}
