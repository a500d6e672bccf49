namespace Tessary.Master;

[Table]
public partial struct SpiritSerifMst
{
    public int SPIRIT_SERIF_ID;
    public uint NAME;
    public int SPIRIT_SERIF_TYPE;
    public uint PARAM;
    public uint SERIF;
    public uint crc32;
}
