namespace Zuvivi.Scenes;

/// <summary>The rewards panel in its layouts, and the reward ball.</summary>
internal static class RewardScenes
{
    private const string Many = "gold,250,stone,40,Dreamflower_4,2,Life_Orb_3_Root,1,Mushroom_3,3,Fruit_Pear,4,energy,2";

    [Scene("rewards-few", Backdrop.Garden, NoCloseButton = true)]
    public static void Few() => UIManager.Instance?.OpenUIPanel(new UIPanelData_RewardsPanel(20, Rewards(3)), UILayer.PopupNear);

    [Scene("rewards-gems", Backdrop.Garden, NoCloseButton = true)]
    public static void GemsAndMany() => PackUtil.ShowRewards(440, Rewards(7));

    [Scene("reward-ball", Backdrop.Camp)]
    public static void Ball() => GameRewardHelper.GrantHere(Rewards(6), GameRewardHelper.Tip_Gift);

    private static List<GiftReward> Rewards(int count) => GameUtil.GetGiftRewards(Many)[..count];
}
