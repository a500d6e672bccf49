using Tessary.UI.Unit;

namespace Tessary.UI.Arena;

/// <summary>A page of the arena whose tabs each have a list.</summary>
public abstract class ArenaListPage<T> : FadingPage<T> where T : ArenaListPage<T>
{
    [Authored] UIProxyButton[] Tabs = [];
    [Authored("one for each tab")] protected UIItemGrid[] Contents = [];

    protected int tabIndex;

    public void OnClickTabButton(int index)
    {
        tabIndex = Math.Clamp(index, 0, Tabs.Length - 1);
        ApplyTabs();
    }

    protected override void OnInit()
    {
        base.OnInit();
        foreach (var (i, tab) in Tabs.Index()) tab.SetClickCallback(() => OnClickTabButton(i));
    }

    protected void ApplyTabs()
    {
        foreach (var (i, tab) in Tabs.Index())
        {
            tab.SetIsOn(i == tabIndex);
            Contents[i].Owner.Active = i == tabIndex;
        }
    }
}

/// <summary>The server keeps no ranking: the first tab shows samples, the others nothing.</summary>
public sealed class UIArenaRanking : ArenaListPage<UIArenaRanking>
{
    const int MostRows = 29;

    static readonly UIArenaRankingItem.Parameter[] samples =
    [
        new(10, 1000100, 100, 999, 200, 9999, "Test_A", false),
        new(9, 1000200, 200, 123, 543, 12345, "Test_B", true),
        new(3, 1000300, 9, 2, 0, 99999, "Test_C", false),
        new(6, 1000400, 234, 53, 94, 86049, "Test_D", true),
    ];

    [Authored] UIArenaLeagueCrest LeagueCrest;
    [Authored] UIArenaTrophyIndicator TrophyIndicator;
    [Authored] UIArenaSoulsIndicator WinRewardSouls;
    [Authored("without a ranking they have nothing to do")] UIProxyButton MineButton, TopButton, InfoButton;

    public void EnterModal(Action? endCallback)
    {
        Open(Titled(ArenaMsg.Ranking), endCallback);
        LeagueCrest.SetLeague(DataManager.Instance.UserArenaInfo.arena_league_id);
        TrophyIndicator.SetValue(DataManager.Instance.UserArenaInfo.trophy);
        WinRewardSouls.SetValue(ArenaCosts.WinSouls);
        foreach (var list in Contents) list.CreateItems([]);
        Contents[0].CreateItems(
            [.. Enumerable.Range(0, Rng.Range(0, MostRows + 1))
                .Select(static _ => samples[Rng.Range(0, samples.Length)])]);
        ApplyTabs();
    }

    public void SetSelectable(bool enable)
    {
        foreach (var button in (ReadOnlySpan<UIProxyButton>)[MineButton, TopButton, InfoButton])
            button.SetSelectable0(enable);
    }
}

public sealed class UIArenaRankingItem : UIItemRenderer
{
    public sealed record Parameter(
        int Rank, int CharId, int Trophy, int AttackCount, int DefenseCount, int RankingValue, string PlayerName,
        bool isFriend);

    [Authored] Image UnitIcon;
    [Authored("a stranger's, a friend's")] ChangeSpriteImage BackGroundImage;
    [Authored] Label RankText, NameText, RankingValueText, TrophyText, AttackCountText, DefenseCountText;

    public override void SetData(int index, object? data)
    {
        var row = (Parameter)data!;
        UnitIcon.ShowCharacter(row.CharId);
        BackGroundImage.SetImageSprite(row.isFriend ? 1 : 0);
        (RankText.Text, NameText.Text) = ($"Rank <size=+3>{row.Rank}</size>", Wording.Typed(row.PlayerName));
        RankingValueText.Text = Wording.Of(ArenaMsg.Place, row.RankingValue);
        TrophyText.ShowNumber(row.Trophy);
        AttackCountText.ShowNumber(row.AttackCount);
        DefenseCountText.ShowNumber(row.DefenseCount);
    }
}
