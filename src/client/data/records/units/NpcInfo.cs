namespace Tessary.UI.Data;

public struct NpcInfo
{
    public int Index;
    public int NpcId;
    public bool IsControllable;

    public NpcInfo(int index, int npcId, bool isControllable)
    {
        Index = index;
        NpcId = npcId;
        IsControllable = isControllable;
    }
}
