namespace Tessary.Battle.Constants;

/// <summary>What a camera setting or a camera clip frames.</summary>
public enum CameraTargetType
{
    Owner = 0,
    Target = 1,
    Between = 2,
    Center = 3,
    AllyCenter = 4,
    OpponentCenter = 5,
    /// <summary>Stays where the camera before it was.</summary>
    Fixed = 6,
    Bullet = 7,
    /// <summary>Ends the timeline's camera.</summary>
    ForceReset = 8,
    /// <summary>Between the unit and those that its last blow felled.</summary>
    Target2 = 9,
    /// <summary>Between the unit and its opponent, but never far from the unit.</summary>
    Access = 10,
}
