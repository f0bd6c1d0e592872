namespace Zuvivi.Social;

/// <summary>The reserved names for the player and for gems.</summary>
public static class Consts
{
    public const string playerAvatorPicturePrefix = "Profile_picture_";

    /// <summary>Pictures that a player can choose from.</summary>
    public static int ProfilePictures => CommonUISystem.Instance?.playerProfileCount ?? 16;

    /// <summary>The picture of a player who hasn't chosen one.</summary>
    [Names(ContentKind.Picture)]
    public static string playerDefaultAvator => playerAvatorPicturePrefix + ProfilePictures;

    public static string GetGemsShowName => LocalizedText.Get("Obj/Name/Premium_1_Root");

    public static bool IsGems(string? name) =>
        name
            is "gems"
                or "PremiumPack_Tiny"
                or "PremiumPack_Small"
                or "PremiumPack_Medium"
                or "PremiumPack_Large"
                or "PremiumPack_VeryLarge";
}
