namespace Tessary.Master;

/// <summary>Which scene is shown during the download: the first row that applies.</summary>
[Table]
public partial struct DownloadSceneSettingMst
{
    [Key] public int DOWNLOAD_SCENE_SETTING_ID;
    [Note] public uint NAME;
    [Row<BattleBgMst>, OrNone] public int BATTLE_BG_ID;
    [Numbers(ApartBy = ','), OrNone] public uint HOUR_ZONE_INFO; // hours of the day
    [Switches] public uint SWITCH_NEED;
    [Switches] public uint SWITCH_FORBIDDEN;
    public uint crc32;
}
