namespace Tessary.Master;

[Table]
public partial struct ProcessOpeTypeMst
{
    public int PROCESS_OPE_TYPE;
    public uint NAME;
    public uint crc32;
}
