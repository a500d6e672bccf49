/*
 * Checks the helpers of CommonUtil: flags packed into text, the features and stories that depend
 * on them, experience, line breaks, times and ciphers. Tests that need master data add rows to
 * Tables and call Load before the first lookup; what the player has is set in Store. The theories
 * list border cases next to ordinary ones.
 */
using System.Text;

namespace Vantrel.Tests;

public class CommonUtilTests : RulesTest
{
    /// <summary>
    /// A hex digit holds four flags, and flag n adds 8 &gt;&gt; (n % 4) to digit n / 4. Flags 0 and
    /// 5 thus give 8 and 4, written "84". Order and repeats in the list make no difference.
    /// </summary>
    [Theory]
    [InlineData("84", new[] { 0, 5 })]
    [InlineData("1", new[] { 3 })]
    [InlineData("08", new[] { 4 })]
    [InlineData("F", new[] { 3, 0, 1, 2, 1 })]
    public void FlagsAreDigitsWithTheHighestBitFirst(string text, int[] flags)
    {
        Assert.Equal(text, CommonUtil.FlagEncryptor(flags));
        // Reading gives the flags sorted and without repeats, and takes lower case letters too.
        Assert.Equal(flags.Order().Distinct(), CommonUtil.FlagDecryptor(text.ToLowerInvariant())!);
    }

    /// <summary>
    /// A flag past the end lengthens the text: 5 belongs to the second digit, so a 0 goes in front
    /// of its 4. Flag 1 turns 8 into 8 + 4, written as a small c, while digits that are not touched
    /// keep their case.
    /// </summary>
    [Theory]
    [InlineData("", 5, "04")]
    [InlineData("8", 1, "c")]
    [InlineData("8F", 9, "8F4")]
    public void OneMoreFlagIsWritten(string text, int flag, string written)
    {
        // A flag beyond the end of the text counts as not set.
        Assert.False(CommonUtil.CheckDecryptor(text, flag));
        Assert.Equal(written, CommonUtil.WriteDecrypter(text, flag));
        Assert.True(CommonUtil.CheckDecryptor(written, flag));
    }

    [Fact]
    public void PiecesThatAreNoNumbersReadAs0()
    {
        // An unreadable piece keeps its place as 0, so the pieces after it do not move up.
        Assert.Equal([1, 0, 3], CommonUtil.SplitParamString("1,x,3", ',')!);
        Assert.Null(CommonUtil.SplitParamString("", ','));
    }

    [Fact]
    public void FeaturesOpenWithTheirSwitch()
    {
        Tables.Add(
            sheet => new FunctionMst { FUNCTION_ID = 1, SWITCH_NEED = sheet.Text("11") },
            sheet => new FunctionMst { FUNCTION_ID = 2, SWITCH_NEED = sheet.Text("12") },
            sheet => new FunctionMst { FUNCTION_ID = 3, SWITCH_NEED = sheet.Text("abc") },
            _ => new FunctionMst { FUNCTION_ID = 4 });
        Tables.Add(
            _ => new SwitchMst { SWITCH_ID = 11, SWITCH_TYPE = 2, SWITCH_INDEX = 5 },
            _ => new SwitchMst { SWITCH_ID = 12, SWITCH_TYPE = 2, SWITCH_INDEX = 4 }).Load();
        // "04" sets flag 5, so switch 11 is on and switch 12, at index 4, is off.
        Store.UserSwitchTypeInfoList[2] = new() { SwitchType = 2, SwitchInfo = "04" };

        // Feature 3 stays shut because its switch is no number. Feature 4 names no switch and
        // feature 5 has no row, and both count as open.
        Assert.Equal([1, 4, 5], Enumerable.Range(1, 5).Where(CommonUtil.CheckFunctionAchived));
    }

