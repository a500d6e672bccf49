using System.Text;
using Vantrel.Content.Stories;

namespace Vantrel.Tests;

public class StoryScriptTests
{
    [Fact]
    public void LinesBecomeRecordsWithBothLanguages()
    {
        var file = StoryScript.Compile("cast ren 101 レン | Ren\nbg 7\nren: はい。 | Yes.\n", "a.story");
        int Word(int at) => BitConverter.ToInt32(file, at);
        string Text(int offset)
        {
            var from = 24 + Word(24 + 8) + offset;
            return Encoding.UTF8.GetString(file, from, Array.IndexOf(file, (byte)0, from) - from);
        }

        Assert.Equal((1, 24, 2), (Word(4), Word(8), Word(12)));
        Assert.Equal("ja\0\0en\0\0", Encoding.ASCII.GetString(file, 16, 8));
        Assert.Equal(4, Word(24 + 4));
        Assert.Equal([1, 1, 7], Enumerable.Range(0, 3).Select(i => Word(40 + i * 4)));
        Assert.Equal((3, 4), (Word(52), Word(56)));
        Assert.Equal(["レン", "はい。", "Ren", "Yes."], Enumerable.Range(0, 4).Select(i => Text(Word(60 + i * 4))));
        Assert.Equal((0, 0, 101), (Word(76), Word(80), Word(84)));
        // Run, end, and the mark that no count follows.
        Assert.Equal([34, 0, 35, 0, 32767], Enumerable.Range(0, 5).Select(i => Word(88 + i * 4)));
    }

    [Theory]
    [InlineData("bg 1\nmio: a | b", "a.story(2): nobody is named \"mio\"")]
    [InlineData(": a", "a.story(1): expected a Japanese text")]
    [InlineData("dance", "a.story(1): expected a command")]
    public void MistakesAreToldWithTheirLine(string text, string expected) =>
        Assert.StartsWith(expected,
            Assert.Throws<ContentException>(() => StoryScript.Compile(text, "a.story")).Message);
}
