namespace Tessary;

/// <summary>Which place of the map the player has entered.</summary>
public sealed class FacilitySceneParameters(int facilityID, FacilityType facilityType, int areaID, bool isAdvEnd)
    : SceneParameters
{
    public int FacilityID { get; } = facilityID;
    public FacilityType FacilityType { get; } = facilityType;
    public int AreaID { get; } = areaID;
    /// <summary>The player comes from one of the place's stories.</summary>
    public bool IsAdvEnd { get; } = isAdvEnd;
}
