/*
 * Touches small samples one at a time and checks how lists, combo boxes, guided buttons, dragged
 * icons, cards, patterns and arrows behave. The constructor opens the sample world, and each test
 * calls Show for a live copy of one template on the canvas. After a touch the tests step the game
 * by as many frames as the reaction needs, then look at objects found by name.
 */
namespace Vantrel.Tests;

/// <summary>The samples of small parts, touched as a developer would.</summary>
public class SampleTests : ScreenTest
{
    public SampleTests() => SampleWorld.Open();

    /// <summary>
    /// Copies the template, opens the "ui" archive and switches the copy on. The three steps let
    /// the sample start before a test touches it.
    /// </summary>
    SceneObject Show(string template)
    {
        var shown = SampleWorld.Open("samples").Get<SceneObject>(template)!.Copy(Canvas.Transform);
        SampleWorld.Open("ui");
        shown.Active = true;
        Play.Step(3);
        return shown;
    }

    [Fact]
    public void LongListsHaveFewItems()
    {
        var screen = Show("sample-recycled");
        var list = screen.GetBelow<LimitedScrollList>()!;
        var grid = screen.GetBelow<LimitedScrollListGrid>()!;
        // Counted before any scrolling: the lists must go on with the same items and make no more,
        // wherever they are scrolled.
        var rows = list.ScrollItems.Count;
        var cells = grid.ScrollItems.Count;
        // A jump to the middle, a small move from there, then both ends. The order matters: 1 is
        // the top, so the loop leaves entry 0 in view for the last check, where its text is "1".
        foreach (var place in new[] { 0.5f, 0.49f, 0, 1 })
        {
            list.ScrollRect.VerticalPosition = place;
            grid.Owner.GetAbove<ScrollView>()!.VerticalPosition = place;
            Play.Step(2);
            AssertFilled(list, 90, rows);
            AssertFilled(grid, 98, cells);
        }
        Assert.Equal("1", list.ScrollItems.Find(static item => item.ItemIndex == 0)!.Owner.GetBelow<PlainText>()!.Text);
    }

    /// <summary>Whatever can be seen has an item, and each item lies where its entry belongs.</summary>
    static void AssertFilled(RecycledList list, float size, int count)
    {
        Assert.Equal(count, list.ScrollItems.Count);
        var view = list.Owner.Parent!.Rect.Height;
        var shown = list.ScrollItems.FindAll(static item => item.Owner.Active);
        Assert.All(shown, item => Assert.Equal(list.GetItemPos(item.ItemIndex), item.Owner.Rect.AnchoredPosition));
        // Items lie at negative y, so the sign is turned to measure downwards from the top of the
        // list.
        var first = shown.Min(static item => -item.Owner.Rect.AnchoredPosition.Y);
        var last = shown.Max(static item => -item.Owner.Rect.AnchoredPosition.Y);
        // The list's own position is the scroll offset, also negative. At -300 with a view of 500,
        // the first item must start at 300 or above and the last must end at 800 or below.
        Assert.True(first <= -list.AnchoredPosition && last + size >= view - list.AnchoredPosition,
            $"{first} to {last} at {list.AnchoredPosition}");
    }

    [Fact]
    public void ComboBoxesShareOneList()
    {
        var screen = Show("sample-combo");
        Play.Tap("新しい順");
        Play.Step(2);
        Play.Tap("名前順");
        Play.Step(2);
        Assert.Equal("名前順", screen.FindBelow("few")!.Get<UICombo>()!.Text.Text);
        Assert.False(Play.Sees("強い順"));

        Play.Tap("はじまりの草原");
        Play.Step(2);
        var list = UIPulldown.GetInstance().Owner.Rect;
        // The lower edge of the opened list may miss the screen by one pixel at most.
        Assert.True(Camera.WorldToScreen(list.ToWorld(new Vector3(list.Rect.Min, 0))).Y >= -1, "it ends on the screen");
        Play.Drag(Aim.At(list.Owner), Aim.At(list.Owner) + new Vector2(0, 200), 10);
        Play.Step(60);
        Play.Tap("郵便局");
        Play.Step(2);
        // The box now bears the chosen name, so the same tap opens the list again.
        Play.Tap("郵便局");
        Play.Step(2);
        Assert.True(Play.Sees("灯台"), "it opens at the chosen line");
        // A tap outside closes the list and leaves the choice as it was.
        Play.Tap(Middle + new Vector2(0, 500));
        Play.Step(2);
        Assert.False(Play.Sees("灯台"));
        Assert.Equal("郵便局", screen.FindBelow("many")!.Get<UICombo>()!.Text.Text);
    }

