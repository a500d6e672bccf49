/*
 * Checks that preferences survive a restart and a damaged, missing or unwritable file. Calling
 * Engine.Start again stands for the next run of the program, so what is read after it must come
 * from disk. The tests change the files in the persistent folder directly to bring about each
 * failure. The last test covers Browser.Open.
 */
using Vantrel.Platform;

namespace Vantrel.Tests.Platform;

public class PreferencesTests : EngineTest
{
    [Fact]
    public void ValuesOutliveTheProgramOnceSaved()
    {
        Preferences.Set("name", "竜");
        Preferences.Set("count", 3);
        Preferences.Set("scroll", 0.1f);
        Preferences.Set("whole", 2f);
        Preferences.Set("gone", 1);
        Preferences.Remove("gone");
        // Quit saves by itself, so "late", set after it and never saved, must be missing in the
        // next run.
        Engine.Quit();
        Preferences.Set("late", 1);
        Engine.Start();

        Assert.Equal(("竜", 3, 0.1f, 2f),
            (Preferences.GetText("name"), Preferences.GetInt("count"), Preferences.GetFloat("scroll"),
                Preferences.GetFloat("whole")));
        Assert.False(Preferences.Has("gone") || Preferences.Has("late"));
        // A value of another type counts as missing, so the fallback comes back.
        Assert.Equal(("-", 5), (Preferences.GetText("count", "-"), Preferences.GetInt("name", 5)));
    }

    /// <summary>
    /// Nothing at all, a cut-off object, a wrong root, a number beyond the range of a double, and a
    /// value of an unsupported kind.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("{\"a\":")]
    [InlineData("[1]")]
    [InlineData("{\"a\":1e999}")]
    [InlineData("{\"a\":[]}")]
    public void ADamagedFileCountsAsEmpty(string text)
    {
        File.WriteAllText(Path.Combine(Folders.Persistent, "preferences.json"), text);
        Assert.Equal(1, Preferences.GetInt("a", 1));
        Preferences.Set("a", 2);
        Preferences.Save();
        Engine.Start();
        Assert.Equal(2, Preferences.GetInt("a"));
    }

    [Fact]
    public void WhatTheDiskRefusedIsWrittenLater()
    {
        // Saving goes through this .new file, so a folder of the same name makes it fail. The
        // value must stay marked as unsaved, or the second Save would have nothing to write.
        var inTheWay = Path.Combine(Folders.Persistent, "preferences.json.new");
        Directory.CreateDirectory(inTheWay);
        Preferences.Set("id", 7);
        Assert.False(Preferences.Save());
        Directory.Delete(inTheWay);
        Assert.True(Preferences.Save());
        Engine.Start();
        Assert.Equal(7, Preferences.GetInt("id"));
    }

    [Fact]
    public void ADamagedFileGivesWayToItsBackup()
    {
        Preferences.Set("id", 7);
        Preferences.Save();
        File.WriteAllText(Path.Combine(Folders.Persistent, "preferences.json"), "?");
        Engine.Start();
        Assert.Equal(7, Preferences.GetInt("id"));
        // The unreadable file is kept under another name instead of being overwritten.
        Assert.Equal("?", File.ReadAllText(Path.Combine(Folders.Persistent, "preferences.json.damaged")));
    }

    [Fact]
    public void ALostFileComesBackFromItsBackup()
    {
        Preferences.Set("id", 7);
        Preferences.Save();
        // The first round loses the file and reads the backup; the second loses the backup, so by
        // then the main file must have been written again.
        for (var i = 0; i < 2; i++)
        {
            File.Delete(Path.Combine(Folders.Persistent, i == 0 ? "preferences.json" : "preferences.json.backup"));
            Engine.Start();
            Assert.Equal(7, Preferences.GetInt("id"));
            Preferences.Save();
        }
    }

    [Theory]
    [InlineData("https://page.example/a?b=1", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("calc.exe", false)]
    public void TheBrowserOpensWebPagesOnly(string address, bool opens)
    {
        Assert.Equal(opens, Browser.Open(address));
        // Machine.Pages records the pages that were opened, so a refused address must leave it
        // empty.
        Assert.Equal(opens ? 1 : 0, Machine.Pages.Count);
    }
}
