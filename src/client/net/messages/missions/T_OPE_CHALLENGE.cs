using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("DcMq8dgt")]
public sealed class T_OPE_CHALLENGE()
    : RecordTable<T_OPE_CHALLENGE, (string ChallengeId, string DetailId)>(
    Column(P_CHALLENGE_ID, (ref r) => ref r.ChallengeId),
    Column(P_CHALLENGE_DETAIL_ID, (ref r) => ref r.DetailId))
{
    public static JsonKeyValue GetJson(string? challengeId, string? detailId) => Row(challengeId, detailId);
}

/// <summary>Takes the reward of one step of a beginners' challenge, or of all of it.</summary>
[ServerAction("CHALLENGE_REWARD", "vR0WL5eS", "1USsZ1Mn6NocTVNG", "1hC29eUq9J3RyBNI", Error = "0916")]
public sealed class ChallengeReward(int id, bool isWhole)
    : UserRequest(T_OPE_CHALLENGE.GetJson(isWhole ? $"{id}" : "", isWhole ? "" : $"{id}"));
