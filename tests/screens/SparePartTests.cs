/*
 * Tests interface pieces built straight from templates, or reached through a direct data or
 * sequence call. The constructor leaves a signed-up player with the login bonus closed, and each
 * test then builds or opens what it needs. Make copies a template out of the archives into the
 * scene; the tests set the copy up, tap it or step frames, and read back the texts, callbacks and
 * fader state that result.
 */
using Ovrane.Playables;
using Tessary.UI.Diamond;
using Tessary.UI.Gacha;
using Tessary.UI.Unit;
using GachaDetailMst = Tessary.Connect.GachaDetailMst;

namespace Vantrel.Tests;

/// <summary>Lists, pages and tracks that the sample world has no way to.</summary>
public sealed class SparePartTests : PlayedGame
{
    /// <summary>
    /// xUnit creates a new instance per test, so this sign-up comes ahead of each one.
    /// </summary>
    public SparePartTests()
    {
        SignUp();
        CloseLoginBonus();
    }

    static CommonUIManager Common => CommonUIManager.Instance;

    [Fact]
    public void ThePlainListOffersEachDrawAndALimitIsConfirmedOrNot()
    {
        Tap("footer_bt_05_off");
        Until(() => UIGachaSelectPage.Instance is { Exists: true } page && !page.IsAnyBusy());
        var arrow = UIGachaSelectPage.Instance!.Owner.FindBelow("content/next")!.Get<UIProxyButton>()!;
        Until(arrow.IsSelectable);
        // The arrow was selectable a moment ago, so the next assertion can only hold because of
        // this call.
        UIGachaSelectPage.Instance.SetActiveSelectableArrows(false);
        Assert.False(arrow.IsSelectable());
        var list = Make<UIGachaList>("sample-draw-list", UIGachaSelectPage.Instance!.Transform);
        List<GachaDetailMst> drawn = [];
        list.Setup(drawn.Add);
        list.StartSelect();
        play.Step(5);
        var rows = list.GetItemRenderersEnumerator().Cast<UIGachaIcon>().ToList();
        // Compares element by element, so a missing row or another order fails too.
        Assert.Equal(GachaDataHolder.GetSortedDataArray(), rows.Select(static row => row.GachaData));
        play.Tap(rows[0].Owner.FindBelow("second")!);
        // The row's second button must report the second detail that carries the row's gacha id,
        // hence index 1. Comparing with the whole of drawn also catches a tap that is reported
        // twice.
        Assert.Equal([Store.GachaDetailMstList.FindAll(way => way.GachaID == rows[0].GachaData!.id)[1]], drawn);
        list.ResetAllItems();

        List<bool> answers = [];
        foreach (var button in (string[])["window/yes", "window/no"])
        {
            var dialog = Make<UIAgeVerificationConfirmDialog>("AgeVerificationConfirmDialog", null);
            dialog.EnterModal(5000, answers.Add);
            Tap(button);
            // The comma is optional: both 5000 and 5,000 pass.
            Assert.Matches("5,?000", Aim.Texts);
            // The local is never reassigned, so this wait can end only because a component
            // compares equal to null once it is destroyed. Waiting here keeps the next pass from
            // tapping the old window.
            Until(() => dialog == null);
        }
        Assert.Equal([true, false], answers);
    }

    [Fact]
    public void AStrengthenedArkShowsItsGainsAndReportsBackUnderCover()
    {
        var page = Make<UIArkReinforcementPage>("sample-ark-reinforcement", SceneObject.Find("layer")!.Transform);
        var picture = new SceneObject("picture", rect: true).Add<UIIllustImage>();
        var ark = ArkDataHolder.GetData(1)!;
        var isOver = false;
        // The new value is given as a total, not as a gain: Hp + 7 against the ark's own Hp must
        // be shown as 7↑.
        page.EnterModal(null, picture, ark, 2, new() { Hp = ark.param.Hp + 7 }, ["ヒダネ"], () => isOver = true);
        See("ヒダネ");
        Assert.Contains("7↑", Aim.Texts);
        Assert.False(isOver);
        Tap("tap");
        Until(() => isOver);
        // The callback comes only after the tap, and by then the fader already covers the screen
        // and the page has left the stack.
        Assert.Equal((true, 0), (Common.IsShowFader(), UIPageManager.Instance.GetPageStackCount()));
    }

    [Fact]
    public void AFaderTrackCoversTheScreenAtItsClipAndLeavesItCovered()
    {
        // A fader still up from the sign-up would spoil the first assertion below.
        Until(() => !Common.IsShowFader());
        var director = new SceneObject("stage").Add<Director>();
        director.Sequence = SequenceReader.Read("ForceFader cover\n  0.5-1 fadeColor=#ffffff", "test.sequence");
        director.Play();
        // The clip runs from 0.5 to 1. Taking sixty steps to a second, 25 steps reach 0.42, 35
        // reach 0.58 and 95 reach 1.58: before, inside and after the clip.
        play.Step(25);
        Assert.False(Common.IsShowFader());
        play.Step(10);
        Assert.True(Common.IsShowFader() && !Common.IsFadeActive());
        play.Step(60);
        Assert.True(Common.IsShowFader());
    }

