using Values = System.Collections.Generic.Dictionary<string, object?>;

namespace Zuvivi.Offers;

// The packs that an event's configuration lists.
public static partial class PackUtil
{
    /// <summary>The packs of a JSON text, in its order; null when one is malformed. A pack that the catalog has is taken as it is.</summary>
    public static List<PremiumCurrencyPackDefinition>? ParseJson(string? jsonData, string saveIDPrefix)
    {
        if (string.IsNullOrEmpty(jsonData))
            return Fail("-- Pack Json is null,");
        if (Read<Values>(jsonData) is not { } packs)
            return Fail("-- Pack Json Deserialize Faild,packsDict,");
        var result = new List<PremiumCurrencyPackDefinition>();
        foreach (string key in packs.Keys)
        {
            if (Read<Values>(ServerUtils.GetString(packs, key)) is not { } pack)
                return Fail("-- Pack Json Deserialize Faild,packDefDict,");
            if (ItemsOf(pack) is not { } items)
                return Fail("-- Pack Json Deserialize Faild,itemsDictList,");
            if (items.Contains(null))
            {
                Session.Log.Error("-- -- Pack Json Deserialize Faild,itemDict is not right," + jsonData);
                return null;
            }
            string saveId = $"{saveIDPrefix}_{key}";
            result.Add(PremiumCurrencyPackDefinition.GetDefinition(saveId) ?? CreateEventPack(saveId, pack, items));
        }
        return result;

        List<PremiumCurrencyPackDefinition>? Fail(string message)
        {
            Session.Log.Info(message + jsonData);
            return null;
        }
    }

    /// <summary>The same from a parsed object; every pack is built anew.</summary>
    public static List<PremiumCurrencyPackDefinition> ParseDict(Values dict, string saveIDPrefix) =>
        [
            .. from key in dict.Keys
            let pack = Read<Values>(ServerUtils.GetString(dict, key)) ?? []
            select CreateEventPack($"{saveIDPrefix}_{key}", pack, ItemsOf(pack) ?? []),
        ];

    /// <summary>The packs of an entry of an event's configuration. All events use the same save ids, so the catalog's packs may be another event's.</summary>
    public static List<PremiumCurrencyPackDefinition>? ParseEventPacks(string eventName, string entry)
    {
        if (KXEventManager.GetConfig<string>(eventName, entry) is not { Length: > 0 } json || ParseJson(json, entry) is null)
            return null;
        var packs = ParseDict(Json.ReadDict(json), entry);
        packs.ForEach(pack => pack.EventName = eventName);
        return packs;
    }

    /// <summary>The event that a pack was bought in. Its payment may arrive after the player has left the level.</summary>
    public static string EventOf(PremiumCurrencyPackDefinition pack) =>
        pack.EventName.Length > 0 ? pack.EventName : KXEventManager.GetCurrentEventNameInLevel();

    private static T? Read<T>(string json)
        where T : class => json.Length > 0 ? Json.Read<T>(json) : null;

    private static List<Values?>? ItemsOf(Values pack) => Read<List<Values?>>(ServerUtils.GetString(pack, "items"));

    private static PremiumCurrencyPackDefinition CreateEventPack(string saveId, Values pack, List<Values?> items) =>
        PremiumCurrencyPackDefinition.CreatePackDefAndSumGems(
            saveId,
            ServerUtils.GetString(pack, "payID"),
            [.. items.OfType<Values>().Select(ToBundleItem)],
            "eventPack"
        );

    private static BundleItem ToBundleItem(Values item) =>
        new(
            ServerUtils.GetString(item, "item"),
            BundleItemType.IN_GAME_ITEM,
            item.TryGetValue("num", out object? count) && count is null ? -1 : ServerUtils.GetInt(item, "num"),
            ServerUtils.GetString(item, "target") switch
            {
                "event" => BundleItem.RewardTargetType.Event,
                "garden&event" => BundleItem.RewardTargetType.GardenAndEvent,
                _ => BundleItem.RewardTargetType.Garden,
            }
        );
}
