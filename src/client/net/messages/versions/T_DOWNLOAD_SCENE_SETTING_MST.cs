using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>Not taken from replies.</summary>
[Wire("bXh71Eqb")]
public sealed class T_DOWNLOAD_SCENE_SETTING_MST() : WireTable<T_DOWNLOAD_SCENE_SETTING_MST>(
    P_DOWNLOAD_SCENE_SETTING_ID, P_NAME, P_BATTLE_BG_ID, P_HOUR_ZONE_INFO, P_SWITCH_NEED, P_SWITCH_FORBIDDEN);
