/*
 * Checks how readings (ruby) are cut out of a text and set above it, and how vertical text is
 * turned. The constructor wires a viewer with a body label, a root and a hidden ruby template.
 * ParseRuby returns the text without ruby tags and leaves what it found in rubyInfos; Setup goes
 * on to make the labels that Readings collects.
 */
namespace Vantrel.Tests;

public class TextViewerTests : ScreenTest
{
    readonly UITextViewer viewer;
    readonly Label body;
    readonly UIRect root;

    public TextViewerTests()
    {
        root = Put<Image>("root", Canvas.Owner, width: 300, height: 300).Owner.Rect;
        body = Put<Label>("body", root.Owner, width: 300, height: 300);
        body.FontSize = 30;
        var ruby = Put<Label>("ruby", Canvas.Owner, width: 50, height: 20);
        ruby.Owner.Active = false;
        viewer = root.Owner.Add<UITextViewer>().Fill(("bodyText", body), ("rootRect", root), ("rubyTemplate", ruby));
    }

    /// <summary>
    /// The first child of the root is the body, so the readings start after it.
    /// </summary>
    List<Label> Readings => [.. root.Children.Skip(1).Select(static child => child.Owner.Get<Label>()!)];

    /// <summary>
    /// Start and length count characters as shown: colour and bold tags count nothing, &lt;br&gt;
    /// counts one, so "c" after "a&lt;br&gt;" starts at 2. An empty reading is dropped, and tags
    /// without a partner stay in the text.
    /// </summary>
    [Theory]
    [InlineData("[ruby=かんじ]漢字[/ruby]です", "漢字です", "かんじ 0 2")]
    [InlineData("<color=red>赤</color>[ruby=あお]青[/ruby]", "<color=red>赤</color>青", "あお 1 1")]
    [InlineData("a[ruby=<b>x</b>]bc[/ruby]d[ruby=y]e[/ruby]", "abcde", "<b>x</b> 1 2, y 4 1")]
    [InlineData("[ruby=]漢字[/ruby]と[ruby=い]<b>意</b>[/ruby][ruby=み]味[/ruby]", "漢字と<b>意</b>味", "い 3 1, み 4 1")]
    [InlineData("a<br>[ruby=b]c[/ruby]", "a<br>c", "b 2 1")]
    [InlineData("a[/ruby][ruby=b]c", "a[/ruby][ruby=b]c", "")]
    [InlineData("a[ruby=b", "a[ruby=b", "")]
    public void ReadingsAreTakenOut(string text, string left, string readings)
    {
        Assert.Equal(left, viewer.ParseRuby(text));
        var found = viewer.rubyInfos.Select(static ruby => $"{ruby.Text} {ruby.StartIndex} {ruby.Length}");
        Assert.Equal(readings, string.Join(", ", found));
    }

    [Fact]
    public void ReadingsStandAboveTheirCharacters()
    {
        // This text has one reading more than the next, so the count of two below shows that no
        // old label stays.
        viewer.Setup("道の[ruby=かざぐるま]風車[/ruby]と[ruby=き]木[/ruby]<br>一二三四五六七[ruby=はちきゅう]八九十一[/ruby]");
        viewer.Setup("道の[ruby=かざぐるま]風車[/ruby]と[ruby=き]木[/ruby]", FontAsset.Default);
        Play.Step();
        var wide = Readings[^2];
        var one = Readings[^1];
        Assert.Equal(2, Readings.Count);
        Assert.Equal((FontAsset.Default, FontAsset.Default), (body.Font, one.Font));
        // A reading over several characters is spread across them, one over a single character is
        // centred.
        Assert.Equal((TextAlignment.BottomFlush, TextAlignment.BottomCenter), (wide.Alignment, one.Alignment));
        // Characters 2 and 3 are the two under the first reading, whose middle must be theirs.
        var above = body.Characters[2..4];
        Assert.Equal((above[0].TopLeft.X + above[1].TopRight.X) / 2, wide.Transform.LocalPosition.X, 1);
        Assert.Equal(above[0].Baseline + 35, wide.Transform.LocalPosition.Y, 1);
    }

    [Fact]
    public void VerticalTextStandsUpright()
    {
        viewer.Fill(("isVertical", true));
        viewer.Setup("あーい");
        // Whatever rebuilds the text must not lay it down again.
        body.Color = Color.Red;
        Play.Step();
        Vector3 PlaceOf(int vertex) => body.Transform.ToWorld(body.Vertices[vertex].Position);
        // A character has four vertices, and the step from its first to its second points up.
        Vector3 UpOf(int character) => Vector3.Normalize(PlaceOf(character * 4 + 1) - PlaceOf(character * 4));
        Assert.Equal(1, UpOf(0).Y, 3);
        // The long-vowel mark lies on its side, its top towards the right, while the character
        // before it stands upright.
        Assert.Equal(1, UpOf(1).X, 3);
        Assert.True(PlaceOf(8).Y < PlaceOf(0).Y);
    }
}
