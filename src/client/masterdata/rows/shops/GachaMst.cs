/*
 * The gachas themselves, with their type, texts and optional banner; GachaDetailMst rows refer to
 * them.
 */
namespace Tessary.Master;

[Table]
public partial struct GachaMst
{
    [Key] public int GACHA_ID;
    [Text] public uint NAME;
    [Choice<GachaType>] public int GACHA_TYPE;
    [Number] public int DISPORDER;
    [Row<BannerMst>, OrNone] public int BANNER_ID;
    [Text] public uint CAPTION;
    public uint crc32;
}
