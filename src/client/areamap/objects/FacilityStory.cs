/*
 * Picks the story to play at a facility's door and records that it was seen. Find chooses a search
 * by facility type, and each search walks its event rows in table order and returns the first that
 * fits, or null. The result carries what OnCleared needs afterwards: a request to report, a switch
 * to turn on, or neither.
 */
namespace Tessary.AreaMap;

/// <summary>A story that plays at a facility's door: the first row of its kind's events that is due.</summary>
/// <param name="Enters">It leads into the facility, not back to the map.</param>
/// <param name="Report">Tells the server that it was seen.</param>
/// <param name="SwitchValue">Is turned on when it was seen.</param>
public sealed record FacilityStory(int AdvId, bool Enters, bool IsAdvEnd = false, BaseRequest? Report = null,
    string? SwitchValue = null)
{
    const int CollectorAside = 5, MusicByMembers = 3, MusicConcert = 4, MostMembersTold = 3, Unconditional = 1;
    static readonly int[] collectorGreetings = [1, 3, 6], musicAsides = [1, 2];

    /// <param name="facilityInfo">For a collector of monsters: which one it is.</param>
    public static FacilityStory? Find(FacilityType type, int facilityInfo) => type switch
    {
        FacilityType.FacilityTypeMonster => FacilityMonster(facilityInfo),
        FacilityType.FacilityTypeMusic => FacilityMusic(),
        FacilityType.FacilityTypeFairy => FacilitySpirit(),
        FacilityType.FacilityTypeTreasure => FacilityTreasure(),
        _ => null,
    };

    /// <summary>
    /// The switch is added before SendChanges, so it is already among the changes by then. Only
    /// treasure stories carry a switch; the others have a report, except those told by the number
    /// of music members.
    /// </summary>
    public void OnCleared()
    {
        DataManager.Instance.AddUpdateSwitch(SwitchValue);
        if (Report is not null) ServerCall.SendAlone(Report);
        ServerCall.SendChanges();
    }

    static FacilityStory? FacilityMonster(int collectorId)
    {
        foreach (var row in MasterUtil.GetMonsterCollectorEventMstList(collectorId))
        {
            if (row.ADVENTURE_ID == 0 || !IsDue(row.SWITCH_NEEDValue(), row.SWITCH_FORBIDDENValue())) continue;
            // A greeting (type 1, 3 or 6) leads inside only if its parameter is empty; with a
            // parameter the row is skipped. Type 5 plays and returns to the map, whatever its
            // parameter.
            var enters = collectorGreetings.Contains(row.EVENT_TYPE) && string.IsNullOrEmpty(row.PARAMValue());
            if (!enters && row.EVENT_TYPE != CollectorAside) continue;
            var id = row.MONSTER_COLLECTOR_EVENT_ID.ToString(CultureInfo.InvariantCulture);
            return new(row.ADVENTURE_ID, enters, Report: new MonsCollectorEventUpdate(id));
        }
        return null;
    }

    static FacilityStory? FacilityMusic()
    {
        var texts = MasterUtil.GetMusicEventMstAccessor();
        // Members whose switch is on, compared below with the number in a type 3 row's parameter.
        var joined = MasterUtil.GetMusicCorpsMst().Count(static member =>
            DataManager.Instance.IsSwitch(member.SWITCH_NEEDValue(), false));
        foreach (var row in texts)
        {
            if (!IsDue(row.SWITCH_NEEDValue(texts), row.SWITCH_FORBIDDENValue(texts))) continue;
            var isConcert = row.MUSIC_EVENT_TYPE == MusicConcert;
            if (isConcert || musicAsides.Contains(row.MUSIC_EVENT_TYPE))
                return new(row.ADVENTURE_ID, isConcert, isConcert, new MusicEventUpdateRequest(row.MUSIC_EVENT_ID));
            // With two members joined, only a row with "2" fits; with four or more, none does.
            // This story has no report, so it relies on its switches to stop being due.
            if (row.MUSIC_EVENT_TYPE == MusicByMembers && joined <= MostMembersTold
                && NumberOf(row.PARAMValue(texts)) == joined)
                return new(row.ADVENTURE_ID, Enters: false);
        }
        return null;
    }

    static FacilityStory? FacilitySpirit()
    {
        var texts = MasterUtil.GetSpiritEventMstAccessor();
        foreach (var row in texts)
        {
            // The forbidding switch is asked with false as the second argument, where IsDue passes
            // true, so using IsDue here would change the check.
            if (row.EXEC_TYPE == Unconditional && string.IsNullOrEmpty(row.PARAMValue(texts))
                && IsOn(row.SWITCH_NEEDValue(texts))
                && !DataManager.Instance.IsSwitch(row.SWITCH_FORBIDDENValue(texts), false))
                return new(row.ADVENTURE_ID, Enters: true, Report: new SpiritEventUpdateRequest(row.SPIRIT_EVENT_ID));
        }
        return null;
    }

    static FacilityStory? FacilityTreasure()
    {
        var texts = MasterUtil.GetTreasureEventMstAccessor();
        var boxes = MasterUtil.GetAreaTreasureMstAccessor();
        var collected = boxes.Count(box => IsOn(box.SWITCH_COMPValue(boxes)));
        foreach (var row in texts)
        {
            // With 12 boxes collected, a row asking for 10 fits and one asking for 15 doesn't. If
            // several fit, table order decides, not the highest number.
            if (IsDue(row.SWITCH_NEEDValue(texts), row.SWITCH_FORBIDDENValue(texts))
                && (row.EXEC_TYPE == Unconditional || NumberOf(row.PARAMValue(texts)) <= collected))
                return new(row.ADVENTURE_ID, Enters: true, IsAdvEnd: true, SwitchValue: row.SWITCH_COMPValue(texts));
        }
        return null;
    }

    /// <summary>A story that nothing ever forbids would play at every visit, so it doesn't count.</summary>
    static bool IsDue(string? need, string? forbidden) => IsOn(need) && !IsOn(forbidden);

    static bool IsOn(string? switches) => DataManager.Instance.IsSwitch(switches, true);

    /// <summary>
    /// Text that isn't a number gives null, which fails both == and &lt;= in the callers. A 0
    /// instead would match when nobody has joined or nothing is collected.
    /// </summary>
    static int? NumberOf(string? text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : null;
}
