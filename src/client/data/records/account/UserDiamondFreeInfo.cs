/*
 * Holds earned and granted diamonds side by side, without a platform.
 */
namespace Tessary.Connect;

public struct UserDiamondFreeInfo
{
    public string UserId;
    public int Free;
    public int Give;
}
