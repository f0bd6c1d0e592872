using System.Globalization;

namespace Zuvivi.Stores;

/// <summary>The offer in a gift bubble: its configuration, its pack, and each bubble's end time.</summary>
public sealed partial class GiftChestOrbManager : SingletonClass<GiftChestOrbManager>
{
    public const string TimeFormat = "yyyyMMddHHmmss";
    public const int FallbackSeconds = 7200;
    private const string EndTimeKey = "ChestEndTime";
    private const string SaveIdPrefix = "GiftChestOrb_";

    private PremiumCurrencyPackDefinition? packDef;
    private DrawnObject? orbOnSale;

    public GiftChestOrbConfig? config { get; private set; }

    public static string GetDefaultJson() =>
        """{"reward":"Zuvivi_Sharp_Nest,5;Mystery_Egg_3_Nest,1","keepTime":1800,"billingID":49,"percent":"1300%"}""";

    public static string GetChestEndTime(string guid) => MyEasySave.Load(EndTimeKey + guid);

    public static void SetChestEndTime(string text, string guid) => MyEasySave.Save(EndTimeKey + guid, text);

    /// <summary>The beginning of 1970 when there is none, or for a text that can't be read.</summary>
    public static DateTime GetChestEndDateTime(string guid) => TimeUtils.ParseTime(GetChestEndTime(guid), TimeFormat);

    public static TimeSpan GetTimeLeft(string guid) =>
        Since.Left(GetChestEndDateTime(guid), TimeSpan.FromSeconds(Instance.config?.keepTime ?? FallbackSeconds));

    public static void ForgetChestEndTime(string guid) => MyEasySave.TryDeleteKey(EndTimeKey + guid);

    public void GetConfig() => config = Json.Read<GiftChestOrbConfig>(GetDefaultJson());

    public PremiumCurrencyPackDefinition? GetPackDef() => packDef ??= CreatePack();

    public void Buy(DrawnObject orb)
    {
        orbOnSale = orb;
        Billing.TryMakePurchase(CreatePack());
    }

    // The bubble is removed here and not by its panel, which the delivery may have closed by now.
    public void OnBuySuccess(PremiumCurrencyPackDefinition pack)
    {
        if (!pack.SaveID.StartsWith(SaveIdPrefix, StringComparison.Ordinal))
            return;
        if (orbOnSale.Exists())
        {
            GameActionHandler.RegisterAction_DailyTask(GameActionTypeID.Activate, orbOnSale, 1);
            ForgetChestEndTime(orbOnSale.GUID_String);
            orbOnSale.DestroyDrawnObject(DeathReasonID.Tapped);
        }
        orbOnSale = null;
        if (UIManager.TryGetUI<UIPanel_GiftChestOrb>(UIPanelData_GiftChestOrb.Panel, out var panel))
            panel.BuySucceedCallBack();
    }

    private PremiumCurrencyPackDefinition? CreatePack() =>
        config is null
            ? null
            : PremiumCurrencyPackDefinition.CreatePackDefByGoodsDataAndSumGems(
                SaveIdPrefix + "NestChest",
                config.billingID.ToString(CultureInfo.InvariantCulture),
                GoodsData.GetGoodsData(config.reward),
                "",
                0
            );
}
