using Tessary.Battle.Effect;
using static Tessary.Battle.BattleManager;

namespace Tessary.Battle.Common;

/// <summary>Why a unit stays in sight. The higher the value, the more it is the one to be seen.</summary>
[Flags]
public enum TransparentFlag { None = 0, OperationUnit = 1, LockedEnemy = 2, Skill = 4, LastAttack = 8, Selected = 16 }

/// <summary>
/// Deals units, dissolving pictures and effects out to the layers by their distance, a camera a layer, so that an
/// effect between two units is drawn between them. Units that stand before the player's own fade.
/// </summary>
public sealed class SortManager
{
    public enum SortObjectType { Unit = 1, DieUnit, Effect }

    public struct SortObject
    {
        public Transform trans;
        public SortObjectType type;

        /// <summary>1 for effects that come after everything else.</summary>
        public int front;

        /// <summary>Distance from the camera, in hundredths.</summary>
        public int port;
        public bool behindUnit;
        public BattleUnit? unit;

        /// <summary>Whoever strikes or is struck just now stands before all others.</summary>
        public BlowPart part;

        public readonly bool isInBlow => part != BlowPart.None;

        /// <summary>Attached ones, which go with the unit.</summary>
        BattleUnit? firstSubUnit, secondSubUnit;

        public void AddSubUnit(BattleUnit subUnit)
        {
            if (firstSubUnit == null) firstSubUnit = subUnit;
            else if (secondSubUnit == null) secondSubUnit = subUnit;
        }

        public readonly void SetLayer(int layer)
        {
            if (unit != null) SetUnitLayer(unit.ToUpperLayer ? BattleLayers.Upper : layer);
            else if (trans.Owner.Layer != layer) trans.Owner.SetLayer(layer, recursive: true);
        }

        public readonly void SetUnitAlpha(float alpha, bool atOnce = false)
        {
            if (unit == null || !unit.IsAlive()) return;
            unit.Rindle.SetSortAlpha(alpha, atOnce);
            firstSubUnit.IfExists?.Rindle.SetSortAlpha(alpha, atOnce);
            secondSubUnit.IfExists?.Rindle.SetSortAlpha(alpha, atOnce);
        }

        readonly void SetUnitLayer(int layer)
        {
            unit!.SetLayer(layer);
            firstSubUnit.IfExists?.SetLayer(layer);
            secondSubUnit.IfExists?.SetLayer(layer);
        }
    }

    /// <summary>A unit may open two layers, and the last one is kept for those put in front.</summary>
    const int LastOpenLayer = BattleLayers.LastSorted - 2;

    /// <summary>How far before the focus, in hundredths, a unit still fades; and to what.</summary>
    const float FadeDepth = 800, LeastAlpha = 0.3f;

    /// <summary>The cotangents of a view of 50° by 35°.</summary>
    static readonly Vector3 proj = new(2.1445069f, 3.1715946f, 1);

    readonly List<SortObject> list = new(100);
    readonly List<BattleUnit> exclusives = [];
    BattleManager manager;
    Camera camera;

    public void Init(BattleManager manager)
    {
        this.manager = manager;
        camera = manager.CameraMng.MainCameras[0];
    }

    public void Dispose()
    {
        list.Clear();
        exclusives.Clear();
    }

    /// <summary>Once a frame.</summary>
    public void Sort()
    {
        CreateList();
        var isOver = manager.GetNowState() is StateType.Win or StateType.ArenaEnd or StateType.ArenaWatchingEnd
            or StateType.ArenaResult;
        manager.CameraMng.UpdateUseCamera(isOver || list.Count == 0 ? SortStateDefault() : SortStateMain());
        list.Clear();
    }

    /// <summary>The unit is the one to be seen until it is removed.</summary>
    public void AddExclusive(BattleUnit unit, bool toUpperLayer)
    {
        if (!exclusives.Contains(unit)) exclusives.Add(unit);
        unit.ToUpperLayer = toUpperLayer;
    }

