using System.Globalization;
using Tessary.Connect;
using Tessary.Data;
using Tessary.UI.Base;
using Tessary.Util;
using Vantrel;
using Vantrel.Animation;
using Vantrel.UI;

namespace Tessary.UI;

/// <summary>The party after its quest, and what it brings home.</summary>
public sealed class UIBattleResultTop : Component
{
    const float CountTime = 0.9f, RankDelay = 1.2f;

    [Authored] Label questName;
    [Authored] UIPartyPlace[] places = [];
    [Authored("for the places")] SceneObject[] levelUpMarks = [];
    [Authored] Label exp;
    [Authored] Label zel;
    [Authored] Label blueSouls;
    [Authored] Label redSouls;
    [Authored("copied for each item")] UIRewardRow rewardRow;
    [Authored] UIListEmptyPlate noRewards;
    [Authored] UIProxyButton nextButton;

    Action? finished;

    public void Setup(QuestResult result, Action finished)
    {
        this.finished = finished;
        foreach (var texts in Owner.GetAllBelow<UIMsgTextBinder>(includeInactive: true)) texts.Reset();
        questName.Text = MasterUtil.GetQuestMst(result.QuestId).NAMEValue(MasterUtil.GetQuestMstAccessor()) ?? "";
        ShowParty();
        ShowRewards(result);
        nextButton.SetClickCallback(GoOn);
    }

    /// <summary>Once the player sees it.</summary>
    public void Play(QuestResult result)
    {
        Count(exp, result.ExpTotalAdd);
        Count(zel, result.ZelTotalAdd);
        Count(blueSouls, result.SoulBlueTotal);
        Count(redSouls, result.SoulRedTotal);
        CallLater(RankDelay, ShowRank);
    }

    public void GoOn()
    {
        var callback = finished;
        finished = null;
        if (callback is null) return;
        nextButton.SetSelectable(false, false);
        callback();
    }

    void ShowParty()
    {
        var (before, after) = (DataManager.Instance.BattleSaveInfo, DataManager.Instance.CreateBattleSaveInfo());
        for (var i = 0; i < places.Length; i++)
        {
            if (i >= after.UnitList.Count)
            {
                places[i].Clear();
                continue;
            }
            var unit = after.UnitList[i];
            places[i].Show(unit.unitDressID, 0, unit.lv, UnitFigure.WinLoop);
            var former = before.UnitList.Find(other => other.unitID == unit.unitID);
            levelUpMarks[i].Active = former.unitID != 0 && BattleSaveInfo.CompareUnitSaveInfo(former, unit).levelUp;
        }
    }

    void ShowRewards(QuestResult result)
    {
        rewardRow.Owner.Active = false;
        var first = ItemUtil.GetItemParams(result.RewardFirstclearValue) ?? [];
        var found = (ItemUtil.GetItemParams(result.DropItemValue) ?? [])
            .Concat(ItemUtil.GetItemParams(result.DropUnitSoulValue) ?? []).ToList();
        foreach (var item in first)
            SceneObject.Copy(rewardRow, rewardRow.Transform.Parent).ShowWon(item, QuestMsg.FirstClear);
        foreach (var item in found)
            SceneObject.Copy(rewardRow, rewardRow.Transform.Parent).ShowWon(item, 0);
        noRewards.Show(first.Length + found.Count == 0);
    }

    static void ShowRank()
    {
        var store = DataManager.Instance;
        CommonUtil.TryLaunchPlayerRankExpSequence(store.BattleSaveInfo.UserTeamInfo, store.UserTeamInfo);
    }

    static void Count(Label label, int amount)
    {
        var shown = 0;
        if (amount <= 0) return;
        Tweens.To(() => shown, value => label.Text = (shown = value).ToString("N0", CultureInfo.InvariantCulture),
            amount, CountTime);
    }
}
