namespace Tessary.Battle.Log;

public partial class BattleSave
{
    /// <summary>How far the saved battle had come. Quests are below 200, the arena above.</summary>
    public enum Status
    {
        None = 0,
        Expired = 1,
        QuestStart = 100,
        QuestNext = 101,
        QuestWin = 110,
        QuestLose = 111,
        ArenaStart = 200,
        ArenaWin = 201,
        ArenaLose = 202,
    }

    /// <summary>What is to be done about the battle that the last run left unfinished.</summary>
    public enum Result
    {
        None = 0,
        Ok = 1,
        DataError = 2,
        VersionError = 3,
        /// <summary>It belongs to another run of the quest.</summary>
        MagicError = 4,
        /// <summary>Won in the arena, but reported too late.</summary>
        ArenaTimeout = 10,
        ArenaTaskKilled = 11,
        ArenaRequireLose = 12,
        ArenaRequireWin = 13,
    }
}
