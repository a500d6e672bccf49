namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct HelpMst
{
    public int HELP_ID;
    public int PARENT_HELP_ID;
    public uint NAME;
    public uint URL;
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? URLValue(IAccessHelper helper) => helper.GetString(URL);
}
