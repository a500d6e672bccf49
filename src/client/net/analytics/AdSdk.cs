namespace Tessary;

/// <summary>
/// The only door to the services that count what players do. It knows their names for the game's events, and tells some
/// events only once a run.
/// </summary>
public sealed partial class AdSdk : IAnalytics
{
    /// <param name="name">What the service calls the event or the value.</param>
    /// <param name="value">The names of the event's properties.</param>
    /// <param name="checkOnce">Told once a run.</param>
    sealed class EventLable(string name, string[]? value = null, bool checkOnce = false)
    {
        public readonly string name = name;
        public readonly string[] value = value ?? [];
        public readonly bool checkOnce = checkOnce;
    }

    const int GachaPaid = 1, GachaFriend = 2, GachaTicket = 3;

    readonly IAnalyticsSdk analytics;
    readonly IAttributionSdk attribution;
    readonly HashSet<TrackList> checkedTrasks = [];
    readonly HashSet<UserProfileList> checkedExpUserProfs = [];
    readonly HashSet<AttributionEventList> checkedAttributionDugeonEvents = [];

    public AdSdk(IAnalyticsSdk analytics, IAttributionSdk attribution)
    {
        this.analytics = analytics;
        this.attribution = attribution;
        attributionChangedDelegate(attribution.Attribution);
    }

    public int LatestQuestId { get; private set; }
    public int HomeUnitId { get; private set; }

    /// <summary>An instance that keeps everything on this machine.</summary>
    public static AdSdk Create()
    {
        var local = new LocalAnalytics();
        return new AdSdk(local, local);
    }

    /// <param name="value">
    /// One for each of the event's properties, null where it has none; else nothing is told.
    /// </param>
    public void AnalyticsTrak(TrackList trackList, List<string>? value)
    {
        if (Find(analyticsEventName, (int)trackList) is not { } entry) return;
        if (entry.checkOnce && !checkedTrasks.Add(trackList)) return;
        if (entry.value.Length == 0)
        {
            if (value is null) analytics.Track(entry.name, null);
        }
        else if (value?.Count == entry.value.Length)
        {
            var properties = entry.value.Zip(value, static (key, text) => $"\"{key}\": {text}");
            analytics.Track(entry.name, $"{{{string.Join(", ", properties)}}}");
        }
    }

    public void AnalyticsUserProfile(UserProfileList userProfileList, int value)
    {
        if (FindProfile(userProfileList) is not { } key) return;
        analytics.SetProfile(key, value);
        if (userProfileList == UserProfileList.UserHomeCharaName) HomeUnitId = value;
        else if (userProfileList == UserProfileList.WorldmapClearStory) LatestQuestId = value;
    }

    public void AnalyticsUserProfile(UserProfileList userProfileList, string value)
    {
        if (FindProfile(userProfileList) is { } key) analytics.SetProfile(key, value);
    }

    public void AnalyticsUserProfileGacha(int detailId)
    {
        if (!MasterUtil.TryGetGachaDetailMst(out var detail, detailId)) return;
        if (!MasterUtil.TryGetGachaMst(out var gacha, detail.GACHA_ID)) return;
        UserProfileList? flag = gacha.GACHA_TYPE switch
        {
            GachaPaid => UserProfileList.ExpFlagGachaExecutePaid,
            GachaTicket => UserProfileList.ExpFlagGachaTicket,
            GachaFriend => UserProfileList.ExpFlagGachaExecuteFriend,
            _ => null,
        };
        if (flag is { } known) AnalyticsUserProfile(known, 1);
    }

    public void AnalyticsTrakPurchase(string nameID, double value, string currency) =>
        analytics.TrackPurchase(nameID, value, currency);

    public void AnalyticsSetID(string id) => analytics.SetUserId(id);

    public void AttributionEvent(AttributionEventList index) => attribution.Track(index);

    public void AttributionPurchaseEvent(AttributionEventList index, double amount, string currency) =>
        attribution.TrackRevenue(index, amount, currency);

    /// <summary>The player looks at a dungeon's quests.</summary>
    public void CheckDungeonEvent(int dungeonId)
    {
        if (DungeonEventList.TryGetValue(dungeonId, out var index) && checkedAttributionDugeonEvents.Add(index))
            AttributionEvent(index);
    }

    public void CrystalsBought(int id, string productId, double amount)
    {
        AnalyticsTrakPurchase($"{id}", amount, defaultCurrency);
        AnalyticsUserProfile(UserProfileList.ExpFlagBuyCrystal, 1);
        AttributionBuyCrystalEvent(productId, amount);
    }

    /// <param name="productId">The store's name of the product.</param>
    public void AttributionBuyCrystalEvent(string productId, double amount)
    {
        if (CrystalProductIdEventList.TryGetValue(productId, out var index))
            AttributionPurchaseEvent(index, amount, defaultCurrency);
    }

    void attributionChangedDelegate(Attribution? found)
    {
        if (found is null) return;
        string?[] values = [found.Network, found.Campaign, found.AdGroup, found.Creative];
        for (var i = 0; i < values.Length; i++)
            if (values[i] is { } value) analytics.SetProfile(analyticsProfName[i].name, value);
    }

    /// <returns>Null for a value that isn't to be told, or not again.</returns>
    string? FindProfile(UserProfileList profile)
    {
        var entry = Find(analyticsProfName, (int)profile);
        return entry is { checkOnce: true } && !checkedExpUserProfs.Add(profile) ? null : entry?.name;
    }

    static EventLable? Find(EventLable[] table, int index) => index >= 0 && index < table.Length ? table[index] : null;
}
