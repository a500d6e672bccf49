namespace Tessary.UI.Base;

public struct IntVector3(int x, int y, int z)
{
    public int x = x, y = y, z = z;

    public void Set(int x, int y) => (this.x, this.y) = (x, y);

    public void Set(int x, int y, int z) => (this.x, this.y, this.z) = (x, y, z);
}
