/*
 * Checks how the settings read their saved text and write it back. Each theory parses a text into
 * a fresh setting and compares what GetString writes, so defaults, skipped parts and limits show
 * in one string.
 */
namespace Vantrel.Tests;

public class SettingTests
{
    const string BattleDefaults = "2:1-3:1-8:1-9:1-10:1-11:1-16:1-17:1-21:1";

    /// <summary>
    /// Known keys keep their position and new ones are appended, so 20 follows 21. In the last case
    /// the minus of -1 splits the text, leaving "5:" and "1", and these parts are dropped like
    /// "1:2:3". IsLoaded is false just for the empty text.
    /// </summary>
    [Theory]
    [InlineData("", BattleDefaults, false)]
    [InlineData("nonsense", BattleDefaults, true)]
    [InlineData("20:2-22:1", BattleDefaults + "-20:2-22:1", true)]
    [InlineData("3:0-5:-1-1:2:3", "2:1-3:0-8:1-9:1-10:1-11:1-16:1-17:1-21:1", true)]
    public void BattleSettingsReadTheirText(string text, string written, bool isLoaded)
    {
        var setting = new BattleSetting();
        setting.ParseString(text);

        Assert.Equal((written, isLoaded), (setting.GetString(), setting.IsLoaded));
    }

    /// <summary>
    /// Volume 150 is cut to 100, while "abc", the unknown key 9 and the lone 3 change nothing.
    /// Unlike battle settings, a third part is ignored and 2:40:7 still sets 40.
    /// </summary>
    [Theory]
    [InlineData("", "0:90-1:90-2:90-3:90", false)]
    [InlineData("1:150-2:abc-0:5-9:5-3", "0:5-1:100-2:90-3:90", true)]
    [InlineData("2:40:7", "0:90-1:90-2:40-3:90", true)]
    public void SoundSettingsReadTheirText(string text, string written, bool isLoaded)
    {
        var setting = new SoundSetting();
        setting.ParseString(text);

        Assert.Equal((written, isLoaded), (setting.GetString(), setting.IsLoaded));
    }

    /// <summary>
    /// An unreadable number becomes 0, and a last field without brackets is written as empty.
    /// </summary>
    [Theory]
    [InlineData("5:0:12:0:[3,9]:[1,4]", "5:0:12:0:[3,9]:[1,4]")]
    [InlineData("5:x:12:0:[3,9]:7:8", "5:0:12:0:[3,9]:")]
    public void MenuSettingsReadTheirText(string text, string written)
    {
        var setting = new MenuSetting();
        setting.ParseString(text);

        Assert.Equal(written, setting.GetString());
    }

    [Fact]
    public void CopiesShareTheValuesUntilOneStartsOver()
    {
        var setting = new BattleSetting();
        // Copying the setting copies a reference to its values, so writes show on both sides until
        // Init gives the copy values of its own.
        var copy = setting;
        copy.SetValue(ConfigBattleType.CameraVibration, 2);
        Assert.Equal(2, setting.GetValue(ConfigBattleType.CameraVibration));

        copy.Init();
        Assert.Equal(2, setting.GetValue(ConfigBattleType.CameraVibration));
    }
}
