/*
 * Keeps ready-made popups for damage, recovery, words and target marks, and places them over the
 * units. InitPopups fills a list per kind; Take lends the first popup that isn't enabled and moves
 * it from worldPool to worldCanvas, and the hide callback takes it back. Numbers and words then
 * join the columns, which are arranged at each addition and again in the late update. The rings
 * under the units have a list of their own and are held by a unit until detached. SortWorldCanvas
 * settles once a frame which popup lies over which.
 */
using Ovrane.Localization;

namespace Tessary.Battle.UI;

// What floats over the units and lies under them. All of it is made at the set-up; an empty pool shows nothing.
public sealed partial class BattleUIManager
{
    /// <summary>
    /// The sizes include the template. WordPool and GuardPool serve two lists apiece. When a list
    /// is used up, a further popup of that kind is dropped.
    /// </summary>
    const int DamagePool = 100, RecoveryPool = 16, WordPool = 16, WeakPool = 10, GuardPool = 8, TargetPool = 6;
    const int NumMarkers = 4;
    const int GuardedSeId = 100300, CriticalSeId = 100310, WeakSeId = 100320;
    const int RecoveryColor = 2, MpRecoveryColor = 3;
    const float RecoveryScale = 1.2f, MpScale = 1.1f, DepthSteps = 100, Newest = 0.1f;

    [Authored("holds what shows")] public Canvas worldCanvas;
    [Authored("holds what doesn't, switched off")] Transform worldPool;
    [Authored("where numbers and words are kept, clear of all that is told at the edges")] UIRect popupField;
    [Authored] DamageUI damageUI;
    [Authored] RecoveryUI recoveryUI;
    [Authored] CriticalUI criticalUI;
    [Authored] MissUI missUI;
    [Authored] WeakUI weakUI;
    [Authored] GuardedUI guardedUI, cancelUI;
    [Authored] TargetUI targetUI;
    [Authored] BattleStatPlate statPlate;
    [Authored("lies outside the pool")] TargetMarker playerMarker;
    [Authored(Optional = true)] HelperMarker? helperMarker;

    readonly List<DamageUI> damageUIList = [];
    readonly List<RecoveryUI> recoveryUIList = [];
    readonly List<CriticalUI> criticalUIList = [];
    readonly List<MissUI> missUIList = [];
    readonly List<WeakUI> weakUIList = [];
    readonly List<GuardedUI> guardedUIList = [], cancelUIList = [];
    readonly List<TargetUI> targetUIList = [];
    readonly List<TargetMarker> unitMarkerList = [];
    readonly List<Billboard> worldCanvasChildren = [];
    readonly PopupColumns columns = new();
    readonly DoerFaces faces = new();

    /// <summary>The mean of this fight's hits, the later ones counting more.</summary>
    float usualDamage;

    public IReadOnlyList<TargetMarker> Markers => unitMarkerList;

    void InitMarkers()
    {
        for (var i = 0; i < NumMarkers; i++)
            unitMarkerList.Add(SceneObject.Copy(playerMarker, playerMarker.Transform.Parent));
        helperMarker.IfExists?.Init(manager);
    }

    void InitPopups()
    {
        InitPopup(damageUI, damageUIList, DamagePool);
        InitPopup(recoveryUI, recoveryUIList, RecoveryPool);
        InitPopup(criticalUI, criticalUIList, WordPool);
        InitPopup(missUI, missUIList, WordPool);
        InitPopup(weakUI, weakUIList, WeakPool);
        InitPopup(guardedUI, guardedUIList, GuardPool);
        InitPopup(cancelUI, cancelUIList, GuardPool);
        InitPopup(targetUI, targetUIList, TargetPool);
        foreach (var popup in cancelUIList) popup.IsUrgent = true;
    }

