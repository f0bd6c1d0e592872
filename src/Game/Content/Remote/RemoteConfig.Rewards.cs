/*
 * Turns remote texts into reward records, along two paths. The battle pass offers, fly ads,
 * starter week and reward groups are parsed in OnEnterKey, when TryGetRemoteConfig or Refresh
 * stores a value, and are kept in this class; their TryGet methods call TryGetRemoteConfig first
 * just to make that happen. The login calendar and the shops are parsed anew at each access, from
 * the text chosen for the player's group. Guard logs broken values, so that callers get what could
 * be read before the fault.
 */
using System.Globalization;
using System.Text.Json;

namespace Zuvivi.Content;

/// <summary>Remote values that hold rewards, as records.</summary>
public sealed partial class RemoteConfig
{
    private const int LoginDays = 30;
    private const int ShopTasks = 10;
    private const int StarterDays = 7;

    /// <summary>
    /// Filled by OnEnterKey under the full key, prefix included. Empty groups don't get in.
    /// </summary>
    private readonly Dictionary<string, List<string>> group_rewards = new(StringComparer.Ordinal);
    private BattlePassLastPayOffer[]? battlePassLastPayOfferOfferArray;
    private GiftReward[]? freshman_signInReward;

    /// <summary>
    /// Null until the value has been asked for, and after one that can't be read. Reading this
    /// property doesn't fetch anything; TryGetFlyADReward_InGarden does.
    /// </summary>
    public FlyADSystem.FlyADData? FlyADData_InGarden { get; private set; }

    public FlyADSystem.FlyADData? FlyADData_InEvent { get; private set; }

    public FlyADSystem.FlyADData? FlyADData_InNormalLevel { get; private set; }

    /// <summary>The monthly login calendar by day.</summary>
    public Dictionary<int, LoginRewardItemData> TryGetSignInRewardDict
    {
        // Builds a new dictionary each time. A day that the JSON leaves out has no entry, so
        // callers can't count on all thirty.
        get
        {
            var days = new Dictionary<int, LoginRewardItemData>();
            Guard("Deserialize_SIGNIN_REWARDS error!", TryGetRemoteConfig(SIGNIN_REWARDS), values =>
            {
                for (int day = 1; day <= LoginDays; day++)
                {
                    if (!values.TryGetValue($"{day}", out object? text))
                        continue;
                    // Only the first reward of a day counts. The index 0 holds even for an
                    // unreadable text, because GetRewardItemInfo never returns an empty list.
                    var first = GetRewardItemInfo(Json.TextOf(text), SIGNIN_REWARDS)[0];
                    days[day] = new LoginRewardItemData
                    {
                        rewardNumIndex = day,
                        templateName = first.TemplateName,
                        count = first.Num,
                        rewardItemState = LoginRewardItemState.None,
                    };
                }
            });
            return days;
        }
    }

    /// <summary>What the ad shop gives, by task.</summary>
    public Dictionary<string, ADShop_Task> TryGetADShopDict => ReadShop(AD_SHOP);

    public Dictionary<string, ADShop_Task> TryGetEventADShopDict => ReadShop(EVENT_AD_SHOP);

    /// <summary>The battle pass's two offers for late payers: of the free pass and of the gold pass.</summary>
    public BattlePassLastPayOffer[]? TryGetBattlePassLastPayOffer
    {
        get
        {
            // The returned text isn't needed: the call makes OnEnterKey fill the array if the
            // value is new. Without a value the array stays null, and the next access asks again.
            TryGetRemoteConfig(BattlePass_Offer);
            return battlePassLastPayOfferOfferArray;
        }
    }

    public FlyADSystem.FlyADData? TryGetFlyADReward_InGarden()
    {
        TryGetRemoteConfig(FlyAD_InGarden);
        return FlyADData_InGarden;
    }

    public FlyADSystem.FlyADData? TryGetFlyADReward_InEvent()
    {
        TryGetRemoteConfig(FlyAD_InEvent);
        return FlyADData_InEvent;
    }

    public FlyADSystem.FlyADData? TryGetFlyADReward_InNormalLevel()
    {
        TryGetRemoteConfig(FlyAD_InNormalLevel);
        return FlyADData_InNormalLevel;
    }

    /// <summary>The rewards of a new player's first seven days.</summary>
    public GiftReward[]? TryGetFreshmanSignInReward()
    {
        TryGetRemoteConfig(Freshman_SignInReward);
        return freshman_signInReward;
    }

    /// <summary>The names of a group of rewards; null for an unknown or empty group.</summary>
    public List<string>? TryGetGroupRewardList(string groupName)
    {
        // OnEnterKey fills group_rewards only for keys with this prefix, so any other name could
        // find nothing.
        if (!groupName.StartsWith(GROUP_REWARD_LIST, StringComparison.Ordinal))
            return null;
        TryGetRemoteConfig(groupName);
        return group_rewards.GetValueOrDefault(groupName);
    }

