/*
 * Checks how texts reach the player: messages by id, master cells in two languages, and
 * explanations whose placeholders are filled from process lists. The current language decides
 * which half of a text is returned, and the tests switch it midway to see both from the same rows.
 */
using Ovrane.Localization;
using static Tessary.Util.UiMsgUtil;

namespace Vantrel.Tests;

public class UiMsgUtilTests : RulesTest
{
    [Fact]
    public void TextsComeInThePlayersLanguage()
    {
        Tables.Add(sheet =>
            new UiMsgMst { UI_MSG_ID = 10002000, PRIMARY = sheet.Text("はい"), SECONDARY = sheet.Text("Yes") }).Load();

        Assert.Equal("はい", GetUiMsg(UiMsg.MSG_CMN_YES));
        LanguageManager.Instance.ChangeCurrent(Language.en);
        Assert.Equal("Yes", GetUiMsg(10002000));
        // A message without a row gives an empty text rather than an error.
        Assert.Equal("", GetUiMsg(UiMsg.MSG_CMN_NO));
    }

    /// <summary>
    /// A bar parts Japanese from English; a cell without one serves both languages.
    /// </summary>
    [Theory]
    [InlineData("大時計|The Great Clock", "大時計", "The Great Clock")]
    [InlineData("大時計", "大時計", "大時計")]
    public void ACellMayHoldBothLanguages(string cell, string japanese, string english)
    {
        Tables.Add(sheet => new QuestMst { QUEST_ID = 1, NAME = sheet.Text(cell) }).Load();
        var quests = MasterUtil.GetQuestMstAccessor();

        Assert.Equal(japanese, quests.GetRow(0).NAMEValue(quests));
        LanguageManager.Instance.ChangeCurrent(Language.en);
        Assert.Equal(english, quests.GetRow(0).NAMEValue(quests));
    }

    [Fact]
    public void NumberedTextsBearTheirId()
    {
        var messages = Enum.GetValues<UiMsg>();
        Assert.Equal(1381, messages.Length);
        // Numbered names end in eight characters after the last underscore, the last a digit. That
        // number must equal the enum value, as it is the id looked up in the table. The fixed
        // counts make a lost or added message show.
        var numbered = messages.Where(message =>
            message.ToString().Split('_')[^1].Length == 8 && char.IsDigit(message.ToString()[^1])).ToArray();
        Assert.Equal(1194, numbered.Length);
        Assert.All(numbered, message => Assert.EndsWith($"_{(int)message}", message.ToString()));
    }

    /// <summary>
    /// A quote reads entry:parameter:format, both counted from 1. Format 0 divides by 100, so 1:2:0
    /// on 7001:150:2500 gives 25, and format 1 takes the number as it is. With eleven numbers after
    /// the id the first is the probability and is not counted, so 1:1:0 finds 10 and shows 0.
    /// Unreadable quotes use up no placeholder, and a quote past the last entry leaves its
    /// placeholder standing.
    /// </summary>
    [Theory]
    [InlineData("Attack +{0}%", "1:2:0", "7001:150:2500", "Attack +25%")]
    [InlineData("Attack +{0}%", "1:1:1", "7001:150:2500", "Attack +150%")]
    [InlineData("{0}", "1:1:0", "7001:5000:10:20:30:40:50:60:70:80:90:100", "0")]
    [InlineData("{0}", "1:2:1", "7001:5000:10:20:30:40:50:60:70:80:90:100", "20")]
    [InlineData("{1} and {0}", "2:1:1,x:1:1,,1:1:1", "7001:5@7002:6", "5 and 6")]
    [InlineData("{0}", "3:1:1", "7001:5@7002:6", "{0}")]
    [InlineData("{0}", "", "7001:5", "{0}")]
    public void ExplanationsQuoteTheProcessList(string explain, string quote, string process, string filled)
    {
        Assert.Equal(filled, GetSubstitutProcessExplain(ProcessType.PassiveSkill, explain, quote, process));
        // This process type is not substituted, so the text comes back untouched.
        Assert.Equal(explain, GetSubstitutProcessExplain(ProcessType.Skill, explain, quote, process));
    }

    /// <summary>
    /// The number shown is the old one, 2000 / 100 = 20; green only marks that the next level
    /// differs. A change from 100 to 150 in the unquoted first parameter does not count, but a
    /// missing second quote does.
    /// </summary>
    [Theory]
    [InlineData("1:2:0", "7001:100:3000", "<color=green>20</color>")]
    [InlineData("1:2:0", "7001:150:2000", "20")]
    [InlineData("", "7001:100:2000", "<color=green>20</color>")]
    [InlineData(null, "7001:100:2000", "<color=green>20</color>")]
    public void WhatALevelChangesIsGreen(string? quote2, string process2, string filled) =>
        Assert.Equal(filled,
            GetSubstitutProcessExplainForLvUp(ProcessType.ArkLv, "{0}", "1:2:0", quote2, "7001:100:2000", process2));
}
