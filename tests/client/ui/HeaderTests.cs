/*
 * Checks how HeaderRenderer shows rank, experience and purses, and how its numbers count up to new
 * values. The constructor builds the header by hand: Set fills its authored members by name, and
 * AddLabel keeps the labels under the names by which the tests read them. A test changes the
 * player's data in DataManager, tells the header, and plays steps until the count is on its way or
 * over.
 */
namespace Vantrel.Tests;

public class HeaderTests : RulesTest
{
    readonly HeaderRenderer header;
    readonly Dictionary<string, Label> labels = [];
    readonly UIEffectImage exp;

    public HeaderTests()
    {
        Tables.Add(_ => new TeamLvMst { LV = 3, EXP = 200 })
            .Add(_ => new SoulTankLvMst { SOUL_TYPE = 1, LV = 2, TANK_MAX = 500 })
            .Add(_ => new SoulTankLvMst { SOUL_TYPE = 2, LV = 1, TANK_MAX = 100 }).Load();
        var root = new SceneObject("header", rect: true);
        header = root.Add<HeaderRenderer>();
        exp = new SceneObject("exp", root, rect: true).Add<UIEffectImage>();
        Set("expBar", exp);
        Set("handleName", AddLabel("name"));
        Set("rankText", AddLabel("rank"));
        Set("DiamondsButton", root.Add<UIProxyButton>());
        // The names double as the header's members and as the keys of the labels; the gauge images
        // are found under the name with "Gauge" added.
        foreach (var purse in new[] { "Zels", "Diamonds", "BlueSouls", "RedSouls" })
            Set(purse, new IconGaugeIndicator
            {
                ValueText = AddLabel(purse), GaugeImage = AddLabel(purse + "Gauge").Owner.Add<Image>(),
            });
        DataManager.Instance.UserTeamInfo.Lv = 3;
        DataManager.Instance.UserTeamInfo.Exp = 50;
    }

    Label AddLabel(string name) => labels[name] = new SceneObject(name, header.Owner, rect: true).Add<Label>();

    /// <summary>
    /// The member is looked up by its name, so renaming one in HeaderRenderer breaks the tests when
    /// they run, not when they are built.
    /// </summary>
    void Set(string member, object value) => AuthoredMembers.Find(typeof(HeaderRenderer), member)!.Set(header, value);

    [Fact]
    public void TellsWhatThePlayerHas()
    {
        DataManager.Instance.UserTeamInfo.zel = 1_234_567;
        DataManager.Instance.UserItem.SoulInfo = new SoulInfo { Blue = 900, BlueTankLv = 2, Red = 50, RedTankLv = 1 };
        header.UpdateAll();
        Step(30);
        // 50 of the 200 experience for rank 3 fill a quarter of the bar.
        Assert.Equal(("3", 0.25f, "50"), (labels["rank"].Text, exp.FillAmount, labels["RedSouls"].Text));
        // Caught in the middle of the count: the number has left zero but not arrived.
        Assert.InRange(int.Parse(labels["Zels"].Text.Replace(",", "")), 100_000, 1_234_000);
        Step(120);
        // The 900 blue souls are shown as 500, all that their tank holds at level 2. The 50 red
        // ones fill half of a tank for 100.
        Assert.Equal(("1,234,567", "500"), (labels["Zels"].Text, labels["BlueSouls"].Text));
        Assert.Equal(0.5f, labels["RedSoulsGauge"].Get<Image>()!.FillAmount);
    }

    [Fact]
    public void ExperienceFillsTheBarForEachRank()
    {
        var done = 0;
        header.UpdateExpWithAnim(2, () => done++);
        Step(90);
        // The run starts at rank 2 while the player has 3. Until the bar reaches the new rank, the
        // label stays empty and the callback waits.
        Assert.Equal(("", 0), (labels["rank"].Text, done));
        Step(100);
        Assert.Equal(("3", 0.25f, 1), (labels["rank"].Text, exp.FillAmount, done));
    }

    [Fact]
    public void ItFollowsTheStoreButForWhatIsStillOnItsWay()
    {
        var team = DataManager.Instance.UserTeamInfo;
        header.UpdateAll();
        Step(2);
        // While this is held, the purse doesn't follow the store, so the 2000 earned next stay
        // unseen until it is disposed.
        var flight = header.PurseWaits.Take(true);
        Earn(2000);
        Assert.Equal("0", labels["Zels"].Text);
        flight.Dispose();
        Assert.NotNull(header.ApplyAssetsAreaMap(HeaderRenderer.UpdateType.Zell));
        Step(20);
        // This count doesn't make the number swell, unlike the one in TheMapCountsWhatFliesIn at
        // the same step.
        Assert.Equal(1, labels["Zels"].Transform.LocalScale.X);
        Step(60);
        // The next count goes on from there, and tells of no rank that somebody may still want to show.
        Earn(4000);
        // Two steps into the count the number is already past 2000, so it didn't start again from
        // zero.
        Assert.InRange(int.Parse(labels["Zels"].Text.Replace(",", "")), 2000, 3999);
        Step(150);
        // Earn also raised the experience to 100, which would fill half the bar; it stays at a
        // quarter.
        Assert.Equal(("4,000", "3", 0.25f), (labels["Zels"].Text, labels["rank"].Text, exp.FillAmount));

        void Earn(int zel)
        {
            team.zel = zel;
            team.Exp = 100;
            // Goes both ways by which the store reports a change, then plays two steps for the
            // header to take it up.
            DataManager.Instance.UserTeamInfo = team;
            DataManager.Instance.OnEdited();
            Step(2);
        }
    }

    [Fact]
    public void TheMapCountsWhatFliesIn()
    {
        Assert.Null(header.ApplyAssetsAreaMapSoul(HeaderRenderer.UpdateType.Dia, 5));
        Assert.NotNull(header.ApplyAssetsAreaMapSoul(HeaderRenderer.UpdateType.Zell, 5000));
        // The amount is the total to reach, not a gain: asking for 5000 again starts nothing, and
        // the purse ends at 5,000 rather than 10,000.
        Assert.Null(header.ApplyAssetsAreaMapSoul(HeaderRenderer.UpdateType.Zell, 5000));
        Step(20);
        Assert.NotEqual(1, labels["Zels"].Transform.LocalScale.X);
        Step(60);
        Assert.Equal(("5,000", 1), (labels["Zels"].Text, labels["Zels"].Transform.LocalScale.X));
    }
}
