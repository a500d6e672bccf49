/*
 * Fills the result's first page and then sets it in motion. Setup writes the names, gives each
 * place a unit or clears it, and copies a row for each reward; Play later starts the gauges and
 * counts the sums up. Setup must come first, and once for each page, because it adds rows without
 * removing earlier ones.
 */
namespace Tessary.UI;

/// <summary>The party after its quest, and what it brings home.</summary>
public sealed class UIBattleResultTop : Component
{
    const float CountTime = 0.9f;

    [Authored] Label head;
    [Authored] Label questName;
    [Authored] UIPartyPlace[] places = [];
    [Authored] SceneObject sums;
    [Authored] Label exp;
    [Authored] Label zel;
    [Authored] Label blueSouls;
    [Authored] Label redSouls;
    [Authored("copied for each item")] UIRewardRow rewardRow;
    [Authored] UIListEmptyPlate noRewards;

    public void Setup(QuestOutcome outcome)
    {
        // After a battle the heading keeps its authored text.
        if (outcome.IsStory) head.Text = Wording.Of(QuestMsg.StoryClear);
        questName.Text = MasterUtil.GetQuestMst(outcome.Result.QuestId).NAMEValue() ?? "";
        sums.Active = !outcome.IsStory;
        foreach (var (index, place) in places.Index())
        {
            // Places without a unit are cleared; units beyond the last place aren't shown.
            if (index < outcome.Party.Count) place.Show(outcome.Party[index].Before, outcome.Party[index].After);
            else place.Clear();
        }
        // Made a list because it is both walked and counted, and Rewards would work everything out
        // again each time.
        var rewards = outcome.Rewards().ToList();
        foreach (var (item, reason) in rewards)
            SceneObject.Copy(rewardRow, rewardRow.Transform.Parent).ShowWon(item, reason);
        noRewards.Show(rewards.Count == 0);
    }

    /// <summary>Once the player sees it.</summary>
    public void Play(QuestOutcome outcome)
    {
        foreach (var place in places) place.Play();
        Count(exp, outcome.Result.ExpTotalAdd);
        Count(zel, outcome.Result.ZelTotalAdd);
        Count(blueSouls, outcome.Result.SoulBlueTotal);
        Count(redSouls, outcome.Result.SoulRedTotal);
    }

    static void Count(Label label, int amount)
    {
        var shown = 0;
        // With nothing gained the label keeps the text that it has.
        if (amount <= 0) return;
        Tweens.To(() => shown, Show, amount, CountTime).OwnedBy(label);

        void Show(int value)
        {
            shown = value;
            // The invariant culture groups digits alike on every device: 12345 becomes 12,345.
            label.Text = value.ToString("N0", CultureInfo.InvariantCulture);
        }
    }
}