    /// <summary>Each is localised after the copying: a copy wouldn't know what its template had been given.</summary>
    void InitPopup<T>(T template, List<T> list, int count) where T : PopupBaseUI
    {
        while (list.Count < count) list.Add(list.Count == 0 ? template : SceneObject.Copy(template, worldPool));
        // The template is the first of its own pool, so a count of 16 makes 15 copies.
        foreach (var popup in list)
        {
            popup.Init();
            popup.hideCallback = OnHideWorldUI;
            if (battleLocal != null) popup.OnLoaded(battleLocal);
        }
    }

    public void SetWorldParent(Transform popup)
    {
        if (popup.Parent == worldPool) popup.SetParent(worldCanvas.Transform);
    }

    public void OnHideWorldUI(Transform popup) => popup.SetParent(worldPool);

    /// <summary>The first that is free, on the canvas.</summary>
    T? Take<T>(List<T> pool, int seId = 0) where T : PopupBaseUI
    {
        foreach (var popup in pool)
        {
            // Take doesn't mark the popup as used. The caller has to draw it before the next Take
            // on this list, or the same one may be handed out again.
            if (popup.IsEnabled) continue;
            SetWorldParent(popup.Transform);
            if (seId != 0) BattleUtils.PlaySe(seId);
            return popup;
        }
        return null;
    }

    /// <returns>Where the number stands; without a free one, where it was asked for.</returns>
    public Vector3 DrawDamage(int damage, int delay, Vector3 pos, float fixedScale, int hitCount, int animIndex,
        int colorIndex, bool noOffset, BattleUnit? target = null, BattleUnit? striker = null)
    {
        // 0 stands for no hit yet, so the first sets the mean. After that a hit counts a tenth:
        // from 1000, a hit of 2000 makes 1100. The floor of 1 keeps SizeOf from dividing by zero.
        usualDamage = Math.Max(usualDamage == 0 ? damage : float.Lerp(usualDamage, damage, Newest), 1);
        foreach (var number in damageUIList)
        {
            // Hits join a number of the same target and striker. Without a target nothing is
            // joined, as null would match numbers that belong to nobody.
            if (target == null || number.Target != target || number.Striker != striker) continue;
            // The size follows the new total. With a mean of 1000 and a scale of 1, a total of
            // 1000 gives 0.9, 2000 gives 1.1, and 250 gives 0.5, raised to 0.65. A scale of 1.5
            // multiplies this by just 1.2. If the number refuses the hit, the search goes on.
            if (!number.TryAdd(damage, SizeOf(number.Total + damage, fixedScale), animIndex, colorIndex)) continue;
            ArrangeColumns();
            return number.Transform.Position;
        }
        return DrawNumber(damageUIList, target, damage, delay, pos, SizeOf(damage, fixedScale), hitCount, animIndex,
            colorIndex, noOffset, adds: true, striker);
    }

    /// <summary>The heavier a blow, the larger its number. What else asks for a scale counts less.</summary>
    float SizeOf(int damage, float scale) =>
        Math.Clamp(0.9f + MathF.Log2(Math.Max(damage, 1) / usualDamage) / 5, 0.65f, 1.1f) * float.Lerp(1, scale, 0.4f);

    public void DrawRecovery(int value, int delay, Vector3 pos, int hitCount, BattleUnit? target = null,
        BattleUnit? healer = null) =>
        DrawNumber(
            recoveryUIList, target, value, delay, pos, RecoveryScale, hitCount, 0, RecoveryColor, striker: healer);

    /// <summary>
    /// Shares the damage pool, but leaves Adds false and the striker empty, and doesn't touch
    /// usualDamage.
    /// </summary>
    public void DrawMpDamage(int value, int delay, Vector3 pos, int hitCount, int colorIndex,
        BattleUnit? target = null) =>
        DrawNumber(damageUIList, target, value, delay, pos, MpScale, hitCount, 0, colorIndex);

    public void DrawMpRecovery(int value, int delay, Vector3 pos, BattleUnit? target = null) =>
        DrawNumber(recoveryUIList, target, value, delay, pos, MpScale, 0, 0, MpRecoveryColor);

