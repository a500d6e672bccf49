/*
 * Plays a drop-down through taps on visible text: opening it, choosing, choosing the same again
 * and tapping elsewhere. The row serves as the pattern for the options, and the list starts
 * switched off.
 */
namespace Vantrel.Tests;

public class DropDownTests : PressTest
{
    [Fact]
    public void TheListOpensForOneChoice()
    {
        var choice = PutImage<DropDown>("choice", Canvas, 0, 0, 200, 40);
        choice.Caption = Put<Label>("caption", choice);
        var list = PutImage<LayoutGroup>("list", choice, 0, -200, 200, 300);
        list.Direction = LayoutDirection.Vertical;
        var row = Put<Image>("row", list, 0, 0, 200, 40);
        Put<Label>("text", row, 0, 0, 200, 40);
        choice.List = list.Owner;
        choice.Row = row.Owner;
        list.Owner.Active = false;
        var chosen = new List<int>();
        choice.ValueChanged.Add(chosen.Add);
        choice.SetOptions(["fire", "<b>ice</b>", "fire storm"]);
        Assert.Equal("fire", choice.Caption.Text);

        Player.Tap("fire");
        // Found by the text as shown, without its tags. The event carries the index, here 1.
        Player.Tap("ice");
        Assert.Equal([1], chosen);
        Assert.False(choice.IsOpen);
        // Once closed, only the caption is left to tap, so the other option can't be found.
        Assert.Contains("It shows: \"ice\"", Assert.Throws<PlayException>(() => Player.Tap("fire storm")).Message);

        Player.Tap("choice");
        // Choosing what is already chosen closes the list without telling a change.
        Player.Tap("ice");
        Assert.False(choice.IsOpen);
        Player.Tap("choice");
        Player.Tap(Vector2.One);
        Assert.False(choice.IsOpen);
        Assert.Single(chosen);
    }
}
