namespace Tessary.Data;

/// <summary>Something counted in a battle, from which the server tells the missions that were met.</summary>
public struct MissionSeedInfo
{
    public int id;
    public string value;
}