    public void RemoveExclusive(BattleUnit unit)
    {
        unit.ToUpperLayer = false;
        exclusives.Remove(unit);
    }

    /// <summary>The farther first.</summary>
    public static int CompareSortObject(in SortObject a, in SortObject b) =>
        a.front != b.front ? a.front.CompareTo(b.front) : a.port != b.port ? b.port.CompareTo(a.port) : a.type - b.type;

    void CreateList()
    {
        foreach (var party in manager.PartyList)
        {
            foreach (var unit in party.UnitList)
                if (!unit.HideFlg)
                    list.Add(new SortObject { trans = unit.Transform, type = SortObjectType.Unit, unit = unit });
            foreach (var unit in party.SubUnitList)
                if (!unit.HideFlg) AddSubUnit(unit);
        }
        foreach (var effect in EffectManager.Instance.ActiveEffects)
        {
            if (effect.FixedLayer || effect.DrawLayer is not (BattleLayers.Default or BattleLayers.Unit)) continue;
            var front = effect.DrawLayer == BattleLayers.Default ? 1 : 0;
            list.Add(new SortObject
            {
                trans = effect.Transform, type = SortObjectType.Effect, front = front, behindUnit = effect.BehindUnit,
            });
        }
        foreach (var picture in DieManager.Instance.activeList)
            if (picture.IsStarted)
                list.Add(new SortObject { trans = picture.Transform, type = SortObjectType.DieUnit });
    }

    void AddSubUnit(BattleUnit unit)
    {
        if (!unit.isAttached)
        {
            list.Add(new SortObject { trans = unit.Transform, type = SortObjectType.Unit, unit = unit });
            return;
        }
        foreach (ref var item in CollectionsMarshal.AsSpan(list))
            if (item.unit != null && item.unit == unit.MainUnit) item.AddSubUnit(unit);
    }

    int SortStateDefault()
    {
        foreach (var item in list)
        {
            item.SetLayer(BattleLayers.Unit);
            item.SetUnitAlpha(1);
        }
        return BattleLayers.Unit;
    }

    /// <summary>Gives the last layer in use.</summary>
    int SortStateMain()
    {
        var (focusPlayer, focusEnemy) = FindFocus();
        var items = CollectionsMarshal.AsSpan(list);
        foreach (ref var item in items)
        {
            item.port = (int)(camera.DistanceTo(item.trans.Position) * 100);
            // A boss would hide everybody.
            item.part = item.unit != null && !item.unit.IsBoss() ? manager.Hud.PartOf(item.unit) : BlowPart.None;
        }
        SortStably(items);
        var savesLayers = DataManager.Instance.GraphicSetting.GetValue(ConfigGraphicType.LowBattleCameraLayer) != 0;
        var last = DealLayers(items, focusPlayer, savesLayers);
        var usesTop = false;
        var top = Math.Min(last + 1, BattleLayers.LastSorted);
        var focusDepth = 0;
        foreach (ref readonly var item in items)
        {
            var unit = item.unit;
            if (unit == null) continue;
            if (item.isInBlow) item.SetLayer(top);
            // One sees whole whom a blow meets; the number tells who struck.
            unit.Rindle.PutBeforeOthers(item.part == BlowPart.Struck && unit.nowState != BattleUnit.UnitState.Main);
            usesTop |= item.isInBlow;
            var staysSolid = focusDepth < 1 || unit == focusPlayer || unit == focusEnemy
                || (unit.transparentFlg & (TransparentFlag.OperationUnit | TransparentFlag.Selected)) != 0;
            var alpha = staysSolid ? 1 : AlphaBefore(focusPlayer!, unit, Math.Abs(focusDepth - item.port));
            // The last blow's picture has solid figures only: whoever would hide its author isn't in it.
            if (manager.LastAttacker != null) item.SetUnitAlpha(MathF.Round(alpha), atOnce: true);
            else item.SetUnitAlpha(alpha);
            if (unit == focusPlayer) focusDepth = item.port;
        }
        return exclusives.Exists(static unit => unit.ToUpperLayer) ? BattleLayers.Upper : usesTop ? top : last;
    }

