namespace Zuvivi.Offers;

/// <summary>The weekly pack that is sold from Sunday to Tuesday and gives a reward on each of three days.</summary>
public sealed class SuperValue3DayPackManager : SingletonClass<SuperValue3DayPackManager>
{
    public const string SaveIDPrefix = "superValue3DayPack_SaveID_";
    public const int Days = 3;
    private const int OldFormDays = 4;
    private const string WeekKey = "SV3DayPack_Week";

    private static readonly string[][] tiers =
    [
        ["40001", "40002", "40003"],
        ["40026", "40027", "40028"],
        ["40029", "40030", "40031"],
    ];

    private readonly SV3DPackSaveData state = new();

    /// <summary>The rewards of the three days; none or empty when there is nothing to offer.</summary>
    public List<PremiumCurrencyPackDefinition>? packDefinitions { get; set; }

    /// <summary>The rows of the pack sheet that the tiers hand out.</summary>
    public static IEnumerable<string> PackIds => tiers.SelectMany(tier => tier);

    private SV3DPackSaveData saveData
    {
        get
        {
            // The shop's records load on first use, and only then hand over the saved text.
            _ = ShopRecorder.Instance;
            return state;
        }
    }

    private static DateTime Today => TimeUtils.UtcNow.Date;

    // Older saves tell only when the last reward was taken, which may have been on a wrong date.
    private DateTime Week => MyEasySave.Load(WeekKey, WeekOf(saveData.LastReceiveTime));

    // Evaluated once a week: a player who bought on Sunday and returns on Tuesday still has two rewards to take.
    private bool IsWeekOver =>
        !Since.IsInDoubt && Week is var known && (known > WeekOf(Today) || known < WeekOf(Today) && IsSellingDay(Today));

    public static bool IsSellingDay(DateTime day) => day.DayOfWeek <= DayOfWeek.Tuesday;

    /// <summary>Whether a reward of that index waits, when the one before it was taken at that time.</summary>
    public static bool IsRewardDue(int index, DateTime lastReceiveTime) =>
        index == 1 || index is > 1 and <= Days && Since.IsNewDay(lastReceiveTime);

    /// <summary>The pack that is purchased: it has the price of the first day, and no contents of its own.</summary>
    public static PremiumCurrencyPackDefinition CreatePurchase(string saveId, PremiumCurrencyPackDefinition firstDay) =>
        new(saveId, firstDay.BillingID, 0, new List<GiftReward>(), firstDay.classifyTag, firstDay.Cost);

    public DateTime GetLastReceiveTime() => saveData.LastReceiveTime;

    public int GetWaitReceiveIndex() => saveData.WaitForReceiveIndex;

    public bool ShowOrHideBtn() => Game.InAHomeArea && GameUtil.IsLevelEverCompleted(1) && packDefinitions is { Count: > 0 } && IsOpen();

    /// <summary>Begins the week of the offer, unless that is done already.</summary>
    public void BringUpToDate()
    {
        if (Game.InAHomeArea && GameUtil.IsLevelEverCompleted(1) && (packDefinitions is not { Count: > 0 } || IsWeekOver))
            GetPackDef();
    }

    public bool IsOpen() => saveData.WaitForReceiveIndex == 0 ? IsSellingDay(Today) : saveData.WaitForReceiveIndex <= Days;

    /// <summary>It is paid for, and has rewards left.</summary>
    public bool HasPaidReward => saveData.WaitForReceiveIndex is > 0 and <= Days;

    public bool IsCanGetRewardNow() => IsRewardDue(saveData.WaitForReceiveIndex, saveData.LastReceiveTime);

    /// <summary>Moves on to the next reward; the caller grants this one.</summary>
    public void ReceivePack()
    {
        saveData.LastReceiveTime = TimeUtils.UtcNow;
        saveData.WaitForReceiveIndex++;
    }

    /// <summary>The time until Wednesday, while the pack is for sale.</summary>
    public string GetCountDown()
    {
        var opened = saveData.LastReceiveTime.Date;
        if (saveData.WaitForReceiveIndex != 0 || !IsSellingDay(opened))
            return "";
        var left = TimeUtils.GetNextTargetWeekDay(opened, DayOfWeek.Wednesday) - TimeUtils.UtcNow;
        return left > TimeSpan.Zero ? UIUtil.GetFormatTime(left).SpaceUnits() : "";
    }

