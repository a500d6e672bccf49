using Vantrel.Platform;

namespace Tessary.Data;

/// <summary>
/// Which of their belongings the player has looked at, kept on this device. The server counts how often each was
/// gained: new is what has come since.
/// </summary>
public static class SeenBelongings
{
    public static bool IsNew(CmnItemType type, int id, int gains)
    {
        var seen = Preferences.GetInt(Key(type, id));
        // Who knows a material knows what more of it looks like.
        return type == CmnItemType.CmnItemTypeItemMaterial ? seen == 0 && gains > 0 : gains > seen;
    }

    public static void See(CmnItemType type, int id, int gains)
    {
        Preferences.Set(Key(type, id), gains);
        DataManager.Instance.OnEdited();
    }

    static string Key(CmnItemType type, int id) => $"Seen {DataManager.Instance.UserInfo.UserID} {(int)type}:{id}";
}
