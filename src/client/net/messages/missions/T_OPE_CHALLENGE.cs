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

/// <summary>Takes the reward of one step of a beginners' challenge, or of all of it.</summary>
public sealed class ChallengeReward(int id, bool isWhole)
    : UserRequest(AT_CHALLENGE_REWARD, ATK_CHALLENGE_REWARD, URL_CHALLENGE_REWARD,
        T_OPE_CHALLENGE.GetJson(isWhole ? $"{id}" : "", isWhole ? "" : $"{id}"));
