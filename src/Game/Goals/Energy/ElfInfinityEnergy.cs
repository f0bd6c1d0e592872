using System.Globalization;

namespace Zuvivi.Goals;

/// <summary>The period in which elves at home work without tiring.</summary>
public sealed class ElfInfinityEnergy : SingletonClass<ElfInfinityEnergy>
{
    private const string SaveKey_ElfInfinityDateTime = "ElfInfinityDate";
    private const string SaveKey_ElfInfinityDate_TotalSec = "ElfInfinityDate_totalSec";

    private DateTime infinityEndDateTime;
    private int totalInfinitySecond;
    private bool isInit;

    /// <summary>Reads the period, also after the player's record was loaded.</summary>
    public void Init()
    {
        infinityEndDateTime = InfiniteEnergySystem.LoadTime(SaveKey_ElfInfinityDateTime);
        totalInfinitySecond = (int)PaidValues.Get(SaveKey_ElfInfinityDate_TotalSec);
        isInit = true;
    }

    /// <summary>It pauses while the date is in doubt.</summary>
    public bool IsInInfinity() => NetworkHelper.isGetServerSuccess && GetInfinityTimeLeft() >= TimeSpan.Zero;

    /// <summary>Negative once the period is over.</summary>
    public TimeSpan GetInfinityTimeLeft()
    {
        InitOnce();
        return InfiniteEnergySystem.TimeLeft(infinityEndDateTime, totalInfinitySecond);
    }

    /// <summary>The length of the current period with all its extensions.</summary>
    public int GetInfinityTotalSecond()
    {
        InitOnce();
        return totalInfinitySecond;
    }

    /// <summary>Extends the running period, or begins a new one.</summary>
    public void AddInfinityTime(int seconds)
    {
        if (seconds < 1)
            return;
        if (GetInfinityTimeLeft() <= TimeSpan.Zero)
            (infinityEndDateTime, totalInfinitySecond) = (TimeUtils.UtcNow, 0);
        infinityEndDateTime = infinityEndDateTime.AddSeconds(seconds);
        totalInfinitySecond += seconds;
        ResetAllMonsterCapacity();
        Save();
    }

    public static void ResetAllMonsterCapacity()
    {
        if (!Game.InAHomeArea)
        {
            Session.Log.Error("cannot use infinity work capacity in level");
            return;
        }
        Monster.ResetAllMonsterCapacity();
        Component_MonsterHome.WakeUpZuvivis_OnInfinityEnergy();
    }

    /// <summary>Takes both unlimited work and unlimited energy from the cloud document.</summary>
    public void LoadFromRemote()
    {
        try
        {
            FirestoreKV_InfinityEnergy.Instance.GetAllKeyValue(TakeRemote);
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp("elf infinity energy LoadFromRemote error!" + e.Message);
        }
    }

    private void TakeRemote(Dictionary<string, object?> values)
    {
        InitOnce();
        if (values.TryGetValue(SaveKey_ElfInfinityDateTime, out object? end))
        {
            infinityEndDateTime = TimeUtils.ToServerUTCTime(Json.TextOf(end));
            PaidValues.Set(SaveKey_ElfInfinityDateTime, infinityEndDateTime.Ticks);
        }
        if (values.TryGetValue(SaveKey_ElfInfinityDate_TotalSec, out object? total))
        {
            totalInfinitySecond = int.TryParse(Json.TextOf(total), CultureInfo.InvariantCulture, out int seconds) ? seconds : 0;
            PaidValues.Set(SaveKey_ElfInfinityDate_TotalSec, totalInfinitySecond);
        }
        if (values.TryGetValue(InfiniteEnergySystem.CloudKey, out object? energyEnd))
            InfiniteEnergySystem.LoadFromRemote(TimeUtils.ToServerUTCTime(Json.TextOf(energyEnd)));
    }

    private void InitOnce()
    {
        if (!isInit)
            Init();
    }

    private void Save()
    {
        PaidValues.Set(SaveKey_ElfInfinityDateTime, infinityEndDateTime.Ticks);
        PaidValues.Set(SaveKey_ElfInfinityDate_TotalSec, totalInfinitySecond);
        FirestoreKV_InfinityEnergy.Instance.SetKeyValue(new Dictionary<string, object?>
        {
            [SaveKey_ElfInfinityDateTime] = infinityEndDateTime.ToString(CultureInfo.InvariantCulture),
            [SaveKey_ElfInfinityDate_TotalSec] = totalInfinitySecond,
        });
    }
}
