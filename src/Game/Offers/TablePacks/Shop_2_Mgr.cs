namespace Zuvivi.Offers;

/// <summary>The packs of the sheet PackDefinition, and the moments of play at which they are offered.</summary>
public sealed class Shop_2_Mgr : SingletonClass<Shop_2_Mgr>
{
    private readonly OrderedDictionary<string, PremiumCurrencyPackDefinition> packDefDict = [];
    private readonly OrderedDictionary<string, Pack2> AllPack2s = [];

    /// <param name="elfName">The item id of the elves that were merged.</param>
    /// <param name="way">"3to1" or "5to2".</param>
    public static void TryOpenElfPackPanel(string elfName, string way)
    {
        var offer = Instance.Offer<Pack2_1>("Pack2_1");
        (offer.ElfName, offer.Way) = (elfName, way);
        offer.TryOpenPanel();
    }

    public static void TryOpenFridayRelatePackPanel() => Instance.Offer<Pack2_2>("Pack2_2").TryOpenPanel();

    public static void TryOpenElfInfiniteStaminaPackPanel() => Instance.Offer<Pack2_3>("Pack2_3").TryOpenPanel();

    public void OnStart() => LoadExcel();

    public void LoadExcel()
    {
        packDefDict.Clear();
        foreach (var row in new ExcelTextDatabase("PackDefinition").Rows)
            if (PremiumCurrencyPackDefinition.CreateNewPackDefinition(row) is { } pack)
                packDefDict[pack.SaveID] = pack;
    }

    /// <summary>Null when the row is missing or not on sale.</summary>
    public PremiumCurrencyPackDefinition? GetPackDef(string? id) =>
        id is not null && packDefDict.TryGetValue(id, out var pack) && pack.IsValid(0) ? pack : null;

    /// <summary>The pack for that size of merge which holds the next elf of the chain.</summary>
    public PremiumCurrencyPackDefinition? FindElfPackByName(string elfName, string way)
    {
        var elf = MatchObjectDefinition.GetDefinition(elfName);
        if (way.Length == 0 || elf?.ChainObj?.GetNextAfter(elf) is not { } next)
            return null;
        return packDefDict.Values.FirstOrDefault(pack =>
            pack.PackWay == way && pack.IsValid(0) && pack.GiftRewards.Exists(reward => reward.name == next.TemplateName)
        );
    }

    public void Shop_2_OnPaySuccess(PremiumCurrencyPackDefinition pack)
    {
        foreach (var offer in AllPack2s.Values)
            offer.OnPaySuccess(pack);
        Pack_LoopPush.Instance.OnPaySuccess(pack);
        ShopRecorder.Instance.SetLastBuyTime(TimeUtils.UtcNow);
    }

    public void ResetAtLevelReady()
    {
        Pack_LoopPush.Instance.CheckTime();
        Pack_LoopPush.Instance.ShowOrHideBtn();
    }

    public void OnUpdatePer1s() => Pack_LoopPush.Instance.ShowOrHideBtn();

    private T Offer<T>(string key)
        where T : Pack2, new()
    {
        if (!AllPack2s.TryGetValue(key, out var offer))
            AllPack2s[key] = offer = new T();
        return (T)offer;
    }
}
