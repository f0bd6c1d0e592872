using System.Globalization;

namespace Zuvivi.Seasonal;

/// <summary>The mystery box: a draw for tickets on the days 8 to 14 and from the 22nd, with the month's eggs as its special prize.</summary>
public sealed partial class MysteryBoxMgr : SingletonClass<MysteryBoxMgr>
{
    public const string SaveKey = "mystery_box";
    public const string ExcelPath = "ElfMysteryBox_Rewards";
    public const string TicketTemplateName = "Icon_ElfRaffleTicket";

    private const string SpecialMark = "*";
    private const int MostMisses = 9;
    private const int SecondHalfDay = 15;
    private const int FirstPackId = 50006;
    private const int PacksPerLayer = 3;
    private const int LayerCount = 3;
    private const int NeverPaidDays = 9000;
    private const int BigPackDollars = 50;

    private readonly List<RewardData> poolsList = [];

    /// <summary>A row of the pool.</summary>
    public readonly record struct RewardData(int id, GiftReward reward, int weight, bool isSpReward);

    private static MatchObjectDefinition? MonthsCreature => BattlePassSystem.Instance?.GetAnyDefFromCurBpElfChain();

    public static bool IsOfferedAt(DateTime time) => time.Day is >= 8 and < SecondHalfDay or >= 22;

    /// <summary>The end of the half of the month that a time lies in.</summary>
    public static DateTime EndOfOffer(DateTime time) =>
        time.Day < SecondHalfDay
            ? CompetitionSeason.MonthOf(time).AddDays(SecondHalfDay - 1)
            : CompetitionSeason.MonthOf(time).AddMonths(1);

    public void OnStart()
    {
        LifeCycleMgr.Instance.RegisterEvent(ActionType.OnNewDayStart, OnNewDay);
        LoadExcel();
    }

    public void LoadExcel()
    {
        poolsList.Clear();
        foreach (var row in new ExcelTextDatabase(ExcelPath).Rows)
        {
            string name = row["Item ID"].HasValue ? row["Item ID"] : SpecialMark;
            poolsList.Add(
                new RewardData(row["ID"], new GiftReward { name = name, num = row["Amount"] }, row["Weight"], name == SpecialMark)
            );
        }
    }

    public bool IsValid() => IsOfferedAt(TimeUtils.UtcNow) && BattlePassSystem.IsSystemEnabled() && MonthsCreature is not null;

    /// <summary>The pool, with the egg of the current month in its special row.</summary>
    public List<RewardData> GetPoolsList() =>
        DiscoveryChain.GetChainSiblingAtIndex(MonthsCreature, 1) is { } egg
            ? poolsList.ConvertAll(row => row.isSpReward ? row with { reward = new GiftReward(egg.TemplateName, row.reward.num) } : row)
            : poolsList;

    /// <summary>One weighted draw. After nine misses it is the special reward.</summary>
    public GiftReward PlayDice()
    {
        var pool = GetPoolsList();
        int misses = GetAccumulateTimes();
        int special = pool.FindIndex(static row => row.isSpReward);
        int drawn =
            special >= 0 && misses >= MostMisses ? special : IndexOfRoll(pool, Globals.RandomInt(1, pool.Sum(static row => row.weight)));
        SetAccumulateTimes(drawn == special ? 0 : misses + 1);
        return pool[drawn].reward;
    }

    /// <summary>Pays for so many draws and makes them. False, with nothing changed, when tickets are short.</summary>
    public bool PlayDice(int times, out List<GiftReward> rewards)
    {
        rewards = [];
        if (times == 1 && GetFreeDrawState())
        {
            QVAnalyticsHelper.MysteryBox("draw", "free");
            SetFreeDrawState(false);
            RefreshPip();
        }
        else if (GetTicketAmount() >= times)
        {
            QVAnalyticsHelper.MysteryBox("draw", string.Create(CultureInfo.InvariantCulture, $"times:{times}"));
            UseTicket(times);
        }
        else
        {
            return false;
        }
        for (int i = 0; i < times; i++)
            rewards.Add(PlayDice());
        QVAnalyticsHelper.MysteryBox("draw_result", drawResult: rewards.ConvertAll(static reward => reward.name ?? ""));
        return true;
    }

