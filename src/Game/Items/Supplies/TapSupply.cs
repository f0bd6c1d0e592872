namespace Zuvivi.Items;

/// <summary>How often an item can still be tapped, when taps come back, and when it taps itself.</summary>
public sealed class TapSupply(DrawnObject item)
{
    private const int FullForYears = 99;

    private Timer? autoTap;
    private Timer? recharge;

    public int Left { get; set; }

    /// <summary>How many there were when it was new.</summary>
    public int Full { get; private set; }

    /// <summary>When a wonder gets its next tap, also while the game is closed.</summary>
    public DateTime NextForWonder { get; set; }

    public bool IsCounting => recharge is { Going: true } || autoTap is { Going: true };

    private OnTapBehaviorDefinition? Behavior => item.Definition?.TapBehavior;

    private bool IsWonder => item.HasCategory(CategoryID.Dezaror);

    public void Begin(MatchObjectDefinition kind)
    {
        Fill(kind);
        if (kind.TapBehavior is { RechargesTaps: true } taps)
            recharge = new Timer(taps.RechargeTapEveryNSeconds);
    }

    public void BeginAutoTap(float seconds) => autoTap = new Timer(seconds);

    public void Update(float seconds)
    {
        UpdateAutoTap(seconds);
        if (Behavior is not { RechargesTaps: true } taps)
            return;
        if (IsWonder)
        {
            RechargeWonder((int)taps.RechargeTapEveryNSeconds);
            return;
        }
        if (recharge is not { } timer)
            return;
        timer.Update(seconds);
        if (!timer.Done)
            return;
        item.TryReplenishTap(1);
        timer.Reset();
    }

    /// <returns>False when it was full.</returns>
    public bool TryAdd(int count)
    {
        if (Left >= Full)
            return false;
        Left = (int)Math.Min((long)Left + count, Full);
        return true;
    }

    /// <summary>A wonder that was full starts to count when it is tapped.</summary>
    public void BeginWait()
    {
        if (Behavior is not { RechargesTaps: true } taps || !IsWonder)
            return;
        var now = Since.Now;
        if (NextForWonder > now.AddYears(1) || NextForWonder < now)
            NextForWonder = now.AddSeconds(taps.RechargeTapEveryNSeconds);
    }

    public void SaveTo(SaveData_DrawnObject record)
    {
        (record.m_tapsLeft, record.m_startingTaps) = (Left, Full);
        if (NextForWonder > TimeUtils.EpochTime)
            record.m_nextTapRechargeTime = (long)(NextForWonder - TimeUtils.EpochTime).TotalSeconds;
        if (Behavior is { RechargesTaps: true } && recharge is { } timer)
            (record.m_exists_tapRechargeTimer, record.m_tapRechargeTimer) = (true, timer.GetSaveDataObject());
    }

    public void Restore(SaveData_DrawnObject record)
    {
        var kind = item.OriginalDefinition;
        if (kind is null || record.m_exists_tapsLeft)
            (Left, Full) = (record.m_tapsLeft, record.m_startingTaps);
        else
            Fill(kind);
        // What only asks goes with the answer: without taps, its question was declined when that still used one up.
        if (Left < 1 && kind is { InfiniteTaps: false, TapBehavior: { DieOnTap: false, RechargesTaps: false, CreateOnTapRef: null } })
            Fill(kind);
        var saved = record.m_exists_tapRechargeTimer ? record.m_tapRechargeTimer : null;
        if (item.IsTemporary)
        {
            if (saved is not null)
                recharge = new Timer(saved);
        }
        else if (Behavior is { RechargesTaps: true } taps)
        {
            recharge = new Timer(taps.RechargeTapEveryNSeconds);
            if (saved is not null)
            {
                recharge.InitFromSaveData(saved);
                recharge.SetOriginalTime(taps.RechargeTapEveryNSeconds);
            }
            if (record.m_nextTapRechargeTime > 0)
                NextForWonder = TimeUtils.EpochTime.AddSeconds(record.m_nextTapRechargeTime);
        }
    }

    private void Fill(MatchObjectDefinition kind) => Left = Full = kind.NumTaps.Random();

    private void UpdateAutoTap(float seconds)
    {
        if (autoTap is null)
            return;
        autoTap.Update(seconds);
        if (!autoTap.Done || !item.Idle)
            return;
        item.TriggerTapBehavior();
        if (item.HasTapsAvailable)
            autoTap.Reset();
        else
            autoTap = null;
    }

    private void RechargeWonder(int period)
    {
        var now = Since.Now;
        // From a wrong date, the wait begins anew.
        if (Left < Full && NextForWonder > now.AddSeconds(period + 1))
            NextForWonder = now.AddSeconds(period);
        if (now <= NextForWonder)
            return;
        int count = 1;
        var next = now.AddSeconds(period);
        if (NextForWonder >= TimeUtils.EpochTime && period >= 1)
        {
            long elapsed = (long)(now - NextForWonder).TotalSeconds;
            count = (int)Math.Min(elapsed / period + 1, int.MaxValue);
            next = now.AddSeconds(period - elapsed % period);
        }
        item.TryReplenishTap(count);
        NextForWonder = Left < Full ? next : now.AddYears(FullForYears);
    }
}