    /// <summary>Units that follow effects or pictures open a new layer.</summary>
    static int DealLayers(ReadOnlySpan<SortObject> items, BattleUnit? focus, bool savesLayers)
    {
        var layer = BattleLayers.Unit;
        var run = items[0].type;
        var isAfterFocus = false;
        foreach (ref readonly var item in items)
        {
            var isFocus = item.unit != null && item.unit == focus;
            if (item.type != run && item.behindUnit)
            {
                item.SetLayer(layer > BattleLayers.Unit ? layer - 1 : BattleLayers.Ground);
                continue;
            }
            if (item.type != run && item.type == SortObjectType.Unit && layer <= LastOpenLayer)
            {
                layer += (!savesLayers || isFocus ? 1 : 0) + (isAfterFocus ? 1 : 0);
                isAfterFocus = false;
            }
            run = item.type;
            if (!item.isInBlow) item.SetLayer(layer);
            isAfterFocus |= isFocus;
        }
        return layer;
    }

    /// <summary>Flags every unit, and gives the one that matters most on each side.</summary>
    (BattleUnit? Player, BattleUnit? Enemy) FindFocus()
    {
        BattleUnit? operated = manager.OperationUnit;
        var target = operated == null ? null : operated.TargetUnit != null && operated.TargetUnit.IsAlive()
            ? operated.TargetUnit
            : operated.Aim.LockedTarget;
        var player = operated;
        BattleUnit? enemy = null;
        var playerRank = operated != null ? TransparentFlag.OperationUnit : 0;
        var enemyRank = TransparentFlag.None;
        foreach (var item in list)
        {
            var unit = item.unit;
            if (unit == null) continue;
            var flags = exclusives.Contains(unit) ? TransparentFlag.Selected : 0;
            if (unit.IsPlayers)
            {
                if (Is(unit, operated)) flags |= TransparentFlag.OperationUnit;
                if (exclusives.Count == 0 && Is(unit, manager.LastAttacker)) flags |= TransparentFlag.LastAttack;
                if (flags > playerRank)
                {
                    player = unit;
                    playerRank = flags;
                }
            }
            else
            {
                if (exclusives.Count == 0 && Is(unit, target)) flags |= TransparentFlag.LockedEnemy;
                if (flags > enemyRank)
                {
                    enemy = unit;
                    enemyRank = flags;
                }
            }
            unit.transparentFlg = flags;
        }
        return (player, enemy);

        static bool Is(BattleUnit unit, BattleUnit? other) =>
            other != null && (unit == other || unit.MainUnit == other);
    }

    /// <summary>
    /// The closer to the focus, in depth and across the screen, the paler. What stands low stays solid.
    /// </summary>
    float AlphaBefore(BattleUnit focus, BattleUnit unit, int depth)
    {
        var view = camera.View;
        var outline = default(BattleUnit.CacheTarget);
        unit.Rindle.SaveCachePosition(ref outline);
        var raised = unit.Transform.Position + new Vector3(0, 1.5f * (outline.Top.Y - outline.Bottom.Y), 0);
        var away = (Vector3.Transform(raised, view) - Vector3.Transform(focus.Transform.Position, view)) * proj;
        away /= Math.Max(Math.Abs(away.Z), 6);
        var solid = 1 - Math.Min(depth / FadeDepth, 1);
        var across = Math.Abs(away.X);
        solid = across >= 1.5f
            ? float.Lerp(solid, 1, Math.Min((across - 1.5f) * 2, 1))
            : solid * MathF.Pow(Math.Min(across, 1), 3);
        return away.Y < -0.7f ? 1 : float.Lerp(LeastAlpha, 1, solid);
    }

    /// <summary>Equals keep their order, so that nothing flickers.</summary>
    static void SortStably(Span<SortObject> items)
    {
        for (var i = 1; i < items.Length; i++)
            for (var at = i; at > 0 && CompareSortObject(items[at - 1], items[at]) > 0; at--)
                (items[at - 1], items[at]) = (items[at], items[at - 1]);
    }
}
