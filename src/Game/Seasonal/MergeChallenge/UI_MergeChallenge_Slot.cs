namespace Zuvivi.Seasonal;

/// <summary>A phase of the merge challenge: its mark on the bar, with the gold reward above and the free one below.</summary>
public sealed class UI_MergeChallenge_Slot : Component
{
    [Authored]
    private UI_MergeChallenge_Card freeCard { get; set; } = null!;

    [Authored]
    private UI_MergeChallenge_Card payOneCard { get; set; } = null!;

    [Authored]
    private UI_MergeChallenge_Card payTwoCard { get; set; } = null!;

    [Authored]
    private SceneObject passedMark { get; set; } = null!;

    [Authored]
    private Label number { get; set; } = null!;

    public void SetInfo(MergeChallengeCardType type, List<GiftReward> freeRewards, List<GiftReward> VIPrewards, int phase)
    {
        bool isPair = type == MergeChallengeCardType.PayTwo;
        payOneCard.Object.SetActive(!isPair);
        payTwoCard.Object.SetActive(isPair);
        freeCard.SetInfo(MergeChallengeCardType.Free, freeRewards, phase);
        (isPair ? payTwoCard : payOneCard).SetInfo(type, VIPrewards, phase);
        passedMark.SetActive(phase < MergeChallengeManager.Instance.currentPhase);
        number.Text = (phase + 1).ToThousandthString();
    }
}
