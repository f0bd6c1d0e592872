namespace Zuvivi.Ads;

/// <summary>What a watched video gives: in an event at once, else at home.</summary>
internal static class VideoReward
{
    public static void Grant(List<RewardItem> goods, string gemsReason)
    {
        var rewards = goods.ConvertAll(static item => new GiftReward(item.TemplateName, item.Num));
        if (Game.InAnEventArea)
            GameRewardHelper.GrantHere(rewards, GameRewardHelper.Tip_Common, gemsReason);
        else
            GameRewardHelper.GrantAtHome(rewards, GameRewardHelper.Tip_Common, gemsReason);
        if (goods.Count > 0)
            AudioManager.Play(AudioManager.SFX_VictoryChest_TapCollect);
    }
}
