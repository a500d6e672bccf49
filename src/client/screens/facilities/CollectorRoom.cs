/*
 * Lists the monster bounties of one facility and hangs a poster for each kind the player has
 * beaten at least once. Survey reads the collector's number from the Facility that Open stored, so
 * Open has to run first. Describe turns each master row into an entry with its count, goal, reward
 * and claim. The posters are filled from those same entries, so calling Survey again also renews
 * the wall.
 */
using Tessary.Master;

namespace Tessary.UI.Facilities;

/// <summary>The collector wants so many monsters of each kind beaten. Their posters hang on the wall.</summary>
public sealed class CollectorRoom : FacilityRoom
{
    [Authored] Image[] posters = [];

    public override FacilityType Kind => FacilityType.FacilityTypeMonster;

    public override List<FacilityEntry> Survey()
    {
        var collector = new PackedText(Facility.EXTEND_INFOValue()).Number(0);
        var entries = MasterUtil.GetMonsterCollectorDetailMstList(collector, true)
            .Concat(MasterUtil.GetMonsterCollectorDetailMstList(collector, false))
            .Where(wish => IsOn(wish.SWITCH_NEEDValue(), true)).Select(Describe).ToList();
        // Two wishes for the same monster, say 10 and 50 of it, share one poster thanks to
        // Distinct. Spare posters are switched off below, and faces beyond the last poster are
        // left out.
        var faces = entries.Where(static entry => entry.Count > 0).Select(static entry => entry.Icon).Distinct()
            .ToList();
        foreach (var (index, poster) in posters.Index())
        {
            poster.Owner.Active = index < faces.Count;
            if (index < faces.Count)
                UIPageManager.Instance.LoadIcon(faces[index].Kind, faces[index].Number, 0, poster.Expect());
        }
        return entries;
    }

    static FacilityEntry Describe(MonsterCollectorDetailMst wish)
    {
        var kind = MasterUtil.GetMonsterDictMst(wish.MONSTER_DICT_ID);
        // Reads the first book only. With no list or an empty one the count is 0, so the wish is
        // still listed.
        var beaten = DataManager.Instance.UserMonsterDictInfoList is [var book, ..]
            ? book.GetKnockDownCount(MasterUtil.GetSwitchMst(kind.SWITCH_ID).SWITCH_INDEX)
            : 0;
        var name = kind.NAMEValue();
        return new(wish.NAMEValue(), Wording.Of(FacilityMsg.Wanted, name, wish.ACHIEVED_CNT), beaten,
            wish.ACHIEVED_CNT)
        {
            Icon = (IconCollectionType.monster, MasterUtil.GetCharacterMst(kind.CHARACTER_ID).SERIAL_NUM),
            Reward = wish.REWARDValue(),
            IsReceived = IsOn(wish.SWITCH_COMPValue()),
            Claim = () => new MonsCollectorReward(wish.MONSTER_COLLECTOR_ID, wish.INDEX),
        };
    }
}
