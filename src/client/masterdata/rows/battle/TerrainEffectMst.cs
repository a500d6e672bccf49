namespace Tessary.Master;

[Table]
public partial struct TerrainEffectMst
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
}
