/*
 * Tests what a proxy button tells about presses, holds, drags and toggles, and how a press ends
 * when something interferes. The Button property puts the button in the middle of the canvas on
 * first use, and its callback writes events into told, which Take hands over and empties. What a
 * callback returns matters: true on Exit keeps the press when the finger leaves. Tests that need
 * this add a handler with +=, whose result replaces the recorder's false, or assign a new
 * callback.
 */
namespace Vantrel.Tests;

public class ProxyButtonTests : ScreenTest
{
    readonly List<EventType> told = [];

    UIProxyButton Button => field ??= PutButton(Canvas.Owner, told);

    List<EventType> Take()
    {
        // Copied first, because Clear empties the very list that the button goes on writing to.
        var taken = told.ToList();
        told.Clear();
        return taken;
    }

    [Fact]
    public void TellsClicksAndLongPresses()
    {
        Play.Tap(Button.Owner);
        // A click ends the press without an Up, while a long press below ends with Up and no
        // Click.
        Assert.Equal([EventType.Down, EventType.Click], Take());
        Button.UseLongPress = true;
        Play.Hold(Button.Owner, 0.5f);
        Assert.Equal([EventType.Down, EventType.LongPress, EventType.Up], Take());
    }

    [Fact]
    public void AHeldStepGoesOnUntilNothingIsLeft()
    {
        var left = 20;
        // The step that brings left to 0 also makes the button unselectable, which must end the
        // repetition at 0 and not below.
        Button.SetStepCallback(() => Button.SetSelectable(--left > 0, true));
        Play.Tap(Button.Owner);
        Assert.Equal(19, left);
        Play.Hold(Button.Owner, 0.9f);
        // The tap left 19, so holding for 0.9 seconds must make between 3 and 9 steps.
        Assert.InRange(left, 10, 16);
        var before = left;
        Play.Step(60);
        Assert.Equal(before, left);
        Play.Hold(Button.Owner, 5);
        Assert.Equal(0, left);
    }

    [Fact]
    public void CountsQuickClicks()
    {
        Play.Step(60);
        Play.Tap(Button.Owner);
        var first = Button.pressTime;
        Play.Tap(Button.Owner);
        // The second tap raises the count but keeps the time of the first press of the series.
        Assert.Equal((2, first), (Button.clickCount, Button.firstPressTime));
        Play.Hold(Button.Owner, 0.31f);
        // A press held for 0.31 seconds still counts as the third click, but the tap after it
        // starts a new series at 1.
        Assert.Equal(3, Button.clickCount);
        Play.Tap(Button.Owner);
        Assert.Equal(1, Button.clickCount);
    }

    [Theory]
    [InlineData(false, false, false)]
    [InlineData(true, false, false)]
    [InlineData(false, true, true)]
    public void LeavingTakesAPressBack(bool comesBack, bool forceClick, bool keeps)
    {
        Button.forceClick = forceClick;
        // A combined delegate returns the result of its last handler, so this answer counts while
        // the recorder before it still writes to told.
        if (keeps) Button.callback += (e, _, _) => e == EventType.Exit;
        var inside = Middle;
        var outside = Middle + new Vector2(200, 0);
        Play.Land(inside);
        Play.Move(inside, outside, 3);
        if (comesBack) Play.Move(outside, inside, 3);
        Play.Lift(comesBack ? inside : outside);
        Assert.DoesNotContain(EventType.Click, told);
        Assert.False(Button.isPressed);
        Play.Tap(Button.Owner);
        Assert.Equal(EventType.Click, told[^1]);
    }

    [Fact]
    public void OneButtonIsPressedAtATime()
    {
        List<EventType> others = [];
        var other = PutButton(Canvas.Owner, others, 200);
        Play.Step();
        var here = Middle;
        var there = Middle + new Vector2(200, 0);
        // Reading the property creates the button, which must be there before the finger lands.
        _ = Button;
        Play.Step();
        Play.Land(here);
        Play.Tap(there, finger: 1);
        // While the first button is held the other cannot be selected, so the second finger's tap
        // tells it nothing.
        Assert.False(other.IsSelectable());
        Play.Lift(here);
        Assert.Empty(others);
        Assert.Equal([EventType.Down, EventType.Click], Take());
        Play.Step();
        Play.Tap(there);
        Assert.Equal([EventType.Down, EventType.Click], others);
    }

