namespace Zuvivi.Ads;

/// <summary>The boat or the bottle, with its arrow: what it offers, and how it leaves.</summary>
public sealed class SeaVisitor : Component
{
    private const float FadeSeconds = 1;

    private float? fadeLeft;

    [Authored]
    private UIPanelData_BoatAD.BoatType boatType { get; set; }

    [Authored, Names(ContentKind.Term)]
    private string title { get; set; } = "";

    [Authored, Names(ContentKind.Item)]
    private string reward { get; set; } = "";

    [Authored]
    private int rewardCount { get; set; } = 1;

    /// <summary>The reward for a full progress bar.</summary>
    [Authored, Names(ContentKind.Item)]
    private string totalReward { get; set; } = "";

    [Authored]
    private SpriteRenderer[] pictures { get; set; } = [];

    public void OpenOffer()
    {
        if (fadeLeft is not null || UI_TutorManager.Instance.IsTutoring() || LevelRefreshManager.Instance is not { } manager)
            return;
        UIManager.Instance?.OpenUIPanel(
            new UIPanelData_BoatAD(
                boatType,
                LocalizedText.Get(title),
                [new RewardItem(reward, rewardCount, "")],
                [new RewardItem(totalReward, 1, "")],
                boatType == UIPanelData_BoatAD.BoatType.Boat ? manager.HideBoat : manager.HideBottle
            ),
            UILayer.Popup
        );
    }

    public void FadeAway() => fadeLeft ??= FadeSeconds;

    public void Remove() => Object.Destroy();

    protected override void OnFrame()
    {
        if (fadeLeft is not { } left)
            return;
        fadeLeft = left -= Session.Clock.FrameTime;
        foreach (var picture in pictures)
            picture.Color = new Color(1, 1, 1, Math.Max(0, left / FadeSeconds));
        if (left <= 0)
            Remove();
    }
}
