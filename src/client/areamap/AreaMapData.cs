using Tessary.Master;
using Tessary.Scene;

namespace Tessary.AreaMap;

/// <summary>Where things lie on a world's map. What they are, and when they are there, the master tables say.</summary>
public sealed class AreaMapData
{
    public List<DungeonInfo> dungeonInfos = [];
    public List<AreaInfo> areaInfos = [];
    public List<SoulSpotInfo> soulSpotInfos = [];
    public List<TreasureInfo> treasureInfos = [];
    public List<AreaObjectInfo> areaObjectInfos = [];
    public List<CloudInfo> cloudInfos = [];
    public List<FacilityInfo> facilityInfos = [];
    public List<GoldMineInfo> goldMineInfos = [];

    /// <summary>Drops what the player hasn't unlocked.</summary>
    public void Separation(AreaMapScene.DataInfo rows)
    {
        dungeonInfos.RemoveAll(info => !rows.validityDungeonMst.Exists(row => row.DUNGEON_ID == info.DungeonId));
        soulSpotInfos.RemoveAll(info => !rows.validitySoulSpotMst.Exists(row => row.SOUL_SPOT_ID == info.SoulSpotId));
        goldMineInfos.RemoveAll(info => !rows.validityGoldMineMst.Exists(row => row.GOLD_MINE_ID == info.GoldMineID));
        facilityInfos.RemoveAll(
            info => !rows.validityFacilityMst.Exists(row => row.AREA_FACILITY_ID == info.FacilityId));
        treasureInfos.RemoveAll(
            info => !rows.validityTreasureMst.Exists(row => row.AREA_TREASURE_ID == info.TreasureId));
        areaObjectInfos.RemoveAll(info => !rows.validityObjectMst.Exists(row => row.AREA_OBJECT_ID == info.ObjectId));
    }

    /// <summary>For a world that has no layout.</summary>
    public void CreateDefault()
    {
        const int area = 900;
        IntVector2 aside = new(1790, -13), mask = new(2, 0);
        areaInfos.Add(new() { AreaId = area, Center = new(-300, 100), Size = new(400, 600), Decay = new(100, 100) });
        dungeonInfos.AddRange(Dungeon(900, new(-295, 90), Way(901, 37)), Dungeon(901, new(-213, 173), Way(902, -32)),
            Dungeon(902, new(-124, 237), Way(903, 30)), Dungeon(903, new(42, 237)), Dungeon(9000, new(80, 40)));
        soulSpotInfos.Add(new() { SoulSpotId = 100001, Position = new(-358, 85) });
        treasureInfos.Add(new() { TreasureId = 10001, Position = aside, MaskBlock = mask });
        areaObjectInfos.Add(new() { ObjectId = 10001, Position = aside, MaskBlock = mask });
        cloudInfos.Add(new() { SwitchId = 8000001, SwitchEffectId = 8000001, Clouds = [default] });
        facilityInfos.Add(new() { FacilityId = 10001, Position = aside });
        goldMineInfos.Add(new() { GoldMineID = 100010, Position = aside });

        static DungeonInfo Dungeon(int id, IntVector2 position, params ConnectionInfo[] ways) =>
            new() { DungeonId = id, AreaId = area, Position = position, Connections = ways };

        static ConnectionInfo Way(int to, int width) =>
            new() { Dest = to, Anchors = [new() { Point = 50, Width = width }] };
    }
}

public struct IntVector2(int x, int y)
{
    const int RowLength = 16384;

    public int x = x, y = y;

    public int IntIndex
    {
        readonly get => x + y * RowLength;
        set => (y, x) = Math.DivRem(value, RowLength);
    }

    public void Set(int x, int y)
    {
        this.x = x;
        this.y = y;
    }

    public static IntVector2 operator +(IntVector2 a, IntVector2 b) => new(a.x + b.x, a.y + b.y);

    public static Vector2 operator *(IntVector2 place, float scale) => new Vector2(place.x, place.y) * scale;
}

/// <summary>Stands where the layout puts a thing. Culling switches it, and so everything of that thing.</summary>
public class AreaMapObjBase : Component
{
    /// <summary>Units of the layout: most are hundredths, those of treasures and objects thousandths.</summary>
    public const float PosScale = 0.01f, FinePosScale = 0.001f;
}

/// <summary>A continent: it bounds the scrolling, and is named when the view rests on it.</summary>
public sealed class AreaInfo
{
    [Row<AreaMst>] public int AreaId;
    public IntVector2 Center, Size;

    /// <summary>Width of the soft border.</summary>
    public IntVector2 Decay;

    /// <summary>The player has got there.</summary>
    public bool enabled { get; set; }

