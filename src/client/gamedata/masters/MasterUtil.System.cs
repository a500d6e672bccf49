using System.Diagnostics.CodeAnalysis;
using System.Text;
using Tessary.Master;
using static Tessary.Master.MasterConst;

namespace Tessary.Util;

public static partial class MasterUtil
{
    public static Accessor<DefineMst> GetDefineMstAccessor() => Table<DefineMst>(DefineMstCrc32);
    public static DefineMst GetDefineMst(string key) => RowOf(GetDefineMstAccessor(), key);

    /// <summary>Empty for a key that does not exist.</summary>
    public static string GetDefineMstValue(string key)
    {
        var accessor = GetDefineMstAccessor();
        return GetMst(accessor, key, out var row) ? row.DEFINE_VALUEValue(accessor)! : "";
    }

    /// <summary>Null for a key that does not exist, or holds no whole number.</summary>
    public static int? GetDefineNumber(string key) =>
        int.TryParse(GetDefineMstValue(key), CultureInfo.InvariantCulture, out var number) ? number : null;

    public static Accessor<ArenaDefineMst> GetArenaDefineMstAccessor() => Table<ArenaDefineMst>(ArenaDefineMstCrc32);
    public static ArenaDefineMst GetArenaDefineMst(string key) => RowOf(GetArenaDefineMstAccessor(), key);

    /// <summary>Empty for a key that does not exist.</summary>
    public static string GetArenaDefineMstValue(string key)
    {
        var accessor = GetArenaDefineMstAccessor();
        return GetMst(accessor, key, out var row) ? row.DEFINE_VALUEValue(accessor)! : "";
    }

    public static Accessor<BattleDefineMst> GetBattleDefineMstAccessor() =>
        Table<BattleDefineMst>(BattleDefineMstCrc32);

    /// <summary>Null for a key that does not exist.</summary>
    public static string? GetBattleDefineMstValue(string key, Accessor<BattleDefineMst> accessor) =>
        RowOf(accessor, key).DEFINE_VALUEValue(accessor);

    public static Accessor<FunctionMst> GetFunctionMstAccessor() => Table<FunctionMst>(FunctionMstCrc32);
    public static FunctionMst GetFunctionMst(int functionID) => RowOf(GetFunctionMstAccessor(), functionID);
    public static string? GetFunctionMstNeedSwitchValue(int functionID) =>
        GetFunctionMst(functionID).SWITCH_NEEDValue(GetFunctionMstAccessor());

    public static Accessor<SwitchMst> GetSwitchMstAccessor() => Table<SwitchMst>(SwitchMstCrc32);
    public static SwitchMst GetSwitchMst(int id) => RowOf(GetSwitchMstAccessor(), id);

    public static Accessor<AssetbundleMst> GetAssetbundleMstAccessor() => Table<AssetbundleMst>(AssetbundleMstCrc32);
    public static AssetbundleMst GetAssetbundleMst(int assetBundleID) =>
        RowOf(GetAssetbundleMstAccessor(), assetBundleID);
    public static string? GetAssetBundleFileName(int assetBundleID) =>
        GetAssetbundleMst(assetBundleID).FILE_NAMEValue(GetAssetbundleMstAccessor());

    public static Accessor<ResourceMst> GetResourceMstAccessor() => Table<ResourceMst>(ResourceMstCrc32);
    public static ResourceMst GetResourceMst(int resourceID) => RowOf(GetResourceMstAccessor(), resourceID);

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

    public static Accessor<SoundMst> GetSoundMstAccessor() => Table<SoundMst>(SoundMstCrc32);
    public static SoundMst GetSoundMst(int soundID) => RowOf(GetSoundMstAccessor(), soundID);

    public static Accessor<UiMsgMst> GetUiMsgMstAccessor() => Table<UiMsgMst>(UiMsgMstCrc32);
    public static UiMsgMst GetUiMsgMst(int id) => RowOf(GetUiMsgMstAccessor(), id);

    public static Accessor<UrlMst> GetUrlMstAccessor() => Table<UrlMst>(UrlMstCrc32);
    public static UrlMst GetUrlMst(string key) => RowOf(GetUrlMstAccessor(), key);

    /// <summary>What a new player begins with.</summary>
    public static CreateUserMst GetCreateUserMst() => Table<CreateUserMst>(CreateUserMstCrc32).GetRow(0);

    public static Accessor<TutorialMst> GetTutorialMstAccessor() => Table<TutorialMst>(TutorialMstCrc32);
    public static TutorialMst GetTutorialMst(int tutorialID) => RowOf(GetTutorialMstAccessor(), tutorialID);
}
