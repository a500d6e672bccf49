using Tessary.UI;
using static Tessary.Data.ResponseMessage;

namespace Vantrel.Server.Players;

/// <summary>What a player may be called.</summary>
static class HandleName
{
    /// <exception cref="Refusal">The player is to choose another name.</exception>
    public static void Check(string name, MasterRules rules)
    {
        var words = rules.All<NgwordMst>();
        if (string.IsNullOrWhiteSpace(name) || name.Length > UIConst.UserNameMaxLength || name.Any(char.IsControl)
            || words.Any(word => word.NGWORDValue(words) is { } text
                && name.Contains(text, StringComparison.OrdinalIgnoreCase)))
            throw new Refusal("この名前は使えません。|Please choose another name.", MSG_CMD.CMD_RETURN);
    }
}
