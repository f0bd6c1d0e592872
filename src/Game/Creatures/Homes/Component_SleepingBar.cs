namespace Zuvivi.Creatures;

/// <summary>The button on a sleep bar that wakes an elf for an advert.</summary>
public sealed partial class Component_SleepingBar : Component
{
    private const float SecondsBetweenChecks = 30;

    public Component_MonsterHome? showingForHome;

    private float timer = SecondsBetweenChecks;

    [Authored]
    private SceneObject rewardedVideoButton { get; set; } = null!;

    private static bool HasVideo => AdManager.CanShowAD_Normal(AdManager.ADTag.Default);

    public void HideRewardedVideoButton() => rewardedVideoButton.SetActive(false);

    [Authored]
    public void OnRewardedButtonClicked()
    {
        if (showingForHome.OrNone() is not { } home || !AdManager.CanShowAD_Normal(AdManager.ADTag.WakeUpElf))
        {
            HideRewardedVideoButton();
            return;
        }
        string title = LocalizedText.Get("Script/RV_Wake_GetDialog_Header");
        UIManager.Show(new UIPanelData_AD(title, LocalizedText.Get("SceneUI/AD/AwakeElf/Desc"), AdManager.ADTag.WakeUpElf, () =>
            {
                UIManager.Instance?.CloseAllUI(progressCB: true);
                home.OrNone()?.WakeOneForVideo();
                Toast.ShowTip(title, InfoTextColorID.Green);
            }), UILayer.Normal);
    }

    protected override void OnEnabled() => timer = SecondsBetweenChecks;

    protected override void OnFrame()
    {
        timer += Session.Clock.FrameTime;
        // While a show runs no other is ready, which must not hide the button until the next check.
        if (timer < SecondsBetweenChecks || AdManager.AdIsPlaying)
            return;
        timer = 0;
        rewardedVideoButton.SetActive(HasVideo);
    }
}
