namespace Tessary.Master;

[Table]
public partial struct ProcessTypeMst
{
    public int PROCESS_TYPE;
    public uint NAME;
    public int PROCESS_PRIORITY;
    public uint crc32;
}
