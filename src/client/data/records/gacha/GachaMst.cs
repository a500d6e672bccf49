/*
 * Describes a gacha; its type is a plain int, not GachaType.
 */
namespace Tessary.Connect;

public struct GachaMst
{
    public int GachaId;
    public string Name;
    public int GachaType;
    public int Disporder;
    public int BannerId;
    public string Caption;
}
