using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

/// <summary>Takes the reward of one step of a beginners' challenge, or of all of it; the other id is empty.</summary>
public sealed class ChallengeReward() : UserRequest(AT_CHALLENGE_REWARD, ATK_CHALLENGE_REWARD, URL_CHALLENGE_REWARD)
{
    public static string? CompleteChallengeId { get; set; }

    public static string? ChallengeDetailId { get; set; }

    protected override void CreateOperation() =>
        AddBody(T_OPE_CHALLENGE.ClassName(), T_OPE_CHALLENGE.GetJson(CompleteChallengeId, ChallengeDetailId));
}
