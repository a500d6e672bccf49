/*
 * Trophy row that carries an id and a note.
 */
namespace Tessary.Master;

[Table]
public partial struct TrophyMst
{
    [Key] public int TROPHY_ID;
    [Note] public uint NAME;
    public uint crc32;
}
