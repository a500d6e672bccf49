/*
 * Fills the quest part of the pause menu: play time, loot, names, wave, icons and missions. Setup
 * calls SetQuestPage before it shows the page, and not in the arena. The texts are set at once,
 * but the icons come from templates that may load later, so ClearQuestIcons and AddQuestIcon share
 * the count in fillings, by which a late icon learns that its page has been filled anew.
 */
using Ovrane.Localization;
using Tessary.Master;

namespace Tessary.Battle.UI;

/// <summary>What the page tells of a quest. The arena's page has none of it.</summary>
public sealed partial class BattleMenuDlg
{
    const string TerrainIconTemplateAssetName = "TerrainTypeIcon", CampaignIconTemplateAssetName = "CampaignIcon";
    const int LongestPlayTime = 59999, MostZel = 9999999, MostUnitSouls = 9999, MostItems = 999;
    const float iconScale = 0.85f;

    static readonly Color TerrainInvalidColor = new Color32(128, 128, 128, 128);

    [Authored] Label playTimeText, gotZelText, gotUnitSoulText, gotRareItemText, gotNormalItemText;
    [Authored] Label dungeonNameText, questNameText, waveText;
    [Authored(Optional = true)] UIRect? questIconGroup;
    [Authored] BtlMenuMission missionTemplate;
    [Authored] UIRect missionGroup;
    [Authored("shown in a quest without missions", Optional = true)] Label? noMissionText;

    /// <summary>Icons that come after the page was filled anew are dropped.</summary>
    int fillings;

    public static string FormatPlayTime(float seconds)
    {
        // The cast drops the fraction after the cap: 125.9 seconds give 125, thus 2:05, and
        // anything from 59999 up stays at 999:59.
        var (minutes, rest) = Math.DivRem((int)Math.Min(seconds, LongestPlayTime), 60);
        return $"{minutes}:{rest:00}";
    }

    void SetQuestPage()
    {
        SetPlayTime();
        SetGotItems();
        SetQuest();
        SetMission();
    }

    void SetPlayTime() => playTimeText.Text = FormatPlayTime(DataManager.Instance.BattleDataInfo.BattleTime);

    void SetGotItems()
    {
        var progress = DataManager.Instance.BattleDataInfo;
        // The caps bind the shown figures only; the totals in BattleDataInfo stay as they are.
        gotZelText.Text = $"{Math.Min(progress.TotalGotZel, MostZel)}";
        gotUnitSoulText.Text = $"{Math.Min(progress.TotalUnitSoul, MostUnitSouls)}";
        gotRareItemText.Text = $"{Math.Min(progress.TotalItemRare, MostItems)}";
        gotNormalItemText.Text = $"{Math.Min(progress.TotalItemNormal, MostItems)}";
    }

    void SetQuest()
    {
        var quest = MasterUtil.GetQuestMst(QuestRequest.QuestID);
        dungeonNameText.Text = MasterUtil.GetDungeonMst(quest.DUNGEON_ID).NAMEValue()
            ?? "";
        questNameText.Text = quest.NAMEValue() ?? "";
        waveText.Text = $"W<size=+2>ave</size> <size=+12>{manager.WaveCount}</size><size=+6>/{manager.NumWaves}</size>";
        // Must come before the icons are asked for: it raises fillings, and an icon asked for
        // earlier would be dropped as stale.
        ClearQuestIcons();
        SetTerrainType(MasterUtil.GetTerrainEffectMst(quest.TERRAIN_EFFECT_ID).TERRAIN_TYPE,
            manager.Terrain.IsInvalid);
        var campaign = DataManager.Instance.DungeonCampaignScheduleMstList.Find(
            static row => row.DungeonCampaignType >= 1 && UIConst.IsInsideTime(row.Startdate, row.Enddate));
        AddQuestIcon(CampaignIconTemplateAssetName, campaign.DungeonCampaignType, Color.White);
    }

    void SetTerrainType(int terrainType, bool isInvalid) =>
        AddQuestIcon(TerrainIconTemplateAssetName, terrainType, isInvalid ? TerrainInvalidColor : Color.White);

    void ClearQuestIcons()
    {
        fillings++;
        if (questIconGroup == null) return;
        // Walks over a copy of the children, as destroying them may change the list itself.
        foreach (var icon in questIconGroup.Children.ToArray()) Destroy(icon.Owner);
    }

    /// <summary>Types count from 1; the terrain's icon stands first.</summary>
    void AddQuestIcon(string templateName, int type, Color color)
    {
        if (type < 1 || questIconGroup == null) return;
        // Kept as it is at the time of asking: if this is 3 and the page is filled again before
        // the template arrives, fillings is 4 and the icon is dropped.
        var filling = fillings;
        LanguageManager.Instance.LoadTemplate(templateName, template =>
        {
            if (this == null || template == null || filling != fillings) return;
            var icon = template.Copy(questIconGroup).Get<ChangeSpriteImage>()!;
            icon.Owner.Active = true;
            icon.Transform.LocalScale = new(iconScale, iconScale, 1);
            // Type 1 takes sprite 0, which is why types below 1 were turned away above.
            icon.SetImageSprite(type - 1);
            icon.SetImageColor(color);
            // The loads may end in either order, so the terrain's icon moves itself to the front.
            if (templateName == TerrainIconTemplateAssetName) icon.Transform.SetAsFirstSibling();
        });
    }

    void SetMission()
    {
        var missions = QuestMissionManager.Instance.Missions;
        missionGroup.Fill(missionTemplate, missions.Count, (entry, i) => entry.Setup(missions[i]));
        noMissionText.SetShown(missions.Count == 0);
    }
}
