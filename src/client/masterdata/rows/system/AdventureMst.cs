namespace Tessary.Master;

[Table]
public partial struct AdventureMst
{
    public int ADVENTURE_ID;
    public uint NAME;
    public int AB_ID;
    public uint FILE_NAME; // scenario, in archive AB_ID
    public uint PARAM; // handed to the scenario as it is
    public int RETURN_SCENE;
    public uint SWITCH_COMP; // switch list
    public uint crc32;
}
