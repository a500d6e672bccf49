namespace Tessary.Master;

[Table]
public partial struct AiMst
{
    public int AI_ID;
    public uint NAME;
    public uint PARAMETERS; // handed to the script as it is
    public uint crc32;
}
