using System.Globalization;

namespace Zuvivi.Offers;

/// <summary>Stored values of the dated offers: JSON texts in the player record, and sections of the cloud copy.</summary>
internal static class OfferSave
{
    public static Dictionary<string, object?> Section(string? json) => string.IsNullOrEmpty(json) ? [] : Json.ReadDict(json);

    /// <param name="key">The stored value's key, if it differs from the member's name.</param>
    public static void RestoreText(this Dictionary<string, object?> section, string member, string? key = null)
    {
        if (section.TryGetValue(member, out object? value))
            MyEasySave.Save(key ?? member, Json.TextOf(value) ?? "");
    }

    public static void RestoreInt(this Dictionary<string, object?> section, string member, string? key = null)
    {
        if (section.TryGetValue(member, out object? value))
            MyEasySave.Save(key ?? member, int.TryParse(Json.TextOf(value), CultureInfo.InvariantCulture, out int number) ? number : 0);
    }

    public static List<GiftReward> Goods(string? text) => GameUtil.ConvertGoodsDataToGiftReward(GoodsData.GetGoodsData(text));

    public static PremiumCurrencyPackDefinition Pack(string saveId, int billingId, List<GiftReward> rewards) =>
        PremiumCurrencyPackDefinition.CreatePackDefAndSumGems(saveId, billingId.ToString(CultureInfo.InvariantCulture), rewards, "", 0);
}
