using System.Globalization;

namespace Zuvivi.Goals;

/// <summary>The period in which levels cost no energy.</summary>
public static class InfiniteEnergySystem
{
    internal const string CloudKey = "IE_EndDate";
    private const string SaveKey_InfinteEnergy_EndDate = "SaveKey_InfinteEnergy_EndDate";
    private const int perInfiniteMinutes = 30;

    public static bool IsInInfiniteTime => GetRemainTime() >= TimeSpan.Zero;

    private static DateTime endDateTime
    {
        get => Session.Of<State>().End ??= LoadTime(SaveKey_InfinteEnergy_EndDate);
        set
        {
            Session.Of<State>().End = value;
            MMUtils.SetLong(SaveKey_InfinteEnergy_EndDate, value.Ticks);
        }
    }

    /// <summary>Negative once the period is over.</summary>
    public static TimeSpan GetRemainTime() => endDateTime - TimeUtils.UtcNow;

    /// <param name="second">Below 1 it is half an hour.</param>
    public static void AddInfiniteEnergyOneTime(int second)
    {
        endDateTime = (IsInInfiniteTime ? endDateTime : TimeUtils.UtcNow).AddSeconds(second < 1 ? perInfiniteMinutes * 60 : second);
        Currencies.FillEnergy(useEffect: false);
        FirestoreKV_InfinityEnergy.Instance.SetKeyValue(new Dictionary<string, object?> { [CloudKey] = endDateTime.ToString(CultureInfo.InvariantCulture) });
    }

    public static void LoadFromRemote(DateTime endDate) => endDateTime = endDate;

    /// <summary>A time stored as ticks; the minimum when it is absent or out of range.</summary>
    internal static DateTime LoadTime(string key) =>
        MMUtils.GetLong(key) is > 0 and var ticks && ticks <= DateTime.MaxValue.Ticks ? new DateTime(ticks, DateTimeKind.Utc) : DateTime.MinValue;

    private sealed class State
    {
        public DateTime? End;
    }
}
