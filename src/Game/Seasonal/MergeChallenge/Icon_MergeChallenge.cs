namespace Zuvivi.Seasonal;

/// <summary>The merge challenge on the HUD: its countdown, and its progress or "soon".</summary>
public sealed class Icon_MergeChallenge : Component
{
    [Authored]
    private Label countDownTime { get; set; } = null!;

    [Authored]
    private SceneObject light_Normal { get; set; } = null!;

    [Authored]
    private SceneObject light_Complete { get; set; } = null!;

    [Authored]
    private KitBar slider { get; set; } = null!;

    [Authored]
    private SceneObject textSprite { get; set; } = null!;

    [Authored]
    private Label notOpenYetLabel { get; set; } = null!;

    [Authored]
    private SceneObject PipIcon { get; set; } = null!;

    private static MergeChallengeManager Challenge => MergeChallengeManager.Instance;

    public void Refresh()
    {
        SetCountDownTime(Challenge.GetCountDownTime());
        SetIconLightState(Challenge.CheckIfcCanGetReward());
        SetDownLabel();
        SetIconSliderState();
        SetIconPipState();
    }

    public void SetCountDownTime(string time) => countDownTime.Text = time;

    public void SetIconLightState(bool showCompleteLight)
    {
        light_Complete.SetActive(showCompleteLight);
        light_Normal.SetActive(!showCompleteLight);
    }

    public void SetDownLabel()
    {
        bool isPlayable = Challenge.IsPlayable;
        notOpenYetLabel.Text = LocalizedText.Get("Dialogs/Engagement_Event_Coming_Soon");
        slider.Object.SetActive(isPlayable);
        textSprite.SetActive(!isPlayable);
    }

    public void SetIconSliderState() =>
        slider.Show(
            Challenge.GetNextLevelProgressNum(),
            Challenge.currentVerson == MergeChallengeOpenVerson.Begin ? "" : Challenge.ProgressText("/ ")
        );

    public void SetIconPipState() => PipIcon.SetActive(!Challenge.isStartActivity && slider.Object.Active);
}
