namespace Tessary.Master;

[Table]
public partial struct GachaMst
{
    public int GACHA_ID;
    public uint NAME;
    public int GACHA_TYPE;
    public int DISPORDER;
    public int BANNER_ID;
    public uint CAPTION;
    public uint crc32;
}
