using System.Globalization;

namespace Zuvivi.Stores;

/// <summary>An endless chain of free and paid cards, of which three show and the first can be taken.</summary>
public sealed partial class InfinityPackManager()
    : RecurringOffer<InfinityPackManager, InfinityConfigData>(InfinityConfigData.Key, Rhythm, "Icon_InfinityPack")
{
    /// <summary>Offset of the card that can be taken, and so the index of a new chain.</summary>
    public const int LeftOffset = 2;
    private const string IndexKey = "InfinityPackIndex";
    private const string PoolKey = "CurrentPackKey";
    private const string EndKey = "LastInfinityPackEndTime";
    private const string LeftKey = "InfinityPack_Left";
    private const string SaveIdPrefix = "InfinityPack_";

    public static OfferRhythm Rhythm => new(1, DayOfWeek.Saturday);

    /// <summary>Chain position of the rightmost card.</summary>
    public static int Index => Math.Max(MyEasySave.Load(IndexKey, LeftOffset), LeftOffset);

    public override bool IsOpen => base.IsOpen && Milestone.FirstSoulEgg.IsReached();

    public static PremiumCurrencyPackDefinition GetPackDef(InfinityItem card) =>
        OfferSave.Pack(SaveIdPrefix + card.ID, card.billingID, OfferSave.Goods(card.reward));

    /// <summary>Another window has opened since the chain was last seen.</summary>
    public bool CheckIfNeedRefreshPack() => MyEasySave.Load(EndKey) is { Length: > 0 } end && end != EndText;

    public void OpenInfinityPackPanel(bool isAutoOpen)
    {
        if (!IsOpen)
            return;
        if (CheckIfNeedRefreshPack())
            ChangeChain();
        SetLastEndTime();
        OpenPanel("UIPanel_InfinityPack", "InfinityPack", isAutoOpen);
    }

    /// <summary>The card so many places before the rightmost one.</summary>
    public InfinityItem GetOneCard(int offset)
    {
        var pools = GetConfig()!.packDict;
        var opening = pools[0].itemList;
        int position = Index - offset;
        if (position < opening.Count)
            return opening[position];
        var loop = pools[LoopOf(pools)].itemList;
        return loop[(position - opening.Count) % loop.Count];
    }

    /// <summary>Grants the left card if it is free, else starts its purchase. Goods and the chain's step go into one save.</summary>
    public void TakeLeftCard()
    {
        var card = GetOneCard(LeftOffset);
        if (!card.IsFree)
        {
            Billing.TryMakePurchase(GetPackDef(card));
            return;
        }
        using var save = QVSaveLoad.Together();
        MoveTo(Index + 1);
        GameRewardHelper.GrantHere(OfferSave.Goods(card.reward), GameRewardHelper.Tip_Event);
        QVSaveLoad.SavePlayerData();
    }

    public void OnPaySuccess(PremiumCurrencyPackDefinition pack)
    {
        if (Is(pack, SaveIdPrefix))
            MoveTo(Index + 1);
    }

    public void SetLastEndTime() => MyEasySave.Save(EndKey, EndText);

    public Dictionary<string, object?> GetSaveData() =>
        new()
        {
            [IndexKey] = Index,
            [PoolKey] = MyEasySave.Load(PoolKey, 0),
            [EndKey] = MyEasySave.Load(EndKey),
        };

    public void ParseSaveData(string? json)
    {
        var section = OfferSave.Section(json);
        section.RestoreInt(IndexKey);
        section.RestoreInt(PoolKey);
        section.RestoreText(EndKey);
    }

    protected override void ClickIcon() => OpenInfinityPackPanel(false);

    // The pool that the chain loops through is chosen when it gets there, and kept.
    private static int LoopOf(OrderedDictionary<int, InfinityItemPool> pools)
    {
        int stored = MyEasySave.Load(PoolKey, 0);
        if (pools.GetValueOrDefault(stored) is { isLoopPool: true })
            return stored;
        foreach (var (key, pool) in pools)
            if (key != 0 && (pool.configType is null || GameUtil.TryGetConfigType(pool.configType)))
                return key;
        return pools.ContainsKey(stored) ? stored : 0;
    }

    // A chain that a wrong clock has ended goes on where it was.
    private void ChangeChain() =>
        MoveTo(
            int.TryParse(
                LeftRuns.Change(LeftKey, MyEasySave.Load(EndKey), Index.ToString(CultureInfo.InvariantCulture), EndText),
                CultureInfo.InvariantCulture,
                out int left
            )
                ? left
                : LeftOffset
        );

    private void MoveTo(int index)
    {
        MyEasySave.Save(IndexKey, index);
        if (GetConfig()?.packDict is { } pools)
            MyEasySave.Save(PoolKey, index < pools[0].itemList.Count ? 0 : LoopOf(pools));
    }
}
