namespace Tessary.Master;

[Table]
public partial struct TerrainEffectMst
{
    [Key] public int TERRAIN_ID;
    [Note] public uint NAME;
    [Number(1, 8)] public int TERRAIN_TYPE;
    [Row<ResourceMst>, OrNone] public int RESOURCE_ID;
    [KindOfItem, OrNone] public uint REDUCE_INFO; // "item type:id" whose holder feels PROCESS_REDUCE instead of PROCESS
    [KindOfItem, OrNone] public uint DISABLE_INFO; // "item type:id" whose holder feels nothing
    [Processes] public uint PROCESS;
    [Processes] public uint PROCESS_REDUCE;
    public uint crc32;
}
