/*
 * Names of the character types that CharacterMst and UnitDressMst refer to.
 */
namespace Tessary.Master;

[Table]
public partial struct CharacterTypeMst
{
    [Key] public int CHARACTER_TYPE;
    [Text] public uint NAME;
    public uint crc32;
}
