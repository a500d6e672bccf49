using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_CHALLENGE()
    : RecordTable<T_OPE_CHALLENGE, (string ChallengeId, string DetailId)>(ConnectkeyConst.T_OPE_CHALLENGE,
    Column(P_CHALLENGE_ID, (ref r) => ref r.ChallengeId),
    Column(P_CHALLENGE_DETAIL_ID, (ref r) => ref r.DetailId))
{
    public static JsonKeyValue GetJson(string? challengeId, string? detailId) => Row(challengeId, detailId);
}

/// <summary>Takes the reward of one step of a beginners' challenge, or of all of it; the other id is empty.</summary>
public sealed class ChallengeReward() : UserRequest(AT_CHALLENGE_REWARD, ATK_CHALLENGE_REWARD, URL_CHALLENGE_REWARD)
{
    public static string? CompleteChallengeId { get; set; }

    public static string? ChallengeDetailId { get; set; }

    protected override void CreateOperation() =>
        AddBody(T_OPE_CHALLENGE.ClassName(), T_OPE_CHALLENGE.GetJson(CompleteChallengeId, ChallengeDetailId));
}
