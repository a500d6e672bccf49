/*
 * Checks which calls a drag sends to which object, and in what order. Listeners note each call
 * under their object's name, and Heard returns the notes since it was last asked, so a test can
 * drop the opening calls by calling it once. The tests cover the way from tap to drag, handing a
 * drag on to a list, objects that vanish under the finger, and drops.
 */
namespace Vantrel.Tests;

public class DragTests : PressTest
{
    /// <summary>
    /// Far enough from the middle to start a drag, yet still on an icon 100 wide, which ends 50
    /// from its middle.
    /// </summary>
    static readonly Vector2 aside = Middle + new Vector2(30, 0);

    /// <summary>Its own drag target that hands everything on to the next one above, as list rows do.</summary>
    class Forwarder : PressListener, IBeginDrag, IDrag, IEndDrag
    {
        public void OnBeginDrag(PointerEvent e) => Above?.OnBeginDrag(e);
        public void OnDrag(PointerEvent e) => Above?.OnDrag(e);
        public void OnEndDrag(PointerEvent e) => Above?.OnEndDrag(e);

        /// <summary>
        /// Looked up at every call and not kept. If there is no parent or no listener above, the
        /// drag call is dropped silently.
        /// </summary>
        DragListener? Above => Owner.Parent?.GetAbove<DragListener>();
    }

    [Fact]
    public void SmallMovementsStayATap()
    {
        PutImage<DragListener>("icon", Canvas);
        Player.Land(Middle);
        Player.Move(Middle, Middle + new Vector2(9, 0), 3);
        Player.Lift(Middle + new Vector2(9, 0));
        Assert.Equal("icon enter, icon down, icon up, icon click, icon exit", Heard());
        Player.Land(Middle);
        Player.Move(Middle, aside, 2);
        Step();
        Player.Lift(aside);
        // The icon takes both presses and drags, so it still gets its click, between up and end.
        Assert.Equal(
            "icon enter, icon down, icon begin, icon drag, icon drag, icon up, icon click, icon end, icon exit",
            Heard());
    }

    [Fact]
    public void APlainButtonInAListLosesItsClickToTheScroll()
    {
        var list = PutImage<DragListener>("list", Canvas, 0, 0, 600, 600);
        PutImage<PressListener>("row", list);
        // The row takes no drags, so the list above does. The row gets its up as soon as the drag
        // begins and never a click; lifting then drops the list on itself.
        Player.Drag(Middle, aside, 1);
        Assert.Equal(
            "row enter, list enter, row down, list begin, row up, list drag, list drop list, list end, row exit, list exit", Heard());
    }

    /// <summary>
    /// The way back takes two moves, so a list that is still there hears two drags. Whatever goes
    /// away, the list gets its end and its exit exactly once.
    /// </summary>
    [Theory]
    [InlineData("row off", 2)]
    [InlineData("row destroyed", 2)]
    [InlineData("list off", 0)]
    public void ARowThatGoesAwayUnderTheFingerLeavesItsListWhole(string way, int dragsAfter)
    {
        var list = PutImage<DragListener>("list", Canvas, 0, 0, 600, 600);
        var row = PutImage<Forwarder>("row", list);
        Player.Land(Middle);
        Player.Move(Middle, aside, 1);
        Heard();
        // The row is switched off or destroyed in the first two cases. For "list off" Destroy is
        // handed null, so the row itself stays.
        if (way == "row off") row.Owner.Active = false;
        else EngineObject.Destroy(way == "row destroyed" ? row.Owner : null);
        if (way == "list off") list.Owner.Active = false;
        Player.Move(aside, Middle, 2);
        Player.Lift(Middle);
        var heard = Heard().Split(", ");
        Assert.Contains("row exit", heard);
        Assert.Single(heard, "list exit");
        Assert.Single(heard, "list end");
        Assert.Equal(dragsAfter, heard.Count(call => call == "list drag"));
    }

    [Fact]
    public void SwitchingTheSystemOffEndsTheDrag()
    {
        var icon = PutImage<DragListener>("icon", Canvas);
        // Switches the system off from inside the first drag call. The moves left are not told,
        // but end and exit still come, without up or click.
        icon.Then["drag"] = () => Events.Enabled = false;
        Player.Drag(Middle, aside, 3);
        Assert.Equal("icon enter, icon down, icon begin, icon drag, icon end, icon exit", Heard());
    }

    [Fact]
    public void DropsGoToWhatLiesUnderTheFinger()
    {
        var icon = PutImage<DragListener>("icon", Canvas);
        var slot = PutImage<DragListener>("slot", Canvas, 200);
        Player.Drag(icon.Owner, slot.Owner);
        // The drop comes before the end, so the slot is told while the icon's drag is still on.
        Assert.EndsWith("icon up, slot drop icon, icon end, icon exit, slot exit", Heard());
    }

    [Fact]
    public void ASlotLeftByADragKnowsWhatWasDragged()
    {
        var icon = PutImage<DragListener>("icon", Canvas);
        var left = new List<string>();
        PutImage<PointerTrigger>("slot", Canvas, 200).Exited.Add(e => left.Add(e.Dragged!.Name));
        Player.Land(Middle);
        Player.Move(Middle, Middle + new Vector2(200, 0), 2);
        // The finger is never lifted: switching off makes the slot's exit, and the event must
        // still name the dragged icon then.
        Events.Enabled = false;
        Assert.Equal(["icon"], left);
        Assert.Contains("icon end", Heard());
    }
}
