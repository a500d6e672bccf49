/*
 * Ties a figure for story scenes to the CharacterMst row it stands for.
 */
namespace Tessary.Master;

[Table]
public partial struct AdvCharacterMst
{
    [Key] public int ADV_CHARACTER_ID;
    [Note] public uint NAME;
    [Unused] public int CATEGORY;
    [Row<CharacterMst>] public int CHARACTER_ID;
    [Code] public uint FILE_NAME; // figure for story scenes
    public uint crc32;
}
