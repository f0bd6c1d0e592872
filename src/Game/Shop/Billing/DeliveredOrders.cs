using System.Globalization;

namespace Zuvivi.Shop;

/// <summary>The numbers of the last orders whose packs the player's record holds, so that each pack arrives exactly once.</summary>
public static class DeliveredOrders
{
    private const string Key = "deliveredOrders";
    private const int Kept = 20;

    /// <summary>The order whose success the store is reporting just now; null for a delivery by mail.</summary>
    public static long? Reported => Parse(NorvikSdkListener.OrderNumber);

    private static long[] Numbers => [.. ShopSaveManager.GetSaveDataValue(Key).Split(',').Select(Parse).OfType<long>()];

    public static bool Contains(long order) => Numbers.Contains(order);

    public static void Add(long order)
    {
        string numbers = string.Join(',', Numbers.Append(order).TakeLast(Kept));
        ShopSaveManager.ResetSaveDataState(Key, ShopSaveManager.GetSaveDataValue(Key));
        ShopSaveManager.SetSaveDataState(Key, numbers);
    }

    /// <summary>Lets the store close the orders that an earlier run delivered, and refund the others.</summary>
    public static void TellStore() => NorvikSdk.OrdersKnown(Numbers);

    private static long? Parse(string text) => long.TryParse(text, CultureInfo.InvariantCulture, out long number) ? number : null;
}