    [Fact]
    public void AGuidedButtonActsWhenTheLessonSaysSo()
    {
        var screen = Show("sample-guide");
        var target = screen.FindBelow("row/b")!;
        var place = target.Transform.Position;
        var count = screen.FindBelow("count")!.Get<Label>()!;
        Play.Tap("案内");
        Play.Step(20);
        Assert.False(Play.CanTap("左"));
        // During the lesson the button hangs under another parent but must not move on the screen,
        // and three children are left in the row.
        Assert.NotEqual("row", target.Parent!.Name);
        Assert.True(Vector3.Distance(place, target.Transform.Position) < 0.01f);
        Assert.Equal(4, screen.FindBelow("row")!.Transform.ChildCount + 1);
        Play.Tap("中");
        Play.Step(20);
        Assert.Equal("1", count.Text);
        // The tap that ends the lesson counts as a normal press too, and the button goes back to
        // its old index in the row.
        Assert.Equal((1, "row"), (target.Transform.SiblingIndex, target.Parent!.Name));
        Play.Tap("中");
        Assert.Equal("2", count.Text);
        Assert.True(Play.CanTap("左"));
    }

    [Fact]
    public void IconsCanBeDraggedIntoSlots()
    {
        var screen = Show("sample-drag");
        var slot = screen.FindBelow("slots/a")!;
        // Both icons go into the same slot, so the second must replace the first. The source is
        // white again after each drop.
        foreach (var (icon, id) in new[] { ("a", 1), ("b", 2) })
        {
            var source = screen.FindBelow($"icons/room/{icon}")!;
            Play.Drag(source, slot);
            Play.Step(2);
            Assert.Equal(id, slot.Get<DropObject>()!.DropParam.ID);
            Assert.Equal(source.Get<Image>()!.Sprite, slot.FindBelow("icon")!.Get<Image>()!.Sprite);
            Assert.Equal(Color.White, source.Get<Image>()!.Color);
        }
        Assert.Null(SceneObject.Find("Dragging Object"));
        slot.Get<DropObject>()!.ClearDragObject();
        Assert.Equal(Color.Clear, slot.FindBelow("icon")!.Get<Image>()!.Color);
    }

    [Fact]
    public void CardsReturnFromTheCanvasThatTurnsThem()
    {
        var screen = Show("sample-motion");
        var card = screen.FindBelow("card")!;
        var place = card.Transform.LocalPosition;
        var index = card.Transform.SiblingIndex;
        // Turned twice, as the second turn shows whether the first gave back parent, index and
        // position properly.
        for (var i = 0; i < 2; i++)
        {
            Play.Tap("まわす");
            Play.Step(10);
            Assert.Equal("persp", card.Parent!.Name);
            Play.Step(60);
            Assert.Equal((screen, index, place),
                (card.Parent, card.Transform.SiblingIndex, card.Transform.LocalPosition));
        }
    }

    [Fact]
    public void PatternsFadeForASecond()
    {
        var background = Show("sample-tiles").GetBelow<TiledBg>()!;
        Play.Tap("つぎ");
        Play.Step(30);
        // Kept for the last check: the material without the fade must have the same _BaseRect, or
        // the pattern would jump when the fade ends.
        var fading = background.MaterialForDrawing;
        // After 30 steps the fade is about half done; 35 more take it past its end, and the
        // property is gone.
        Assert.InRange(fading.GetFloat(ShaderProperty.Id("_FadeAlpha")), 0.4f, 0.6f);
        Play.Step(35);
        Assert.False(background.MaterialForDrawing.Has(ShaderProperty.Id("_FadeAlpha")));
        Assert.Equal(fading.GetVector(ShaderProperty.Id("_BaseRect")),
            background.MaterialForDrawing.GetVector(ShaderProperty.Id("_BaseRect")));
    }

    [Fact]
    public void ArrowsComeBackWhileTheyGo()
    {
        var arrow = Show("sample-motion").GetBelow<PagenateArrowAnimation>()!;
        var image = arrow.Get<Image>()!;
        Play.Step(60);
        Assert.Equal(1, image.Color.A);
        // The arrow is called back four steps into its way out. Sixty steps later it must be fully
        // visible, so nothing left of the hiding may switch it off.
        arrow.Show(false);
        Play.Step(4);
        arrow.Show(true);
        Play.Step(60);
        Assert.Equal((true, 1f), (image.Enabled, image.Color.A));
    }
}
