namespace Tessary.Master;

[Table]
public partial struct AiMst
{
    [Key] public int AI_ID;
    [Note] public uint NAME;
    [Code] public uint PARAMETERS; // handed to the script as it is
    public uint crc32;
}
