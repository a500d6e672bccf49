/*
 * Compiles short stories with StoryScript and reads the bytes back through
 * PelamScenarioBinaryReader, the way a player of the file would. Begin opens one record and leaves
 * its values to the test, while Rest runs through the remaining records and keeps just their
 * commands. The shared book gives the names in the stories their ids and texts. One test builds
 * its file by hand, and others cut a file short or give faulty text.
 */
using Ovrane.Pelam;
using Vantrel.Content.Stories;
using static Ovrane.Pelam.ScenarioCommand;

namespace Vantrel.Tests;

public class StoryScriptTests
{
    static readonly StoryBook book = new("bg hills 7 hills\nface glad 2 glad\ncast ren 101 1: レン | Ren", "book.story");

    [Theory]
    [InlineData("ja", "レン", "はい。")]
    [InlineData("en", "Ren", "Yes.")]
    [InlineData("fr", "レン", "はい。")]
    public void TheGameReadsMessagesInItsLanguageAndFallbacksBeyondARecord(string language, string name, string text)
    {
        var reader = Read("bg hills\nren glad: はい。 | Yes.", language);
        Assert.Equal(BG, Begin(reader));
        // The record holds a single value, 7. The second read goes beyond its limit and gets the
        // fallback 9 instead of eating into the next record.
        Assert.Equal((7, 9), (reader.GetInt32Value(9), reader.GetInt32Value(9)));
        Assert.Equal(TEXT_MAIN, Begin(reader));
        var (speaker, message) = reader.GetMessageInfo();
        Assert.Equal((name, text), (reader.GetStringFromPool(speaker), reader.GetStringFromPool(message)));
        Assert.Equal((PelamSendMsg.Step, 0.1f, 101),
            (reader.GetEnumValue<PelamSendMsg>(), reader.GetFloatValue(), reader.GetInt32Value()));
        Assert.Equal([RUN, END], Rest(reader));
    }

    [Fact]
    public void WhatTakesTimeIsWaitedForUnlessItsLineGoesOn() =>
        Assert.Equal([BG, ILLUST_BASE, SCREEN_FADE, RUN, WAIT, END],
            Rest(Read("bg hills\nenter ren &\nfade in\nwait 1")));

    [Fact]
    public void AFileOfOneLanguageHasItsRecordsRightBehindItsHead()
    {
        const int Texts = 48, Message = 1;
        // Eight words of head and four of records make 12 * 4 = 48 bytes, where the texts begin.
        // Text 0 is the empty string, which puts "Yes." at 1. EOD carries no length.
        int[] words = [0, 0, 0, 0, 0, 0, Texts, 0, (int)TEXT_MAIN, 1, Message, (int)EOD];
        var reader = new PelamScenarioBinaryReader([.. words.SelectMany(BitConverter.GetBytes), .. "\0Yes.\0"u8]);
        Assert.Equal(TEXT_MAIN, Begin(reader));
        var (speaker, message) = reader.GetMessageInfo();
        Assert.Equal(("", "Yes."), (reader.GetStringFromPool(speaker), reader.GetStringFromPool(message)));
        Assert.Empty(Rest(reader));
    }

    [Fact]
    public void AFileThatIsCutOffAnywhereJustEnds()
    {
        var file = StoryScript.Compile("bg hills\nfade in", "a.story", book);
        // Four is the count of the whole file: BG, SCREEN_FADE, RUN and END. A cut inside a head,
        // record or text must neither throw nor keep Rest going forever.
        for (var length = 0; length < file.Length; length++)
            Assert.InRange(Rest(new(file[..length])).Count, 0, 4);
    }

    [Theory]
    [InlineData("bg hills\nmio: a | b", "a.story(2): the book has no cast \"mio\"")]
    [InlineData(": a", "a.story(1): expected a Japanese text")]
    [InlineData(": え？ a | b", "a.story(1): a wide space stands after ！ and ？")]
    [InlineData("dance", "a.story(1): expected a command")]
    [InlineData("fade in tme=1", "a.story(1): \"tme\" means nothing here")]
    [InlineData("jump far\nwait 1", "a.story(1): there is no point \"far\"")]
    [InlineData("walk ren", "a.story(1): no doll or effect \"ren\"")]
    public void MistakesAreToldWithTheirLine(string text, string expected) =>
        Assert.StartsWith(expected, Assert.Throws<ContentException>(() => Read(text)).Message);

    static PelamScenarioBinaryReader Read(string story, string language = "ja") =>
        new(StoryScript.Compile(story, "a.story", book)) { LanguageCode = language };

    static ScenarioCommand Begin(PelamScenarioBinaryReader reader)
    {
        // Must come first: Rest leaves the values of a record unread, and ending the limit is what
        // moves the reader on to the next command.
        reader.EndReadLimit();
        var code = (ScenarioCommand)reader.GetCommand();
        if (code != EOD) reader.StartReadLimit(reader.GetInt32Value());
        return code;
    }

    static List<ScenarioCommand> Rest(PelamScenarioBinaryReader reader)
    {
        var codes = new List<ScenarioCommand>();
        while (Begin(reader) is not EOD and var code) codes.Add(code);
        return codes;
    }
}
