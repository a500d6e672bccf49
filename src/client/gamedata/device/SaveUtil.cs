using Ovrane.Localization;
using Vantrel.Platform;

namespace Tessary.Util;

/// <summary>Keeps the player's identity, world and settings on the device.</summary>
public sealed class SaveUtil : Singleton<SaveUtil>
{
    const string UserId = "UserId";
    const string DeviceId = "DeviceId";
    const string HandleName = "HandleName";
    const string FriendId = "FriendId";
    const string LangId = "LangId";
    const string WorldID = "WorldID";
    const string Sound = "Sound";
    const string Battle = "Battle";
    const string Graphic = "Graphic";
    const string Menu = "Menu";
    const string Scenario = "Scenario";

    static DataManager Store => DataManager.Instance;

    /// <summary>Each server knows the player by another identity. Empty for the program's own.</summary>
    public static string Server { get; set; } = "";

    /// <summary>False when the disk doesn't take it: the way to the account would be lost with the program.</summary>
    public static bool KeepUser()
    {
        SaveUser();
        return Preferences.Save();
    }

    public static void SaveUser()
    {
        Preferences.Set(There(UserId), Store.UserInfo.UserID);
        Preferences.Set(DeviceId, PlatformUtil.GetDeviceId());
        Preferences.Set(There(HandleName), Store.UserInfo.HandleName);
        Preferences.Set(There(FriendId), Store.UserInfo.FriendID);
        SaveLanguage(LanguageManager.Instance.CurrentLang);
    }

    /// <summary>Before servers were told apart, the identity lay where the own server's is kept now.</summary>
    public static void AdoptUser()
    {
        if (Preferences.Has(There(UserId))) return;
        foreach (var key in (string[])[UserId, HandleName, FriendId])
        {
            if (!Preferences.Has(key)) continue;
            Preferences.Set(There(key), Preferences.GetText(key));
            Preferences.Remove(key);
        }
    }

    /// <summary>Counts from the next start of the game.</summary>
    public static void SaveLanguage(Language language) => Preferences.Set(LangId, (int)language);

    public static void LoadUser()
    {
        var user = Store.UserInfo;
        user.UserID = Preferences.GetText(There(UserId));
        user.DeviceID = Preferences.GetText(DeviceId);
        user.FriendID = Preferences.GetText(There(FriendId));
        user.HandleName = Preferences.GetText(There(HandleName));
        LanguageManager.Instance.ChangeCurrent((Language)Preferences.GetInt(LangId, (int)Language.ja));
        if (int.TryParse(user.UserID, CultureInfo.InvariantCulture, out var id)) user.UserIDInt = id;
        else user.UserID = "";
    }

    public static void SaveInfo() => Preferences.Set(WorldID, Store.WorldID);

    public static void LoadInfo() => Store.WorldID = Preferences.GetInt(WorldID);

    public static void SaveConfig()
    {
        Preferences.Set(Sound, Store.SoundSetting.GetString());
        Preferences.Set(Battle, Store.BattleSetting.GetString());
        Preferences.Set(Graphic, Store.GraphicSetting.GetString());
        Preferences.Set(Menu, Store.MenuSetting.GetString());
        Preferences.Set(Scenario, Store.ScenarioSetting.GetString());
    }

    public static void LoadConfig()
    {
        Store.SoundSetting.ParseString(Preferences.GetText(Sound));
        Store.BattleSetting.ParseString(Preferences.GetText(Battle));
        Store.GraphicSetting.ParseString(Preferences.GetText(Graphic));
        Store.MenuSetting.ParseString(Preferences.GetText(Menu));
        Store.ScenarioSetting.ParseString(Preferences.GetText(Scenario));
    }

    /// <summary>Brings everything saved so far to the disk.</summary>
    public static void Save() => Preferences.Save();

    static string There(string key) => Server.Length == 0 ? key : $"{key}@{Server}";
}
