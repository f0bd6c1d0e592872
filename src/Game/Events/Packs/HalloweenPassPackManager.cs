using Values = System.Collections.Generic.Dictionary<string, object?>;

namespace Zuvivi.Events;

/// <summary>The four pass packs of the Halloween event, which open one after the other and are bought once each.</summary>
public sealed class HalloweenPassPackManager : SingletonClass<HalloweenPassPackManager>
{
    public const string SaveIdPrefix = "halloweenPassPack";
    public const int PassCount = 4;

    /// <summary>The levels of the ladder that a pass asks for.</summary>
    public static int LevelsNeeded(int pass) =>
        pass switch
        {
            2 => 10,
            3 => 20,
            4 => 25,
            _ => 0,
        };

    public static bool IsBought(string eventName, int pass) => EventRecorder.GetHalloweenPassPackBuyRecord(eventName, pass);

    /// <summary>It can be taken now.</summary>
    public static bool IsOpen(string eventName, int pass) =>
        !IsBought(eventName, pass)
        && (pass == 1 || IsBought(eventName, pass - 1) && KXEventManager.GetProgressMaxLevel(eventName) >= LevelsNeeded(pass));

    /// <summary>The main setting that holds a pass's packs.</summary>
    public static string KeyOf(int pass) => FormattableString.Invariant($"{SaveIdPrefix}{pass:D2}");

    public static List<PremiumCurrencyPackDefinition> PacksOf(string eventName, int pass) =>
        PackUtil.ParseDict(EventTypeUtil.Setting<Values>(eventName, KeyOf(pass)), $"{KeyOf(pass)}_{eventName}");

    public static int PassOf(PremiumCurrencyPackDefinition pack) => (int)StringUtil.GetFloatAfterkeyStr(pack.SaveID.Split('_')[0], "Pack0");

    public void OnPayPackSuccess(PremiumCurrencyPackDefinition pack)
    {
        if (!pack.SaveID.StartsWith(SaveIdPrefix, StringComparison.Ordinal) || pack.SaveID.Split('_', 2) is not [_, var rest])
            return;
        int pass = PassOf(pack);
        string eventName = rest.Split("_pay")[0];
        QVAnalyticsHelper.TrackKXEventBuy(
            eventName,
            FormattableString.Invariant($"HalloweenPassPack{pass:D2}"),
            pass == 1 ? "0" : UIUtil.GetBillingIdUSD(pack) ?? "",
            0,
            0
        );
        EventRecorder.SetHalloweenPassPackBuyRecord(eventName, pass, true);
    }

    public void ResetEventRecord(string eventName)
    {
        for (int pass = 1; pass <= PassCount; pass++)
            EventRecorder.SetHalloweenPassPackBuyRecord(eventName, pass, false);
    }
}
