namespace Tessary.Master;

[Table]
public partial struct AdvCharacterMst
{
    public int ADV_CHARACTER_ID;
    public uint NAME;
    public int CATEGORY;
    public int CHARACTER_ID;
    public uint FILE_NAME; // figure for story scenes
    public uint crc32;
}
