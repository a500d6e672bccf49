namespace Tessary.Connect;

public struct UserQuestStartInfo
{
    /// <summary>The server's stamp of the current quest.</summary>
    public int QuestStartTime;

    /// <summary>How many continues the player has paid for on it.</summary>
    public int ContinueCnt;
}
