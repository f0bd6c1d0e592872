namespace Zuvivi.Offers;

/// <summary>Base of the offers that are described by one remote value. A bad value is reported once and leaves the offer off.</summary>
public abstract class RemoteOffer<TSelf, TConfig>(string key) : SingletonClass<TSelf>
    where TSelf : RemoteOffer<TSelf, TConfig>, new()
    where TConfig : class, IRemoteValue
{
    private bool getConfigSuccess;
    private DateTime lastRefreshDay;

    public TConfig? Config { get; set; }

    /// <summary>Reads the remote value until one has come.</summary>
    public TConfig? GetConfig()
    {
        if (Config is null && !getConfigSuccess && RemoteConfig.Instance.TryGetRemoteConfig(key) is { Length: > 0 } text)
            (getConfigSuccess, Config) = (true, RemoteValue.Parse<TConfig>(key, text));
        return Config;
    }

    public void ResetConfig()
    {
        (getConfigSuccess, Config) = (false, null);
        GetConfig();
    }

    /// <summary>Reads the remote value once in a run, also when it is empty.</summary>
    protected void TryGetConfig()
    {
        GetConfig();
        getConfigSuccess = true;
    }

    /// <summary>Once a day while the offer is closed, reads the value again: a game that is left running finds the next period.</summary>
    protected void FollowCalendar(bool isOpen)
    {
        var today = TimeUtils.UtcNow.Date;
        if (today == lastRefreshDay)
            return;
        lastRefreshDay = today;
        if (!isOpen && RemoteConfig.Instance.Refresh(key))
            ResetConfig();
    }

    protected static bool Is(PremiumCurrencyPackDefinition pack, string saveIdPrefix) =>
        pack.SaveID.StartsWith(saveIdPrefix, StringComparison.Ordinal);

    /// <returns>Null without a billing id or without rewards.</returns>
    protected static PremiumCurrencyPackDefinition? PackOf(string saveId, string? billingId, string? rewards) =>
        string.IsNullOrEmpty(billingId) || string.IsNullOrEmpty(rewards)
            ? null
            : new(saveId, billingId, 0, GameUtil.GetGiftRewards(rewards), "", 0);
}