    [Fact]
    public void SkippingIsOfferedForStoriesSeenBefore()
    {
        // The way leads from the quest over its phase group to the adventure, whose SWITCH_COMP
        // tells whether the story was seen. Quest 2 has another phase type and an adventure
        // without a switch.
        Tables.Add(_ => new QuestMst { QUEST_ID = 1, QUEST_PHASE_GROUP_ID = 10 },
            _ => new QuestMst { QUEST_ID = 2, QUEST_PHASE_GROUP_ID = 20 });
        Tables.Add<Tessary.Master.QuestPhaseMst>(
            _ => new() { QUEST_PHASE_GROUP_ID = 10, PHASE_NO = 1, PHASE_TYPE = 1, ADVENTURE_ID = 5 },
            _ => new() { QUEST_PHASE_GROUP_ID = 20, PHASE_NO = 1, PHASE_TYPE = 2, ADVENTURE_ID = 6 });
        Tables.Add(
            sheet => new AdventureMst { ADVENTURE_ID = 5, SWITCH_COMP = sheet.Text("11") },
            _ => new AdventureMst { ADVENTURE_ID = 6 });
        Tables.Add(_ => new SwitchMst { SWITCH_ID = 11, SWITCH_TYPE = 2, SWITCH_INDEX = 5 }).Load();

        Assert.False(CommonUtil.IsShowStorySkipDialog(1));
        Store.UserSwitchTypeInfoList[2] = new() { SwitchType = 2, SwitchInfo = "04" };
        Assert.True(CommonUtil.IsShowStorySkipDialog(1));
        Assert.False(CommonUtil.IsShowStorySkipDialog(2));
        // The player's setting wins even for a story seen before.
        Store.ScenarioSetting.SetValue(ConfigScenarioType.StorySkipNotShow, true);
        Assert.False(CommonUtil.IsShowStorySkipDialog(1));
    }

    [Fact]
    public void ExperienceAddsUpOverLevels()
    {
        Tables.Add(
            _ => new TeamLvMst { LV = 3, EXP = 100 }, _ => new TeamLvMst { LV = 4, EXP = 200 },
            _ => new TeamLvMst { LV = 5, EXP = 400 }).Load();

        // The later state comes first. Level 3 lacks 100 - 50, level 4 adds 200 and level 5 has 20
        // so far, 270 in all; the 400 of level 5 is not used.
        Assert.Equal(
            270, CommonUtil.GetDeltaExp(new UserTeamInfo { Lv = 5, Exp = 20 }, new UserTeamInfo { Lv = 3, Exp = 50 }));
        // Within one level it is the plain difference, which may be negative.
        Assert.Equal(-30, CommonUtil.GetDeltaExp(3, 3, 20, 50));
    }

    /// <summary>
    /// Lines hold three characters. Tags stay in place uncounted, and a br tag becomes a break that
    /// starts the count again. A line must not begin with a closing mark, so う moves down together
    /// with 。」 after it. When there are only such marks, the break falls behind the first.
    /// </summary>
    [Theory]
    [InlineData("abcdefgh", "abc\ndef\ngh")]
    [InlineData("ab<b>cdef</b>gh", "ab<b>c\ndef</b>\ngh")]
    [InlineData("ab<br>cdefg", "ab\ncde\nfg")]
    [InlineData("あいう。」えおかき", "あい\nう。」\nえおか\nき")]
    [InlineData("。。。。", "。\n。。。")]
    [InlineData("abc", "abc")]
    [InlineData("", "")]
    public void LongLinesAreBrokenWithoutCountingTags(string text, string broken) =>
        Assert.Equal(broken, CommonUtil.GetInsertBreakMsgByLength(text, 3));

    [Fact]
    public void ShufflingKeepsTheListAndItsElements()
    {
        var list = Enumerable.Range(0, 20).ToList();
        var shuffled = CommonUtil.ShuffleList(list);

        Assert.Equal(Enumerable.Range(0, 20), list);
        // With twenty elements, a fair shuffle practically never returns the order it was given.
        Assert.NotEqual(list, shuffled);
        Assert.Equal(list, shuffled.Order());
    }

    [Fact]
    public void TimesCountFrom1970()
    {
        // Parts of a second are cut off, not rounded: 1.9 s counts as 1.
        Assert.Equal(1, CommonUtil.DateTimeToUnixTime(new DateTime(1970, 1, 1, 0, 0, 1, 900)));
        Assert.Equal(new DateTime(1970, 1, 2), CommonUtil.UnixTimeToDateTime(86400));
        Assert.Equal("1970/01/01 00:00:00", CommonUtil.UnixTimeToDateTimeString(0));
        Assert.Equal(86400, CommonUtil.DateTimeStringToUnixTime("1970-01-02 00:00:00"));
        // Text that is no date gives 0 instead of an exception.
        Assert.Equal(0, CommonUtil.DateTimeStringToUnixTime("tomorrow"));
    }

