/*
 * Writes the player's name, rank, experience and purse into the header, and wires its two buttons.
 * UpdateAll fills everything and then calls store.Look; from then on OnUpdate redraws the name and
 * the assets when the store reports a change. Rank and experience are left to UpdateDisplays, or
 * to UpdateExpWithAnim when the gain is to be seen. OnUpdate and OnDestroyed also end a tank
 * upgrade that is still marked as open.
 */
namespace Tessary.UI;

/// <summary>The bar above the menus: the player's name, rank, experience and purse.</summary>
public partial class HeaderRenderer : Component
{
    [Authored] Label handleName;
    [Authored] Label rankText;
    [Authored("filled by the experience")] UIEffectImage expBar;
    [Authored] IconGaugeIndicator Zels, Diamonds, BlueSouls, RedSouls;
    [Authored("buys crystals")] UIProxyButton DiamondsButton;
    [Authored("the sign that there are crystals to buy", Optional = true)] SceneObject? DiamondsPlus;
    [Authored("enlarges the tanks of the souls", Optional = true)] UIProxyButton? UpgradeSoulTankButton;
    [Authored(Optional = true)] SceneObject? soultankUpgradeDialogTemplate;

    StoreWatch store;
    Action? diaCallback;
    bool initialized;

    public bool LeadsToCrystalShop => DiamondsButton.Enabled;

    static UserTeamInfo Team => DataManager.Instance.UserTeamInfo;

    /// <summary>
    /// Not clamped: 50 of 200 needed gives 0.25. Without experience, or with no positive need in
    /// the master row, it is 0, which also avoids a division by zero.
    /// </summary>
    static float ExpShare =>
        Team.Exp > 0 && MasterUtil.GetTeamLvMst(Team.Lv).EXP is > 0 and var needed ? (float)Team.Exp / needed : 0;

    public void Init()
    {
        // Init is public and OnStart calls it too, so the flag keeps the buttons from being wired
        // twice.
        if (initialized) return;
        initialized = true;
        // The field is read at the click, so SetDiaBtnCallback can change the action without
        // wiring the button again.
        DiamondsButton.SetClickCallback(() => diaCallback?.Invoke());
        UpgradeSoulTankButton.IfExists?.SetClickCallback(OnClickSoulTankEnhance);
    }

    /// <summary>What the crystals' button does. With nothing, it only shows the sum.</summary>
    public void SetDiaBtnCallback(Action? action)
    {
        diaCallback = action;
        DiamondsButton.Enabled = action is not null;
        DiamondsPlus.IfExists?.Active = LeadsToCrystalShop;
    }

    public void SetUserNameFont(FontAsset font) => handleName.Font = font;

    public void UpdateAll()
    {
        ShowName();
        UpdateDisplays();
        ApplyAssets();
        store.Look();
    }

    /// <summary>Rank and experience, which don't follow the store by themselves: who gains some may show it.</summary>
    public void UpdateDisplays()
    {
        UpdateUserRank();
        expBar.FillAmount = ExpShare;
    }

    /// <summary>Fills the bar once for each rank gained, then up to where the experience stands.</summary>
    public void UpdateExpWithAnim(int upRank, Action? callback)
    {
        // With upRank 2 the bar fills and empties twice, then come the sound and the new rank,
        // then the last fill. ExpShare is read while the sequence is built, so the team's data
        // must already hold the new experience.
        var sequence = new Sequence().OwnedBy(this);
        for (var i = 0; i < upRank; i++) sequence.Append(FillTo(1)).Append(() => expBar.FillAmount = 0);
        if (upRank > 0) sequence.Append(() => GameSound.PlaySe((uint)SeId.Achieve)).Append(UpdateUserRank);
        sequence.Append(FillTo(ExpShare));
        sequence.Completed += () => callback?.Invoke();
    }

    Tween FillTo(float share) => Tweens.To(() => expBar.FillAmount, v => expBar.FillAmount = v, share, 1);

    /// <summary>Places in the scene, for what flies there.</summary>
    public Vector3 GetExpUIPos() => expBar.Transform.Position;

    public Vector3 GetGoldIconPos() => PlaceOf(Zels);

    public Vector3 GetSoulIconPos(int soulType) => PlaceOf(SoulOf(soulType));

    /// <summary>
    /// An indicator without an icon is represented by its number, so flying things still have a
    /// target.
    /// </summary>
    static Vector3 PlaceOf(IconGaugeIndicator indicator) =>
        (indicator.IconImage != null ? indicator.IconImage : (Component)indicator.ValueText).Transform.Position;

    protected override void OnStart() => Init();

    void ShowName() => handleName.Text = Wording.Typed(DataManager.Instance.UserInfo.HandleName);

    void UpdateUserRank() => rankText.Text = Team.Lv.ToString(CultureInfo.InvariantCulture);

    protected override void OnUpdate()
    {
        // While PurseWaits is held the store is not asked at all, so the shown sums stay as they
        // are.
        if (!PurseWaits.IsHeld && store.HasChanged())
        {
            ShowName();
            ApplyAssets();
        }
        // Catches a dialog that went away without calling back; otherwise the scene would stay
        // blocked.
        if (IsUpgrading && instanceSoulTankUpgrade == null) EndUpgrade();
    }

    protected override void OnDestroyed()
    {
        diaCallback = null;
        if (IsUpgrading) EndUpgrade();
    }
}
