/*
 * Builds the folder name for the running platform and adds "HiDetail" while HiDetailAssetBundle
 * holds, so macOS gives "OSX" or "OSXHiDetail". A platform without a special name here goes by its
 * enum member's name.
 */
using Vantrel.Platform;

namespace Tessary.Resources;

public sealed partial class AssetBundleManager
{
    /// <summary>The folders in which servers keep the archives of each platform.</summary>
    public static class Utility
    {
        public static string GetPlatformName() => GetPlatformForAssetBundles(SystemFacts.Platform);

        public static string GetPlatformWithDetailName() => GetPlatformName() + GetOutPutDetail();

        public static string GetOutPutDetail() => HiDetailAssetBundle ? "HiDetail" : "";

        public static string GetPlatformForAssetBundles(PlayerPlatform platform) => platform switch
        {
            PlayerPlatform.MacOS => "OSX",
            PlayerPlatform.IOS => "iOS",
            _ => platform.ToString(),
        };
    }
}
