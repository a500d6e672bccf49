namespace Tessary;

/// <summary>Where the area map opens.</summary>
public class AreaMapSceneParameters(AreaMapSceneParameters.DispTypes dispType, int dispId, bool isHard)
    : SceneParameters
{
    public enum DispTypes
    {
        None = 0,
        Dungeon = 1,
        Quest = 2,
        Facility = 3,
    }

    public DispTypes DispType { get; } = dispType;

    /// <summary>A dungeon, a quest or a facility.</summary>
    public int DispId { get; } = dispId;

    public bool IsHardPlay { get; } = isHard;
}
