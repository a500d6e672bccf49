using Tessary.Master;

namespace Tessary.Battle;

/// <summary>What the player owns against a terrain.</summary>
/// <param name="Cancelling">Makes it harmless; then no other counts.</param>
/// <param name="ForTime">Each gives so many seconds more under water.</param>
public sealed record TerrainItems(UIItemData? Cancelling, UIItemData? Softening, UIItemData[] ForTime, int[] Seconds)
{
    public static readonly TerrainItems None = new(null, null, [], []);

    public static TerrainItems Against(TerrainEffectMst row)
    {
        if (BattleUtils.HasItem(row.DISABLE_INFOValue()) is { } cancelling)
            return None with { Cancelling = cancelling };
        List<UIItemData> items = [];
        List<int> seconds = [];
        if (row.TERRAIN_TYPE == (int)TerrainEffectType.Water)
            foreach (var (type, id, param) in BattleConstants.terrainEffItemInfos)
            {
                if (BattleUtils.HasItem(type, id) is not { } item) continue;
                items.Add(item);
                seconds.Add(param);
            }
        return new(null, BattleUtils.HasItem(row.REDUCE_INFOValue()), [.. items], [.. seconds]);
    }
}
