namespace Tessary.Connect;

public struct UserQuestStartInfo
{
    /// <summary>The server's stamp of the current quest.</summary>
    public int QuestStartTime;
}
