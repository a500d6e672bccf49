/*
 * Holds bought diamonds per platform, which is text here, not a number.
 */
namespace Tessary.Connect;

public struct UserDiamondPayInfo
{
    public string UserId;
    public string Platform;
    public int Pay;
}
