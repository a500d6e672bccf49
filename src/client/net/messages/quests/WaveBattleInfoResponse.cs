/*
 * Hands the received wave rows to BattleDataInfo and supplies the parser for the treasure texts
 * inside them, which T_WAVE_BATTLE_INFO uses for its treasure columns.
 */
using System.Globalization;
using Tessary.Constants;
using Tessary.Data;

namespace Tessary.Connect;

public sealed class WaveBattleInfoResponse : RowsResponse<T_WAVE_BATTLE_INFO, WaveBattleInfo>
{
    public override void Receive()
    {
        foreach (var row in Rows)
            DataManager.Instance.BattleDataInfo.SetWaveBattleInfo(row);
    }

    /// <summary>Type, id, amount and, if need be, rarity; an empty text stands for no treasure.</summary>
    public static DropTreasureInfo ParseDropItemInfo(string text)
    {
        var treasure = new DropTreasureInfo();
        if (text.Length == 0) return treasure;
        var parts = text.Split(UtilityConst.Colon);
        // Type, id and amount are required: 2:15 throws, while 2:15:3 passes and gets rarity 0.
        if (parts.Length < 3) throw new WireFormatException("not a treasure");
        treasure.Set(Number(0), Number(1), Number(2), parts.Length > 3 ? Number(3) : 0);
        return treasure;

        // Throws from int.Parse if the part is no number or overflows an int.
        int Number(int i) => int.Parse(parts[i], CultureInfo.InvariantCulture);
    }
}
