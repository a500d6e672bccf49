/*
 * Checks how text becomes lines, characters and vertices: line breaking, tags, sizes, alignment,
 * colours, outlines and the glyph fields behind the letters. Most tests go through Make, which
 * builds a label at once, and then read its Characters or Vertices; those that look at the
 * finished mesh call Draw and read Drawn. A visible letter has four vertices in a row, so taking
 * every fourth gives one colour a letter. After a change to a label's settings a test has to
 * rebuild, step or draw before it reads the result.
 */
namespace Vantrel.Tests;

public class TextTests : CanvasTest
{
    // Japanese characters of the default font are as wide as the font size.
    const float Size = 20;

    /// <summary>
    /// The label lies around the canvas's middle: at the usual width its edges are x -100 and 100,
    /// y -50 and 50. The rebuild comes last, after the text, size and alignment it works from, and
    /// lets callers read the characters without a step.
    /// </summary>
    Label Make(string text, float width = 200, TextAlignment alignment = TextAlignment.TopLeft)
    {
        var label = Put<Label>("label", Canvas, 0, 0, width, 100);
        label.Text = text;
        label.FontSize = Size;
        label.Alignment = alignment;
        label.RebuildNow();
        return label;
    }

    /// <summary>
    /// A line break counts as a character of the line it ends and is trimmed here. An empty last
    /// line has no characters and so doesn't show up; LinesEndWhereReadersExpect adds it for texts
    /// that end in a break.
    /// </summary>
    static string[] Lines(TextGraphic text) => text.Characters.ToArray()
        .GroupBy(c => c.Line).Select(line => string.Concat(line.Select(c => c.Character)).TrimEnd('\n')).ToArray();

    /// <summary>
    /// The width of 100 holds five Japanese characters. A full stop or small kana may not begin a
    /// line, nor an opening bracket end one, so a neighbour moves down with it: お goes along with 。
    /// in the second case. A Latin word is split only when it is longer than a whole line.
    /// </summary>
    [Theory]
    [InlineData("あいうえおかきくけこ", "あいうえお|かきくけこ")]
    [InlineData("あいうえお。かきく", "あいうえ|お。かきく")]
    [InlineData("あいうえちょっと", "あいうえ|ちょっと")]
    [InlineData("あいうえ「かきく」", "あいうえ|「かきく」")]
    [InlineData("あいうえ……かき", "あいうえ|……かき")]
    [InlineData("ああああああ！？", "あああああ|あ！？")]
    [InlineData("one two three", "one two |three")]
    [InlineData("魔獣 Lv.99 HP", "魔獣 |Lv.99 HP")]
    [InlineData("incomprehensibilities", "incompre|hensibiliti|es")]
    [InlineData("あい\nう\n", "あい|う|")]
    [InlineData("あいうえお　\nか", "あいうえお　|か")]
    public void LinesEndWhereReadersExpect(string text, string expected) =>
        Assert.Equal(expected.Split('|'), Lines(Make(text, 100)).Concat(text.EndsWith('\n') ? [""] : []));

    /// <summary>A line holds ten Japanese characters.</summary>
    [Theory]
    [InlineData("いろはにほへとちりぬる", "いろはにほへとち|りぬる")]
    [InlineData("いろはにほへとちりぬるを。", "いろはにほへとちりぬ|るを。")]
    [InlineData("ここから町へ行きますか？", "ここから町へ|行きますか？")]
    [InlineData("手紙はここへお届けします", "手紙はここへお届け|します")]
    [InlineData("いろはにほへとちょっと", "いろはにほへと|ちょっと")]
    [InlineData("いろはにほへとちり\nぬる", "いろはにほへとちり|ぬる")]
    [InlineData("いろはにほへとちりぬる\nを", "いろはにほへとち|りぬる|を")]
    [InlineData("いろはにほへ<size=40>とちりぬ</size>", "いろはにほへと|ちりぬ")]
    [InlineData("Umbrellas, and all of it", "Umbrellas, and |all of it")]
    [InlineData("A counterclockwise go", "A counterclockwise |go")]
    public void ALastLineIsNotLost(string text, string expected)
    {
        // Eleven characters would fill one line and leave one alone; instead the break comes
        // earlier, 8 and 3. The same holds before a line break in the text, while a を that stands
        // alone in its own paragraph stays so.
        var label = Make(text);
        Assert.Equal(expected.Split('|'), Lines(label));
        // Moving breaks must not push letters over the right edge at 100; the 0.1 is room for
        // rounding.
        Assert.All(label.Characters.ToArray(), character => Assert.InRange(character.TopRight.X, -100, 100.1f));
    }