    [Fact]
    public void SmallPartsTellWhatAUnitWearsAndKnows()
    {
        const int ren = 101, sword = 1001, count = 9;
        var line = Make<UIUnitEquipMiniPanel>("sample-unit-spares", SceneObject.Find("layer")!.Transform);
        // The panel's parent holds the other parts as well, so the lookups below start there.
        var parts = line.Transform.Parent!.Owner;
        line.Setup(null, ItemCategory.Weapon);
        See("武器を装備していません");
        var item = new UIItemData { name = "ペーパーナイフ" };
        line.Setup(item, ItemCategory.Weapon);
        See(item.name);

        parts.GetBelow<UIUnitEquipIconDeprecated>()!.Setup(EquipType.EquipTypeAxe, true, false);
        See(UIConst.GetEquipTypeName(EquipType.EquipTypeAxe));
        Assert.Equal((true, false), (parts.GetBelow<Toggle>()!.IsOn, play.Sees("kind/worn")));

        var unit = UnitDataHolder.GetUnit(ren);
        var dress = unit.GetNowDressInfo();
        dress.equipInfo.EquippedId.Weapon = sword;
        dress.EquipType = [(int)EquipType.EquipTypeSword];
        var first = dress.skills![0];
        var last = dress.skills[^1];
        // Eight copies of the first skill and then the last one, so the last name occurs only at
        // the end. The check needs the two skills to have different names.
        dress.skills = [.. Enumerable.Repeat(first, count - 1), last];
        unit.dressInfo = [dress];
        parts.GetBelow<UIUnitEquipTypes>()!.Setup(unit);
        // The sword is both allowed by EquipType and worn as weapon 1001; the axe is neither.
        Assert.Equal([(true, true), (false, false)], ((string[])["sword", "axe"])
            .Select(name => parts.FindBelow($"types/{name}")!.Get<UIEquipTypeIcon>()!)
            .Select(static icon => (icon.Available, icon.Equipped)));

        // More skills than rows: those that leave at the top come back with the last ones.
        var abilities = parts.GetBelow<UnitDetailAbilityInfo>()!;
        abilities.Init(unit);
        See(first.name!);
        Assert.False(play.Sees(last.name!));
        // Position 0 is the bottom of the list. UpdateLogic then gives the rows their new
        // contents.
        parts.GetBelow<LimitedScrollList>()!.ScrollRect.VerticalPosition = 0;
        abilities.UpdateLogic();
        See(last.name!);

        var ground = parts.FindBelow("row/right")!.Get<Image>()!;
        // Indexes start at 0 and labels at 1 with two digits, so 6 reads 07. Neighbouring rows 6
        // and 7 must differ in ground colour.
        parts.GetBelow<RowItem>()!.UpdateItem(6);
        See("07");
        var even = ground.Color;
        parts.GetBelow<RowItem>()!.UpdateItem(7);
        Assert.NotEqual(even, ground.Color);
    }

    [Fact]
    public void AUnitWithSomethingLeftToLearnIsNotAmongThoseThatMasteredAll()
    {
        var unit = UnitDataHolder.GetUnit(101);
        // The same unit passes with the first two flags set and fails with only the third, which
        // asks for units that have learnt everything.
        Assert.True(UIUnitFilterDialog.FilterByLearnSkill(unit, [true, true, false]));
        Assert.False(UIUnitFilterDialog.FilterByLearnSkill(unit, [false, false, true]));
    }

    [Fact]
    public void OnlyTwineRaisesASkillCap()
    {
        const int allMaterials = 22, twine = 301;
        Ask(new DebugToolRequest($"{allMaterials}"));
        // With the bag filled, another material slipping through the filter would show up here:
        // Single fails on none as well as on two.
        Assert.Equal(twine, Assert.Single(UIUnitSkillCostLimitGroup.GetItemDataCostUpList()).id);
    }

    [Fact]
    public void TheMailHasAWayHomeOfItsOwn()
    {
        Tap("presents");
        Until(() => UIMessageSelectPage.Instance != null);
        var page = UIMessageSelectPage.Instance!;
        See("入局祝い");
        page.GoBackHomeScene();
        // The page may be destroyed or merely switched off; either counts as gone.
        Until(() => page == null || !page.Owner.ActiveInHierarchy);
        Until(() => IsIn(SceneTypes.Home) && play.CanTap("quest"));
    }

    /// <summary>
    /// The component may sit on the template's root or anywhere below it. The sample archive is
    /// opened only when the template isn't found yet, and the copy is activated whatever state the
    /// template was in. A template without a T gives null despite the return type.
    /// </summary>
    static T Make<T>(string template, Transform? parent) where T : Component
    {
        if (Archives.Get(template, typeof(SceneObject)) == null) SampleWorld.Open("samples");
        var copy = ((SceneObject)Archives.Get(template, typeof(SceneObject))!).Copy(parent);
        copy.Active = true;
        return copy.Get<T>() ?? copy.GetBelow<T>()!;
    }
}
