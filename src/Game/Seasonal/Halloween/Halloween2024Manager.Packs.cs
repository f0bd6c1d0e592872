namespace Zuvivi.Seasonal;

// The chains of packs.
public sealed partial class Halloween2024Manager
{
    private readonly OrderedDictionary<string, Halloween2024PackData> allPackDict = [];
    private Action? successBuyCall;

    public static void StartBuyPack(Halloween2024PackData pack)
    {
        if (pack.HasBuyTimes())
            Billing.TryMakePurchase(pack.GetPackDef());
    }

    /// <summary>The pack that each chain offers now.</summary>
    public List<Halloween2024PackData> GetValidPacks() =>
        [
            .. allPackDict
                .Values.Where(static pack => pack.IsFirst)
                .Select(pack => GetNextValidPack(pack.ID))
                .OfType<Halloween2024PackData>(),
        ];

    /// <summary>Walks a chain past its bought packs. One that leads back to itself offers nothing more.</summary>
    public Halloween2024PackData? GetNextValidPack(string id)
    {
        var visited = new HashSet<string>();
        while (visited.Add(id) && allPackDict.TryGetValue(id, out var pack) && pack.IsValid())
        {
            if (pack.BuyTimes <= 0 || pack.NextId.Length == 0)
                return pack.HasBuyTimes() ? pack : null;
            id = pack.NextId;
        }
        return null;
    }

    public void RegisterBuySuccessAction(Action? call) => successBuyCall = call;

    /// <summary>Delivers a pack, also before the activity is initialised and after its end.</summary>
    public void OnBuySuccess(PremiumCurrencyPackDefinition packDef)
    {
        if (!packDef.SaveID.StartsWith(PackSaveIdPrefix, StringComparison.Ordinal))
            return;
        LoadConfig();
        if (
            allPackDict.Values.FirstOrDefault(pack => pack.BillingId == packDef.BillingID && pack.SaveId == packDef.SaveID)
            is not { } bought
        )
            return;
        using (QVSaveLoad.Together())
        {
            BeginRunIfNew();
            ReadPacks();
            Grant(bought.Goods, "Halloween2024Pack");
            bought.BuyTimes++;
            SavePacks();
        }
        successBuyCall?.Invoke();
    }
}
