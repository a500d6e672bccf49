/*
 * Starts, finds, steps and stops the layers that play beside or below the main player.
 * CreateChildLayer serves clips met during a player's setup: it picks a unit, reports to the host
 * and builds the layer through CreateChildLayerPlayback, which is also the way in for a replay.
 * Conditional layers must be registered first; StartConditionalLayer then finds them by name and
 * either adds a player to runningLayers or hands the clip to a processor of its own. RunFrame
 * steps runningLayers after the main player, and ClearRun stops them before ClearLayers forgets
 * the registered clips and unit lists.
 */
namespace Ovrane.Timeline;

// Parts of a timeline that play on another unit, or only when a trigger says so. What depends on the state of the
// battle goes into its log, and a replay hands it back ("fromManager", "Playback") instead of deciding again.
public sealed partial class TimelineProcessor
{
    /// <summary>The unique ids that one kind of layer chooses from; 0 where one has been taken.</summary>
    record struct AppearInfo(int hash, int[] units);

    readonly List<TLBaseClip> conditionalLayers = [];
    readonly List<TimelinePlayer> runningLayers = [];
    /// <summary>
    /// Holds one entry for each hash asked for in this run. PickExiled writes its zeros into the
    /// same array, so they still count for the next layer with that hash.
    /// </summary>
    readonly List<AppearInfo> appearList = [];

    public TimelinePlayer? FindPlayerByIID(int iid)
    {
        var found = player?.FindPlayerByIID(iid);
        foreach (var layer in runningLayers) found ??= layer.FindPlayerByIID(iid);
        return found;
    }

    public TLBaseClip? FindClipByGUID(int guid) => player?.FindClipByGUID(guid);

    public void CreateChildLayerPlayback(TimelinePlayer parentPlayer, int iid, TLBaseClip clip, int startFrame,
        int skipFrame, LayerInfo li, ITLUnit unit, ITLUnit? targUnit)
    {
        // Later players must get the ids that they had in the recording.
        newPlayerID = Math.Max(newPlayerID, iid);
        // Disappear sets the exile and Appear lifts it, before the layer is set up; a Normal layer
        // leaves it alone.
        if (li.layerType != LayerType.Normal && unit is BattleUnit moved)
            moved.Presence.SetExiled(li.layerType == LayerType.Disappear, Owner as BattleUnit);
        var layer = NewPlayer(iid, li, unit, targUnit);
        // The layer skips only what the parent skipped beyond the clip's start: with a start of
        // 10, a skip of 30 leaves 20 and a skip of 5 leaves 0.
        layer.Setup(clip, startFrame + clip.start, Math.Max(skipFrame - clip.start, 0));
        unit.Presence.IsAway = false;
        if (li.layerType != LayerType.Normal) unit.Rest.For(layer.lastFrame + 1);
        parentPlayer.AddChild(layer);
    }

    /// <param name="childPuid">From the log; 0 in a live battle.</param>
    public void StartConditionalLayer(TimelinePlayer parent, string layerName, bool resetFrame, ITLUnit? targUnit,
        int childPuid)
    {
        // && binds before ||: a replay turns away calls without a logged id, and any call ends
        // here if no clip is registered under the name.
        if (childPuid == 0 && IsPlayback() || FindConditionalLayer(layerName) is not { } clip) return;
        if (manager != null)
            childPuid = manager.TLStartConditionalLayer(puid, parent.iid, layerName, resetFrame, targUnit, childPuid);
        // Without a reset the layer begins at the parent's start plus the run's frame, such as 20
        // + 35 = 55.
        var start = resetFrame ? 0 : parent.startFrame + frame;
        if (clip.GetConditionalLayerFlg(TLBaseClip.ConditionalLayerFlg.Independent))
        {
            PlayDetachedLayer(clip, start, targUnit, childPuid);
            return;
        }
        var layer = NewPlayer(NewPlayerID(), default, Owner, targUnit);
        layer.Setup(clip, start, start);
        // Listed before it starts, so that FindPlayerByIID can already find it for whatever Start
        // sets off.
        runningLayers.Add(layer);
        layer.Start();
    }

    public void StopLayer(TimelinePlayer targPlayer, bool waitForMotion, bool fromManager)
    {
        if (!fromManager && IsPlayback()) return;
        manager?.TLStopLayer(puid, targPlayer.iid, waitForMotion);
        targPlayer.StopHierarchy(waitForMotion);
    }