    [Fact]
    public void HiddenTextsFindTheirLettersAgainWhenTheAtlasHasStartedOver()
    {
        var label = Make("あ");
        label.Owner.Active = false;
        var font = FontAsset.Default;
        var stamp = GlyphAtlas.Stamp;
        // Fills the atlas with other characters until it starts over, which shows in a new stamp.
        // The label is off meanwhile and can't follow.
        for (var letter = '一'; GlyphAtlas.Stamp == stamp; letter++)
            if (font.Has(letter)) GlyphAtlas.Add(font.Find(letter));
        label.Owner.Active = true;
        Step();
        // The glyph carries the new stamp only if the label has asked for it again after coming
        // back.
        Assert.Equal(GlyphAtlas.Stamp, font.Find('あ').AtlasStamp);
    }

    [Fact]
    public void JapaneseDotsStandInTheMiddle()
    {
        static float Middle(in TextCharacter c) => (c.BottomLeft.Y + c.TopRight.Y) / 2;
        var label = Make("H……か…");
        var capital = Middle(label.Characters[0]);
        // The two dots in a pair are lifted to the middle of a capital. The single one after か
        // stays lower, by more than 2 units.
        Assert.Equal(capital, Middle(label.Characters[1]), 0.5);
        Assert.Equal(capital, Middle(label.Characters[2]), 0.5);
        Assert.True(Middle(label.Characters[4]) < capital - 2);
    }

    /// <summary>Letters keep their side; a soft rim of some units lies around them.</summary>
    [Theory]
    [InlineData(TextAlignment.MiddleLeft, "あいうえおかきくけこ", 0, 100)]
    [InlineData(TextAlignment.MiddleRight, "あいうえおかきくけこ", 0, 100)]
    [InlineData(TextAlignment.MiddleRight, "あい", 60, 100)]
    public void ANarrowingLineStaysWithinItsRectangle(TextAlignment alignment, string text, float left, float right)
    {
        // Ten characters would need 200 units and are squeezed into 100. The two in the last case
        // fit with their 40, so they keep their width and begin at 60.
        var label = Make(text, 100, alignment);
        label.Wrap = false;
        label.Narrows = true;
        label.RebuildNow();
        var area = label.Owner.Rect.Rect;
        var places = label.Vertices.ToArray().Select(vertex => vertex.Position.X - area.XMin).ToArray();
        Assert.Equal(left, places.Min(), 4f);
        Assert.Equal(right, places.Max(), 4f);
    }

    [Fact]
    public void TagsStyleAndDontCount()
    {
        var label = Make("A<color=#ff000080>B</color><size=+20>A<br></size><b><i>D</i></b> <x>&lt;");
        // Known tags leave no characters, except that br becomes a line break. The unknown tag x
        // stays as it was written, and the escaped sign becomes a plain one.
        Assert.Equal("ABA\nD <x>&lt;", string.Concat(label.Characters.ToArray().Select(c => c.Character)));
        var colors = label.Vertices.ToArray().Where((_, i) => i % 4 == 0).Select(v => v.Color).ToArray();
        Assert.Equal([Color32.White, new Color32(255, 0, 0, 128), Color32.White], colors[..3]);
        var a = label.Characters[0];
        var b = label.Characters[1];
        var c = label.Characters[2];
        // +20 on a font size of 20 doubles the letter, and it still stands on the same baseline as
        // the small one.
        Assert.Equal(2 * (a.TopRight.Y - a.BottomLeft.Y), c.TopRight.Y - c.BottomLeft.Y, 1.0);
        Assert.Equal(a.Baseline, b.Baseline);
        Assert.False(label.Characters[3].IsVisible);
        Assert.Equal(1, label.Characters[4].Line);
    }

    /// <summary>
    /// A tag left open holds to the end of the text. Signed sizes count from the label's own size,
    /// not from the tag around them: inside 50% a +1 gives 21, not 11, and the letter after it is
    /// back at 20.
    /// </summary>
    [Theory]
    [InlineData("<size=30>あ</size>", 30)]
    [InlineData("<size=32.5>あ", 32.5)]
    [InlineData("<size=-3>あ", 17)]
    [InlineData("<size=70%>あ", 14)]
    [InlineData("<size=50%><size=+1>い</size></size>あ", 20 + 21)]
    public void Sizes(string text, float width) => Assert.Equal(width, Make(text).PreferredWidth, 2);

