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
}