    /// <summary>
    /// The empty list is ruled out first, since its upper bound would be -1.
    /// </summary>
    public string? TryGetGroupRewardRandom(string groupName) =>
        TryGetGroupRewardList(groupName) is { Count: > 0 } list ? list[Dice.Whole(0, list.Count - 1)] : null;

    /// <summary>Reads "name,count;name,count". A text without any reward gives one gem.</summary>
    public List<RewardItem> GetRewardItemInfo(string? text, string source)
    {
        var items = new List<RewardItem>();
        foreach (string piece in (text ?? "").Split(';'))
        {
            // Pieces that aren't a name and a whole number are dropped: "gems,2;egg;tree,x" gives
            // only two gems.
            if (NameAndCount(piece) is var (name, count) && TryInt(count, out int number))
                items.Add(new RewardItem(name, number, source));
        }
        if (items.Count == 0)
            items.Add(new RewardItem("Premium_1_Root", 1, source));
        return items;
    }

    /// <summary>
    /// Runs after the value is in remoteJsonConfig, and gets the stored text before any variant is
    /// chosen. Its catch keeps a parsing fault from making TryGetRemoteConfig return an empty text.
    /// The key stays stored, so a faulty value isn't parsed again until Refresh brings another.
    /// </summary>
    private void OnEnterKey(string key, string value)
    {
        try
        {
            // The end of a group's key varies, so it can't be a case label below.
            if (key.StartsWith(GROUP_REWARD_LIST, StringComparison.Ordinal))
            {
                // An empty list isn't stored, so after a Refresh the group keeps its former names.
                if (Json.Read<List<string>>(value) is { Count: > 0 } names)
                    group_rewards[key] = names;
                return;
            }
            switch (key)
            {
                case BattlePass_Offer:
                    ReadLastPayOffers(value);
                    break;
                case FlyAD_InGarden:
                    FlyADData_InGarden = ReadFlyAd(value, "Deserialize_FlyAD_InGarden error!");
                    break;
                case FlyAD_InEvent:
                    FlyADData_InEvent = ReadFlyAd(value, "Deserialize_FlyAD_InEvent error!");
                    break;
                case FlyAD_InNormalLevel:
                    FlyADData_InNormalLevel = ReadFlyAd(value, "Deserialize_FlyAD_InNormalLevel error!");
                    break;
                case Freshman_SignInReward:
                    ReadStarterWeek(value);
                    break;
            }
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp($"[RemoteConfig] OnEnterKey Error{e.Message} jsonStr:{value}");
        }
    }

    /// <summary>
    /// Missing items are skipped, but a number that can't be read ends the loop through Guard: with
    /// a bad "limit" in item3, only item1 and item2 are returned.
    /// </summary>
    private Dictionary<string, ADShop_Task> ReadShop(string key)
    {
        var tasks = new Dictionary<string, ADShop_Task>(StringComparer.Ordinal);
        Guard("Deserialize_AD_SHOP error!", TryGetRemoteConfig(key), values =>
        {
            for (int i = 1; i <= ShopTasks; i++)
            {
                string name = $"item{i}";
                if (!values.TryGetValue(name, out object? found) || found is not Dictionary<string, object?> task)
                    continue;
                tasks[name] = new ADShop_Task
                {
                    taskKey = name,
                    needwatchTimes = StrictInt(task, "time"),
                    limitCollectTimes = StrictInt(task, "limit"),
                    rewardItems = Rewards(task, "bonus", AD_SHOP, StrictInt),
                };
            }
        });
        return tasks;
    }

    /// <summary>
    /// Reads leniently: an unreadable number becomes 0, and entries of "items" that aren't objects
    /// are left out. Broken JSON or an empty text gives null.
    /// </summary>
    private static FlyADSystem.FlyADData? ReadFlyAd(string value, string trouble)
    {
        FlyADSystem.FlyADData? data = null;
        Guard(trouble, value, values => data = new FlyADSystem.FlyADData
            {
                intervalSecond = Int(Text(values, "time")),
                limitCountOneDay = Int(Text(values, "limit")),
                rewardItemsList = values.GetValueOrDefault("items") is List<object?> sets
                    ? [.. sets.OfType<Dictionary<string, object?>>().Select(set => Rewards(set, "item_", "secret", Int))]
                    : [],
            });
        return data;
    }

