using Tessary.Data;

namespace Tessary.Connect;

/// <summary>What the quest messages ask of the player data store's battle side.</summary>
public interface IBattleStore
{
    IBattleDataInfo BattleDataInfo { get; }

    /// <summary>Makes a friend, or one of the players on offer, the support of the next battle.</summary>
    void SetRainforceFriendData(int id);

    void SetRainforceNpcData(int id);
}
