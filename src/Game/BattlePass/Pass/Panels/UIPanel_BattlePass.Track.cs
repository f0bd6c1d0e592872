using System.Collections;

namespace Zuvivi.BattlePass;

// The scrolling track: a row for each level, then the last card.
public sealed partial class UIPanel_BattlePass
{
    private const float LastCardItemEmptyWidth = 50;
    private const float SpringStrength = 4;

    // The reward has landed in its ball, and was seen there.
    private const float SecondsForReward = UI_JellyFishBall.FlightTime + 0.8f;

    private readonly List<UI_BattlePassItem> battlePassItemsArray = [];

    [SharesLife]
    private UI_BattlePass_PayItem? battlePass_PayItem;
    private Routine? offering;

    [Authored]
    private ScrollView scrollView { get; set; } = null!;

    [Authored]
    private UIScrollViewEffectClip effectClip { get; set; } = null!;

    /// <summary>The first level with a reward to claim, or else the level in progress.</summary>
    public static int GetLevel_CurrentScrollViewMoveTo() =>
        Enumerable
            .Range(1, BattlePassSystem.GetCurrentRewardCount())
            .FirstOrDefault(static level => IsReady(level, isUp: true) || IsReady(level, isUp: false), Pass.GetCurrentLevel() + 1);

    /// <summary>Shows the info of a reward that the click doesn't claim or buy.</summary>
    public static void ShowRewardInfo(RewardItem? reward)
    {
        if (reward is RewardItemBuff buff)
            UIUtil.ShowBuffWindow(buff);
        else if (reward is not null)
            UIUtil.ShowDrawnObjectInfoWindow(reward.TemplateName);
    }

    public void ScrollViewToCurrentPos() =>
        UIUtil.ScrollViewMoveToValueWithSpring(scrollView, CalculateCanCollectedPosX(), 0, SpringStrength);

    public float CalculateCanCollectedPosX() => CalculateCurrentLevelPosX(GetLevel_CurrentScrollViewMoveTo());

    /// <summary>The scroll position, 0 to 1, that has a level in the middle of the view.</summary>
    public float CalculateCurrentLevelPosX(int level)
    {
        if (level > BattlePassActivity.LEVEL_MAX)
            return 1;
        float view = scrollView.Panel.ClipRegion.Z;
        float content =
            Config.firstItemWidth
            + Config.oneCardItemWidth * Pass.GetRewardCount()
            + (battlePass_PayItem is { Object.Active: true } ? LastCardItemEmptyWidth + Config.lastPayCardItemWidth : 0);
        float place = Config.firstItemWidth + (level - 0.5f) * Config.oneCardItemWidth;
        return content <= view ? 0 : Math.Clamp((place - view / 2) / (content - view), 0, 1);
    }

    private static bool IsReady(int level, bool isUp) =>
        BattlePassSystem.JudgeLevelRewardCanCollect(level, isUp) == BattlePassRewardState.Ready;

    private void CreateBattlePassCard()
    {
        if (battlePass_PayItem is null)
            BuildTrack();
        foreach (var row in battlePassItemsArray)
            row.ShowRewards();
        effectClip.RefreshAllSpriteRenderStack();
    }

    private void BuildTrack()
    {
        var pool = UIPoolManager.Instance!;
        float end = Config.firstItemWidth;
        foreach (int level in Enumerable.Range(1, Pass.GetRewardCount()))
        {
            var row = pool.Spawn(Config.itemName, scrollView.Object)!.Get<UI_BattlePassItem>()!;
            row.Object.Name = $"Level{level}";
            row.Object.LocalPosition = new Vector3(end + Config.oneCardItemWidth / 2, 0, 0);
            row.SetLevel(level, () => CollectUpRewardCB(level), () => CollectDownRewardCB(level));
            battlePassItemsArray.Add(row);
            end += Config.oneCardItemWidth;
        }
        battlePass_PayItem = pool.Spawn(Config.payItemName, scrollView.Object)!.Get<UI_BattlePass_PayItem>()!;
        battlePass_PayItem.Object.Name = "LastCard";
        battlePass_PayItem.Object.LocalPosition = new Vector3(
            end + LastCardItemEmptyWidth + Config.lastPayCardItemWidth / 2 + Config.payCardPosOffset[0],
            Config.payCardPosOffset[1],
            0
        );
    }

    private void CollectUpRewardCB(int level)
    {
        if (Pass.ReceivePay(level) is null)
        {
            ShowRewardInfo(Pass.GetRewardPay(level));
            return;
        }
        RefreshData();
        QVAnalyticsHelper.NormalBPInfo("collected", "vip", level);
    }

    private void CollectDownRewardCB(int level)
    {
        if (Pass.ReceiveNormal(level) is null)
        {
            ShowRewardInfo(Pass.GetRewardNormal(level));
            return;
        }
        RefreshData();
        QVAnalyticsHelper.NormalBPInfo("collected", "normal", level);
        // Whoever claims several in a row is asked once, at the end.
        StopRoutine(offering);
        if (!Pass.IsPayGoldPass && Billing.MayOffer(PremiumCurrencyPackDefinition.GetBattlePassDefinition()))
            offering = StartRoutine(OfferGoldPass());
    }

    private IEnumerator OfferGoldPass()
    {
        yield return Wait.Seconds(SecondsForReward);
        yield return Wait.Until(static () => !InputManager.MainActionDown);
        if (!Pass.IsPayGoldPass && UIManager.GetCurrentActiveUI() == this)
            ClickActiveGoldPassBtn();
    }
}
