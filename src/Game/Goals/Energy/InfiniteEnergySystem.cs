using System.Globalization;

namespace Zuvivi.Goals;

/// <summary>The period in which levels cost no energy.</summary>
public static class InfiniteEnergySystem
{
    internal const string CloudKey = "IE_EndDate";
    private const string SaveKey_InfinteEnergy_EndDate = "SaveKey_InfinteEnergy_EndDate";
    private const string SaveKey_InfinteEnergy_TotalSec = "SaveKey_InfinteEnergy_TotalSec";
    private const int perInfiniteMinutes = 30;

    /// <summary>It pauses while the date is in doubt.</summary>
    public static bool IsInInfiniteTime => NetworkHelper.isGetServerSuccess && GetRemainTime() >= TimeSpan.Zero;

    private static DateTime endDateTime
    {
        get => Session.Of<State>().End ??= LoadTime(SaveKey_InfinteEnergy_EndDate);
        set
        {
            Session.Of<State>().End = value;
            PaidValues.Set(SaveKey_InfinteEnergy_EndDate, value.Ticks);
        }
    }

    // The length of the period; 0 for one that an older game took from the cloud, which doesn't tell it.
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

    /// <param name="second">Below 1 it is half an hour.</param>
    public static void AddInfiniteEnergyOneTime(int second)
    {
        bool goesOn = GetRemainTime() >= TimeSpan.Zero;
        int added = second < 1 ? perInfiniteMinutes * 60 : second;
        Save((goesOn ? endDateTime : TimeUtils.UtcNow).AddSeconds(added));
        TotalSeconds = goesOn && TotalSeconds > 0 ? TotalSeconds + added : LengthUntil(endDateTime);
        Currencies.FillEnergy(useEffect: false);
    }

    public static void LoadFromRemote(DateTime endDate) => (endDateTime, TotalSeconds) = (endDate, LengthUntil(endDate));

    internal static TimeSpan TimeLeft(DateTime end, int totalSeconds) =>
        totalSeconds > 0 ? Since.Left(end, TimeSpan.FromSeconds(totalSeconds)) : end - TimeUtils.UtcNow;

    /// <summary>A time stored as ticks; the minimum when it is absent or out of range.</summary>
    internal static DateTime LoadTime(string key) =>
        PaidValues.Get(key) is > 0 and var ticks && ticks <= DateTime.MaxValue.Ticks ? new DateTime(ticks, DateTimeKind.Utc) : DateTime.MinValue;

    private static int LengthUntil(DateTime end) => (int)Math.Clamp(Math.Ceiling((end - TimeUtils.UtcNow).TotalSeconds), 0, int.MaxValue);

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
