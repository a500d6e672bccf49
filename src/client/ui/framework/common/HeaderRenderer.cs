/*
 * Writes the player's data into the header's labels and bar. Nothing here watches the data:
 * UpdateAll and the narrower methods read DataManager when called, so a caller has to call them
 * after a change. UpdateExpWithAnim ends at the same rank and experience as UpdateDisplays, but
 * gets there step by step in a sequence.
 */
using System.Globalization;
using System.Numerics;
using Tessary.Data;
using Tessary.UI.Base;
using Tessary.Util;
using Vantrel;
using Vantrel.Animation;
using Vantrel.UI;

namespace Tessary.UI;

/// <summary>Shows the player's name, rank, experience and purse.</summary>
public class HeaderRenderer : Component
{
    /// <summary>
    /// Caps what is shown, not what is owned: 123456789 is written as 99,999,999.
    /// </summary>
    const int MaxAssets = 99999999;

    [AuthoredRecord]
    public class IconGaugeIndicator
    {
        public Image? IconImage;
        /// <summary>Of the souls alone.</summary>
        public Image? GaugeImage;
        public Label ValueText;
    }

    [Authored] Label handleName;
    [Authored] Label rankText;
    [Authored] Image expBar;
    [Authored] IconGaugeIndicator Zels;
    [Authored] IconGaugeIndicator Diamonds;
    [Authored] IconGaugeIndicator BlueSouls;
    [Authored] IconGaugeIndicator RedSouls;
    [Authored] UIProxyButton DiamondsButton;

    /// <summary>
    /// Read at each click, so it can be set or replaced after OnCreated; while it is null a click
    /// does nothing.
    /// </summary>
    Action? diaCallback;

    public void SetDiaBtnCallback(Action? action) => diaCallback = action;

    public void SetUserNameFont(FontAsset font) => handleName.Font = font;

    public Vector3 GetExpUIPos() => expBar.Transform.Position;

    public void UpdateAll()
    {
        UpdateDisplays();
        ApplyAssets();
    }

    /// <summary>Name, rank and experience.</summary>
    public void UpdateDisplays()
    {
        UpdateUserName();
        rankText.Text = Team.Lv.ToString(CultureInfo.InvariantCulture);
        expBar.FillAmount = ExpShare;
    }

    public void UpdateUserName() => handleName.Text = DataManager.Instance.UserInfo.HandleName;

    public void ApplyAssets()
    {
        var souls = DataManager.Instance.UserItem.SoulInfo;
        Write(Zels, DataManager.Instance.UserTeamInfo.zel);
        Write(Diamonds, DataManager.Instance.UserDia.TotalDia);
        Write(BlueSouls, souls.Blue);
        Write(RedSouls, souls.Red);
    }

    /// <summary>Fills the bar once for each rank gained, then up to where the experience stands.</summary>
    public void UpdateExpWithAnim(int upRank, Action? callback)
    {
        // With upRank 2 the bar fills, drops to 0, fills, drops to 0, then the rank text changes
        // and the bar fills to ExpShare. ExpShare is read while the sequence is being built, so
        // the new rank and experience must be in DataManager before the call.
        var sequence = new Sequence().OwnedBy(this);
        for (var i = 0; i < upRank; i++) sequence.Append(FillTo(1)).Append(() => expBar.FillAmount = 0);
        sequence.Append(() => rankText.Text = Team.Lv.ToString(CultureInfo.InvariantCulture)).Append(FillTo(ExpShare));
        sequence.Completed += () => callback?.Invoke();
    }

    protected override void OnCreated() => DiamondsButton.SetClickCallback(() => diaCallback?.Invoke());

    static UserTeamInfo Team => DataManager.Instance.UserTeamInfo;

    /// <summary>
    /// Experience 150 of 600 needed gives 0.25; the cast keeps integer division from making it 0.
    /// Without experience, or without a positive need in the master data, the share is 0 and
    /// nothing is divided.
    /// </summary>
    static float ExpShare => Team.Exp > 0 && MasterUtil.GetTeamLvMst(Team.Lv).EXP is > 0 and var needed ? (float)Team.Exp / needed : 0;

    Tween FillTo(float share) => Tweens.To(() => expBar.FillAmount, v => expBar.FillAmount = v, share, 1);

    static void Write(IconGaugeIndicator indicator, int value) =>
        indicator.ValueText.Text = Math.Min(value, MaxAssets).ToString("#,0", CultureInfo.InvariantCulture);
}
