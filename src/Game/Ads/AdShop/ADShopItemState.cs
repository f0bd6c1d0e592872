namespace Zuvivi.Ads;

/// <summary>Whether a task's show can be watched, must wait for its interval, or is over for today.</summary>
public enum ADShopItemState
{
    NormalState,
    CountDownState,
    FinishedState,
}
