/*
 * Lists the debug commands and sends the id of the tapped one to the server. Prepare makes the
 * rows, adds one that tells the notification setting, and readies the home's pages so that they
 * can open here. A tap stores the id and enters StateSceneDebug, which sends the request and stays
 * until the connection is no longer awaited. While a page is open the command list is hidden and
 * the back key goes to the page; otherwise it leads to the home scene.
 */
using Ovrane.Localization;
using static Ovrane.StateMachineDelegator;

namespace Tessary.Scene;

/// <summary>Lists the server's debug commands. What each does is the server's matter.</summary>
public sealed class DebugConnectScene : DebugScene
{
    /// <summary>
    /// The id is sent to the server as it stands, and the label holds two wordings parted by a bar,
    /// from which Wording.Of makes the caption. Rows appear in this order, not in that of the ids:
    /// 65 follows 22.
    /// </summary>
    public static readonly (string Id, string Label)[] debugMenu =
    [
        ("1", "ダイヤ有料追加|Add paid crystals"),
        ("2", "ダイヤ無料追加|Add free crystals"),
        ("3", "ダイヤ所持数ゼロ|No crystals"),
        ("20", "アーク全付与|All arks"),
        ("21", "装備アイテム全付与|All equipment"),
        ("22", "素材アイテム全付与|All materials"),
        ("65", "素材アイテム全付与MAX|All materials, to the limit"),
        ("23", "重要アイテム全付与|All key items"),
        ("26", "ユニットソウル全付与|All unit souls"),
        ("24", "召喚石全付与|All summon stones"),
        ("25", "ユニット全付与|All units"),
        ("27", "ユニット全付与(初期)|All units, as they begin"),
        ("30", "ソウル全付与|All souls"),
        ("31", "ソウル所持数ゼロ|No souls"),
        ("32", "ゼル付与|Add zel"),
        ("33", "ゼル所持数ゼロ|No zel"),
        ("36", "ゼル付与MAX|Zel to the limit"),
        ("34", "フレンドポイント付与|Add friend points"),
        ("35", "フレンドポイントゼロ|No friend points"),
        ("37", "フレンドポイントMAX|Friend points to the limit"),
        ("40", "クエストクリア|Clear the quests"),
        ("41", "クエストオール未クリア|No quest cleared"),
        ("42", "チュートリアルクリア|Finish the lessons"),
        ("50", "魔法全習得|Learn all magic"),
        ("51", "パッシブ全習得|Learn all passives"),
        ("52", "アビリティピース解放|Open the ability pieces"),
        ("53", "限界突破|Limit break"),
        ("54", "覚醒|Awaken"),
        ("55", "ユニットLVMAX|Unit levels to the limit"),
        ("56", "アークエーテルMAX|Ark ether to the limit"),
        ("57", "アークLVMAX|Ark levels to the limit"),
        ("66", "AP習得値直前|AP just short of learning"),
        ("70", "機能制限全開放|Open all features"),
        ("80", "アリーナポイント付与|Add arena points"),
        ("81", "アリーナポイントゼロ|No arena points"),
        ("82", "アリーナポイントMAX|Arena points to the limit"),
        ("999", "ユーザー削除|Delete the player"),
    ];

    [Authored] UIRect scrollViewContent;
    [Authored] DebugNodeUI debugNode;
    [Authored("where the footer's pages are made")] UIRect pageLayer;
    [Authored("makes way for them")] SceneObject commands;

    /// <summary>
    /// Set by a tap just before the transition, and read when StateSceneDebug is entered.
    /// </summary>
    string DebugIDSelect = "";

    static UIPageManager Pages => UIPageManager.Instance;

    public override SceneTypes GetSceneType() => SceneTypes.DebugConnect;

    /// <summary>
    /// Replaces the base's ScenePop: open pages take the key first, and only an empty stack leaves
    /// the scene.
    /// </summary>
    public override void OnBackKey()
    {
        if (Pages.GetPageStackCount() > 0) CommonUIManager.Instance.OnClickBackButton();
        else Transition(StateSceneChangeReturn);
    }

    protected override IEnumerator Prepare()
    {
        foreach (var (id, label) in debugMenu)
            debugNode.AddTo(scrollViewContent, id, Wording.Of(label), () =>
            {
                DebugIDSelect = id;
                Transition(StateSceneDebug);
            });
        var permission = AppManager.IsNotificationPermitted() ? "ON" : "OFF";
        // Without a callback AddTo makes the row unselectable. The setting is read once, so a
        // change made later shows only when the scene is prepared again.
        debugNode.AddTo(scrollViewContent, "---", Wording.Of("プッシュ通知設定:|Push notifications:") + permission, null);
        // The base has hidden the common bars by now; this context brings back header and footer
        // for as long as no page is open.
        yield return PreparePages(pageLayer, new PageContext
        {
            showTitle = PageContext.ShowMode.Hide, showBackButton = PageContext.ShowMode.Hide,
            showHeader = PageContext.ShowMode.Show, showFooter = PageContext.ShowMode.Show,
        });
    }

    /// <summary>
    /// Asked on each update instead of on closing, so the list returns whichever way the last page
    /// went.
    /// </summary>
    protected override void OnUpdate(float elapsedTime) => commands.Active = Pages.GetPageStackCount() == 0;

    void StateSceneDebug(Signal signal)
    {
        // Sent on Enter only, so one tap makes one request however many Execute signals pass
        // during the wait. The empty transition afterwards lets the same command be entered again.
        if (signal == Signal.Enter) ServerCall.SendAlone(new DebugToolRequest(DebugIDSelect));
        if (signal != Signal.Execute || ConnectManager.IsAwaited) return;
        Transition(null);
    }

    void StateSceneChangeReturn(Signal signal)
    {
        // Pushed on Enter, so that staying in this state does not push the home scene repeatedly.
        if (signal == Signal.Enter) ScenePush(SceneTypes.Home);
    }
}
