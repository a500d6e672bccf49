namespace Tessary.Master;

/// <summary>Holds the master load that the game reads at the moment.</summary>
public sealed class MasterManager : Singleton<MasterManager>
{
    MasterSet? masterSet;

    /// <summary>Only valid while a set is attached.</summary>
    public AccessorManager Current => masterSet!.AccessorManager;

    public bool HasCurrent => masterSet != null;

    /// <summary>Whether tables can be read: a set is attached and its load has ended.</summary>
    public bool IsInitialized => masterSet is { IsDone: true };

    /// <summary>Other tables than before can be read now, or none.</summary>
    public static event Action? Changed;

    /// <summary>The set attached before is left to whoever attached it.</summary>
    public void Attach(MasterSet masterSet)
    {
        this.masterSet = masterSet;
        Changed?.Invoke();
    }

    public void Update()
    {
        if (masterSet is not { IsDone: false }) return;
        masterSet.Update();
        if (masterSet.IsDone) Changed?.Invoke();
    }

    public void Dispose()
    {
        masterSet?.Dispose();
        masterSet = null;
        Changed?.Invoke();
    }
}
