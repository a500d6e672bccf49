namespace Tessary.Connect;

public struct UserChallengeInfo
{
    public string UserId;
    public string ChallengeId;
    public string ClearInfo;
    public string CompleteType;
}
