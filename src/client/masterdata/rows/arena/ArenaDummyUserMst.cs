/*
 * Gives a practice opponent its trophies and its BLUE and RED numbers; ArenaDummyDeckMst points
 * here for the decks.
 */
namespace Tessary.Master;

/// <summary>Opponents for practice.</summary>
[Table]
public partial struct ArenaDummyUserMst
{
    [Key] public int DUMMY_USER_ID;
    [Unused] public int HANDLE_NAME;
    [Number] public int BLUE;
    [Number] public int RED;
    [Number] public int TROPHY;
    public uint crc32;
}
