namespace Tessary.Battle.Constants;

public enum TerrainEffectType
{
    /// <summary>No terrain, only the quest's time limit.</summary>
    LimitTime = -2,
    None = 0,
    Cold, Hot, Heat, Water, Poison, Seal, Curse, Stray,
}