    public void GainTicket(int amount, string reason)
    {
        SetTicketAmount(GetTicketAmount() + amount);
        if (reason.Length > 0)
            QVAnalyticsHelper.MysteryBox("gain_ticket", actionSource: reason, ticketAmount: amount);
    }

    public void UseTicket(int amount)
    {
        SetTicketAmount(GetTicketAmount() - amount);
        QVAnalyticsHelper.MysteryBox("use_ticket", actionSource: "draw", ticketAmount: amount);
    }

    /// <summary>Saves a draw's rewards with the spent tickets, before the animation plays.</summary>
    public void TempSaveReward(List<GiftReward> rewards)
    {
        MyEasySave.Save(
            ES_MysteryBox_TempSave,
            string.Join(';', rewards.Select(static reward => string.Create(CultureInfo.InvariantCulture, $"{reward.name},{reward.num}")))
        );
        QVSaveLoad.SavePlayerData();
    }

    public List<GiftReward> GetTempSaveReward() =>
        MyEasySave.HasKey(ES_MysteryBox_TempSave) ? GameUtil.GetGiftRewards(MyEasySave.Load(ES_MysteryBox_TempSave)) : [];

    /// <summary>Grants the pending rewards and forgets them, in one save.</summary>
    public void CheckSaveAndSend()
    {
        if (GetTempSaveReward() is not { Count: > 0 } rewards)
            return;
        using var save = QVSaveLoad.Together();
        GameRewardHelper.GrantAtHome(rewards, GameRewardHelper.Tip_Event);
        MyEasySave.TryDeleteKey(ES_MysteryBox_TempSave);
    }

    /// <summary>Resets at the first check in a new half of a month, once the server's time is known.</summary>
    public void CheckIfNeedRefresh()
    {
        var last = GetLastTime();
        if (Since.IsInDoubt)
            return;
        if (EndOfOffer(last) <= TimeUtils.UtcNow)
            Reset();
        else if (TimeUtils.IsFuture(last))
            SetLastTime(TimeUtils.UtcNow);
    }

    public void Reset()
    {
        SetLastTime(TimeUtils.UtcNow);
        SetQuotaPackBuyTimes(0);
        CheckPackLayer();
        SetAccumulateTimes(0);
        SetFreeDrawState(false);
    }

    public void CheckPackLayer() =>
        SetPackLayer(
            UserDayAction.last_pay_days > NeverPaidDays ? 0
            : UserDayAction.history_pay_level < BigPackDollars ? 1
            : 2
        );

    /// <summary>The ticket packs of the stored layer, without those that are off sale.</summary>
    public List<PremiumCurrencyPackDefinition> GetPackDefs()
    {
        int layer = GetPackLayer() is var stored and (0 or 1) ? stored : LayerCount - 1;
        return
        [
            .. Enumerable
                .Range(FirstPackId + layer * PacksPerLayer, PacksPerLayer)
                .Select(static id => Shop_2_Mgr.Instance.GetPackDef(id.ToString(CultureInfo.InvariantCulture)))
                .OfType<PremiumCurrencyPackDefinition>(),
        ];
    }

    /// <summary>Tickets come with the delivery, so that they also arrive when no card is on the screen.</summary>
    public void OnPaySuccess(PremiumCurrencyPackDefinition pack)
    {
        if (
            !int.TryParse(pack.SaveID, CultureInfo.InvariantCulture, out int id)
            || id is < FirstPackId or >= FirstPackId + LayerCount * PacksPerLayer
        )
            return;
        GainTicket(pack.GiftRewards.Find(static gift => gift.name == TicketTemplateName).num, pack.SaveID);
        // A delivered pack is rebuilt from its order, which holds no limit.
        if ((Shop_2_Mgr.Instance.GetPackDef(pack.SaveID) ?? pack).PackLimit > 0)
            SetQuotaPackBuyTimes(GetQuotaPackBuyTimes() + 1);
    }

    /// <summary>The row at which the summed weights reach a roll; the last when they never do.</summary>
    internal static int IndexOfRoll(List<RewardData> pool, int roll)
    {
        for (int i = 0; i < pool.Count; i++)
            if ((roll -= pool[i].weight) <= 0)
                return i;
        return pool.Count - 1;
    }
}
