/*
 * Pairs item text with marks for short and not held.
 */
namespace Tessary.Data;

public struct CmnItemParam
{
    public string ItemInfo;
    public bool IsShort;
    public bool IsNotHolder;
}
