/*
 * Stands in for the asset loader so that tests run the real loading code on sheets written in
 * memory. Add collects rows, and Load attaches a full MasterSet, which fetches each sheet's bytes
 * through GetAsset; rows must therefore be added before Load.
 */
using Tessary.Resources;
using Vantrel.Content.Sheets;

namespace Vantrel.Tests;

/// <summary>
/// Gives a test its master tables, through real sheet files: the rows that it adds, every other table empty.
/// <code>new MasterTables().Add(sheet => new UnitMst { UNIT_ID = 1, NAME = sheet.Text("Hero") }).Load();</code>
/// </summary>
sealed class MasterTables : ILoadGroups, ILoadedGroup
{
    /// <summary>
    /// Shared by all instances, as schemas depend only on the row types; the writers below belong
    /// to one instance.
    /// </summary>
    static readonly Dictionary<string, SheetSchema> schemas =
        MasterConst.masterInfos.ToDictionary(info => info.Name, info => new SheetSchema(info));

    readonly Dictionary<string, SheetWriter> sheets =
        schemas.ToDictionary(schema => schema.Key, schema => new SheetWriter(schema.Value));

    public SheetWriter this[string sheetName] => sheets[sheetName];

    public MasterTables Add<T>(params Func<SheetWriter, T>[] rows) where T : unmanaged
    {
        var sheet = sheets[MasterConst.masterInfos.Single(info => info.Type == typeof(T)).Name];
        // Each row function gets the writer, since a text must be stored there to obtain its cell.
        foreach (var row in rows)
            sheet.Add(row(sheet));
        return this;
    }

    public void Load()
    {
        MasterSet.LoadGroups = this;
        MasterManager.Instance.Attach(new MasterSet(MasterConst.masterInfos));
        // One update is enough, because IsDone is true from the start.
        MasterManager.Instance.Update();
    }

    bool ILoadGroups.Add(string groupName, string assetBundleName, string assetName, Type assetType) => true;

    ILoadedGroup ILoadGroups.LoadGroupAsync(string groupName) => this;

    bool ILoadGroups.RemoveGroup(string groupName) => true;

    bool ILoadedGroup.IsDone => true;

    T? ILoadedGroup.GetAsset<T>(string assetBundleName, string assetName) where T : class =>
        new TextAsset(sheets.Single(sheet => MasterSet.MakeAssetName(sheet.Key) == assetName).Value.ToArray()) as T;

    void IDisposable.Dispose()
    {
    }
}
