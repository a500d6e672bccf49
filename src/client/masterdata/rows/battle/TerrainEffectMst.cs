namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct TerrainEffectMst
{
    public int TERRAIN_ID;
    public uint NAME;
    public int TERRAIN_TYPE;
    public int RESOURCE_ID;
    public uint REDUCE_INFO; // "item type:id" whose holder feels PROCESS_REDUCE instead of PROCESS
    public uint DISABLE_INFO; // "item type:id" whose holder feels nothing
    public uint PROCESS; // process list
    public uint PROCESS_REDUCE; // process list
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? REDUCE_INFOValue(IAccessHelper helper) => helper.GetString(REDUCE_INFO);
    public readonly string? DISABLE_INFOValue(IAccessHelper helper) => helper.GetString(DISABLE_INFO);
    public readonly string? PROCESSValue(IAccessHelper helper) => helper.GetString(PROCESS);
    public readonly string? PROCESS_REDUCEValue(IAccessHelper helper) => helper.GetString(PROCESS_REDUCE);
}
