namespace Tessary.Master;

/// <summary>Which scene is shown during the download: the first row that applies.</summary>
[Table]
public partial struct DownloadSceneSettingMst
{
    public int DOWNLOAD_SCENE_SETTING_ID;
    public uint NAME;
    public int BATTLE_BG_ID;
    public uint HOUR_ZONE_INFO; // hours of the day joined by ","
    public uint SWITCH_NEED; // switch list
    public uint SWITCH_FORBIDDEN; // switch list
    public uint crc32;
}