    /// <summary>On the map's plane, in its units.</summary>
    public Rect Box => new(Center * AreaMapObjBase.PosScale - Size * AreaMapObjBase.PosScale / 2,
        Size * AreaMapObjBase.PosScale);

    public void CopyFrom(AreaInfo other)
    {
        AreaId = other.AreaId;
        Center = other.Center;
        Size = other.Size;
        Decay = other.Decay;
    }
}

public sealed class DungeonInfo
{
    [Row<DungeonMst>] public int DungeonId;
    [Row<AreaMst>] public int AreaId;
    public IntVector2 Position;
    public ConnectionInfo[] Connections = [];

    /// <summary>The dungeon whose clearing opens this one.</summary>
    [Row<DungeonMst>, OrNone] public int ClearDungeonId;

    public AreaMapIcon? obj { get; set; }

    /// <summary>Those from that index on move up.</summary>
    public void InsertConnectionInfo(int prevIndex, ConnectionInfo info) =>
        Connections = [.. Connections[..prevIndex], info, .. Connections[prevIndex..]];

    public void RemoveConnectionInfo(int index) => Connections = [.. Connections.Where((_, at) => at != index)];

    public void CopyFrom(DungeonInfo other)
    {
        DungeonId = other.DungeonId;
        AreaId = other.AreaId;
        Position = other.Position;
        ClearDungeonId = other.ClearDungeonId;
        Connections = Array.ConvertAll(other.Connections, static way =>
        {
            var copy = new ConnectionInfo();
            copy.CopyFrom(way);
            return copy;
        });
    }
}

/// <summary>A path to another dungeon.</summary>
public sealed class ConnectionInfo
{
    [Row<DungeonMst>] public int Dest;
    public AnchorInfo[] Anchors = [];

    /// <summary>One that bends to the right.</summary>
    public static ConnectionInfo GetDefaultConnection(int destId) =>
        new() { Dest = destId, Anchors = [new() { Point = 50, Width = -35 }] };

    public void CopyFrom(ConnectionInfo other)
    {
        Dest = other.Dest;
        Anchors = [.. other.Anchors];
    }
}

/// <summary>A path leads through it. Both are in percent of the straight line: along it, and to its left.</summary>
public struct AnchorInfo
{
    public int Point, Width;
}

public sealed class SoulSpotInfo
{
    [Row<SoulSpotMst>] public int SoulSpotId;
    public IntVector2 Position;

    public void CopyFrom(SoulSpotInfo other)
    {
        SoulSpotId = other.SoulSpotId;
        Position = other.Position;
    }
}

public sealed class GoldMineInfo
{
    [Row<GoldMineMst>] public int GoldMineID;
    public IntVector2 Position;

    public void CopyFrom(GoldMineInfo other)
    {
        GoldMineID = other.GoldMineID;
        Position = other.Position;
    }
}

public sealed class TreasureInfo
{
    [Row<AreaTreasureMst>] public int TreasureId;
    public IntVector2 Position, MaskBlock;

    public void CopyFrom(TreasureInfo other)
    {
        TreasureId = other.TreasureId;
        Position = other.Position;
        MaskBlock = other.MaskBlock;
    }
}

public sealed class AreaObjectInfo
{
    [Row<AreaObjectMst>] public int ObjectId;
    public IntVector2 Position, MaskBlock;
    public AreaObjectShapeType ShapeType, AfterShapeType;
    public int ObjectIndex;

    /// <summary>Of its model, where it has one.</summary>
    public string ObjectName = "";

    public void CopyFrom(AreaObjectInfo other)
    {
        ObjectId = other.ObjectId;
        Position = other.Position;
        MaskBlock = other.MaskBlock;
        ShapeType = other.ShapeType;
        AfterShapeType = other.AfterShapeType;
        ObjectIndex = other.ObjectIndex;
        ObjectName = other.ObjectName;
    }
}

/// <summary>A region of cells whose clouds go together.</summary>
public sealed class CloudInfo
{
    public int CloudId;

    /// <summary>The first lifts the clouds; the second tells that the player has seen them go.</summary>
    [Row<SwitchMst>, OrNone] public int SwitchId, SwitchEffectId;

    public IntVector2[] Clouds = [];

    public void CopyFrom(CloudInfo other)
    {
        CloudId = other.CloudId;
        SwitchId = other.SwitchId;
        SwitchEffectId = other.SwitchEffectId;
        Clouds = [.. other.Clouds];
    }
}

public sealed class FacilityInfo
{
    [Row<AreaFacilityMst>] public int FacilityId;
    public IntVector2 Position;

    /// <summary>From there to the mark that stands for it until it is discovered.</summary>
    public IntVector2 ExPos;

    public void CopyFrom(FacilityInfo other)
    {
        FacilityId = other.FacilityId;
        Position = other.Position;
        ExPos = other.ExPos;
    }
}
