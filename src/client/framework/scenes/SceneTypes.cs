namespace Tessary;

/// <summary>The kinds of scenes; a kind's name is also its scene's name.</summary>
public enum SceneTypes
{
    Shared = 0,
    Reboot = 1,
    Login = 2,
    Test = 3,
    ot_loadingstage_001 = 4,
    ResourceEnd = 5,
    Home = 6,
    Arena = 7,
    ArenaResult = 8,
    MailList = 9,
    DebugConnect = 10,
    Adv = 11,
    DebugViewer = 12,
    DebugAdv = 13,
    DebugEffect = 14,
    Battle = 15,
    BattleResult = 16,
    AreaMap = 17,
    Facility = 18,
    Gacha = 19,
    AudioTest = 20,
    AssetBundleEnd = 21,
    BreakTest = 22,
    QuestPhaseDirector = 23,
    Invalid = 24,
}
