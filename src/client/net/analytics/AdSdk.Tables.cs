/*
 * Maps the game's event numbers, dungeons and store products to the names and events that the
 * other half of AdSdk reports. Find uses an enum's number as the index into the two label arrays,
 * so an entry inserted or moved shifts the names of those after it, and a number past the end
 * reports nothing. The property names also set what AnalyticsTrak accepts: a list of exactly that
 * many values, or null where there are no names. The tables are static, while the sets that
 * remember checkOnce entries belong to each AdSdk instance.
 */
namespace Tessary;

public partial class AdSdk
{
    /// <summary>
    /// CrystalsBought passes this to the analytics service and AttributionBuyCrystalEvent to the
    /// attribution service, both with the amount unconverted, so amounts given to them must already
    /// be in yen. AnalyticsTrakPurchase and AttributionPurchaseEvent take a currency of their own
    /// when called directly.
    /// </summary>
    const string defaultCurrency = "JPY";

    /// <summary>By <see cref="TrackList"/>.</summary>
    static readonly EventLable[] analyticsEventName =
    [
        new("dummy", ["ストーリー名", "ストーリID"]),
        new("初回_【完了】ダウンロード完了"),
        new("初回_【完了】チュートリアル完了"),
        new("ホーム_【画面】ホームTOP", checkOnce: true),
        new("プレゼント_【画面】プレゼントTOP"),
        new("プレゼント_【完了】プレゼント受け取り"),
        new("ワールドマップ_【画面】ワールドマップTOP", checkOnce: true),
        new("ワールドマップ_【完了】ワールドマップ_ソウルスポット強化"),
        new("ワールドマップ_【完了】ストーリー開始", ["ストーリー名", "ストーリID"]),
        new("アリーナ_【画面】アリーナTOP", checkOnce: true),
        new("アリーナ_【完了】アリーナ開始"),
        new("イベント_【画面】イベントTOP"),
        new("イベント_【完了】イベント開始", ["イベント名"]),
        new("バトル_【画面】戦闘開始"),
        new("バトル_【画面】戦闘終了"),
        new("バトル_【画面】戦闘終了_敗戦"),
        new("フレンド_【タップ】フレンド申請"),
        new("編成_【画面】編成TOP", checkOnce: true),
        new("編成_【完了】編成修正", checkOnce: true),
        new("ユニット_【画面】ユニットTOP", checkOnce: true),
        new("ユニット_【完了】スキルセット"),
        new("ユニット_【完了】装備変更"),
        new("ユニット_【完了】能力解放"),
        new("ユニット_【完了】限界突破"),
        new("ユニット_【完了】覚醒"),
        new("アーク_【画面】アークTOP", checkOnce: true),
        new("アーク_【完了】アーク強化"),
        new("ショップ_【画面】ショップTOP", checkOnce: true),
        new("ショップ_【完了】シールド購入"),
        new("ショップ_【完了】フレンド枠拡張"),
        new("ショップ_【完了】アイテム購入（クリスタル）", ["ショップID"]),
        new("ショップ_【完了】クリスタル購入"),
        new("ショップ_【完了】アイテム交換（レッドクリスタル）", ["ショップID"]),
        new("ショップ_【完了】アイテム交換（アリーナポイント）", ["ショップID"]),
        new("ショップ_【完了】アイテム交換（イベント）", ["ショップID"]),
        new("ショップ_【完了】アイテム交換（フレンドポイント）", ["ショップID"]),
        new("ガチャ_【画面】ガチャTOP"),
        new("ガチャ_【完了】ガチャ", ["ガチャ詳細ID"]),
    ];

