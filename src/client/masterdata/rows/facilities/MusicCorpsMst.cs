/*
 * Musician drawn as a story character with two motions.
 */
namespace Tessary.Master;

[Table]
public partial struct MusicCorpsMst
{
    [Key] public int MUSIC_CORPS_ID;
    [Text] public uint NAME;
    [Row<AdvCharacterMst>] public int ADV_CHARACTER_ID;
    [Code] public uint MOTION_NORM;
    [Code] public uint MOTION_PLAY;
    /// <summary>
    /// Takes two numbers, not the three of the ark offsets in ArkMst.
    /// </summary>
    [Position(2)] public uint POSITION;
    [Switches] public uint SWITCH_NEED;
    public uint crc32;
}
