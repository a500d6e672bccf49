/*
 * Leads dying units through a queue and a pool of controllers. AddUnit queues a unit, UpdateMe
 * hands the first one due to a controller from GetFree, and the next UpdateMe completes that
 * picture. Step then advances the dissolves and reports a finished one through OnFinishDead.
 * Controllers in use are in activeList and idle ones in freeList, while convert marks the one that
 * holds the shared cameras. Init has to come first, since it supplies the host that the other
 * steps call.
 */
using Ovrane.Timeline;
using Tessary.Common.Collision;
using Tessary.Common.Rindle;

namespace Tessary.Battle.Common;

/// <summary>What the pictures of the fallen need of the battle.</summary>
public interface IDieControlHost
{
    Camera GetMainCamera(int layer);
    void PrepareEffect(int effID);

    /// <param name="colorTrigger">0 for none.</param>
    void PlayEffect(IDyingUnit unit, int effID, Vector3 position, DirectionType dir, int colorTrigger);

    /// <summary>Nothing is left of the unit.</summary>
    void OnFinishDead(IDyingUnit unit);
}

/// <summary>Takes the pictures of fallen enemies, one a frame, and lets them dissolve in real time.</summary>
public sealed class DieManager : SingletonComponentFast<DieManager>
{
    /// <param name="due">The update in which its turn may come.</param>
    readonly record struct UnitEntry(IDyingUnit unit, int due, int dieType, DirectionType dir, IDyingUnit[]? subUnits);

    /// <summary>
    /// Counted in calls of UpdateMe: a unit added when updates is 10 is due at 12, in the second
    /// call from then.
    /// </summary>
    const int Delay = 2;
    const float StepsPerSecond = 60;

    [Authored] public Camera CaptureCamera;
    [Authored("for the map of where the figure is")] public Camera SmallCaptureCamera;
    [Authored("one for each way to go")] public DieController[] presets = [];

    public IReadOnlyList<DieController> Presets => presets;

    public readonly List<DieController> activeList = [];

    readonly Queue<UnitEntry> unitList = [];
    readonly List<DieController> freeList = [];

    /// <summary>The one whose picture is taken in this frame.</summary>
    DieController? convert;
    IDieControlHost manager;
    float elapsed;
    int updates;

    public void Init(IDieControlHost host)
    {
        manager = host;
        convert = null;
        // The presets remain patterns: Init switches them off, and GetFree puts copies to work.
        foreach (var preset in presets) preset.Init(host, CaptureCamera, SmallCaptureCamera);
    }

    public void AddUnit(IDyingUnit unit, int dieType, DirectionType dir, IDyingUnit[]? subUnits) =>
        unitList.Enqueue(new UnitEntry(unit, updates + Delay, dieType, dir, subUnits));

    /// <summary>It lives on, and its picture goes.</summary>
    public void Forget(IDyingUnit unit)
    {
        // The whole queue goes round once, so the units that stay keep their order.
        for (var waiting = unitList.Count; waiting > 0; waiting--)
        {
            var entry = unitList.Dequeue();
            if (entry.unit != unit) unitList.Enqueue(entry);
        }
        if (activeList.Find(picture => picture.owner == unit) is not { } shown) return;
        // The cameras must be given back before Clear destroys the textures they draw into.
        // Setting convert to null afterwards keeps UpdateMe from completing it a second time.
        if (shown == convert) convert.CaptureComplete();
        if (shown == convert) convert = null;
        shown.Clear();
        activeList.Remove(shown);
        freeList.Add(shown);
    }

    /// <summary>Once a frame, before it is drawn.</summary>
    public void UpdateMe()
    {
        // This is the capture of the call before, drawn in the meantime. It has to end before
        // Capture aims the same cameras at another unit.
        convert.IfExists?.CaptureComplete();
        convert = null;
        elapsed += Time.Delta;
        // Whole steps are taken and the rest is carried over, so the pace doesn't hang on the
        // frame rate: 0.04 s give 2 steps and leave about 0.0067 s.
        var steps = (int)(elapsed * StepsPerSecond);
        elapsed -= steps / StepsPerSecond;
        while (steps-- > 0) Step();
        updates++;
        // Looking at the head is enough, because due never falls along the queue. Three units
        // added together are taken in three calls in a row. As the steps come first, a controller
        // that has just finished can be used again here.
        if (unitList.TryPeek(out var next) && next.due <= updates) Capture(unitList.Dequeue());
    }

    /// <summary>None when no preset has that type.</summary>
    public DieController? GetFree(int dieType)
    {
        var controller = freeList.Find(free => free.DieType == dieType);
        if (controller != null) freeList.Remove(controller);
        else
        {
            var preset = Array.Find(presets, preset => preset.DieType == dieType);
            if (preset == null) return null;
            controller = SceneObject.Copy(preset, Transform);
            controller.Init(manager, CaptureCamera, SmallCaptureCamera);
        }
        // It counts as active before it has a picture, so the caller has to follow with Create.
        activeList.Add(controller);
        return controller;
    }

    /// <summary>
    /// Destroys the idle controllers; pictures on show go on.
    /// </summary>
    public void Clear()
    {
        foreach (var controller in freeList) Destroy(controller.Owner);
        freeList.Clear();
    }

    /// <summary>
    /// Pictures still on show end here without OnFinishDead.
    /// </summary>
    public void Dispose()
    {
        unitList.Clear();
        Clear();
        foreach (var controller in activeList) controller.Clear();
        activeList.Clear();
        convert = null;
    }

    void Step()
    {
        // Runs backwards because finished controllers are removed on the way.
        for (var i = activeList.Count - 1; i >= 0; i--)
        {
            var controller = activeList[i];
            if (!controller.UpdateMe()) continue;
            // Has to precede Clear, which forgets the owner.
            manager.OnFinishDead(controller.owner!);
            controller.Clear();
            activeList.RemoveAt(i);
            freeList.Add(controller);
        }
    }

    void Capture(UnitEntry entry)
    {
        // The pattern has ruled out a plain null, so this can be true only through Component's own
        // comparison, as for a destroyed object. Such an entry is dropped without OnFinishDead.
        if (entry.unit is Component gone && gone == null) return;
        convert = GetFree(entry.dieType);
        if (convert == null)
        {
            Vantrel.Log.Once($"No death effect has the type {entry.dieType}.");
            // With no picture to wait for, the death ends at once and the host still hears of it.
            entry.unit.HideUnitToDie();
            manager.OnFinishDead(entry.unit);
            return;
        }
        // The sub-units share the picture, but entry.unit alone becomes the owner that the
        // controller hides and Step reports.
        IDyingUnit[] all = [entry.unit, .. entry.subUnits ?? []];
        RindlePlayer[] players = [.. all.Select(static unit => unit.Figure)];
        convert.Create(entry.unit, entry.dir, entry.unit is BattleUnit fallen ? fallen.Layer : 0, players);
    }
}

/// <summary>What a death needs of a unit.</summary>
public interface IDyingUnit
{
    RindlePlayer Figure { get; }
    DirectionType Direction { get; set; }
    CapsuleCollision Collision { get; set; }

    Vector3 GetTransPosition();
    Vector3 GetMuzzlePosition(BulletMuzzleAim muzzle, BillboardLinkage linkage);
    void HideUnitToDie();
}