    public void ChangeOnDaySwitch()
    {
        GetPackDef();
        PackManager.RefreshGiftCenter();
    }

    public void GetPackDef()
    {
        packDefinitions = null;
        if (UtilRecorder.Instance.GetSV3DayPack_PayName() is { Length: > 0 } payName)
        {
            if (saveData.WaitForReceiveIndex != 0 && TimeUtils.UtcNow <= saveData.LastReceiveTime.AddDays(OldFormDays))
            {
                LoadOldPack(payName);
                return;
            }
            UtilRecorder.Instance.SetSV3DayPack_PayName("");
        }
        LoadNewPack();
    }

    public void OnPayPackSuccess(PremiumCurrencyPackDefinition pack)
    {
        if (!pack.SaveID.StartsWith(SaveIDPrefix, StringComparison.Ordinal))
            return;
        AdvanceOlderKeys();
        ReceivePack();
        PackManager.RefreshGiftCenter();
    }

    /// <summary>The records of the offer's earlier form move on by a step.</summary>
    public void AdvanceOlderKeys()
    {
        var records = UtilRecorder.Instance;
        records.SetSV3DayPack_WaitReceiveIndex(records.GetSV3DayPack_WaitReceiveIndex() + 1);
        records.SetSV3DayPack_LastReceiveTime(TimeUtils.UtcNow);
    }

    public string GetSaveDataString() => state.GetSaveData();

    /// <param name="text">Empty for a save from before this form, whose state is in the older keys.</param>
    public void ParseSaveData(string text)
    {
        Reset();
        if (text.Length == 0)
        {
            state.LastReceiveTime = UtilRecorder.Instance.GetSV3DayPack_LastReceiveTime();
            state.WaitForReceiveIndex = UtilRecorder.Instance.GetSV3DayPack_WaitReceiveIndex();
        }
        else if (!state.ParseSaveData(text))
        {
            MyDebug.LogErrorSp("The saved state of the three-day pack can't be read.");
            UnreadableSaves.Keep("ShopRecorder_SV3DayPack_NewData", text);
        }
    }

    public void Reset()
    {
        packDefinitions = null;
        state.ResetAsNew();
    }

    private static DateTime WeekOf(DateTime time) => TimeUtils.GetLastTargetWeekDay(time, DayOfWeek.Sunday);

    private void LoadNewPack()
    {
        if (IsWeekOver)
            ChangeWeek();
        List<PremiumCurrencyPackDefinition> packs =
        [
            .. (tiers.ElementAtOrDefault(saveData.PackType) ?? [])
                .Select(Shop_2_Mgr.Instance.GetPackDef)
                .OfType<PremiumCurrencyPackDefinition>(),
        ];
        packDefinitions = packs.Count == Days ? packs : [];
    }

    // One that a wrong clock has ended goes on with the rewards that are left.
    private void ChangeWeek()
    {
        if (LeftRuns.Change("SV3DayPack_Left", $"{Week:u}", state.GetSaveData(), $"{WeekOf(Today):u}") is { } resumed)
            state.ParseSaveData(resumed);
        else
            state.CheckWhenRefresh();
        MyEasySave.Save(WeekKey, WeekOf(Today));
    }

    private void LoadOldPack(string payName)
    {
        packDefinitions = payName switch
        {
            "pay1" => Packs(
                "49",
                "gems,20;Zuvivi_Pegasus_0,3;Elf_Energy_1,1",
                "Magic_Coin_2_Root,5;Zuvivi_Pegasus_0,3;Life_Orb_4_Root,1",
                "gems,15;Zuvivi_Pegasus_0,3;Grass_2,1"
            ),
            "pay2" => Packs(
                "53",
                "gems,100;Zuvivi_Crimson_0,3;Elf_Energy_4,1",
                "Magic_Coin_4_Root,2;Zuvivi_Pegasus_0,3;Life_Orb_5_Root,1",
                "gems,10;Zuvivi_Toadstool_0,3;Grass_4,1"
            ),
            _ => null,
        };

        List<PremiumCurrencyPackDefinition> Packs(string billingId, params List<string> days) =>
            days.ConvertAll(rewards =>
                PremiumCurrencyPackDefinition.CreatePackDefAndSumGems(
                    SaveIDPrefix + payName,
                    billingId,
                    GameUtil.GetGiftRewards(rewards),
                    "threeDayPack",
                    0
                )
            );
    }
}
