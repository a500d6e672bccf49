/*
 * Pays either one step of a challenge or the challenge as a whole, depending on whether the
 * request names a step. Both ways work on the same record, whose ClearInfo holds a flag per
 * rewarded step and whose CompleteType says that the whole was paid.
 */
using Vantrel.Server.Missions;
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Rewards a step of a beginners' challenge, or all of it.</summary>
sealed class ChallengeReward() : RequestHandler(URL_CHALLENGE_REWARD)
{
    const string Completed = "1";

    public override void Answer(Exchange exchange)
    {
        var (challengeId, stepId) = exchange.Ask<T_OPE_CHALLENGE, (string, string)>();
        var steps = exchange.Rules.All<ChallengeDetailMst>();
        var step = stepId.Length > 0 ? exchange.Rules.Get<ChallengeDetailMst>(Numbers.Parse(stepId)).Row : default;
        // A named step decides the challenge by its own row, and the challenge id sent along is
        // then not read.
        var id = stepId.Length > 0 ? step.CHALLENGE_ID : Numbers.Parse(challengeId);
        var (challenge, texts) = exchange.Rules.Get<ChallengeMst>(id);

        var records = exchange.Player.Challenges.All;
        var index = records.FindIndex(record => record.ChallengeId == $"{id}");
        var record = index < 0 ? T_USER_CHALLENGE_INFO.Blank() with { ChallengeId = $"{id}" } : records[index];
        if (stepId.Length > 0)
        {
            Feats.Reward(
                exchange, step.MISSION_TYPE, step.PARAMValue(steps), step.REWARDValue(steps),
                ref record.ClearInfo, step.SWITCH_INDEX);
        }
        else
        {
            // The whole is paid once, and only when the flag of each of its steps is set.
            if (record.CompleteType == Completed || steps.Any(each =>
                each.CHALLENGE_ID == id && !Flags.AreSet(record.ClearInfo, $"{each.SWITCH_INDEX}")))
                throw Refusal.NotNow;
            record.CompleteType = Completed;
            exchange.Goods.Grant(challenge.REWARDValue(texts));
        }
        // The entry is replaced by the changed record, which ends up last; -1 means there was none
        // to remove.
        if (index >= 0) records.RemoveAt(index);
        records.Add(record);
    }
}
