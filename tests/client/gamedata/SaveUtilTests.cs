/*
 * Checks what SaveUtil writes to the preferences and reads back: the user, the world, the settings
 * and the language. A test changes the Store, saves, and calls Load, which throws the data in
 * memory away first, so what is then found comes from storage or from defaults. The server address
 * is static and part of what decides which user is found.
 */
using Ovrane.Localization;
using Vantrel.Platform;

namespace Vantrel.Tests;

public class SaveUtilTests : RulesTest
{
    static void Load()
    {
        // Without this the old values would still be in memory and the checks would pass even if
        // nothing had been loaded.
        DataManager.Destroy();
        SaveUtil.LoadUser();
        SaveUtil.LoadInfo();
        SaveUtil.LoadConfig();
    }

    [Fact]
    public void EverythingComesBackAfterARestart()
    {
        Store.UserInfo.UserID = "4711";
        Store.UserInfo.HandleName = "勇者";
        Store.UserInfo.FriendID = "88";
        Store.WorldID = 3;
        Store.SoundSetting.bgmVolume = 20;
        Store.BattleSetting.SetValue(ConfigBattleType.CameraVibration, 2);
        Store.GraphicSetting.SetValue(ConfigGraphicType.LowFrameRate, true);
        Store.MenuSetting.impBookmarkId = "[12]";
        Store.ScenarioSetting.SetValue(ConfigScenarioType.StorySkip, true);
        LanguageManager.Instance.ChangeCurrent(Language.en);
        SaveUtil.SaveUser();
        SaveUtil.SaveInfo();
        SaveUtil.SaveConfig();
        SaveUtil.Save();
        // The test sets no device id itself, so it notes the one in use after saving and expects
        // the same after the restart.
        var device = Store.UserInfo.DeviceID;

        // Stands for the restart of the app. The language manager is made anew before Load,
        // because loading has to put the saved language into it.
        Engine.Start();
        LanguageManager.CreateInstance(new SceneObject("Application"), Tables);
        Load();

        var user = Store.UserInfo;
        // UserIDInt was not set above; 4711 shows that it follows from the text of UserID.
        Assert.Equal(("4711", 4711, "勇者", "88", device),
            (user.UserID, user.UserIDInt, user.HandleName, user.FriendID, user.DeviceID));
        Assert.Equal((3, Language.en), (Store.WorldID, LanguageManager.Instance.CurrentLang));
        Assert.Equal((20, true), (Store.SoundSetting.bgmVolume, Store.SoundSetting.IsLoaded));
        Assert.Equal(2, Store.BattleSetting.GetValue(ConfigBattleType.CameraVibration));
        Assert.True(Store.GraphicSetting.GetBoolValue(ConfigGraphicType.LowFrameRate));
        Assert.Equal("[12]", Store.MenuSetting.impBookmarkId);
        Assert.True(Store.ScenarioSetting.GetBoolValue(ConfigScenarioType.StorySkip));
    }

    [Fact]
    public void EachServerKnowsThePlayerByAnotherIdentity()
    {
        // Server outlives the test, so it is set back even when an assertion fails.
        try
        {
            Store.UserInfo.UserID = "1";
            SaveUtil.KeepUser();
            SaveUtil.Server = "https://elsewhere/";
            Load();
            // Nothing was kept under this address yet, so the user of the first server must not
            // appear here.
            Assert.Equal("", Store.UserInfo.UserID);
            Store.UserInfo.UserID = "2";
            SaveUtil.KeepUser();

            SaveUtil.Server = "";
            Load();
            // Going back finds the first user unchanged, although another was kept in between.
            Assert.Equal("1", Store.UserInfo.UserID);
            SaveUtil.Server = "https://elsewhere/";
            Load();
            Assert.Equal("2", Store.UserInfo.UserID);
        }
        finally
        {
            SaveUtil.Server = "";
        }
    }

    [Fact]
    public void TheFirstStartFindsNothing()
    {
        // English is chosen first, so that Japanese after Load proves a return to the default.
        LanguageManager.Instance.ChangeCurrent(Language.en);
        Load();

        Assert.Equal(
            ("", "", "", 0), (Store.UserInfo.UserID, Store.UserInfo.DeviceID, Store.UserInfo.FriendID, Store.WorldID));
        Assert.Equal(Language.ja, LanguageManager.Instance.CurrentLang);
        // IsLoaded stays false when nothing was saved, which tells defaults from stored settings.
        Assert.False(Store.SoundSetting.IsLoaded || Store.BattleSetting.IsLoaded);
        Assert.Equal("0:2-1:0-2:1-3:0-4:0", Store.GraphicSetting.GetString());
    }

    [Fact]
    public void AUserIdThatIsNoNumberIsForgotten()
    {
        Preferences.Set("UserId", "abc");
        // The stored text has to parse as a number, otherwise the id is dropped and the player
        // counts as unknown.
        Load();

        Assert.Equal("", Store.UserInfo.UserID);
    }

    [Fact]
    public void TheDeviceKeepsItsId()
    {
        DataManager.Destroy();
        // Asked right after the data is destroyed, the device id is an empty text and not an
        // error.
        Assert.Equal("", PlatformUtil.GetDeviceId());

        Store.UserInfo.DeviceID = "phone";
        Assert.Equal("phone", PlatformUtil.GetDeviceId());

        Store.UserInfo.DeviceID = "";
        // With no id stored, one is made and written back to UserInfo; the device token is the
        // same value.
        var made = PlatformUtil.GetDeviceId();
        Assert.NotEqual("", made);
        Assert.Equal((made, made), (Store.UserInfo.DeviceID, PlatformUtil.GetDeviceToken()));
    }
}
