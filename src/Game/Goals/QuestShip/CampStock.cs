namespace Zuvivi.Goals;

/// <summary>The items of a kind that the player can give away: to the ship, or in a trade.</summary>
public static class CampStock
{
    public static int Count(string? templateName)
    {
        int count = 0;
        if (ItemsOf(templateName) is { } items)
            foreach (var item in items)
                count += IsAvailable(item) ? 1 : 0;
        return count;
    }

    public static List<DrawnObject> Find(string? templateName) => ItemsOf(templateName)?.FindAll(IsAvailable) ?? [];

    private static List<DrawnObject>? ItemsOf(string? templateName) =>
        templateName is not null && MatchObjectDefinition.GetDefinition(templateName) is { } definition
            ? DrawnObject.Owned(definition)
            : null;

    // An item that is merging, dying or flying to its counter is used up already.
    private static bool IsAvailable(DrawnObject item) =>
        !item.Dead && item.MatchState is MatchStateID.Idle or MatchStateID.SwoopingToCell or MatchStateID.PostSwoopStillSelected;
}
