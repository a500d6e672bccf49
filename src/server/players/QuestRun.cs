namespace Vantrel.Server.Players;

/// <summary>What the server needs to remember of a running quest besides its enemies.</summary>
public struct QuestRun
{
    /// <summary>The supporting player; 0 for none.</summary>
    public int SupportFriendId;
    /// <summary>How often the player went on after a defeat.</summary>
    public int ContinueCnt;
}