    /// <summary>However a press ends, the other buttons work afterwards.</summary>
    [Theory]
    [InlineData("switched off")]
    [InlineData("destroyed")]
    [InlineData("covered")]
    [InlineData("group locked")]
    [InlineData("touch off")]
    [InlineData("broken off")]
    [InlineData("fault")]
    public void NoPressLocksTheScreen(string fate)
    {
        List<EventType> others = [];
        var other = PutButton(Canvas.Owner, others, 200);
        // It keeps its presses wherever the finger goes.
        Button.callback = (e, _, _) => fate == "fault" && e == EventType.Click
            ? throw new InvalidOperationException("fault")
            : e == EventType.Exit;
        Play.Step();
        Play.Land(Middle);
        Assert.True(Button.isPressed);
        switch (fate)
        {
            case "switched off": Button.Owner.Active = false; break;
            case "destroyed": EngineObject.Destroy(Button.Owner); break;
            // The dialog reaches 75 from the middle. It covers this button but not the other one,
            // which begins at 150.
            case "covered": Put<Image>("dialog", Canvas.Owner, 0, 0, 150, 150); break;
            case "group locked": Button.Owner.Add<CanvasGroup>().Interactable = false; break;
            case "touch off": Events.Enabled = false; break;
            case "broken off": Input.FocusLost(); break;
        }
        Play.Step(2);
        // Lost focus has already broken the touch off, so that case has no finger to lift.
        if (fate != "broken off") Play.Lift(Middle);
        Events.Enabled = true;
        Play.Step(2);
        Play.Tap(other.Owner);
        Assert.Equal([EventType.Down, EventType.Click], others);
        if (fate == "fault") Assert.Single(Errors);
        Errors.Clear();
    }

    [Fact]
    public void ScrollingAListTakesThePressBack()
    {
        var list = Put<Image>("list", Canvas.Owner, 0, 0, 300, 300).Owner.Add<ScrollView>();
        list.Content = Put<CanvasGroup>("content", list.Owner, 0, 0, 300, 600).Owner.Rect;
        var row = PutButton(list.Content.Owner, told);
        row.UseLongPress = true;
        Play.Step();
        Play.Land(Middle);
        Play.Move(Middle, Middle + new Vector2(0, 40), 4);
        // The finger rests here for 40 frames with long presses switched on, yet the press was
        // taken back by scrolling and must tell no LongPress.
        Play.Step(40);
        Play.Lift(Middle + new Vector2(0, 40));
        Assert.Equal([EventType.Down, EventType.Reset], Take());
        Assert.NotEqual(Vector2.Zero, list.Content.AnchoredPosition);
        // A finger that trembles still presses where nothing scrolls.
        list.Enabled = false;
        list.Content.AnchoredPosition = Vector2.Zero;
        Play.Step();
        Play.Drag(Middle, Middle + new Vector2(0, 15), 4);
        Assert.Equal([EventType.Down, EventType.Click], Take());
    }

    [Fact]
    public void DragModeTellsDragsUntilTheRelease()
    {
        Button.useDrag = true;
        Button.callback += (e, _, _) => e is EventType.BeginDrag or EventType.Exit;
        Play.Drag(Middle, Middle + new Vector2(0, 200), 10);
        // Drag is told repeatedly, so Distinct reduces the events to the order in which they first
        // appear.
        Assert.Equal([EventType.Down, EventType.BeginDrag, EventType.Drag], told.Distinct().Take(3));
        Assert.Equal(EventType.Up, told[^1]);
        // The distance counts from the middle, where the button's centre and the press both lie,
        // and not from a corner of the screen.
        Assert.Equal(200, Button.pointerPos.Y, 1);
    }

    [Fact]
    public void TogglesFlipWithClicks()
    {
        var sprites = Put<Image>("mark", Button.Owner).Owner.Add<ChangeSpriteImage>();
        SetAuthored(Button, "toggled", true);
        SetAuthored(Button, "toggledChangeSprites", new[] { sprites });
        sprites.sprites = [null, new(new(4, 4), Rect.Unit)];
        Play.Tap(Button.Owner);
        Assert.Equal((true, 1), (Button.isOn, sprites.ImageIndex));
        Play.Step(2);
        Play.Tap(Button.Owner);
        // Switched off, the image is expected at index -1 and not 0, although the list has a first
        // entry, which is null.
        Assert.Equal((false, -1), (Button.isOn, sprites.ImageIndex));
    }

    /// <summary>
    /// Sets a member by name through AuthoredMembers. The name must exist on the component's type,
    /// as the result of Find is used unchecked.
    /// </summary>
    static void SetAuthored(Component component, string name, object value) =>
        AuthoredMembers.Find(component.GetType(), name)!.Set(component, value);
}