    /// <summary>By <see cref="UserProfileList"/>; the first four tell where the player came from.</summary>
    static readonly EventLable[] analyticsProfName =
    [
        new("流入元_ネットワーク"),
        new("流入元_キャンペーン"),
        new("流入元_広告グループ"),
        new("流入元_クリエイティブ"),
        new("効果測定フラグ"),
        new("プッシュ通知許諾状態(OS側)"),
        new("ユーザ情報_ユーザ名"),
        new("ユーザ情報_ランク"),
        new("ユーザ情報_所持ゼル"),
        new("ユーザ情報_所持クリスタル_合計"),
        new("ユーザ情報_所持クリスタル_無償"),
        new("ユーザ情報_所持クリスタル_有償"),
        new("ユーザ情報_所持ブルーオーブ"),
        new("ユーザ情報_所持レッドオーブ"),
        new("ユーザ情報_アリーナリーグ"),
        new("ユーザ情報_ホーム設定キャラ名"),
        new("ユーザ情報_アーク保有数"),
        new("ワールドマップ_クリア章数"),
        new("アイテム_武器_所持数"),
        new("アイテム_防具_所持数"),
        new("アイテム_アクセ_所持数"),
        new("アイテム_素材_所持数"),
        new("アイテム_召喚石_所持数"),
        new("アイテム_ユニットソウル_所持数"),
        new("アイテム_だいじなもの_所持数"),
        new("経験フラグ_チュートリアル完了", checkOnce: true),
        new("経験フラグ_プレゼント受け取り", checkOnce: true),
        new("経験フラグ_ワールドマップ_ソウルスポット強化", checkOnce: true),
        new("経験フラグ_フレンド申請", checkOnce: true),
        new("経験フラグ_編成_編成修正", checkOnce: true),
        new("経験フラグ_ユニット_装備変更", checkOnce: true),
        new("経験フラグ_ユニット_能力解放", checkOnce: true),
        new("経験フラグ_ユニット_限界突破", checkOnce: true),
        new("経験フラグ_ユニット_覚醒", checkOnce: true),
        new("経験フラグ_アーク_アーク強化", checkOnce: true),
        new("経験フラグ_ショップ_シールド購入", checkOnce: true),
        new("経験フラグ_ショップ_フレンド枠拡張", checkOnce: true),
        new("経験フラグ_ショップ_アイテム交換", checkOnce: true),
        new("経験フラグ_ショップ_クリスタル購入", checkOnce: true),
        new("経験フラグ_ガチャ_ガチャ実行", checkOnce: true),
        new("経験フラグ_ガチャ_ガチャ実行_チケット", checkOnce: true),
        new("経験フラグ_ガチャ_ガチャ実行_有償", checkOnce: true),
        new("経験フラグ_ガチャ_ガチャ実行_フレンド", checkOnce: true),
    ];

    /// <summary>
    /// Keyed by dungeon id. CheckDungeonEvent reports an event the first time its dungeon is looked
    /// at and remembers the event, not the id: a first look at 10101 reports SceneQuietShore, a
    /// second look reports nothing, and an id without an entry, such as 10102, is passed over. Two
    /// ids given the same event would therefore share a single report per AdSdk instance. The
    /// indexer form also lets a repeated id silently replace the earlier entry instead of throwing.
    /// </summary>
    static readonly Dictionary<int, AttributionEventList> DungeonEventList = new()
    {
        [10101] = AttributionEventList.SceneQuietShore,
        [10202] = AttributionEventList.ScenePortOrvane,
        [10211] = AttributionEventList.ScenePaleHall,
        [10301] = AttributionEventList.ScenePortOstrel,
        [10308] = AttributionEventList.SceneEmberGarden,
    };

    /// <summary>By the store's name of the product.</summary>
    static readonly Dictionary<string, AttributionEventList> CrystalProductIdEventList = new()
    {
        ["vantrel_jpn_payment01"] = AttributionEventList.BuyCrystal_120,
        ["vantrel_jpn_payment02"] = AttributionEventList.BuyCrystal_480,
        ["vantrel_jpn_payment03"] = AttributionEventList.BuyCrystal_1400,
        ["vantrel_jpn_payment04"] = AttributionEventList.BuyCrystal_3000,
        ["vantrel_jpn_payment05"] = AttributionEventList.BuyCrystal_4800,
        ["vantrel_jpn_payment06"] = AttributionEventList.BuyCrystal_9800,
        ["vantrel_jp_pack01"] = AttributionEventList.BuyPack1,
        ["vantrel_jp_pack02"] = AttributionEventList.BuyPack2,
        ["vantrel_jp_pack03"] = AttributionEventList.BuyPackSP,
    };
}