    private void ReadStarterWeek(string value)
    {
        // The field is set before parsing, so even a broken value leaves seven places. Day 1 is at
        // index 0, and a day without a reward keeps the element's default.
        var week = freshman_signInReward = new GiftReward[StarterDays];
        Guard("Deserialize_FreshmanSignInReward error!", value, values =>
        {
            for (int day = 1; day <= StarterDays; day++)
            {
                if (NameAndCount(Text(values, $"{day}")) is var (name, count) && name.Length > 0)
                    week[day - 1] = new GiftReward { name = name, num = Int(count) };
            }
        });
    }

    internal void ReadLastPayOffers(string value)
    {
        // Cleared first, so that a broken value after a Refresh doesn't leave the former offers
        // standing.
        battlePassLastPayOfferOfferArray = null;
        try
        {
            var values = Json.ReadDict(value);
            // The order is fixed: the free pass at index 0, the gold pass at 1. An offer missing
            // from the JSON still takes its place, without price or items.
            battlePassLastPayOfferOfferArray = [ReadLastPayOffer(values, "free", false), ReadLastPayOffer(values, "goldpass", true)];
        }
        catch (JsonException e)
        {
            MyDebug.LogErrorSp("[RemoteConfig] TryParseBattlePassOffer Error" + e.Message);
        }
    }

    private static BattlePassLastPayOffer ReadLastPayOffer(Dictionary<string, object?> values, string member, bool isGoldPass)
    {
        if (values.GetValueOrDefault(member) is not Dictionary<string, object?> offer)
            return new BattlePassLastPayOffer { isGoldPass = isGoldPass };
        string type = Text(offer, "type");
        // Any type but "gems" counts as Bill, yet payID is filled only for exactly "bill". Items
        // keep their slots: if "3" alone is given, index 2 is filled and the other eleven are
        // null.
        return new BattlePassLastPayOffer
        {
            isGoldPass = isGoldPass,
            payType = type == "gems" ? BattlePassLastPayType.Gems : BattlePassLastPayType.Bill,
            gemsCost = type == "gems" ? Int(Text(offer, "gems")) : 0,
            payID = type == "bill" && offer.ContainsKey("payID") ? Text(offer, "payID") : null,
            rewardItems = offer.GetValueOrDefault("items") is Dictionary<string, object?> items
                ?
                [
                    .. Enumerable
                        .Range(1, BattlePassLastPayOffer.Slots)
                        .Select(slot =>
                            NameAndCount(Text(items, $"{slot}")) is var (name, count) ? new RewardItem(name, Int(count), "lastOffer") : null
                        ),
                ]
                : null,
        };
    }

    /// <summary>Runs a reader over a JSON object; what it did before a fault stays.</summary>
    private static void Guard(string trouble, string value, Action<Dictionary<string, object?>> read)
    {
        // No value is no fault, so nothing is logged.
        if (value.Length == 0)
            return;
        try
        {
            read(Json.ReadDict(value));
        }
        catch (Exception e) when (e is JsonException or FormatException or OverflowException)
        {
            MyDebug.LogErrorSp(e, trouble);
        }
    }

    /// <summary>The rewards under a name and 1 to 3.</summary>
    private static List<RewardItem> Rewards(Dictionary<string, object?> values, string name, string source, Func<string, int> toInt)
    {
        // Gaps close up: with only "bonus1" and "bonus3" the list has two items. The caller's
        // toInt decides whether a bad count throws or becomes 0.
        var items = new List<RewardItem>();
        for (int i = 1; i <= 3; i++)
        {
            if (NameAndCount(Text(values, $"{name}{i}")) is var (item, count))
                items.Add(new RewardItem(item, toInt(count), source));
        }
        return items;
    }

    /// <summary>
    /// Needs exactly one comma: "gems,2" gives "gems" and "2", while "gems" and "a,b,c" give null.
    /// Either half may be empty, and the count is still unparsed.
    /// </summary>
    private static (string Name, string Count)? NameAndCount(string text) =>
        text.Split(',') is [var name, var count] ? (name, count) : null;

    private static string Text(Dictionary<string, object?> values, string key) => Json.TextOf(values.GetValueOrDefault(key)) ?? "";

    /// <summary>
    /// The invariant culture keeps the result independent of the device's language. A number beyond
    /// int's range fails too.
    /// </summary>
    private static bool TryInt(string text, out int number) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out number);

    private static int Int(string text) => TryInt(text, out int number) ? number : 0;

    /// <summary>
    /// Throws FormatException or OverflowException, both of which Guard catches.
    /// </summary>
    private static int StrictInt(string text) => int.Parse(text, NumberStyles.Integer, CultureInfo.InvariantCulture);

    /// <summary>
    /// A missing key means 0, but a key with an empty or unreadable text throws.
    /// </summary>
    private static int StrictInt(Dictionary<string, object?> values, string key) =>
        values.ContainsKey(key) ? StrictInt(Text(values, key)) : 0;
}
