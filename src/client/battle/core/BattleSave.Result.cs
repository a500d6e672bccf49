namespace Tessary.Battle.Log;

public partial class BattleSave
{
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
