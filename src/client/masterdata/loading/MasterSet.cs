using Tessary.Resources;
using Vantrel.Assets;

namespace Tessary.Master;

/// <summary>One load of master tables. All its accessors appear together, in the frame that ends the load.</summary>
public sealed class MasterSet : IDisposable
{
    const string ArchiveName = "mst";
    const string groupName = "master";

    ILoadedGroup? operations;
    Info[]? singleInfos;
    bool disposed;

    /// <summary>A table of the registry: its id, its sheet and the type of its rows.</summary>
    public readonly record struct Info(uint ID, string Name, Type Type);

    public MasterSet(Info[] singleInfos)
    {
        this.singleInfos = singleInfos;
        AccessorManager = new AccessorManager(singleInfos.Length);
        foreach (var info in singleInfos)
            LoadGroups.Add(groupName, ArchiveName, MakeAssetName(info.Name), typeof(TextAsset));
        operations = LoadGroups.LoadGroupAsync(groupName);
    }

    /// <summary>Fetches the sheet files. Set once, before the first load.</summary>
    public static ILoadGroups LoadGroups { get; set; }

    public AccessorManager AccessorManager { get; }

    public bool IsDone => !disposed && operations == null;

    public static string MakeAssetName(string sheetName) => $"{sheetName}.bin.bytes";

    public void Update()
    {
        if (operations == null || !operations.IsDone) return;
        foreach (var info in singleInfos ?? [])
            Register(info, operations.GetAsset<TextAsset>(ArchiveName, MakeAssetName(info.Name)));
        singleInfos = null;
        operations = null;
        LoadGroups.RemoveGroup(groupName);
    }

    public void Dispose()
    {
        disposed = true;
        AccessorManager.Dispose();
        operations = null;
        singleInfos = null;
    }

    /// <summary>A missing, damaged or foreign file leaves its table without an accessor; the load goes on.</summary>
    void Register(Info info, TextAsset? file)
    {
        if (file == null) return;
        try
        {
            var accessor = AccessorManager.CreateAccessorInstance(file.Bytes, info.Type);
            accessor.PicksLanguage = true;
            if (accessor.IsValid) AccessorManager.RegisterAccessor(info.ID, accessor);
            else Log.Error($"{info.Name} is no master sheet.");
        }
        catch (InvalidDataException fault)
        {
            Log.Error($"{info.Name}: {fault.Message}");
        }
    }
}
