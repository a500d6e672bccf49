using System.Security.Cryptography;

namespace Vantrel.Server.Players;

/// <summary>Moves accounts between devices. The transfer id is the account's own; the password works once.</summary>
static class Transfers
{
    const int IdDigits = 12, ShortestPassword = 8, LongestPassword = 12;
    const string Hidden = "********";

    public static void GiveId(Player player) =>
        player.Account.Value.RegisterID = player.Transfer.Value.RegisterId =
            RandomNumberGenerator.GetString("0123456789", IdDigits);

    public static void Open(Player player, string password)
    {
        if (password.Length is < ShortestPassword or > LongestPassword) throw Refusal.Unknown;
        player.Transfer.Value.RegisterPassword = Password.Protect(password);
        player.Account.Value.RegisterPass = Hidden;
    }

    public static void Close(Player player) =>
        player.Transfer.Value.RegisterPassword = player.Account.Value.RegisterPass = "";

    /// <exception cref="Refusal">No account has that id and password.</exception>
    public static Player Find(Exchange exchange, in OpeDevice asked)
    {
        var id = asked.RegisterId;
        var player = exchange.Players.All.FirstOrDefault(player => player.Transfer.Value.RegisterId == id);
        return player is not null && Password.IsRight(asked.RegisterPassword, player.Transfer.Value.RegisterPassword)
            ? player
            : throw new Refusal(
                "IDまたはパスワードが違います。|The ID or the password is wrong.", ResponseMessage.MSG_CMD.CMD_RETURN);
    }

    public static OpeDevice Describe(Player player) => new()
    {
        RegisterId = player.Transfer.Value.RegisterId,
        RegisterPassword = "",
        DeviceId = "",
        RegisterState = 1,
        UserId = player.Id,
        HandleName = player.Account.Value.HandleName,
        FriendId = player.FriendId,
    };
}
