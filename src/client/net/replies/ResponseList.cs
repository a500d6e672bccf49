using System.Diagnostics.CodeAnalysis;
using Tessary.Constants.Game;
using Codes = Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>Which response takes which table of a reply, and how.</summary>
public sealed class ResponseList
{
    /// <param name="ItemList">The kind of item whose display list the table makes stale.</param>
    public readonly record struct Entry(Func<BaseResponse> Create, ReceiveMode Mode, CmnItemType? ItemList);

    readonly Dictionary<string, Entry> entries = [];

    public ResponseList()
    {
        Add<ABVersionDataMstResponse>(Codes.T_AB_VER_DATA_MST);
        Add<AssetBundleVersionMstResponse>(Codes.T_ASSETBUNDLE_VERSION_MST);
        Add<VersionMstResponse>(Codes.T_VERSION_MST);
        Add<UserInfoResponse>(Codes.T_USER_INFO);
        Add<OpeDeviceResponse>(Codes.T_OPE_DEVICE);
        Add<SignalKeyResponse>(Codes.T_SIGNAL_KEY);
        Add<VersionInfoResponse>(Codes.T_VERSION_INFO);
        Add<UnifiedVersionInfoRespponse>(Codes.T_UNIFIED_VERSION_INFO);
        Add<OperationSettingResponse>(Codes.T_OPERATION_SETTING);
        Add<BootResultResponse>(Codes.T_BOOT_RESULT);
    }

    public IReadOnlyDictionary<string, Entry> Entries => entries;

    /// <summary>A fresh response for a table; none when the client doesn't know the code.</summary>
    public bool TryCreate(string code, [NotNullWhen(true)] out BaseResponse? response, out CmnItemType? itemList)
    {
        response = null;
        itemList = null;
        if (!entries.TryGetValue(code, out var entry))
            return false;
        response = entry.Create();
        response.SetReceiveMode(entry.Mode);
        itemList = entry.ItemList;
        return true;
    }

    void Add<T>(string table, string? update = null, string? delete = null, CmnItemType? itemList = null)
        where T : BaseResponse, new()
    {
        entries.Add(table, new(() => new T(), ReceiveMode.Default, itemList));
        if (update is not null)
            entries.Add(update, new(() => new T(), ReceiveMode.Update, itemList));
        if (delete is not null)
            entries.Add(delete, new(() => new T(), ReceiveMode.Delete, itemList));
    }
}
