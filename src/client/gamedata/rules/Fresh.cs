namespace Tessary.Rules;

/// <summary>What the player hasn't looked at yet, and what they have had already.</summary>
public static class Fresh
{
    /// <summary>A mail that nobody has opened.</summary>
    public static bool IsNew(in UserMailInfo mail) => mail.Readymd == 0;

    /// <summary>Goods, news and stories leave a flag once they are seen.</summary>
    public static bool IsNew(string? seen, int index) => !CommonUtil.CheckDecryptor(seen, index);

    /// <summary>The presents of a mail are taken.</summary>
    public static bool IsReceived(in UserMailInfo mail) => mail.ReceiveType >= UserMailInfo.Done;

    /// <summary>Missions and events leave a flag for each reward that was taken.</summary>
    public static bool IsReceived(string? taken, int index) => CommonUtil.CheckDecryptor(taken, index);
}
