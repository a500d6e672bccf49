namespace Tessary.Master;

[Table]
public partial struct CharacterTypeMst
{
    public int CHARACTER_TYPE;
    public uint NAME;
    public uint crc32;
}
