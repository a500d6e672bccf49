/*
 * Names an ark and the stones used on it, as text.
 */
namespace Tessary.Data;

public struct OpeArk
{
    public string ArkId;
    public string UseStone;
}
