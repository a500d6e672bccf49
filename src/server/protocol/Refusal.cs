using Ovrane.Localization;
using static Tessary.Data.ResponseMessage;

namespace Vantrel.Server.Protocol;

/// <summary>
/// A request that is not carried out. The player reads why, and the game goes on as the command says.
/// </summary>
public sealed class Refusal(string message, MSG_CMD command = MSG_CMD.CMD_MESSAGE) : Exception(message)
{
    public MSG_CMD Command { get; } = command;

    /// <summary>The same, after which the player stays where they are.</summary>
    public Refusal Returning() => new(Message, MSG_CMD.CMD_RETURN);

    public static Refusal Unknown => new("データが見つかりません。|There is no such thing.");

    public static Refusal TooFew => new("所持数が足りません。|You don't have enough.");

    public static Refusal SoldOut => new("売り切れました。|It is sold out.");

    public static Refusal Owned => new Refusal(
        "同じ装備はひとつしか持てません。|You can have only one of each piece of equipment.").Returning();

    public static Refusal NotNow => new("今は実行できません。|That isn't possible now.");

    /// <summary>An event, a shop or a draw went while the player looked at it.</summary>
    public static Refusal Over => new Refusal("すでに終了しました。|This has ended.").Returning();

    /// <param name="folder">Where whatever is left of the player lies.</param>
    public static Refusal DamagedIn(string folder) => new(
        $"プレイヤーのファイルが壊れていて、\nひとつ前の状態も読み込めません。\n{Bilingual.Escape(folder)}"
            + "|Your player's file is damaged, and\nno former state can be read. Folder:\n"
            + Bilingual.Escape(folder), MSG_CMD.CMD_TITLE);

    public static Refusal SetBack => new(
        "プレイヤーのファイルが壊れていたので、ひとつ前の状態から続けます。|Your player's file was damaged. You go on from its former state.",
        MSG_CMD.CMD_RETRY);

    public static Refusal SignOn => new("もう一度ログインしてください。|Please sign on again.", MSG_CMD.CMD_TITLE);
}
