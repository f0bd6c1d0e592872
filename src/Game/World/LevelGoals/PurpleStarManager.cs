namespace Zuvivi.Worlds;

/// <summary>How often a completed goal drops a purple star.</summary>
public static class PurpleStarManager
{
    public const float K_CHANCE_OF_ZUVIVI_STAR = 0.05f;
    public const float K_FLAT_CHANCE_LOW = 0.01f;
    public const float K_FLAT_CHANCE_MID = 0.025f;
    public const float K_FLAT_CHANCE_HIGH = 0.1f;

    // By the energy that the level costs, from 1 to 7.
    private static readonly float[] K_CHALICE_BASED_LOW = [0.007f, 0.014f, 0.021f, 0.028f, 0.035f, 0.042f, 0.05f];
    private static readonly float[] K_CHALICE_BASED_MID = [0.014f, 0.028f, 0.0425f, 0.056f, 0.07f, 0.085f, 0.1f];
    private static readonly float[] K_CHALICE_BASED_HIGH = [0.03f, 0.06f, 0.09f, 0.12f, 0.15f, 0.18f, 0.21f];

    public static bool CanCreatePurpleStar()
    {
        if (!Game.CanMakePurchase || Game.InAnEventArea || Game.InAChallengeArea)
            return false;
        int cost = Math.Clamp((Game.CurrentLevel?.Data?.EnergyCost ?? 1) - 1, 0, 6);
        return Globals.Chance(
            TolmiraAppConfig.PURPLE_STARS_AB_TEST switch
            {
                1 => K_FLAT_CHANCE_LOW,
                2 => K_FLAT_CHANCE_MID,
                3 => K_FLAT_CHANCE_HIGH,
                4 => K_CHALICE_BASED_LOW[cost],
                5 => K_CHALICE_BASED_MID[cost],
                6 => K_CHALICE_BASED_HIGH[cost],
                _ => K_CHANCE_OF_ZUVIVI_STAR,
            }
        );
    }
}