    Vector3 DrawNumber<T>(List<T> pool, BattleUnit? target, int value, int delay, Vector3 pos, float scale,
        int hitCount, int animIndex, int colorIndex, bool noOffset = false, bool adds = false,
        BattleUnit? striker = null) where T : DamageUI
    {
        var popup = Take(pool);
        if (popup == null) return pos;
        popup.Draw(value, delay, pos, scale, hitCount, animIndex, colorIndex, false, noOffset);
        // A popup comes back with what its last use left, so these are set even to false or null.
        popup.Adds = adds;
        popup.Striker = striker;
        popup.ShowStriker(striker != null ? faces.Of(striker) : null);
        AddToColumns(popup, target);
        // Read after the columns were arranged, as they may have moved the number.
        return popup.Transform.Position;
    }

    public void DrawCritical(Vector3 pos, BattleUnit? target = null) =>
        DrawWord(criticalUIList, target, pos, CriticalSeId);

    public void DrawMiss(Vector3 pos, BattleUnit? target = null) =>
        DrawWord(missUIList, target, pos);

    public void DrawGuarded(Vector3 pos, BattleUnit? target = null) =>
        DrawWord(guardedUIList, target, pos, GuardedSeId);

    public void DrawCancelled(Vector3 pos, BattleUnit? target = null) =>
        DrawWord(cancelUIList, target, pos);

    /// <summary>Of each kind a target has one.</summary>
    public void DrawWeak(Vector3 pos, int type, BattleUnit? target = null)
    {
        foreach (var shown in weakUIList)
            if (target != null && shown.IsEnabled && shown.Target == target && shown.Kind == type) shown.Hide();
        var popup = Take(weakUIList, WeakSeId);
        if (popup == null) return;
        popup.Draw(pos, type);
        AddToColumns(popup, target);
    }

    /// <summary>Of each word a target has one.</summary>
    void DrawWord<T>(List<T> pool, BattleUnit? target, Vector3 pos, int seId = 0) where T : PopupBaseUI
    {
        // There is one list per word, so a critical and a miss can stand together over one target.
        // Without a target nothing is hidden.
        foreach (var shown in pool)
            if (target != null && shown.IsEnabled && shown.Target == target) shown.Hide();
        var popup = Take(pool, seId);
        if (popup == null) return;
        popup.Draw(pos);
        AddToColumns(popup, target);
    }

    void AddToColumns(PopupBaseUI popup, BattleUnit? target)
    {
        // Overwritten even with null: a reused popup would otherwise keep its old target, and
        // DrawDamage could join a hit to it.
        popup.Target = target;
        popup.Shift = null;
        columns.Add(popup);
        ArrangeColumns();
    }

    void ArrangeColumns()
    {
        // A late update can come before Init has given the manager. Without it or a camera the
        // popups stay where they are.
        if (manager == null || Camera.Main is not { Exists: true } camera) return;
        var field = popupField.Rect;
        // The corners are turned into screen pixels through the interface's camera, as the columns
        // are arranged with the main one. Corners at (100, 50) and (1820, 980) give a size of
        // (1720, 930).
        var min = PixelOf(field.Min);
        var max = PixelOf(field.Max);
        columns.Arrange(camera, new(min, max - min), manager.AllUnits);

        Vector2 PixelOf(Vector2 point) => uiCanvas.Camera!.WorldToScreen(popupField.ToWorld(new(point, 0))).AsVector2();
    }

    void UpdatePopDelay()
    {
        UpdatePopDelay(damageUIList);
        UpdatePopDelay(recoveryUIList);
    }

    static void UpdatePopDelay<T>(List<T> pool) where T : PopupBaseUI
    {
        foreach (var popup in pool)
            if (popup.IsEnabled && popup.PopDelay > 0) popup.UpdateDelay();
    }

