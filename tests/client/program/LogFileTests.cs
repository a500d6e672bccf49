/*
 * Writes to a log in the test's own folder and reads it back to check what is masked, how large
 * the file grows and what becomes of the previous run's log.
 */
using Vantrel.Platform;
using Vantrel.Program;

namespace Vantrel.Tests;

public class LogFileTests : EngineTest
{
    readonly LogFile log;

    public LogFileTests() => log = LogFile.TryOpen(Folders.Persistent)!;

    string Text
    {
        get
        {
            // The log still holds the file open for writing, so the reader must allow that sharing
            // or it could not open it.
            using var reader = new StreamReader(
                new FileStream(log.FullPath, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
            return reader.ReadToEnd();
        }
    }

    [Fact]
    public void WhatOpensAnAccountOrNamesTheUserStaysOut()
    {
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        log.Write($"{home}/a: device {Guid.NewGuid()}, token {new string('A', 32)}, transfer 123456789012, player 1");
        // A home path of one character or none is left as it is, since replacing it would garble
        // other text. The short player number stays readable.
        Assert.Equal($"{(home.Length > 1 ? "~" : home)}/a: device …, token …, transfer …, player 1", Text.TrimEnd());
    }

    [Fact]
    public void ItStaysSmallAndStillTellsTheEnd()
    {
        // This offers over a million characters, far above the limit. The last words must still
        // get in, cut short themselves.
        for (var i = 0; i < 10000; i++) log.Write($"{i} {new string('x', 100)}");
        log.WriteLastWords("the end" + new string('x', 1_000_000));
        Assert.StartsWith("0 x", Text);
        Assert.Contains("the end", Text);
        Assert.InRange(Text.Length, 200_000, 300_000);
    }

    [Fact]
    public void TheRunBeforeIsKept()
    {
        log.Write("first");
        using var next = LogFile.TryOpen(Folders.Persistent);
        Assert.Equal("first", File.ReadAllText(Path.Combine(Folders.Persistent, "log.before.txt")).TrimEnd());
        // The second log has taken over the same path, so the text read there is now empty.
        Assert.Equal("", Text);
    }

    public override void Dispose()
    {
        log.Dispose();
        base.Dispose();
    }
}
