namespace Vantrel.Server.Players;

/// <summary>A part of what a player has, in the form of one table of the protocol.</summary>
public abstract class PlayerTable(string code)
{
    /// <summary>What the table is called in replies and in the player's file.</summary>
    public string Code { get; } = code;

    /// <summary>Kept, but never told to the game.</summary>
    public bool IsSecret { get; init; }

    public abstract JsonKeyValue Write();

    /// <exception cref="WireFormatException">A cell can't be read.</exception>
    public abstract void Read(JsonKeyValue table);
}