    [Fact]
    public void PlainTextShowsItsTags()
    {
        var text = Put<PlainText>("text", Canvas);
        text.Text = "<b>x";
        Assert.Equal(4, text.Characters.Length);
    }

    [Fact]
    public void LineHeightsFollowTheTag()
    {
        float Drop(string text)
        {
            var all = Make(text).Characters;
            return all[0].Baseline - all[^1].Baseline;
        }
        var usual = Drop("あ\nい");
        Assert.Equal(FontAsset.Default.LineHeight * Size, usual, 3);
        Assert.Equal(usual * 0.55f, Drop("あ<line-height=55%>\nい"), 3);
        // The height in force at a break decides the drop: the first break lies inside the tag and
        // takes 30, the second after its end and takes the usual height.
        Assert.Equal(30 + usual, Drop("あ<line-height=30><br></line-height>い<br>う"), 3);
    }

    [Fact]
    public void PreferredSizesAreThereAtOnceEvenOnTemplates()
    {
        // The object isn't live and no step is made, so the sizes have to be worked out when asked
        // for.
        var label = new SceneObject("template", rect: true, live: false).Add<Label>();
        label.Text = "あいうえお\nか";
        label.FontSize = Size;
        label.Owner.Rect.SizeDelta = new Vector2(60, 10);
        var line = FontAsset.Default.LineHeight * Size;
        // The preferred width is that of the longest line without wrapping, five letters or 100.
        // The height does follow the rectangle: at 60 three letters fit, which gives あいう, えお and
        // か.
        Assert.Equal((100, 3 * line), (label.PreferredWidth, label.PreferredHeight));
        Assert.Equal(60, label.MeasuredWidth, 3);
        label.Owner.Rect.SizeDelta = new Vector2(label.PreferredWidth, 10);
        Assert.Equal(2 * line, label.PreferredHeight);
    }

    [Theory]
    [InlineData(TextAlignment.TopLeft, -100, 1)]
    [InlineData(TextAlignment.TopRight, 60, 1)]
    [InlineData(TextAlignment.MiddleCenter, -20, 0)]
    [InlineData(TextAlignment.BottomLeft, -100, -1)]
    [InlineData(TextAlignment.BottomFlush, -100, -1)]
    public void Alignments(TextAlignment alignment, float left, int row)
    {
        var label = Make("口口", 200, alignment);
        var first = label.Characters[0];
        var last = label.Characters[1];
        // The ink begins a little inside the letter's own square, so left names the square's edge
        // and the margin is the rest. Two letters take 40, hence 60 on the right and -20 in the
        // middle.
        var margin = first.BottomLeft.X - left;
        Assert.InRange(margin, 0, 4);
        if (alignment == TextAlignment.BottomFlush) Assert.Equal(100 - margin, last.TopRight.X, 1);
        var middle = (first.BottomLeft.Y + first.TopRight.Y) / 2;
        // The middle of the line lies half a line height inside the top or bottom edge, or at 0
        // for the middle row.
        Assert.Equal(row * (50 - FontAsset.Default.LineHeight * Size / 2), middle, 0.1 * Size);
    }

    [Fact]
    public void CharactersCanBeMovedColouredAndHidden()
    {
        var label = Make("あ い\nう𠮷");
        // The last sign takes two chars and so two entries, which makes seven. Spaces and breaks
        // have entries too, but -1 for their first vertex.
        Assert.Equal(7, label.Characters.Length);
        Assert.Equal([0, -1, 4, -1, 8], label.Characters.ToArray().Take(5).Select(c => c.FirstVertex));
        Draw();
        var third = label.Characters[4].FirstVertex;
        label.Vertices[third].Position.X += 100;
        label.Vertices[third].Color.A = 7;
        label.PushVertices();
        Draw();
        Assert.Equal(7, Drawn[0].Mesh.Vertices[third].Color.A);

        label.VisibleLimit = 3;
        Draw();
        // The limit counts characters with the space among them: three of them are two visible
        // letters.
        Assert.Equal(2 * 4, Drawn[0].Mesh.VertexCount);
        label.VisibleLimit = 5;
        Draw();
        // Changing the limit keeps vertices edited by hand; only the rebuild below makes them
        // anew.
        Assert.Equal(7, Drawn[0].Mesh.Vertices[third].Color.A);
        label.RebuildNow();
        Assert.Equal(255, label.Vertices[third].Color.A);
    }

