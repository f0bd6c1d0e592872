namespace Zuvivi.Seasonal;

/// <summary>The colour and the pictures of one season.</summary>
public sealed record SeasonLook(
    KitTheme Theme,
    [Names(ContentKind.Picture)] string Medal,
    [Names(ContentKind.Picture)] string Banner,
    [Names(ContentKind.Picture)] string Tree
)
{
    private static readonly SeasonLook winter = new(KitTheme.Daily, "kit_medal_sky", "season_banner_winter", "season_tree_winter");
    private static readonly SeasonLook spring = new(KitTheme.Offer, "kit_medal_rose", "season_banner_spring", "season_tree_spring");
    private static readonly SeasonLook summer = new(KitTheme.Book, "kit_medal_teal", "season_banner_summer", "season_tree_summer");
    private static readonly SeasonLook autumn = new(KitTheme.Shop, "kit_medal_amber", "season_banner_autumn", "season_tree_autumn");

    /// <summary>Defaults to the autumn look when there is no season.</summary>
    public static SeasonLook Of(LeafActivityType season) =>
        season switch
        {
            LeafActivityType.Winter => winter,
            LeafActivityType.Spring => spring,
            LeafActivityType.Summer => summer,
            _ => autumn,
        };
}
