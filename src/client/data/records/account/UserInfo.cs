using Vantrel.Platform;

namespace Tessary.Data;

/// <summary>Who the player is to the server, and on which device.</summary>
public class UserInfo
{
    public enum LoginStatusTypes
    {
        None = 0,
        CreateNew = 1,
        LoginOK = 2,
        NotSupport = 3,
    }

    /// <summary>Seconds from 1970 to 2017-01-01 in Japan.</summary>
    const long NamesBegin = 1483196400;

    public string UserID;
    public int UserIDInt;
    public string HandleName;
    public string Platform;
    public string ContactID;
    public string FriendID;
    public string Model;
    public string OSVersion;
    public string DeviceID;
    public string DeviceToken;
    public string AppVersion;
    public string StartYMD;
    public string StartDate;
    public string HandleNameChgDate;
    /// <summary>Id and password that the player set to take the account to another device.</summary>
    public string RegisterID;
    public string RegisterPass;
    public string RegisterDate;
    public LoginStatusTypes LoginStatus;

    public UserInfo() => Init();

    public void Init()
    {
        UserID = HandleName = Platform = ContactID = FriendID = Model = OSVersion = DeviceID = DeviceToken = "";
        AppVersion = StartYMD = StartDate = HandleNameChgDate = RegisterID = RegisterPass = RegisterDate = "";
        LoginStatus = LoginStatusTypes.None;
    }

    /// <summary>Whether there is a finished account; forgets the id of one that is still being made.</summary>
    public bool IsValid()
    {
        if (LoginStatus == LoginStatusTypes.CreateNew) UserID = "";
        return !string.IsNullOrEmpty(UserID);
    }

    public void GenerateHandleName()
    {
        var digits = (new DateTimeOffset(Clock.UtcNow).ToUnixTimeSeconds() - NamesBegin).ToString("x");
        HandleName = "usr" + digits[Math.Max(0, digits.Length - 5)..];
    }
}
