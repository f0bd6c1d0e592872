namespace Zuvivi.Foundation;

/// <summary>A countdown in seconds that its owner counts down.</summary>
public sealed partial class Timer
{
    public const float k_defaultTimerTime = 1;

    private float m_timeLeft;
    private float m_originalTime;
    private RangeF? m_timeRange;

    public Timer()
        : this(k_defaultTimerTime) { }

    public Timer(float seconds) => Set(seconds);

    public Timer(float hours, float minutes, float seconds) => Set(GetSeconds(hours, minutes, seconds));

    public Timer(float min, float max)
        : this(new RangeF(min, max)) { }

    /// <summary>Lasts a random time from the range, a new one after each reset.</summary>
    public Timer(RangeF range)
    {
        m_timeRange = range;
        Set(range);
    }

    public float TimeLeft => m_timeLeft;

    public float OriginalTime => m_originalTime;

    public bool Done => m_timeLeft <= 0;

    public bool Going => m_timeLeft > 0;

    public float PercentElapsed => (m_originalTime - m_timeLeft) / m_originalTime;

    public float PercentLeft => m_timeLeft / m_originalTime;

    public static float GetSeconds(float hours, float minutes, float seconds) => hours * 3600 + minutes * 60 + seconds;

    public void Set(float newLifetime) => m_timeLeft = m_originalTime = newLifetime;

    /// <summary>Draws a duration from this range once; a reset uses the timer's own range.</summary>
    public void Set(RangeF newLifetimeRange) => Set(newLifetimeRange.Random());

    public void SetOriginalTime(float newLifetime)
    {
        m_originalTime = newLifetime;
        m_timeLeft = Math.Min(m_timeLeft, newLifetime);
    }

    public void Update(float deltaTime) => m_timeLeft -= deltaTime;

    /// <summary>Counts down; when clamped, it stays between 0 and the full time.</summary>
    public void Update(float deltaTime, bool clamp)
    {
        m_timeLeft -= deltaTime;
        if (!clamp)
            return;
        if (deltaTime > 0 && m_timeLeft < 0)
            m_timeLeft = 0;
        else if (deltaTime < 0 && m_timeLeft > m_originalTime)
            m_timeLeft = m_originalTime;
    }

    public bool IsUpdateDone(float deltaTime)
    {
        m_timeLeft -= deltaTime;
        return Done;
    }

    public void AddTime(float deltaTime) => m_timeLeft += deltaTime;

    public void ResetToPercent(float percentLeft) => m_timeLeft = m_originalTime * percentLeft;

    public void Reset()
    {
        if (m_timeRange is not null)
            Set(m_timeRange);
        else
            m_timeLeft = m_originalTime;
    }

    /// <summary>Swaps the elapsed and the remaining time.</summary>
    public void Invert() => m_timeLeft = m_originalTime - m_timeLeft;

    public void TimeTravelTo(float updatedTime) => m_timeLeft = updatedTime;

    public override string ToString() => FormattableString.Invariant($"Timer: {m_timeLeft}");
}
