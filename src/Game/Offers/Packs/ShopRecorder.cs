using System.Globalization;

namespace Zuvivi.Offers;

/// <summary>What the pack shop and the stores remember.</summary>
public sealed partial class ShopRecorder() : DictRecorder(recordKey)
{
    public const string recordKey = "ShopRecorder";
    private const string DiamondStore = "ActivityDiamondStore";
    private const string FreeChoice = "FreeChoiceStore";
    private const string ThreeDayPack = "SV3DayPack";

    private static readonly string[] retiredDicts =
    [
        "FirstPay_Pack",
        "ContinuePay_Elf_Pack",
        "ContinuePay_Energy_Pack",
        "ContinuePay_Daily_Pack",
    ];

    public static ShopRecorder Instance => CustomSaveData.GetInstance().GetRecorder<ShopRecorder>(recordKey)!;

    /// <summary>The ids on offer; a single 0 when there are none.</summary>
    public List<int> GetActivityDiamondStore_ItemIds() => Numbers(GetText(DiamondStore, "ItemIds"), ',');

    /// <summary>An empty list changes nothing.</summary>
    public void SetActivityDiamondStore_ItemIds(List<int>? ids) => SetNumbers(DiamondStore, "ItemIds", ids, ',');

    public Dictionary<int, int> GetActivityDiamondStore_AllBuyTimes()
    {
        var numbers = Numbers(GetText(DiamondStore, "AllBuyTimes"), ',', ';');
        var counts = new Dictionary<int, int>();
        for (int i = 0; i + 1 < numbers.Count; i += 2)
            counts[numbers[i]] = numbers[i + 1];
        return counts;
    }

    /// <summary>An empty map changes nothing.</summary>
    public void SetActivityDiamondStore_AllBuyTimes(Dictionary<int, int>? counts)
    {
        if (counts is { Count: > 0 })
            SetData(
                DiamondStore,
                "AllBuyTimes",
                string.Concat(counts.Select(count => string.Create(CultureInfo.InvariantCulture, $"{count.Key},{count.Value};")))
            );
    }

    /// <summary>The counts in the slots' order; a single 0 when there are none.</summary>
    public List<int> Get_FreeChoiceStore_BuyTimes() => Numbers(GetText(FreeChoice, "BuyTimes"), '-');

    /// <summary>An empty list changes nothing.</summary>
    public void Set_FreeChoiceStore_BuyTimes(List<int>? counts) => SetNumbers(FreeChoice, "BuyTimes", counts, '-');

    /// <summary>The items chosen for a pack that was ordered and isn't delivered yet, as pairs of name and count.</summary>
    public string Get_FreeChoiceStore_Order(string saveId) => GetText(FreeChoice, "Order_" + saveId);

    public void Set_FreeChoiceStore_Order(string saveId, string rewards) => SetData(FreeChoice, "Order_" + saveId, rewards);

    public void LoadSV3DayPack_NewData() => SuperValue3DayPackManager.Instance.ParseSaveData(GetText(ThreeDayPack, "NewData"));

    public void SaveSV3DayPack_NewData() => SetData(ThreeDayPack, "NewData", SuperValue3DayPackManager.Instance.GetSaveDataString());

    public void ClearAll() => Record.Clear();

    public override void OnDataLoad(Dictionary<string, object?> dict)
    {
        base.OnDataLoad(dict);
        GetDict(DiamondStore).Remove("NextRefreshTime");
        GetDict("Common").Remove("LastPackInfo_Key");
        foreach (string name in retiredDicts)
            Record.Remove(name);
        LoadSV3DayPack_NewData();
    }

    public override void OnDataSave(Dictionary<string, object?> dict)
    {
        SaveSV3DayPack_NewData();
        base.OnDataSave(dict);
    }

    private static List<int> Numbers(string text, params char[] separators) => [.. text.Split(separators).Select(part => UExt.Int32(part))];

    private void SetNumbers(string dictName, string dataName, List<int>? numbers, char separator)
    {
        if (numbers is { Count: > 0 })
            SetData(dictName, dataName, string.Join(separator, numbers));
    }
}
