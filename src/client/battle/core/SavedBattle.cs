using Tessary.Battle.Log;

namespace Tessary;

/// <summary>The battle that the device has kept.</summary>
/// <param name="MagicNumber">The server's stamp of the quest or arena battle that it belongs to.</param>
/// <param name="StartTime">In UTC.</param>
public readonly record struct SavedBattle(BattleSave.Status Status, int QuestId, int MagicNumber, DateTime StartTime)
{
    const int QuestBegin = 100, ArenaBegin = 200, ArenaEnd = 300;

    public bool IsQuest => Status == BattleSave.Status.None || (int)Status is >= QuestBegin and < ArenaBegin;
    public bool IsArena => (int)Status is >= ArenaBegin and < ArenaEnd;
}
