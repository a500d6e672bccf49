namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct AdvCharacterMst
{
    public int ADV_CHARACTER_ID;
    public uint NAME;
    public int CATEGORY;
    public int CHARACTER_ID;
    public uint FILE_NAME; // figure for story scenes
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? FILE_NAMEValue(IAccessHelper helper) => helper.GetString(FILE_NAME);
}
