namespace Tessary.Battle;

/// <summary>
/// Switches that developers throw in a battle. In a player's game none that is heeded is on, and the menu that a
/// battle's scene may have for them hides itself.
/// </summary>
public sealed class BattleDebug : CustomComponent
{
    /// <summary>Where the groups begin that have a bit for each side or kind.</summary>
    const int CollisionShift = 1, InvincibleShift = 5, AuraShift = 17;

    [Flags]
    public enum DebugFlg : uint
    {
        None = 0,
        /// <summary>
        /// A developer's battle: it can always be continued, tells the server nothing, and ends at home.
        /// </summary>
        Active = 1,
        SkillCostIgnore = 128,
        /// <summary>Skills leave the camera alone.</summary>
        SkillCamera = 16384,

        // Nothing heeds these.
        PlayerCollision = 1 << CollisionShift, EnemyCollision = 2 << CollisionShift,
        BulletCollision = 4 << CollisionShift, CollisionMask = PlayerCollision | EnemyCollision | BulletCollision,
        InvinciblePlayer = 1 << InvincibleShift, InvincibleEnemy = 2 << InvincibleShift,
        InvincibleMask = InvinciblePlayer | InvincibleEnemy,
        ShowAura = 1 << AuraShift, ShowAuraIdle = 2 << AuraShift, ShowAuraMask = ShowAura | ShowAuraIdle,
        BattleStop = 16, VirtualPad = 256, FrameSkip = 512, EnableAuto = 32768,
        VisibleBg = 1024, VisibleUnit = 2048, VisibleEffect = 4096, VisibleEnvEffect = 8192,
        ShowAnchor = 65536, ShowUsedCamera = 524288, ShowTestPanel = 1048576,
    }

    static DebugFlg debugFlg;

    [Authored("opens the menu")] UITouchArea menuBtn;
    [Authored("the menu")] SceneObject menuRoot;
    [Authored("the battle's", Optional = true)] SceneObject? pauseButton;
    [Authored("the menu's tabs, and the lines of one")] public BattleDebugBtn[] tabBtn = [], debugBtn = [];
    [Authored(Optional = true)] public BattleTestPanel? testPanel;

    public static bool IsActive => IsSet(DebugFlg.Active);

    /// <summary>Whether any of them is set.</summary>
    public static bool IsSet(DebugFlg flag) => GetFlg(flag) != 0;

    /// <summary>Those of them that are set.</summary>
    public static DebugFlg GetFlg(DebugFlg mask) => debugFlg & mask;

    /// <returns>Whether they are set now.</returns>
    public static bool Invert(DebugFlg flag)
    {
        debugFlg = IsSet(flag) ? debugFlg & ~flag : debugFlg | flag;
        return IsSet(flag);
    }

    public static void Set(DebugFlg flag) => debugFlg |= flag;

    public static void Reset(DebugFlg flag) => debugFlg &= ~flag;

    public static void Clear() => debugFlg = DebugFlg.None;

    public void CloseMenu()
    {
        menuRoot.Active = false;
        menuBtn.RaycastTarget = true;
    }

    /// <summary>It doesn't come back while the battle is stopped.</summary>
    public void ShowPauseButton(bool show)
    {
        if (pauseButton != null && !(show && IsSet(DebugFlg.BattleStop))) pauseButton.Active = show;
    }

    protected override void OnStart() => menuBtn.RaycastTarget = Owner.Active = false;
}

/// <summary>A tab or a line of that menu.</summary>
public sealed class BattleDebugBtn : CustomComponent
{
    [Authored] Label text;

    public void SetText(string text, Color color)
    {
        this.text.Text = text;
        this.text.Color = color;
    }

    public void SetColor(Color color) => text.Color = color;
}
