using System.Security.Cryptography;

namespace Vantrel.Server.Players;

/// <summary>
/// Moves accounts between devices. The transfer id is the account's own; the password works until the account has
/// signed on from its new device, so that a lost reply costs nobody the account.
/// </summary>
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

    public static void Close(Player player) => player.Transfer.Value.RegisterPassword =
        player.Transfer.Value.DeviceId = player.Account.Value.RegisterPass = "";

    public static void Move(Player player, string device)
    {
        player.Account.Value.DeviceID = player.Transfer.Value.DeviceId = device;
        player.ClearMarks();
    }

    /// <summary>The account has arrived on the device to which it was moved.</summary>
    public static void Arrive(Player player)
    {
        if (player.Transfer.Value.DeviceId == player.Account.Value.DeviceID) Close(player);
    }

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
