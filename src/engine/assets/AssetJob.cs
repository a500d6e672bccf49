/*
 * Carries one asset from the bytes in its archive to the finished object. The constructor starts a
 * background task that reads the entry and runs the kind's Prepare; Finish waits for that, runs
 * the kind's Build and hands the result to the slot. The slot gives the same running job to all
 * who ask, until Finish makes it let go.
 */
using Vantrel.Platform;

namespace Vantrel.Assets;

/// <summary>One asset on its way: read and prepared beside the frame, then built inside it.</summary>
sealed class AssetJob
{
    readonly AssetSlot slot;
    Task<(AssetSource Source, object? Prepared)>? preparation;
    bool isBuilding;

    public AssetJob(AssetSlot slot)
    {
        this.slot = slot;
        preparation = Background.Run(() =>
        {
            var source = new AssetSource(slot.Archive, slot.Entry, slot.Archive.Read(slot.Entry));
            return (source, slot.Kind.Prepare(source));
        });
    }

    /// <summary>For an asset that is there already.</summary>
    public AssetJob(AssetSlot slot, EngineObject asset)
    {
        this.slot = slot;
        Asset = asset;
        IsDone = true;
    }

    /// <summary>
    /// Also true when the task has failed: the fault comes out in Build.
    /// </summary>
    public bool IsPrepared => preparation is not { IsCompleted: false };

    public bool IsDone { get; private set; }

    public EngineObject? Asset { get; private set; }

    /// <summary>Waits for the preparation when it isn't over.</summary>
    public EngineObject? Finish()
    {
        if (IsDone) return Asset;
        // Build can ask for other assets, and one of them may lead back here. The inner call then
        // gets null, while the outer one goes on.
        if (isBuilding)
        {
            Log.Error($"{slot} refers to itself through other assets.");
            return null;
        }
        isBuilding = true;
        Asset = slot.Archive.IsOpen ? Build() : null;
        IsDone = true;
        preparation = null;
        // The slot drops the job here, so after a null its next Start tries again.
        slot.Keep(Asset);
        return Asset;
    }

    EngineObject? Build()
    {
        try
        {
            // GetResult throws the task's own exception, not an AggregateException, so the type
            // check below can tell bad content from other faults.
            var (source, prepared) = preparation!.GetAwaiter().GetResult();
            var asset = slot.Kind.Build(source, prepared);
            if (asset.Name.Length == 0) asset.Name = slot.Entry.Name;
            return asset;
        }
        catch (Exception fault)
        {
            Log.Error($"{slot}: {(fault is InvalidDataException or ContentException ? fault.Message : fault)}");
            if (slot.Archive.IsDamaged) Archives.TellFailure();
            return null;
        }
    }
}