    public void StopTimeline(bool waitForMotion, bool fromManager)
    {
        if (!fromManager && IsPlayback()) return;
        manager?.TLStopTimeline(puid, waitForMotion);
        player?.StopHierarchy(waitForMotion);
        // StopHierarchy must not add or remove running layers, or this loop throws; ended ones
        // leave the list in UpdateRunningLayers. Detached layers are not listed here and play on.
        foreach (var layer in runningLayers) layer.StopHierarchy(waitForMotion);
    }

    public void StopConditionalLayer(string layerName, bool waitForMotion, bool fromManager)
    {
        if (!fromManager && IsPlayback()) return;
        manager?.TLStopConditionalLayer(puid, layerName, waitForMotion);
        foreach (var layer in runningLayers)
            if (layer.timelineName == layerName) layer.StopHierarchy(waitForMotion);
    }

    /// <summary>A list of several names stops nothing.</summary>
    internal void StopConditionalLayers(string layerNames, bool waitForMotion)
    {
        if (layerNames.Length > 0 && !layerNames.Contains(';')) StopConditionalLayer(layerNames, waitForMotion, false);
    }

    internal void RegisterConditionalLayer(TLBaseClip layer) => conditionalLayers.Add(layer);

    /// <summary>A layer clip that a player meets while it is set up.</summary>
    internal void CreateChildLayer(TimelinePlayer parent, TLBaseClip clip, int skipFrame)
    {
        var settings = clip as TLGeneralClip;
        var li = settings == null ? new LayerInfo { id = clip.id } : LayerInfoOf(settings);
        var isNormal = li.layerType == LayerType.Normal;
        // A replay gets these layers from the log through CreateChildLayerPlayback. A Normal one
        // needs only the clip and Owner, so it is built here in both cases.
        if (!isNormal && IsPlayback()) return;
        var clone = settings is { makeClone: true }
            && li is { layerType: LayerType.Appear, appearTarg: AppearTarget.Enemy };
        if (GetTargetUnits(li, clone) is not { } unit) return;
        // Drawn only once a unit is found, so a failed pick uses up no id.
        var iid = NewPlayerID();
        // Reported before the layer is built, because its Setup may meet layer clips of its own,
        // and those must follow their parent.
        if (!isNormal)
            manager?.TLCreateChildPlayer(puid, parent.iid, iid, clip.guid, parent.startFrame, skipFrame, li, unit,
                parent.targUnit);
        CreateChildLayerPlayback(parent, iid, clip, parent.startFrame, skipFrame, li, unit, parent.targUnit);
    }

    /// <summary>Tells the host that a layer has brought its unit in, or taken it out.</summary>
    internal void OnFinishLayer(TLGeneralClip layer, ITLUnit unit)
    {
        if (layer.layerType == LayerType.Appear) manager?.OnFinishAppearUnit(unit);
        else if (layer.layerType == LayerType.Disappear) manager?.OnFinishDisappearUnit(unit, layer.removeParty);
    }

    /// <summary>
    /// The target decides how id is read later: as a bullet for Bullet, as a deck index for Enemy.
    /// Only Appear keeps the clip's range.
    /// </summary>
    static LayerInfo LayerInfoOf(TLGeneralClip clip) => new()
    {
        layerType = clip.layerType,
        appearTarg = clip.GetAppearTarget(),
        appearRange = clip.layerType == LayerType.Appear ? clip.appearRange : default,
        index = clip.appearIndex,
        id = clip.GetAppearTarget() == AppearTarget.Bullet ? clip.appearBulletID : clip.layerMonsterID,
    };

    ITLUnit? GetTargetUnits(LayerInfo li, bool cloneUnit)
    {
        if (li.layerType == LayerType.Normal) return Owner?.GetSubUnit(li.id);
        if (li.layerType is not (LayerType.Appear or LayerType.Disappear) || Owner is not BattleUnit owner) return null;
        switch (li.appearTarg)
        {
            case AppearTarget.Bullet: return GetBulletHitUnit(li.id, li.index);
            case AppearTarget.Target: return Target;
            // Despite the name, this looks in the owner's own party.
            case AppearTarget.Enemy:
                var member = owner.Party.GetUnitByDeckIndex(li.id);
                return member != null && cloneUnit ? owner.Party.CloneUnit(member) : member;
            default: return PickExiled(li, ExiledCandidates(li, owner));
        }
    }

