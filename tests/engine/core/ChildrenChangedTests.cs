/*
 * Checks which changes below an object make its components hear OnChildrenChanged: order,
 * activity, size, removal and a new parent of direct children do, mere movement and anything done
 * to a grandchild don't. Expect runs one change at a time, and the changes build on each other, so
 * their order matters.
 */
namespace Vantrel.Tests;

public class ChildrenChangedTests : EngineTest
{
    class Parent : Component
    {
        public int Told;
        protected internal override void OnChildrenChanged() => Told++;
    }

    [Fact]
    public void AParentHearsOfItsOwnChildrenOnly()
    {
        var parent = new SceneObject("parent", rect: true).Add<Parent>();
        var first = new SceneObject("first", parent.Owner, rect: true);
        var second = new SceneObject("second", parent.Owner, rect: true);
        var inner = new SceneObject("inner", first, rect: true);
        void Expect(bool told, Action change)
        {
            // Reading the sizes first settles them, so that calls these reads may cause come
            // before the count is cleared. The last round does this with destroyed objects.
            _ = (first.Rect.Size, inner.Rect.Size);
            parent.Told = 0;
            change();
            // Being told more than once for one change is allowed.
            Assert.Equal(told, parent.Told > 0);
        }
        Expect(true, () => second.Transform.SetAsFirstSibling());
        Expect(true, () => second.Active = false);
        Expect(true, () => first.Rect.SizeDelta *= 2);
        Expect(false, () => first.Rect.AnchoredPosition *= 2);
        Expect(false, () => inner.Rect.SizeDelta *= 2);
        Expect(false, () => EngineObject.Destroy(inner));
        Expect(true, () => EngineObject.Destroy(first));
        Expect(true, () => second.Transform.SetParent(null));
    }
}
