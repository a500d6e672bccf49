/*
 * Saves a language to a folder of its own and checks that PlayerLanguage.Find reads it back from
 * there.
 */
using Ovrane.Localization;
using Tessary.Util;
using Vantrel.Platform;
using Vantrel.Program;

namespace Vantrel.Tests;

public class PlayerLanguageTests : EngineTest
{
    [Fact]
    public void WhatWasChosenOnceCountsUntilAnotherIsAskedFor()
    {
        var folder = Path.Combine(Folders.Temporary, "player");
        Folders.UseOwn(folder);
        foreach (var language in (Language[])[Language.ja, Language.en])
        {
            SaveUtil.SaveLanguage(language);
            Preferences.Save();
            Assert.Equal(language.ToString(), PlayerLanguage.Find(["--data", folder]));
        }
        // English was saved last, so "ja" can come from nothing but the argument, which outranks
        // the saved choice.
        Assert.Equal("ja", PlayerLanguage.Find(["--data", folder, "--language", "ja"]));
    }
}