    [Fact]
    public void WhatNoFontHasShowsABoxAndIsToldOnce()
    {
        var told = new List<string>();
        Log.Written += (_, text) => told.Add(text);
        // The text ends in half a surrogate pair, which must not break the building. The sign no
        // font has stands there twice but is reported once.
        var label = Make("【★♪Ａ】\U000F0000\U000F0000\ud800");
        Assert.All(label.Characters[..6].ToArray(), character => Assert.True(character.IsVisible));
        Assert.Single(told, text => text.Contains("F0000"));
    }

    [Fact]
    public void OutlinesLieBelowAllLetters()
    {
        var label = Make("あい");
        var material = new Material(Shader.Get("Text"));
        material.Set(ShaderProperty.Id("_OutlineWidth"), 0.1f);
        material.Set(ShaderProperty.Id("_OutlineColor"), Color.Blue);
        label.Material = material;
        Make("plain").Color = Color.Red;
        Assert.Equal(1, Draw());
        var colors = Drawn[0].Mesh.Vertices.ToArray().Select(v => (Color)v.Color).Where((_, i) => i % 4 == 0).Take(5);
        // Both outlines come before both letters in the one mesh, so no letter's rim covers its
        // neighbour.
        Assert.Equal([Color.Blue, Color.Blue, Color.White, Color.White, Color.Red], colors);
    }

    [Fact]
    public void OnlyLettersOfAColourWithARimGetIt()
    {
        Color32 lost = new(1, 2, 3), rim = new(250, 251, 252);
        TextGraphic.Rims[lost] = rim;
        Make("あ<color=#010203>い");
        Draw();
        // The table is static and would colour the letters of other tests; the mesh is drawn by
        // now, so the entry can go before the check.
        TextGraphic.Rims.Remove(lost);
        Assert.Equal([rim, Color32.White, lost],
            Drawn[0].Mesh.Vertices.ToArray().Select(v => v.Color).Where((_, i) => i % 4 == 0));
    }

    [Fact]
    public void GradientsColourTheCorners()
    {
        var label = Make("あ<color=green>い");
        label.Gradient = new ColorGradient { TopLeft = Color.Red, BottomRight = Color.Blue };
        label.RebuildNow();
        // The corners run bottom left, top left, top right, bottom right, and those without a
        // colour of their own are white. The second letter, from vertex 4 on, keeps the colour of
        // its tag and takes no gradient.
        Assert.Equal([Color.White, Color.Red, Color.White, Color.Blue],
            label.Vertices[..4].ToArray().Select(v => (Color)v.Color));
        Assert.Equal(new Color32(0, 128, 0), label.Vertices[4].Color);
        label.UseGradient = false;
        label.RebuildNow();
        Assert.Equal(Color32.White, label.Vertices[1].Color);
    }

    [Fact]
    public void LetterFieldsAreHalfOnTheOutline()
    {
        var glyph = FontAsset.Default.Find('一');
        var box = GlyphField.BoxOf(glyph.Ink);
        var field = GlyphField.Draw(glyph);
        // One column of bytes down the middle of the field, which is stored row by row. The sign
        // is a single flat stroke, so the column crosses its upper edge.
        var column = Enumerable.Range(0, box.Height).Select(y => (int)field[y * box.Width + box.Width / 2]).ToArray();
        Assert.InRange(column.Max(), 140, 200);
        Assert.Equal(0, column[0], 16.0);
        // 128 lies where the shape begins.
        var top = -glyph.Ink.YMax * GlyphField.Em - box.Top;
        // Ink is measured upwards in ems and rows run downwards, hence the minus; top is the
        // distance from the field's first row to the stroke. Samples sit at the middle of their
        // rows, hence the 0.5: with top 8.3 the edge lies between rows 7 and 8. The 1 on either
        // side is for rounding.
        Assert.InRange(128, column[(int)(top - 0.5f)] - 1, column[(int)(top - 0.5f) + 1] + 1);
    }
}
