/*
 * Turns a tester's text into a list of gifts and hands it to GameRewardHelper, which pays it
 * either for home or into the current level.
 */
namespace Zuvivi.Loot;

/// <summary>Tester's commands for rewards.</summary>
internal static class RewardCommands
{
    [Command("grant", "grant gems,5,gold,20,Dreamflower_2,3: pays rewards as a feature does; away from home the items are brought home")]
    internal static void Grant(string rewards) => GameRewardHelper.GrantAtHome(Parse(rewards), GameRewardHelper.Tip_Gift, "console");

    [Command("grant-here", "grant-here Dreamflower_2,3: pays rewards into the current level and shows the rewards panel")]
    internal static void GrantHere(string rewards) => GameRewardHelper.GrantHere(Parse(rewards), GameRewardHelper.Tip_Gift, "console");

    /// <summary>
    /// Text that yields no reward ends either command with a message before anything is granted.
    /// </summary>
    private static List<GiftReward> Parse(string rewards) =>
        GameUtil.GetGiftRewards(rewards) is { Count: > 0 } list
            ? list
            : throw new CommandException("Rewards are names and counts with commas between them.");
}
