/*
 * Builds the dungeon icons and the dotted paths that join them, and answers taps on them.
 * SetupDungeonIcon runs in a fixed order: all icons first, then the paths, which need both ends,
 * and last the hiding of paths to secret dungeons. A tap goes through OnClickIcon, which either
 * opens the quest list or lets RevealSecret play the discovery. Perform blocks touches while such
 * a sequence runs.
 */
using Tessary.AreaMap;
using Tessary.Master;

namespace Tessary.Scene;

/// <summary>The dungeons, and the dotted paths between them.</summary>
public sealed partial class AreaMapScene
{
    const float SecretGlideTime = 0.2f, SecretDotsTime = 0.5f, SecretNoticeDelay = 0.3f, GlideTimePerUnit = 0.5f;
    static readonly Vector3 dotSize = new(0.06f, 0.1f, 0.06f);

    /// <summary>The dots of one path, and the dungeon that they lead to.</summary>
    readonly record struct DotBlockParam(SceneObject[] dots, int dungeonID, Bounds bounds);

    [Authored] UIRect dungeonRoot;
    [Authored("template")] AreaMapIconGroup areaMapIcon;
    [Authored] Transform dotRoot;
    [Authored("template")] SceneObject dot;

    readonly List<AreaMapIconGroup> iconGroups = [];
    /// <summary>
    /// Holds at most one block for each dungeon, since a new path to it replaces the old one.
    /// </summary>
    readonly List<DotBlockParam> dotGroup = [];

    /// <summary>
    /// Dungeons whose paths are hidden: until a presentation lays them, or until they are discovered.
    /// </summary>
    readonly List<int> releaseDotDungeonId = [], specialDotDungeonId = [];

    /// <summary>
    /// Of the dungeons where the story goes on, the one with the lowest id, or null if there is
    /// none.
    /// </summary>
    AreaMapIconGroup? NewestStoryIcon =>
        iconGroups.Where(static icon => icon.isMainStory).MinBy(static icon => icon.Id);

    /// <summary>
    /// Null for a dungeon that has no icon on the map, so callers have to check.
    /// </summary>
    AreaMapIconGroup? IconOf(int dungeonId) => iconGroups.Find(icon => icon.Id == dungeonId);

    IEnumerator SetupDungeonIcon()
    {
        yield return Populate(dataInfo.validityDungeonMst, areaMapData.dungeonInfos,
            static (row, info) => row.DUNGEON_ID == info.DungeonId, InstantiateDungeonIcon);
        // The nearer ones are drawn later.
        foreach (var icon in iconGroups.OrderByDescending(static icon => icon.Transform.Position.Z))
            icon.amIcon.Transform.SetAsLastSibling();
        // A second pass, because a connection may lead to a dungeon that comes later in the list.
        foreach (var info in areaMapData.dungeonInfos)
            foreach (var connection in info.Connections) MakeDungeonConnectionDots(info, connection);
        // Comes after the paths are made, because CreateConnectionDots shows the dots it creates.
        foreach (var icon in iconGroups.Where(static icon => icon.IsHidden))
        {
            specialDotDungeonId.Add(icon.Id);
            icon.amIcon.ShowDots(false);
        }
    }

    void InstantiateDungeonIcon(DungeonMst row, DungeonInfo info)
    {
        // The anchor is stored in the info because paths start from it. It is what
        // MakeDungeonConnectionDots checks for null.
        info.obj = NewAnchor<AreaMapIcon>($"dungeon{info.DungeonId}", dungeonRoot,
            info.Position * AreaMapObjBase.PosScale);
        // When several campaigns run at once, the last in the list wins. With none running the
        // result is 0, which means no campaign.
        var campaign = Store.DungeonCampaignScheduleMstList
            .Where(static period => UIConst.IsInsideTime(period.Startdate, period.Enddate))
            .Select(static period => period.DungeonCampaignType).LastOrDefault();
        var icon = Place(areaMapIcon, info.obj.Transform);
        icon.SetIconInfo(row, new DungeonProgress(row.DUNGEON_ID, dataInfo.questMstArray), campaign, objects);
        icon.SetButtonCallback(() => OnClickIcon(icon), scrollRect);
        iconGroups.Add(icon);
    }

    void MakeDungeonConnectionDots(DungeonInfo from, ConnectionInfo connection)
    {
        // A path is drawn only if both its ends are on the map.
        if (from.obj == null || IconOf(connection.Dest) is not { } destIcon) return;
        var points = AreaMapIcon.MakeConnectionPoints(from.obj.Transform.Position, destIcon.Transform.Position,
            connection.Anchors);
        var dots = destIcon.amIcon.CreateConnectionDots(points, dot, dotRoot);
        // CreateConnectionDots has just destroyed the earlier dots, so a block that still listed
        // them has to go.
        dotGroup.RemoveAll(block => block.dungeonID == destIcon.Id);
        // Aggregate without a seed throws on an empty list, so a path too short for dots has to
        // stop here.
        if (dots.Length == 0) return;
        // The points are dot centres, so half a dot is added on each side: centres from x = 1 to x
        // = 2 give bounds from 0.97 to 2.03.
        dotGroup.Add(new DotBlockParam(dots, destIcon.Id,
            Bounds.Between(points.Aggregate(Vector3.Min) - dotSize / 2, points.Aggregate(Vector3.Max) + dotSize / 2)));
    }

    void EnableIcons(bool enable)
    {
        foreach (var icon in iconGroups) icon.EnableButton(enable);
    }

    void OnClickIcon(AreaMapIconGroup icon)
    {
        selectedIconGroup = icon;
        if (icon.IsHidden) RevealSecret(icon);
        else Transition(StateQuestListPage);
    }

    void RevealSecret(AreaMapIconGroup icon)
    {
        // The path passes from the undiscovered ones to those that a presentation lays.
        specialDotDungeonId.Remove(icon.Id);
        releaseDotDungeonId.Add(icon.Id);
        icon.SpecialEffectDestroy();
        icon.amIcon.ShowDots(SecretDotsTime, true);
        // The glide of 0.2 and the pause of 0.3 add up to the 0.5 seconds in which the dots
        // appear, so the icon shows up as the path reaches it. The notice follows 0.3 seconds
        // later.
        Perform(new Sequence()
            .Append(GlideTo(PlaceOf(icon), SecretGlideTime))
            .AppendPause(SecretDotsTime - SecretGlideTime)
            .Append(() => ShowDungen(icon))
            .AppendPause(SecretNoticeDelay)
            .Append(Announce));

        void Announce()
        {
            // Without a message display the discovery still stands, only unannounced.
            if (Common.NotificationMessage == null) return;
            Common.NotificationMessage.RegisiterMessage(Wording.Of(MapMsg.SecretFound, icon.PlaceName),
                Wording.Of(MapMsg.SecretOpen), null, null, UINotificationMessage.Point.Center, null);
        }
    }

    void OnNewestDungeonMove()
    {
        // Does nothing during a presentation, while taps are off, or when the icon is missing or
        // already destroyed.
        if (isSequence || !isEnableTap || NewestStoryIcon is not { Exists: true } icon) return;
        var way = Vector2.Distance(scrollRect.GetContentPos(), CalcContentPos(PlaceOf(icon)));
        // The time grows with the distance, so the speed stays the same: 3 units take 1.5 seconds.
        // Already being there starts no sequence.
        if (way > 0) Perform(new Sequence().Append(GlideTo(PlaceOf(icon), GlideTimePerUnit * way)));
    }
}
