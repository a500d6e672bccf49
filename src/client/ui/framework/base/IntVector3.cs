/*
 * Carries three integers that stay writable in place; the two-argument Set leaves z as it was.
 */
namespace Tessary.UI.Base;

public struct IntVector3(int x, int y, int z)
{
    public int x = x, y = y, z = z;

    public void Set(int x, int y)
    {
        this.x = x;
        this.y = y;
    }

    public void Set(int x, int y, int z)
    {
        this.x = x;
        this.y = y;
        this.z = z;
    }
}
