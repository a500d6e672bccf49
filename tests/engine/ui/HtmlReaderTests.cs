/*
 * Checks how HTML becomes a flat row of blocks with kind, depth, marker, text and picture source.
 * Read turns the blocks into one line for comparison; the other tests look at languages and links
 * directly.
 */
namespace Vantrel.Tests;

public class HtmlReaderTests
{
    /// <summary>
    /// Each level of depth adds one '&gt;' after the kind. Marker, text and source follow without a
    /// gap, so a picture shows only its source.
    /// </summary>
    static string Read(string html) =>
        string.Join(" | ", HtmlReader.Read(html, new Color32(0, 0, 255)).Select(static block =>
            $"{block.Kind}{new string('>', block.Depth)} {block.Marker}{block.Text}{block.Source}"));

    [Theory]
    [InlineData("<html><head><title>x</title><style>p {}</style></head><h1>A</h1><h3>B</h3>c<p>d</html>",
        "Heading A | Subheading B | Text c | Text d")]
    [InlineData("<p>  one\n two<br> three </p><p> </p>", "Text one two\nthree")]
    [InlineData(
        "<p>a <b>b</b> <font color=red>c</font><span style='margin:0; color:#102030'>d</span><font color='\"'>e</font>",
        "Text a <b>b</b> <color=red>c</color><color=#102030>d</color>e")]
    [InlineData("<b>a<p>b</b>c", "Text <b>a | Text <b>b</b>c")]
    [InlineData("<ul><li>a<li><p>b</p><p>c</p></li></ul><ol><li>d</li><li>e</li></ol>f",
        "Item> •a | Item> •b | Item> c | Item> 1.d | Item> 2.e | Text f")]
    [InlineData("<!-- <p>x</p> --><img src=\"a>b.png\"><hr><script>if (a < b) c('<p>')</script>d",
        "Picture a>b.png | Rule  | Text d")]
    [InlineData("a &amp; &lt;b&gt;&nbsp;c", "Text a & <\u0001b>\u00a0c")]
    [InlineData("a < b <i", "Text a <\u0001 b <\u0001i")]
    [InlineData("<script>never ends", "")]
    public void SimplePagesAreRead(string html, string expected) => Assert.Equal(expected, Read(html));

    /// <summary>
    /// Text without a language takes that of the page, so あ is left out for "en", while the
    /// unmarked picture 絵 stays. A language the page doesn't have, such as "de", gets everything.
    /// </summary>
    [Theory]
    [InlineData("ja", "絵 旗 あ")]
    [InlineData("en", "絵 flag a b c")]
    [InlineData("de", "絵 旗 flag あ a b c")]
    public void APageInTwoLanguagesShowsTheReaders(string language, string shown) => Assert.Equal(shown,
        string.Join(' ', HtmlReader.Read(
            "<html lang=ja><img src=絵><p lang=ja><img src=旗></p><img lang=en src=flag><p>あ</p><div lang=en><h2>a</h2><p>b</p></div><p lang='en'>c</p></html>",
            default, language).Select(static block => block.Text + block.Source)));

    [Fact]
    public void LinksKnowTheirCharacters()
    {
        var blocks = HtmlReader.Read(
            "<p>ab <a href='x?a&amp;b'>c<b>d</b></a> <a name=y>e</a></p><a href=z><img src=p><p>f</p></a>", default);
        // Start and length count shown characters: "ab " is 3 long and "cd" 2, without the bold
        // tags. An anchor without href makes no link.
        Assert.Equal([new WebLink(3, 2, "x?a&b")], blocks[0].Links);
        // A link around several blocks is repeated in each, with length 0 on the picture.
        Assert.Equal([new WebLink(0, 0, "z")], blocks[1].Links);
        Assert.Equal([new WebLink(0, 1, "z")], blocks[2].Links);
    }
}
