namespace Zuvivi.Offers;

/// <summary>The conditions under which a pack is offered to a player.</summary>
public static class GlobalPackManager
{
    /// <returns>Null without conditions. A later condition replaces an earlier one of its type.</returns>
    public static ConfigTypeData? GetPackConditionConfig(string[] conditions)
    {
        if (conditions.Length == 0)
            return null;
        var data = new ConfigTypeData();
        foreach (string condition in conditions)
            data.InitUsingType2(condition);
        return data;
    }

    /// <summary>Lower bounds are exclusive, upper ones inclusive, negative ones open. An average of no purchases is NaN and fails every bound.</summary>
    public static bool CheckCondition(ConfigTypeData? compareData)
    {
        try
        {
            return compareData is null
                || compareData.AllRanges(
                    static (range, quantity) =>
                        range is null
                        || quantity() is var value && (range.Max < 0 || value <= range.Max) && (range.Min < 0 || value > range.Min)
                );
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "GetConfigTypeERROR::::" + compareData?.targetCfg);
            return false;
        }
    }
}
