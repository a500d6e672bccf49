/*
 * Switches the resource set-up between a tutorial part and the full game. SetupTutorial raises
 * IsTutorial and starts LoadResources, which reads that flag to choose the archives and the master
 * tables. DestroyTutorial lowers the flag and unloads in a routine; only when that has ended can
 * SetupResources load anew, this time everything.
 */
using Tessary.Master;

namespace Tessary;

/// <summary>The tutorial can run on a part of the resources while the rest is still downloaded.</summary>
public sealed partial class AppManager
{
    /// <summary>
    /// Names are parted by any white space, so line breaks and order here carry no meaning. Each
    /// must equal the Name of an entry in MasterConst.masterInfos; one that matches none is passed
    /// over without an error.
    /// </summary>
    const string tutorialMasters = """
        ADVENTURE_EVENT_MST ADVENTURE_MST ADV_CHARACTER_MST AI_MST ARCHIVE_MST ARK_LV_MST ARK_MST ARK_PURITY_MST
        ASSETBUNDLE_MST BAD_STATUS_MST BANNER_MST BATTLE_BG_MST BATTLE_DEFINE_MST BEAST_EXPLAIN_MST BEAST_MST
        BUFF_EXPLAIN_MST BUFF_MST BULLET_LV_INFO_MST BULLET_MST CHALLENGE_DETAIL_MST CHALLENGE_MST CHARACTER_MST
        CHARACTER_TYPE_MST COLLISION_MST CREATE_USER_MST DEFINE_MST DIAMOND_MST DUNGEON_MST DUNGEON_SHOP_MST DUST_MST
        EFFECT_GROUP_MST EFFECT_MST FUNCTION_MST GROWTH_MST HELP_MST ITEM_EQUIP_EXPLAIN_MST ITEM_EQUIP_MST
        ITEM_IMPORTANT_EXPLAIN_MST ITEM_IMPORTANT_MST ITEM_MATERIAL_EXPLAIN_MST ITEM_MATERIAL_MST
        ITEM_UNIT_SOUL_EXPLAIN_MST ITEM_UNIT_SOUL_MST MISSION_MST MONSTER_COTTAGE_MST MONSTER_DICT_EXPLAIN_MST
        MONSTER_DICT_MST MONSTER_MST MONSTER_PASSIVE_SKILL_MST MOTION_MST NGWORD_MST NPC_MST ORB_MST
        PASSIVE_SKILL_EXPLAIN_MST PASSIVE_SKILL_MST PROCESS_COND_MST PROCESS_GROUP_MST PROCESS_MST PROCESS_OPE_TYPE_MST
        PROCESS_TYPE_MST PURCHASE_AGE_LIMIT_MST QUEST_EXPLAIN_MST QUEST_MISSION_MST QUEST_MST QUEST_PHASE_MST
        RED_CRYSTAL_SHOP_GROUP_MST RED_CRYSTAL_SHOP_MST RESOURCE_MST SKILL_EXPLAIN_MST SKILL_MST SNS_MST SOUL_TANK_LV_MST
        SOUND_MST SPIRIT_EVENT_MST SPIRIT_MST SPIRIT_SERIF_MST SWITCH_MST SWITCH_TYPE_MST TEAM_LV_MST TERRAIN_EFFECT_MST
        TROPHY_MST TUTORIAL_MST UI_MSG_MST UNIT_DRESS_ABILITY_PIECE_MST UNIT_DRESS_AWAKE_MST
        UNIT_DRESS_EXPLAIN_DETAIL_MST UNIT_DRESS_EXPLAIN_MST UNIT_DRESS_LIMITBREAK_MST UNIT_DRESS_MOTION_MST
        UNIT_DRESS_MST UNIT_DRESS_PROFILE_MST UNIT_DRESS_VOICE_MST UNIT_LV_BONUS_MST UNIT_MOTION_MST UNIT_MST
        UNIT_VOICE_MST URL_MST VERSION_MST VIBRATION_MST
        """;

    /// <summary>Only the tutorial's resources are, or will be, set up.</summary>
    public bool IsTutorial { get; private set; }

    /// <summary>
    /// Does nothing once a set-up has finished. The flag has to be set before SetupResources,
    /// because LoadResources reads it for its first step.
    /// </summary>
    public void SetupTutorial()
    {
        if (IsSetupResourcesFinished) return;
        IsTutorial = true;
        SetupResources();
    }

    /// <summary>Makes way for the full set-up.</summary>
    public void DestroyTutorial()
    {
        if (!IsSetupResourcesFinished) return;
        IsTutorial = false;
        StartRoutine(UnloadResources());
    }

    /// <summary>The tables that the tutorial can do with.</summary>
    public static MasterSet.Info[] GetTutorialMasterInfos()
    {
        // A null separator splits at white space. The result keeps the order of masterInfos, not
        // that of the text.
        var names = tutorialMasters.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).ToHashSet();
        return Array.FindAll(MasterConst.masterInfos, info => names.Contains(info.Name));
    }

    /// <summary>
    /// Takes down what LoadResources built, roughly in reverse: effects and functions first, the
    /// master tables last.
    /// </summary>
    IEnumerator UnloadResources()
    {
        PostProcessController.Destroy();
        FunctionManager.Destroy();
        TutorialManager.Instance.ReleaseAsset();
        UIPageManager.Destroy();
        CommonUIManager.Instance.DestroyCommonUI();
        // All load types are unloaded, and GameSound is destroyed only after it reports ready
        // again.
        GameSound.UnloadAudio(Enum.GetValues<GameSound.LoadType>());
        while (!GameSound.IsReady) yield return null;
        GameSound.Destroy();
        ClearMasterData();
        // SetupResources starts a routine only while this is null; with the old one left here, the
        // full set-up would never run.
        resourceSetup = null;
        IsSetupResourcesFinished = false;
    }
}
