namespace Tessary.UI.Data;

public struct NpcInfo(int index, int npcId, bool isControllable)
{
    public int Index = index;
    public int NpcId = npcId;
    public bool IsControllable = isControllable;
}
