/*
 * Writes a pack as JSON before payment and reads that text back when the store reports success, so
 * a delivery can follow what was bought and not what the catalog holds by then. TryMakePurchase
 * calls the writing half, OnPaymentWithloadDataEventSuccess the reading half. The two agree only
 * through the key names, so a key must change in both at once.
 */
namespace Zuvivi.Shop;

// The JSON text that describes a pack on its way through the store.
public static partial class Billing
{
    private const string BlackFridayMark = "_BlackFridaySig";
    private const string OpenBoxMark = "_OpenBoxSig";

    public static bool TryGetPayLoadData(PremiumCurrencyPackDefinition? pack, out string payload)
    {
        payload = "";
        if (string.IsNullOrEmpty(pack?.SaveID))
        {
            Session.Log.Error("[TryGetPayLoadData] premiumPack is null or saveID is empty");
            return false;
        }
        // A discounted pack's id gets the mark at its end: "gems1" is written as
        // "gems1_BlackFridaySig". Reading doesn't take the mark off.
        var data = new Dictionary<string, object?>
        {
            ["saveid"] = IsDiscounted(pack) ? pack.SaveID + BlackFridayMark : pack.SaveID,
            ["gems"] = pack.NumberOfGems,
            ["cost"] = pack.Cost,
        };
        // At most one of the two lists is written. A pack with both keeps its bundle items only,
        // and the reader likewise ignores "giftreward" once "bundleItem" is there.
        if (pack.BundleItems.Count > 0)
            data["bundleItem"] = pack.BundleItems;
        else if (pack.GiftRewards.Count > 0)
            data["giftreward"] = pack.GiftRewards;
        data["isdouble"] = pack.isDoubleReward;
        if (pack.EventName.Length > 0)
            data["event"] = pack.EventName;
        payload = Json.Write(data);
        return true;
    }

    public static bool TryParsePayLoadData(string? json, out Payload contents)
    {
        // Set first so that a failed parse still leaves the caller a Payload with empty lists and
        // no nulls.
        contents = new Payload("", 0, 0, false, [], []);
        if (string.IsNullOrEmpty(json))
            return false;
        try
        {
            var data = Json.ReadDict(json);
            // Only a missing key fails here. An empty id passes, and the caller has to check for
            // it.
            if (!data.ContainsKey("saveid"))
                return false;
            contents = new Payload(
                ServerUtils.GetString(data, "saveid"),
                ServerUtils.GetInt(data, "gems"),
                ServerUtils.ToFloat(ServerUtils.GetString(data, "cost")),
                bool.TryParse(ServerUtils.GetString(data, "isdouble"), out bool isDouble) && isDouble,
                data.ContainsKey("bundleItem") ? [] : ListOf<GiftReward>("giftreward"),
                ListOf<BundleItem>("bundleItem"),
                ServerUtils.GetString(data, "event")
            );
            return true;

            // The list is parsed from the text under its key; no text, or a JSON null, gives an
            // empty list.
            List<T> ListOf<T>(string key) => ServerUtils.GetString(data, key) is { Length: > 0 } text ? Json.Read<List<T>>(text) ?? [] : [];
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "ParsePayLoadData error:");
            return false;
        }
    }

    /// <summary>What a purchase was made for.</summary>
    public sealed record Payload(
        string SaveID,
        int Gems,
        float Cost,
        bool IsDouble,
        List<GiftReward> GiftRewards,
        List<BundleItem> BundleItems,
        string EventName = ""
    );
}