    /// <param name="exclusive">All other marks go.</param>
    public void ShowTargetMarker(BattleUnit? unit, Vector3 pos, bool exclusive)
    {
        // A unit that has a mark keeps it and doesn't get a second. With no unit, or no free mark,
        // nothing is drawn, but an exclusive call still hides all marks.
        var mark = TargetMarkOf(unit);
        if (mark == null && unit != null) mark = Take(targetUIList);
        if (mark != null)
        {
            // Needed for a mark found by its unit: hiding doesn't clear the unit here, so the mark
            // may be lying in the pool.
            SetWorldParent(mark.Transform);
            mark.unit = unit;
            mark.Draw(pos);
        }
        if (!exclusive) return;
        foreach (var other in targetUIList)
            if (other != mark) other.Hide();
    }

    public void HideTargetMarker(BattleUnit unit)
    {
        var mark = TargetMarkOf(unit);
        mark.IfExists?.Hide();
    }

    TargetUI? TargetMarkOf(BattleUnit? unit)
    {
        foreach (var mark in targetUIList)
            if (unit != null && mark.unit == unit) return mark;
        return null;
    }

    /// <summary>The ring under a unit.</summary>
    public void ShowUnitMarker(BattleUnit unit, bool show, bool showEnable)
    {
        // The whole list is searched for the unit's own ring before an idle one is given, so a
        // unit doesn't get two. With none idle it goes without.
        TargetMarker? idle = null;
        foreach (var marker in unitMarkerList)
        {
            if (marker.IsIdle()) idle = marker;
            if (!marker.IsOwner(unit)) continue;
            if (show) marker.Attach(unit, showEnable);
            else marker.Detach();
            return;
        }
        if (show && idle != null) idle.Attach(unit, showEnable);
    }

    /// <summary>Those that are about to vanish don't know any more whose they were.</summary>
    public void RemoveUnitMarker(BattleUnit unit)
    {
        foreach (var marker in unitMarkerList)
            if (marker.IsIdle() || marker.IsOwner(unit)) marker.Hide(false);
    }

    public void PrepareFace(BattleUnit striker) => faces.Of(striker);

    public BlowPart PartOf(BattleUnit unit) => columns.PartOf(unit);

    /// <summary>
    /// Not pooled: the caller owns the copy and has to destroy it, as UnitHud.DisposePlate does.
    /// </summary>
    public BattleStatPlate GetStatPlate() => SceneObject.Copy(statPlate, worldCanvas.Transform);

    /// <summary>By rank, then by depth. Sorts by insertion: all but the newest are in order already.</summary>
    void SortWorldCanvas()
    {
        var children = worldCanvas.Transform.Children;
        if (children.Count < 2) return;
        worldCanvasChildren.Clear();
        for (var i = 0; i < children.Count; i++)
        {
            var board = children[i].Owner.Get<Billboard>();
            if (board == null) continue;
            // Depth in hundredths, cut off: 12.345 becomes 1234. Smaller differences can count as
            // equal.
            board.uiZOrder = (int)(children[i].Position.Z * DepthSteps);
            // The search starts at the end and stops at an equal, so boards of the same rank and
            // depth keep their order and don't flicker.
            var place = worldCanvasChildren.Count;
            while (place > 0 && IsDrawnBefore(board, worldCanvasChildren[place - 1])) place--;
            worldCanvasChildren.Insert(place, board);
        }
        // Works from the front: a board is moved to its place from further back, so those already
        // placed stay where they are.
        for (var i = 0; i < worldCanvasChildren.Count; i++)
            if (children[i] != worldCanvasChildren[i].Transform) worldCanvasChildren[i].Transform.SiblingIndex = i;
    }

    static bool IsDrawnBefore(Billboard a, Billboard b) =>
        a.uiSortOrder != b.uiSortOrder ? a.uiSortOrder < b.uiSortOrder : a.uiZOrder < b.uiZOrder;
}
