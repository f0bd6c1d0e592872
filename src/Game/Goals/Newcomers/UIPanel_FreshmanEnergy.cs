using System.Collections;

namespace Zuvivi.Goals;

/// <summary>Hands out a new player's free unlimited work, as a tab of the daily panel or as a panel of its own.</summary>
public sealed partial class UIPanel_FreshmanEnergy : PopupUIBase
{
    private const int GemCost = 30;
    private const float FlyingScale = 0.3f;
    private const float ShrinkSeconds = 0.3f;
    private const float PauseSeconds = 0.2f;
    private const float FlightSeconds = 0.85f;

    private bool receiveInfinityEnergy;

    [Authored]
    private KitCountdown remainDays { get; set; } = null!;

    /// <summary>Rests at its parent's origin.</summary>
    [Authored]
    private SceneObject energyIcon { get; set; } = null!;

    /// <summary>Stands in the icon's place once the gift is collected.</summary>
    [Authored]
    private SceneObject collectedMark { get; set; } = null!;

    [Authored]
    private KitButton collectBtn { get; set; } = null!;

    [Authored]
    private KitButton collectBtn_grey { get; set; } = null!;

    private static FreshmanRewardSystem Newcomers => FreshmanRewardSystem.Instance;

    private static SceneObject? HudDisplay => CommonUISystem.Instance?.mainPanel.OrNone()?.elfInfinityEnergyContainer;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(_uiPriority, UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(() =>
        {
            ClickCloseBtnEvent();
            OnCloseCreateTemplate();
        });
    }

    public override void OnRefresh() => SetInfo();

    public void SetInfo()
    {
        Newcomers.OpenEnergyWindow();
        // The first gift waits beyond the window's end.
        int days = Newcomers.GetRemainDays();
        remainDays.Stop(days > 1 ? days.ToThousandthString() + LocalizedText.Get("Script/Days") : LocalizedText.Get("UI/SignIn/LastDay"));
        bool canCollect = Newcomers.hasEnergyToCollect;
        collectBtn.Object.SetActive(canCollect);
        collectBtn.SetText(LocalizedText.Get("Script/Receive"));
        collectBtn.SetClick(OnBtnCollectedClicked);
        collectBtn_grey.Object.SetActive(!canCollect && Newcomers.CheckIfCanGetTomorrow());
        collectBtn_grey.SetText(LocalizedText.Get("Script/Novicehelp_Button"));
        collectBtn_grey.SetInteractable(false);
        Tweener.Stop(energyIcon);
        (energyIcon.LocalPosition, energyIcon.LocalScale) = (Vector3.Zero, Vector3.One);
        energyIcon.SetActive(canCollect);
        collectedMark.SetActive(!canCollect);
    }

    public void OnBtnCollectedClicked()
    {
        if (!Newcomers.hasEnergyToCollect || !GameUtil.IsLevelEverCompleted(1))
            return;
        QVAnalyticsHelper.TrackFreshmanEnergyInfo("collected_free");
        receiveInfinityEnergy = Newcomers.CollectedNow();
        StartRoutine(PlayFreshEnergyAnim());
        Object.GetAbove<UIPanel_DailyActivity>()?.RefreshLoginAndADShopPips();
    }

    /// <summary>The grant for shows. The template has no button for it.</summary>
    public void OnClickADBtn() => AdManager.PlayAd(AdManager.ADTag.FreshManEnergy, () =>
        {
            int watched = UtilRecorder.Instance.GetFreshManEnergyADNum() + 1;
            bool isEnough = watched >= Newcomers.GetEnergyRewardADCount();
            UtilRecorder.Instance.SetFreshManEnergyADNum(isEnough ? 0 : watched);
            QVAnalyticsHelper.TrackFreshmanEnergyInfo("collected_ad");
            if (!isEnough)
                return;
            receiveInfinityEnergy = Newcomers.CollectedNow();
            SetInfo();
        });

    private IEnumerator PlayFreshEnergyAnim()
    {
        Tween.ScaleTo(energyIcon, "Shrink", ShrinkSeconds, FlyingScale, FlyingScale, EaseKind.Linear);
        yield return Wait.Seconds(ShrinkSeconds + PauseSeconds);
        if (HudDisplay is { } display)
            Tween.MoveTo(energyIcon, "Fly", false, FlightSeconds, display.Position.X, display.Position.Y, EaseKind.BackIn);
        yield return Wait.Seconds(FlightSeconds);
        SetInfo();
    }

    private void OnCloseCreateTemplate()
    {
        if (!receiveInfinityEnergy || DrawnObject.Create(FreshmanRewardSystem.EnergyItem) is not { } honey)
            return;
        receiveInfinityEnergy = false;
        honey.InitAsDrawOnly();
        honey.Object.Position = GuiManager.GetScreenCenterInWorldSpace() with { Z = honey.Object.Position.Z };
        honey.Flight.ToCounter(HudDisplay, () => honey.DestroyDrawnObject());
    }
}
