using System.Diagnostics.CodeAnalysis;
using System.Text;
using Tessary.Master;
using static Tessary.Master.MasterConst;

namespace Tessary.Util;

public static partial class MasterUtil
{
    /// <summary>Empty for a key that does not exist.</summary>
    public static string GetDefineMstValue(string key)
    {
        var accessor = GetDefineMstAccessor();
        return GetMst(accessor, key, out var row) ? row.DEFINE_VALUEValue(accessor)! : "";
    }

    /// <summary>Null for a key that does not exist, or holds no whole number.</summary>
    public static int? GetDefineNumber(string key) =>
        int.TryParse(GetDefineMstValue(key), CultureInfo.InvariantCulture, out var number) ? number : null;

    /// <summary>Empty for a key that does not exist.</summary>
    public static string GetArenaDefineMstValue(string key)
    {
        var accessor = GetArenaDefineMstAccessor();
        return GetMst(accessor, key, out var row) ? row.DEFINE_VALUEValue(accessor)! : "";
    }

    /// <summary>Null for a key that does not exist.</summary>
    public static string? GetBattleDefineMstValue(string key, Accessor<BattleDefineMst> accessor) =>
        RowOf(accessor, key).DEFINE_VALUEValue(accessor);

    public static string? GetFunctionMstNeedSwitchValue(int functionID) =>
        GetFunctionMst(functionID).SWITCH_NEEDValue(GetFunctionMstAccessor());

    public static string? GetAssetBundleFileName(int assetBundleID) =>
        GetAssetbundleMst(assetBundleID).FILE_NAMEValue(GetAssetbundleMstAccessor());

    /// <summary>The asset and the archive that hold a resource; false when there is no such resource.</summary>
    public static bool GetResourceFile(
        int resourceID, [NotNullWhen(true)] out string? assetName, out string? bundleName)
    {
        var resource = GetResourceMst(resourceID);
        if (resource.RESOURCE_ID == 0)
        {
            assetName = bundleName = null;
            return false;
        }
        assetName = resource.FILE_NAMEValue(GetResourceMstAccessor())!;
        bundleName = GetAssetBundleFileName(resource.ASSETBUNDLE_ID);
        return true;
    }

    /// <summary>The first resource of that file name.</summary>
    public static ResourceMst GetResourceMstByAssetName(string assetName)
    {
        var accessor = GetResourceMstAccessor();
        var name = Encoding.UTF8.GetBytes(assetName);
        for (var i = 0; i < accessor.NumOfRows; i++)
        {
            accessor.GetRow(i, out var row);
            if (accessor.HasText(row.FILE_NAME, name)) return row;
        }
        return accessor.Zero;
    }

    /// <summary>What a new player begins with.</summary>
    public static CreateUserMst GetCreateUserMst() => Table<CreateUserMst>(CreateUserMstCrc32).GetRow(0);
}
