/*
 * Tests the map's things against the camera's frustum, taken once per pass and kept in a field
 * that the lens flare reads too. Things are switched through their parent, the anchor, which
 * leaves their own Active flag to other code; dots are switched directly, block by block.
 */
namespace Tessary.Scene;

/// <summary>Only what is in view is switched on.</summary>
public sealed partial class AreaMapScene
{
    static readonly Vector3 ThingExtents = new(0.5f);

    Frustum mapFlustomPlanes;

    void MapObjectCulling()
    {
        if (!showMap) return;
        mapFlustomPlanes = mapView.Frustum;
        cloudOp.FrustumCulling(mapFlustomPlanes);
        foreach (var spot in soulSpotGroups)
        {
            // Only a change gets past here, so Play runs once on entering the view, not in each
            // pass. ActiveInHierarchy is false if either the anchor or the spot itself is off.
            if (!Culling(spot)) continue;
            if (spot.Owner.ActiveInHierarchy) spot.Play();
            spot.InfoActive(spot.Owner.ActiveInHierarchy);
        }
        foreach (var icon in iconGroups) Culling(icon);
        foreach (var block in dotGroup) CullingDot(block);
        foreach (var box in treasureBoxGroups) Culling(box);
        foreach (var thing in areaObjectGroups) Culling(thing);
        foreach (var facility in facilityGroups) Culling(facility);
        foreach (var mine in goldMineGroups)
            if (Culling(mine) && mine.Owner.ActiveInHierarchy) mine.Play();
    }

    /// <summary>Switches the thing's anchor. True when that changed.</summary>
    bool Culling(Component thing)
    {
        var anchor = thing.Owner.Parent!;
        var isInside = mapFlustomPlanes.Sees(new Bounds(thing.Transform.Position, ThingExtents));
        if (anchor.Active == isInside) return false;
        anchor.Active = isInside;
        return true;
    }

    /// <summary>The first dot stands for all. Paths that wait to be shown only ever go off here.</summary>
    void CullingDot(DotBlockParam block)
    {
        var isInside = mapFlustomPlanes.Sees(block.bounds);
        // Held blocks in view stay as they are, and out of view they still go off. Ids in
        // releaseDotDungeonId hold only during a sequence.
        var isHeld = specialDotDungeonId.Contains(block.dungeonID)
            || (isSequence && releaseDotDungeonId.Contains(block.dungeonID));
        if (block.dots[0].Active == isInside || (isInside && isHeld)) return;
        foreach (var dot in block.dots) dot.Active = isInside;
    }
}
