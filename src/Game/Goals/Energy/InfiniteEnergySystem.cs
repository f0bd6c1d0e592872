using System.Globalization;

namespace Zuvivi.Goals;

/// <summary>The period in which levels cost no energy.</summary>
public static class InfiniteEnergySystem
{
    internal const string CloudKey = "IE_EndDate";
    private const string SaveKey_InfinteEnergy_EndDate = "SaveKey_InfinteEnergy_EndDate";
    private const string SaveKey_InfinteEnergy_TotalSec = "SaveKey_InfinteEnergy_TotalSec";
    private const int perInfiniteMinutes = 30;
    private const int ClockToleranceSeconds = 60;

    public static bool IsInInfiniteTime => GetRemainTime() >= TimeSpan.Zero;

    private static DateTime endDateTime
    {
        get => Session.Of<State>().End ??= LoadTime(SaveKey_InfinteEnergy_EndDate);
        set
        {
            Session.Of<State>().End = value;
            PaidValues.Set(SaveKey_InfinteEnergy_EndDate, value.Ticks);
        }
    }

    // The length of the period; 0 for one that came from the cloud, which doesn't tell it.
    private static int TotalSeconds
    {
        get => Session.Of<State>().TotalSeconds ??= (int)PaidValues.Get(SaveKey_InfinteEnergy_TotalSec);
        set
        {
            Session.Of<State>().TotalSeconds = value;
            PaidValues.Set(SaveKey_InfinteEnergy_TotalSec, value);
        }
    }

    /// <summary>The player's record was loaded, and the period is read anew.</summary>
    public static void Init() => Session.Forget<State>();

    /// <summary>Negative once the period is over.</summary>
    public static TimeSpan GetRemainTime() => TimeLeft(endDateTime, TotalSeconds);

    /// <summary>After the clock was set back, no more is left of the period than its whole length.</summary>
    public static void OnUpdatePer1s()
    {
        if (IsClockSetBack(endDateTime, TotalSeconds))
            Save(TimeUtils.UtcNow.AddSeconds(TotalSeconds));
    }

    /// <param name="second">Below 1 it is half an hour.</param>
    public static void AddInfiniteEnergyOneTime(int second)
    {
        Save((IsInInfiniteTime ? endDateTime : TimeUtils.UtcNow).AddSeconds(second < 1 ? perInfiniteMinutes * 60 : second));
        TotalSeconds = (int)Math.Ceiling((endDateTime - TimeUtils.UtcNow).TotalSeconds);
        Currencies.FillEnergy(useEffect: false);
    }

    public static void LoadFromRemote(DateTime endDate) => (endDateTime, TotalSeconds) = (endDate, 0);

    /// <summary>More is left of a period than its whole length, by a confirmed date.</summary>
    internal static bool IsClockSetBack(DateTime end, int totalSeconds) =>
        totalSeconds > 0 && NetworkHelper.isGetServerSuccess && (end - TimeUtils.UtcNow).TotalSeconds - ClockToleranceSeconds > totalSeconds;

    internal static TimeSpan TimeLeft(DateTime end, int totalSeconds) =>
        IsClockSetBack(end, totalSeconds) ? TimeSpan.FromSeconds(totalSeconds) : end - TimeUtils.UtcNow;

    /// <summary>A time stored as ticks; the minimum when it is absent or out of range.</summary>
    internal static DateTime LoadTime(string key) =>
        PaidValues.Get(key) is > 0 and var ticks && ticks <= DateTime.MaxValue.Ticks ? new DateTime(ticks, DateTimeKind.Utc) : DateTime.MinValue;

    private static void Save(DateTime end)
    {
        endDateTime = end;
        FirestoreKV_InfinityEnergy.Instance.SetKeyValue(new Dictionary<string, object?> { [CloudKey] = end.ToString(CultureInfo.InvariantCulture) });
    }

    private sealed class State
    {
        public DateTime? End;
        public int? TotalSeconds;
    }
}
