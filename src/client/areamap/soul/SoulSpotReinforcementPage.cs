/*
 * Holds the windows about a single soul spot, on a base that writes its name, level, yield and
 * capacity, with or without the next level to compare. The find page only shows these and calls
 * back when it is closed in any way. The reinforcement page adds the price and what the player
 * owns, and leads the decision through a check that differs by colour. Its answer comes through
 * decided, never through the window's closing callback.
 */
using Tessary.Master;
using Tessary.UI.AreaMap;

namespace Tessary.AreaMap;

/// <summary>A window about one spot: its name, level, yield and capacity.</summary>
public abstract class SoulSpotWindow : MapWindow
{
    /// <summary>The yield is told for this many periods.</summary>
    const int SoulAmountPer = 60;

    [Authored] Label ContentTitle, SoulprdcFigure, SoulcpctFigure;
    [Authored] LevelMark level;
    [Authored("all that is blue or red")] ChangeSpriteImage[] pictures = [];

    /// <param name="next">The level to compare with.</param>
    protected void ShowSpot(SoulSpotMst spot, SoulSpotLvMst now, SoulSpotLvMst? next)
    {
        ContentTitle.Text = spot.NAMEValue() ?? "";
        level.Show(now.LV, isTop: now.NEXT_LV == 0);
        foreach (var picture in pictures) picture.SetImageSprite(((SoulType)spot.SOUL_TYPE).Index());
        // With 5 now and 7 at the next level, the periods make 300 and 420, and the text gets 300
        // and the gain of 120. Without a next level the second value stays null and only the first
        // is written.
        SoulprdcFigure.Text = Figure(now.ACCUMULATE * SoulAmountPer, next?.ACCUMULATE * SoulAmountPer);
        SoulcpctFigure.Text = Figure(now.CAPACITY, next?.CAPACITY);

        static string Figure(int value, int? raised) =>
            raised is null ? Wording.Grouped(value) : Wording.Of(MapMsg.Raised, value, raised - value);
    }
}

/// <summary>Tells what a spot that was just found will yield.</summary>
public sealed class SoulSpotFindPage : SoulSpotWindow
{
    public void StartModal(SoulSpotMst spot, SoulSpotLvMst level, Action callback)
    {
        ShowSpot(spot, level, null);
        Open(callback);
    }
}

/// <summary>Offers a spot's next level: a blue one's for zel, a red one's for blue souls.</summary>
public sealed class SoulSpotReinforcementPage : SoulSpotWindow
{
    const int ZelIcon = 0, BlueIcon = 1;

    [Authored] Label Message;
    [Authored] UISimpleResourceIndicator necessary, possession;
    [Authored] UIProxyButton DecideButton;
    [Authored("on it, while there is a next level")] SceneObject flashSkeletal;

    /// <param name="decided">
    /// Told whether crystals make up for missing souls; not called when the player leaves.
    /// </param>
    public void StartModal(SoulSpotMst spot, SoulSpotLvMst level, Action<bool> decided)
    {
        var isBlueSoul = spot.SOUL_TYPE == (int)SoulType.SoulTypeBlue;
        var isTop = level.NEXT_LV == 0;
        // At the top level there is no price to read. The cost of 0 also keeps the owned amount
        // from counting as too little, so the needed figure, a dash, isn't shown in the alert
        // colour.
        var cost = isTop ? 0 : SoulCost.Read(level.CATALYSTValue()).Amount;
        var owned = isBlueSoul ? DataManager.Instance.TotalZel : SoulTank.Of(SoulType.SoulTypeBlue).Amount;
        ShowSpot(spot, level, isTop ? null : MasterUtil.GetSoulSpotLvMst(spot.SOUL_SPOT_ID, level.NEXT_LV));
        Message.Text = Wording.Of(isBlueSoul ? MapMsg.TuneBlue : MapMsg.TuneRed);
        Fill(necessary, isBlueSoul ? MapMsg.ZelNeeded : MapMsg.BlueNeeded, isTop ? "-" : Wording.Grouped(cost));
        Fill(possession, isBlueSoul ? MapMsg.ZelOwned : MapMsg.BlueOwned, Wording.Grouped(owned));
        var isNotReinforce = owned < cost;
        necessary.SetValueTextColor(isNotReinforce ? UIConst.AlertColor : UIConst.NormalColor);
        DecideButton.SetClickCallback(OnClickOk);
        // No closing callback is given: leaving the window must not look like a decision.
        Open(null);
        DecideButton.SetSelectable(!isTop, true);
        flashSkeletal.Active = !isTop;

        void Fill(UISimpleResourceIndicator line, int title, string value)
        {
            line.SetIconSprite(isBlueSoul ? ZelIcon : BlueIcon);
            line.SetTitleText(Wording.Of(title));
            line.SetValueText(value);
        }

        void OnClickOk()
        {
            // For a red spot the cost goes to the soul purchase window even when the player owns
            // enough. Its first callback decides without crystals; the second passes its answer on
            // as both consent and use of crystals, so false only closes this window.
            if (!isBlueSoul)
            {
                CommonUIManager.Instance.OpenBuySoulByCrystalWindow(cost, 0,
                    () => OnFinishedSoulCheckWindow(true, false),
                    isTaken => OnFinishedSoulCheckWindow(isTaken, isTaken), Close);
            }
            else if (isNotReinforce) MapMsg.TellZelShort(MapMsg.CantTune, LayerTypes.Top);
            else OnFinishedSoulCheckWindow(true, false);
        }

        void OnFinishedSoulCheckWindow(bool isOk, bool isUseCrystal)
        {
            // The window closes before the caller is told, so whatever decided starts doesn't run
            // under it.
            Close();
            if (isOk) decided(isUseCrystal);
        }
    }
}
