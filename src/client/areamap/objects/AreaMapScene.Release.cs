using Tessary.AreaMap;
using Tessary.Master;
using Vantrel.Effects;

namespace Tessary.Scene;

/// <summary>
/// Shows what has opened since the last visit: the clouds part, the dots run ahead, the icon appears. Switches see to
/// it that nothing is shown twice.
/// </summary>
public sealed partial class AreaMapScene
{
    const float StillTime = 1.5f, ClearTime = 0.75f, CloudTime = 0.5f, ContinentTime = 3.5f, RevealTime = 2;
    const float ShortestGlide = 0.3f, LongestGlide = 1, PlainGlide = 0.5f, IconDelay = 0.3f, IconFade = 0.4f;

    /// <summary>From the id of a region of clouds to that of its land.</summary>
    const int CloudLandOffset = 100;

    [Authored] CloudOperator cloudOp;
    [Authored("templates")] EffectInstance clearEffect, releaseEffect, searchEffect;

    /// <summary>Regions that are open, but whose clouds the player hasn't seen go.</summary>
    readonly List<CloudInfo> releaseCloud = [];

    Sequence? sequence;

    bool isSequence => sequence is not null;

    IEnumerator SetupClouds()
    {
        var clouded = areaMapData.cloudInfos.FindAll(
            static region => !Store.IsSwitch(region.SwitchId, true) || !IsLifted(region));
        releaseCloud.AddRange(clouded.Where(static region => Store.IsSwitch(region.SwitchId, true)));
        cloudOp.CreateCloud(areaMapData.cloudInfos, clouded);
        yield return null;

        static bool IsLifted(CloudInfo region) =>
            region.SwitchEffectId == 0 || Store.IsSwitchWithUpdateSwitch(EffectSwitchOf(region));
    }

    static string EffectSwitchOf(CloudInfo region) => region.SwitchEffectId.ToString(CultureInfo.InvariantCulture);

    /// <param name="place">Where the view stands when there is nothing to show.</param>
    void ReleasePerformance(Vector2 place)
    {
        LookAt(place);
        Sequence? show = null;
        foreach (var row in dataInfo.validityDungeonMst)
        {
            var isSpecial = !string.IsNullOrEmpty(row.SWITCH_DISPValue());
            if (isSpecial || IconOf(row.DUNGEON_ID) is not { } icon || !Record(row.SWITCH_EFFECTValue())) continue;
            var clearIcon = IconOf(areaMapData.dungeonInfos.Find(info => info.DungeonId == icon.Id)!.ClearDungeonId);
            if (show is null && clearIcon != null)
            {
                place = PlaceOf(clearIcon);
                LookAt(place);
            }
            show ??= new Sequence().AppendPause(StillTime);
            var appear = clearIcon != null ? AppendClear(show, place, clearIcon, icon) : PlainGlide;
            AppendClouds(show, row);
            AppendArrival(show, row, icon, appear);
            place = PlaceOf(icon);
        }
        if (show is not null) Perform(show);
    }

    /// <summary>Notes for the server that something is shown now. False when it has been shown before.</summary>
    static bool Record(string? shown) => !IsOn(shown) && Store.AddUpdateSwitch(shown);

    /// <summary>The map takes no touch until it is over.</summary>
    void Perform(Sequence show)
    {
        EnableTap(false);
        HoldTouches(true);
        sequence = show.OwnedBy(this).OnComplete(() =>
        {
            sequence = null;
            HoldTouches(false);
            EnableTap(true);
        });
    }

    void AfterPerformance(Action action)
    {
        if (sequence is null) action();
        else sequence.OnComplete(action);
    }

    /// <summary>
    /// To the cleared dungeon, and on to where the new path begins. Returns the seconds for that path.
    /// </summary>
    float AppendClear(Sequence show, Vector2 beforeIconPos, AreaMapIconGroup clearIcon, AreaMapIconGroup opened)
    {
        var place = PlaceOf(clearIcon);
        show.Append(GlideTo(place, GlideTime(beforeIconPos, place))).Append(() => ShowClearDungeon(clearIcon))
            .AppendPause(ClearTime);
        var parent = areaMapData.dungeonInfos.Find(info => info.Connections.Any(way => way.Dest == opened.Id));
        if (parent is not null && parent.DungeonId != clearIcon.Id && IconOf(parent.DungeonId) is { } start)
        {
            show.Append(GlideTo(PlaceOf(start), GlideTime(place, PlaceOf(start))));
            place = PlaceOf(start);
        }
        return GlideTime(place, PlaceOf(opened));

        static float GlideTime(Vector2 from, Vector2 to) =>
            Math.Clamp(Vector2.Distance(from, to), ShortestGlide, LongestGlide);
    }

    void AppendClouds(Sequence show, DungeonMst dungeon)
    {
        var land = MasterUtil.GetAreaMapMst(dungeon.AREA_ID).LAND_ID;
        foreach (var region in releaseCloud)
        {
            if (region.CloudId + CloudLandOffset == land && Record(EffectSwitchOf(region)))
                show.Append(() => cloudOp.ShowVanish(region.CloudId, CloudTime)).AppendPause(CloudTime);
        }
    }

    void AppendArrival(Sequence show, DungeonMst dungeon, AreaMapIconGroup icon, float seconds)
    {
        releaseDotDungeonId.Add(icon.Id);
        icon.amIcon.ShowDots(false);
        icon.AlphaZero();
        show.Append(() => icon.amIcon.ShowDots(seconds, true)).Append(GlideTo(PlaceOf(icon), seconds));
        var area = MasterUtil.GetAreaMapMst(dungeon.AREA_ID);
        var texts = MasterUtil.GetAreaMapAccessor();
        if (IsOn(area.SWITCH_NEEDValue(texts)) && Record(area.SWITCH_EFFECTValue(texts)))
        {
            show.Append(() => areaMapPage.ShowContinentSkeletal(area.AREA_ID)).AppendPause(ContinentTime)
                .Append(() => areaMapPage.SetShowContinent(area.AREA_ID, force: true));
        }
        show.Append(() => ShowDungen(icon)).AppendPause(RevealTime);
    }

    void ShowClearDungeon(AreaMapIconGroup icon)
    {
        PlayAt(clearEffect, icon);
        GameSound.PlaySe(UISoundIDs.AreaMapDungeonClear);
    }

    void ShowDungen(AreaMapIconGroup icon)
    {
        PlayAt(releaseEffect, icon);
        PlayAt(searchEffect, icon);
        GameSound.PlaySe(UISoundIDs.AreaMapDungeonRelease);
        icon.FadeIn(IconFade).Delayed(IconDelay);
    }

    /// <summary>The copy removes itself.</summary>
    void PlayAt(EffectInstance template, Component thing)
    {
        var effect = Place(template, objects);
        effect.Transform.Position = thing.Transform.Position;
        effect.ReleasesItself = true;
        effect.Play();
    }
}
