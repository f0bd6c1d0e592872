using System.Text.Json;

namespace Zuvivi.Stores;

/// <summary>One configuration of the free-choice store: who sees it, and its cards.</summary>
public sealed class FreeChoiceStoreCfgData : IRemoteValue
{
    public string? OpenAndroidVersion;
    public int MinElfPower;
    public bool OpenState;
    public bool IsTest;

    // The calendar says when; nothing asks for these.
    public string? StartTime;
    public string? EndTime;
    public string? OpenIosVersion;

    private List<FreeChoiceStoreCardData> cards = [];

    /// <summary>A list of cards, inline or as a JSON string.</summary>
    public JsonElement StoreCardData
    {
        set => cards = Json.Read<List<FreeChoiceStoreCardData>>(value.ToString()) ?? [];
    }

    internal Dictionary<int, FreeChoiceStoreCardData> StoreCardDataDict { get; } = [];

    public static bool IsStoreDay(DateTime time) => time.DayOfWeek is not (DayOfWeek.Monday or DayOfWeek.Tuesday);

    public bool MeetCondition() =>
        OpenState
        && IsStoreDay(TimeUtils.UtcNow)
        && GameUtil.IsElfPowerAndLevelEnough(MinElfPower, 1)
        && (!IsTest || GameUtil.IsTestUser())
        && !GameVersionHelper.Instance.CompareLocalVersion(OpenAndroidVersion, CompareOption.Small);

    public void Check(RemoteCheck check) => cards.ForEach(card => check.Member(card, "a card"));

    /// <summary>Takes the active cards, and enters their packs into the catalog.</summary>
    internal void CreatePacks()
    {
        foreach (var card in cards.Where(card => card.isActive))
        {
            card.packDef = PremiumCurrencyPackDefinition.CreatePackDefAndSumGems(
                card.saveId,
                FormattableString.Invariant($"{card.billingId}"),
                null,
                "selfChoosePack",
                card.gemAmount
            );
            StoreCardDataDict[card.level + card.minElfPower] = card;
        }
    }
}
