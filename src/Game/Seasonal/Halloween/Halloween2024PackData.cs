using System.Globalization;

namespace Zuvivi.Seasonal;

/// <summary>A pack of October's activity, and a link in a chain of them.</summary>
public sealed class Halloween2024PackData
{
    public string ID = "";

    /// <summary>The page's background, 1 to 3.</summary>
    public int BgType;

    /// <summary>Below 1 there is no limit.</summary>
    public int Limit;
    public bool IsFirst;
    public string NextId = "";
    public string DescKey = "";
    public string Discount = "";
    public int PayId;
    public List<GiftReward> Goods = [];
    public ConfigTypeData? Condition;
    public int BuyTimes;

    public string BillingId => PayId.ToString(CultureInfo.InvariantCulture);

    public string SaveId => Halloween2024Manager.PackSaveIdPrefix + ID;

    public static int TransBgType(string type) =>
        type switch
        {
            "b" => 2,
            "c" => 3,
            _ => 1,
        };

    /// <param name="baseCfg">"id;background;limit;first;next;term;discount"</param>
    /// <param name="packCfg">"billing id;Item,3;Item,1"</param>
    /// <param name="conditionCfg">"type,min,max;type,min,max,days"</param>
    public void LoadConfig(string baseCfg, string packCfg, string conditionCfg)
    {
        if (baseCfg.Split(';') is [var id, var background, var limit, var first, var next, var term, var discount, ..])
            (ID, BgType, Limit, IsFirst, NextId, DescKey, Discount) = (
                id,
                TransBgType(background),
                Halloween2024Manager.ParseInt(limit),
                first == "y",
                next,
                term,
                discount
            );
        if (packCfg.Split(';') is [var payId, .. { Length: > 0 } goods])
            (PayId, Goods) = (Halloween2024Manager.ParseInt(payId), [.. goods.SelectMany(GameUtil.GetGiftRewards)]);
        Condition = GlobalPackManager.GetPackConditionConfig(conditionCfg.Split(';', StringSplitOptions.RemoveEmptyEntries));
    }

    public bool HasBuyTimes() => Limit < 1 || BuyTimes < Limit;

    public bool IsValid() => GlobalPackManager.CheckCondition(Condition);

    public PremiumCurrencyPackDefinition GetPackDef() => new() { BillingID = BillingId, SaveID = SaveId };
}
