namespace Zuvivi.Content;

/// <summary>Detects a language change by polling.</summary>
public struct LanguageWatch
{
    private const int k_pollEveryNUpdates = 20;

    private int m_currentPollStep;
    private string? m_thisObjectsMostRecentLanguageCode;

    /// <summary>Asks every 21st time it is called.</summary>
    public bool HasChangedAfterFrame()
    {
        if (m_currentPollStep < k_pollEveryNUpdates)
        {
            m_currentPollStep++;
            return false;
        }
        m_currentPollStep = 0;
        return HasChanged();
    }

    /// <summary>True the first time, and whenever the language is another than the last time.</summary>
    public bool HasChanged()
    {
        if (m_thisObjectsMostRecentLanguageCode == LanguageManager.CurrentLanguageCode)
            return false;
        m_thisObjectsMostRecentLanguageCode = LanguageManager.CurrentLanguageCode;
        return true;
    }
}