    /// <summary>
    /// The list is a snapshot: units exiled after the first request do not join it until
    /// ClearLayers.
    /// </summary>
    int[] ExiledCandidates(LayerInfo li, BattleUnit owner)
    {
        foreach (var known in appearList)
            if (known.hash == li.MakeHash()) return known.units;
        // The spreads copy the ids, so marking one as taken does not touch the lists they came
        // from.
        int[] units = li.appearRange switch
        {
            AppearRange.Allys => [.. owner.Party.MakeExiledList()],
            AppearRange.Opponents => [.. owner.GetOpponentParty().MakeExiledList()],
            AppearRange.SomeOnesDone => [.. owner.Presence.Captives],
            _ => [],
        };
        appearList.Add(new AppearInfo(li.MakeHash(), units));
        return units;
    }

    BattleUnit? PickExiled(LayerInfo li, int[] units)
    {
        // The cast turns -1 into a huge number, so one test covers both ends. Appear needs a unit
        // that is exiled, Disappear one that is not.
        bool IsEligible(int place) => (uint)place < units.Length && FindUnit(units[place]) is var unit && unit != null
            && unit.Presence.IsExiled != (li.layerType == LayerType.Disappear);

        // Newer counts from the end: of 4 units, index 0 gives place 3 and index 4 gives -1. An
        // unfit place yields null, not the next unit.
        var position = li.appearTarg == AppearTarget.Newer ? units.Length - li.index - 1 : li.index;
        if (li.appearTarg == AppearTarget.Random)
        {
            // Filtered before the draw, so that RandSeed moves on only when there is a unit to
            // choose.
            int[] eligible = [.. Enumerable.Range(0, units.Length).Where(IsEligible)];
            position = eligible.Length == 0 ? -1 : eligible[BattleUtils.RandomRange(MakeRand(), 0, eligible.Length)];
        }
        if (!IsEligible(position)) return null;
        var picked = FindUnit(units[position]);
        units[position] = 0;
        return picked;
    }

    BattleUnit? FindUnit(int uniqueId) =>
        uniqueId != 0 ? manager?.FindUnit(uniqueId) as BattleUnit : null;

    TLBaseClip? FindConditionalLayer(string name)
    {
        // The clip registered first wins if two share a name.
        foreach (var layer in conditionalLayers)
            if (layer.name == name) return layer;
        return null;
    }

    /// <summary>It runs on a processor of its own and so outlives this run.</summary>
    void PlayDetachedLayer(TLBaseClip layer, int startFrame, ITLUnit? targUnit, int childPuid)
    {
        if (manager?.CreateNewTimeline(ruid, childPuid) is not { } child) return;
        // Copied before Setup, which already starts the layer. Setup would clear them if the child
        // still had a player, so it must come without one.
        child.conditionalLayers.AddRange(conditionalLayers);
        child.CopyBulletsFrom(this);
        child.RandSeed = RandSeed;
        child.Setup(setupParam with { target = targUnit ?? Target }, layer, startFrame, callBackFunc);
        // These two follow Setup because it overwrites both. With the shared family id, SetBlock
        // ignores a block that the source run sets.
        child.familyGuid = familyGuid;
        child.hasTimeStop |= hasTimeStop;
    }

    /// <returns>True when one remains.</returns>
    bool UpdateRunningLayers()
    {
        // Count is read anew each time, since an update may start layers, which then run in this
        // same pass, or stop them.
        for (var i = 0; i < runningLayers.Count; i++)
        {
            var layer = runningLayers[i];
            layer.UpdateMe();
            // Remove fails if the update has already taken the layer out, and then it is not
            // stopped twice. After a removal the next layer sits at i, hence the step back.
            if (layer.IsPlaying() || !runningLayers.Remove(layer)) continue;
            layer.Stop(true);
            i--;
        }
        return runningLayers.Count > 0;
    }

    void StopRunningLayers()
    {
        // Each layer leaves the list before its Stop, so a nested call cannot stop it again.
        while (runningLayers is [.., var last])
        {
            runningLayers.RemoveAt(runningLayers.Count - 1);
            last.Stop(true);
        }
    }

    void ClearLayers()
    {
        conditionalLayers.Clear();
        appearList.Clear();
    }
}
