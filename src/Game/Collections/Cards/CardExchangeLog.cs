namespace Zuvivi.Collections;

/// <summary>A card given to a friend or taken from one.</summary>
/// <param name="actTime">Server time in the universal sortable format.</param>
public sealed record CardExchangeLog(int actionType, FriendCardData cardData, string actTime)
{
    public const int Gave = 0;
    public const int Took = 1;
}