    /// <summary>
    /// Minutes carry over into hours, so 90 become 1 hour 30. Whole days are dropped, which leaves
    /// 1 of 25 hours, and when nothing remains the result is null.
    /// </summary>
    [Theory]
    [InlineData(0, 90, 5, "1時間30分5秒")]
    [InlineData(25, 0, 0, "1時間")]
    [InlineData(0, 0, 0, null)]
    public void DurationsLeaveOutWhatIs0(int hours, int minutes, int seconds, string? text) =>
        Assert.Equal(text, CommonUtil.TimeSpanString(hours, minutes, seconds));

    /// <summary>
    /// The reset is the first listed hour strictly after the last time: 12:00 leads to 20:00, and
    /// 21:30 to 4:00 the next day. It has happened once now reaches that very moment; a minute
    /// earlier it has not.
    /// </summary>
    [Theory]
    [InlineData("2030-01-01 12:00", "2030-01-01 19:59", new[] { 4, 12, 20 }, "2030-01-01 20:00", false)]
    [InlineData("2030-01-01 21:30", "2030-01-02 04:00", new[] { 4, 12, 20 }, "2030-01-02 04:00", true)]
    [InlineData("2030-01-01 05:00", "2030-01-02 04:59", new[] { 5 }, "2030-01-02 05:00", false)]
    public void TheDayStartsOverAtItsHours(string last, string now, int[] hours, string reset, bool isReset)
    {
        var result = CommonUtil.IsReset(DateTime.Parse(now), DateTime.Parse(last), hours);

        Assert.Equal((isReset, DateTime.Parse(reset)), (result.IsReset, result.ResetDate));
    }

    /// <summary>
    /// The rate is the screen's height over width against 1280 / 720: 2340 / 1080 is 2.1667, and
    /// divided by 1.7778 that gives 1.21875.
    /// </summary>
    [Theory]
    [InlineData(720, 1280, 1)]
    [InlineData(1080, 2340, 1.21875)]
    public void TallScreensAreMeasuredAgainstTheInterface(int width, int height, float rate)
    {
        Screen.SetResolution(width, height);

        Assert.Equal(rate, CommonUtil.GetAspectRate(), 5);
    }

    /// <summary>
    /// Alpha is left out, and 0.5 * 255 = 127.5 is cut to 127, which is 7F.
    /// </summary>
    [Fact]
    public void ColoursAreWrittenForAddresses() =>
        Assert.Equal(("FFFFFF", "7F0000"),
            (CommonUtil.ColorToUrlColor(Color.White), CommonUtil.ColorToUrlColor(new(0.5f, 0, 0))));

    [Fact]
    public void TheCipherGivesTheKnownBlock()
    {
        // Key, block and vector have 32 bytes each. AES has blocks of 16 bytes only, so it cannot
        // stand in for this Rijndael.
        var key = Convert.FromHexString("2b7e151628aed2a6abf7158809cf4f3c762e7160f38b4da56a784d9045190cfe");
        var plain = Convert.FromHexString("3243f6a8885a308d313198a2e03707344a4093822299f31d0082efa98ec4e6c8");
        var block = plain.ToArray();
        new Rijndael(key).EncryptCbc(block, new byte[32]);
        Assert.Equal("A49406115DFB30A40418AAFA4869B7C6A886FF31602A7DD19C889DC64F7E4E7A", Convert.ToHexString(block));
    }

    [Fact]
    public void CipheredTextsComeBackWithTheirPadding()
    {
        const string key = "0123456789abcdef0123456789abcdef";
        const string vector = "fedcba9876543210fedcba9876543210";
        var plain = Encoding.UTF8.GetBytes("forty bytes of text, eight over a block.");
        var ciphered = CommonUtil.Encryptor(plain, key, vector);

        Assert.Equal(64, ciphered.Length);
        // The 40 bytes are filled up with zeros to two blocks of 32, and deciphering leaves those
        // 24 zeros in place. Callers have to know where their data ends.
        Assert.Equal([.. plain, .. new byte[24]], CommonUtil.Decryptor(ciphered, key, vector));
    }
}
