namespace Tessary.Master;

/// <summary>Which scene is shown during the download: the first row that applies.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct DownloadSceneSettingMst
{
    public int DOWNLOAD_SCENE_SETTING_ID;
    public uint NAME;
    public int BATTLE_BG_ID;
    public uint HOUR_ZONE_INFO; // hours of the day joined by ","
    public uint SWITCH_NEED; // switch list
    public uint SWITCH_FORBIDDEN; // switch list
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? HOUR_ZONE_INFOValue(IAccessHelper helper) => helper.GetString(HOUR_ZONE_INFO);
    public readonly string? SWITCH_NEEDValue(IAccessHelper helper) => helper.GetString(SWITCH_NEED);
    public readonly string? SWITCH_FORBIDDENValue(IAccessHelper helper) => helper.GetString(SWITCH_FORBIDDEN);
}
