namespace Zuvivi.Seasonal;

/// <summary>Shows a player who has passed every phase without the pass what it would pay.</summary>
public sealed class UIPanel_MergeChallenge_Complete : MergeChallengePassPanel
{
    [Names(ContentKind.Panel)]
    public const string Panel = "UIPanel_MergeChallenge_Complete";

    private readonly List<UI_MergeChallenge_Card> cards = [];

    public override void OnShowBegin()
    {
        base.OnShowBegin();
        SetMidReward();
    }

    public void SetMidReward()
    {
        grid.Fill(cards, "UI_MergeChallenge_FreeCard", Challenge.GetCurrentRewardList().Count, static (card, phase) =>
        {
            if (Challenge.GetRewardByPhase(phase, true) is { } rewards)
                card.SetInfo_Complete(rewards);
        });
        scrollView.InvalidateBounds();
    }

    public override void ClickBuyButton() => Challenge.BuyPass(fromCompletePanel: true);
}
