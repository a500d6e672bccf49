using System.Collections;
using Tessary.Connect;
using Tessary.UI;
using Tessary.UI.Data;
using Vantrel;

namespace Tessary.Scene;

/// <summary>Lists the server's debug commands. What each does is the server's matter.</summary>
public sealed class DebugConnectScene : DebugScene
{
    public static readonly (string Id, string Label)[] debugMenu =
    [
        ("1", "ダイヤ有料追加"), ("2", "ダイヤ無料追加"), ("3", "ダイヤ所持数ゼロ"),
        ("20", "アーク全付与"), ("21", "装備アイテム全付与"), ("22", "素材アイテム全付与"), ("65", "素材アイテム全付与MAX"),
        ("23", "重要アイテム全付与"), ("26", "ユニットソウル全付与"), ("24", "召喚石全付与"),
        ("25", "ユニット全付与"), ("27", "ユニット全付与(初期)"),
        ("30", "ソウル全付与"), ("31", "ソウル所持数ゼロ"), ("32", "ゼル付与"), ("33", "ゼル所持数ゼロ"), ("36", "ゼル付与MAX"),
        ("34", "フレンドポイント付与"), ("35", "フレンドポイントゼロ"), ("37", "フレンドポイントMAX"),
        ("40", "クエストクリア"), ("41", "クエストオール未クリア"), ("42", "チュートリアルクリア"),
        ("50", "魔法全習得"), ("51", "パッシブ全習得"), ("52", "アビリティピース解放"), ("53", "限界突破"), ("54", "覚醒"),
        ("55", "ユニットLVMAX"), ("56", "アークエーテルMAX"), ("57", "アークLVMAX"), ("66", "AP習得値直前"),
        ("70", "機能制限全開放"),
        ("80", "アリーナポイント付与"), ("81", "アリーナポイントゼロ"), ("82", "アリーナポイントMAX"),
        ("999", "ユーザー削除"),
    ];

    [Authored] UIRect scrollViewContent;
    [Authored] DebugNodeUI debugNode;

    public override SceneTypes GetSceneType() => SceneTypes.DebugConnect;

    public override void OnBackKey() => SceneShrink(SceneTypes.Home);

    protected override IEnumerator Prepare()
    {
        foreach (var (id, label) in debugMenu)
            debugNode.AddTo(scrollViewContent, id, label,
                () => ServerCall.Send(this, new DebugToolRequest(id), DataHolders.Clear));
        debugNode.AddTo(scrollViewContent, "---", "プッシュ通知設定:" + (AppManager.IsNotificationPermitted() ? "ON" : "OFF"),
            null);
        CommonUIManager.Instance.ShowCommonUI(false, CommonUIManager.ShowMode.HeaderOnly);
        yield break;
    }
}
