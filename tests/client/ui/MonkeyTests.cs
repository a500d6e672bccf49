/*
 * Lets two fingers wander at random over a list, two buttons and a dialog while parts of the
 * screen are switched off, hidden or filled anew. Each round either moves a finger or changes the
 * screen and then steps one to three frames. After 150 rounds Settle lifts the fingers and turns
 * everything on again, and only then does the test check that buttons, taps and drags still work.
 * Which touches arrive during the rounds does not matter.
 */
namespace Vantrel.Tests;

/// <summary>Fingers at random while the screen changes under them: afterwards everything still answers.</summary>
public class MonkeyTests : ScreenTest
{
    readonly SceneObject page, dialog;
    readonly CanvasGroup group;
    readonly UIItemGrid grid;
    readonly UIProxyButton knob, keeper;
    readonly List<EventType> told = [];
    /// <summary>
    /// The place where each finger last was, or null while it is not on the screen.
    /// </summary>
    readonly Vector2?[] fingers = new Vector2?[2];
    object? chosen;

    public MonkeyTests()
    {
        SampleWorld.Open();
        page = SampleWorld.Open("samples").Get<SceneObject>("sample-list")!.Copy(Canvas.Transform);
        group = page.Add<CanvasGroup>();
        grid = page.GetBelow<UIItemGrid>()!;
        grid.TouchEvent = new TouchEventDelegator(null);
        grid.TouchEvent.Handler += (_, e) => chosen = e.item.UserData;
        knob = PutButton(Canvas.Owner, told, 0, 560);
        knob.useDrag = true;
        keeper = PutButton(Canvas.Owner, told, 200, 560);
        // This button answers Exit with true and other events with false, which is the difference
        // from the knob, which uses drags.
        keeper.callback += (e, _, _) => e == EventType.Exit;
        dialog = Put<Image>("dialog", Canvas.Owner, 0, 0, 500, 500).Owner;
    }

    /// <summary>
    /// A seed fixes the whole course of fingers, changes and frames, so a case that fails can be
    /// run again exactly. A further call of random anywhere would change every course.
    /// </summary>
    [Theory]
    [InlineData(372)]
    [InlineData(383)]
    [InlineData(434)]
    [InlineData(411)]
    [InlineData(487)]
    [InlineData(491)]
    public void NothingIsEverDead(int seed)
    {
        var random = new Random(seed);
        for (var i = 0; i < 150; i++)
        {
            // Eleven rounds in 16 go to the fingers. The integer division turns 0 and 1 into
            // finger 0 and 2 into finger 1, so the first finger acts twice as often.
            if (random.Next(16) < 11) MoveFinger(random, random.Next(3) / 2);
            else ChangeScreen(random);
            Play.Step(random.Next(1, 4));
        }
        Settle();
        foreach (var button in new[] { knob, keeper })
        {
            // Both buttons write into the same list, which must hold just this button's press and
            // nothing late from the rounds before.
            told.Clear();
            Play.Tap(button.Owner);
            Assert.Equal([EventType.Down, EventType.Click], told);
            Play.Step(2);
        }
        // This spot lies on the first row, whose data is 0 after Settle has filled the list anew.
        Play.Tap(Middle + new Vector2(0, 350));
        Assert.Equal(0, chosen);
        Play.Step(2);
        Play.Drag(Middle, Middle + new Vector2(0, 300), 10);
        Assert.InRange(grid.ScrollRect.Content!.AnchoredPosition.Y, 250, 2000);
    }

    void MoveFinger(Random random, int finger)
    {
        // A finger that is up lands somewhere; one that is down moves three times in four and is
        // lifted otherwise. Moves are not held within the screen, so a finger may also wander off
        // it.
        if (fingers[finger] is not { } at)
        {
            fingers[finger] = at = new Vector2(random.Next(Screen.Width), random.Next(Screen.Height));
            Input.PointerDown(finger, at);
        }
        else if (random.Next(4) > 0)
        {
            fingers[finger] = at += new Vector2(random.Next(-120, 120), random.Next(-120, 120));
            Input.PointerMove(finger, at);
        }
        else Lift(finger);
    }

    void Lift(int finger)
    {
        if (fingers[finger] is { } at) Input.PointerUp(finger, at);
        fingers[finger] = null;
    }

    void ChangeScreen(Random random)
    {
        // Each case flips one switch and leaves it so, which lets several parts be off at once.
        // The last one may also fill the list with nothing, as the count starts at 0.
        switch (random.Next(8))
        {
            case 0: dialog.Active ^= true; break;
            case 1: group.Interactable ^= true; break;
            case 2: Events.Enabled ^= true; break;
            case 3: grid.ScrollRect.Enabled ^= true; break;
            case 4: page.Active ^= true; break;
            case 5: knob.Owner.Active ^= true; break;
            case 6: grid.selectable ^= true; break;
            case 7: Fill(random.Next(100)); break;
        }
    }

    void Fill(int count) => grid.CreateItems([.. Enumerable.Range(0, count).Cast<object?>()]);

    void Settle()
    {
        // The fingers go first, while the screen is still as the rounds left it, so their ends may
        // meet hidden or disabled parts. Afterwards the dialog is hidden and the rest turned on,
        // and 90 frames after the new data the list is at rest.
        Lift(0);
        Lift(1);
        dialog.Active = false;
        Events.Enabled = group.Interactable = page.Active = knob.Owner.Active = grid.ScrollRect.Enabled =
            grid.selectable = true;
        Play.Step(5);
        Fill(50);
        Play.Step(90);
    }
}
