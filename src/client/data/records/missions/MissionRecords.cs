/*
 * Groups the login bonus schedule with the player's clear records for challenges, event missions
 * and ordinary missions.
 */
namespace Tessary.Connect;

public struct LoginBonusScheduleMst
{
    public int LoginBonusScheduleId;
    public string Name;
    public int LoginBonusId;
    public string IconPath;
    public int Disporder;
    public long Startdate;
    public long Enddate;
}

/// <summary>
/// Unlike the two mission records, this one is kept per challenge, by ChallengeId.
/// </summary>
public struct UserChallengeInfo
{
    public string UserId;
    public string ChallengeId;
    public string ClearInfo;
    public string CompleteType;
}

public struct UserEventMissionInfo
{
    public string UserId;
    public string ClearInfo;
}

public struct UserMissionInfo
{
    public string UserId;
    public string ClearInfo;
}
