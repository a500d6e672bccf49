namespace Vantrel.Server.Players;

/// <summary>Where the player stands with another one.</summary>
public struct Friendship
{
    public enum States
    {
        Friends = 1,
        /// <summary>The player has asked.</summary>
        Asked = 2,
        /// <summary>The other one has asked.</summary>
        WasAsked = 3,
    }

    public int FriendId;
    public States State;
    public bool IsFavorite;
}
