using System.Collections;

namespace Zuvivi.Seasonal;

/// <summary>Finishes a season's building sooner: for gems, for a video, or for nothing in its last seconds.</summary>
public sealed class UIPanelLeafBuildSpeedUp : MapleLeafPanel
{
    [Names(ContentKind.Panel)]
    public const string Template = "UIPanel_MapleLeaf_BuildTips";

    private const float AdLoadingSeconds = 3;

    private Component_LeafConstructible? leafConstructible;

    [Authored]
    private KitIcon buildingIcon { get; set; } = null!;

    [Authored]
    private KitPrice gemBtn { get; set; } = null!;

    [Authored]
    private SceneObject videoBtn { get; set; } = null!;

    [Authored]
    private SceneObject NOAD { get; set; } = null!;

    [Authored]
    private SceneObject ADLoading { get; set; } = null!;

    [Authored]
    private SceneObject freeBtn { get; set; } = null!;

    [Authored]
    private Label timeTxt { get; set; } = null!;

    [Authored]
    private SceneObject videoCompleteTxtObj { get; set; } = null!;

    [Authored]
    private SceneObject videoReduceTimeObj { get; set; } = null!;

    [Authored]
    private Grid buttons { get; set; } = null!;

    public override void OnRemove() => leafConstructible = null;

    public void InitUIState(Component_LeafConstructible? construction)
    {
        leafConstructible = construction;
        if (construction?.leafActivityObjDef is not { } definition)
            return;
        Dress(definition.leafActivityType, LocalizedText.Get("UI/SeasonLand/SpeedUpTitle"));
        buildingIcon.ShowReward(definition.TemplateName);
        int seconds = (int)construction.constructRemainsSeconds;
        ShowTime(construction, seconds, UIUtil.GetFormatTime(seconds).SpaceUnits());
        bool isLoading = videoBtn.Active && !NorvikSdk.HasRewardAd();
        NOAD.SetActive(false);
        ADLoading.SetActive(isLoading);
        if (isLoading)
            StartRoutine(WaitForAd());
    }

    public void UpdateBuildingTime(Component_LeafConstructible construction, int remainsSeconds, string formatTimeStr)
    {
        if (construction != leafConstructible)
            return;
        if (remainsSeconds < 2)
            OnClose();
        else
            ShowTime(construction, remainsSeconds, formatTimeStr);
    }

    public void OnClose() => OnConfirm();

    [Authored]
    public void OnFreeBuild()
    {
        leafConstructible.OrNone()?.BuildingComplete();
        OnClose();
        Game.SaveCampData();
    }

    [Authored]
    public void OnWatchVideo() =>
        leafConstructible
            .OrNone()
            ?.WatchVideo(() =>
            {
                if (this.Exists())
                    OnClose();
            });

    [Authored]
    public void OnGemBuild()
    {
        if (leafConstructible.OrNone() is not { Done: false } construction)
            return;
        int cost = Component_LeafConstructible.GemCost(construction.constructRemainsSeconds);
        if (cost <= 0 || !Currencies.CanAffordOrTip(CurrencyID.Premium, cost))
            return;
        using var save = QVSaveLoad.Together();
        Currencies.Charge(CurrencyID.Premium, cost, "");
        OnFreeBuild();
    }

    // The building may be finished while the gem shop covers this panel.
    protected override void OnFrame()
    {
        if (isShowUI && leafConstructible.OrNone() is { Done: true })
            OnClose();
    }

    private void ShowTime(Component_LeafConstructible construction, int seconds, string text)
    {
        timeTxt.Text = text;
        bool isFree = seconds <= Component_LeafConstructible.FreeBuildMaxSeconds;
        freeBtn.SetActive(isFree);
        gemBtn.Object.SetActive(!isFree);
        gemBtn.Show(CurrencyID.Premium, Component_LeafConstructible.GemCost(construction.constructRemainsSeconds));
        videoBtn.SetActive(construction.OffersVideo(seconds));
        videoCompleteTxtObj.SetActive(seconds < Component_LeafConstructible.WatchVideoReduceSeconds);
        videoReduceTimeObj.SetActive(!videoCompleteTxtObj.Active);
        buttons.Reposition();
    }

    private IEnumerator WaitForAd()
    {
        yield return Wait.Seconds(AdLoadingSeconds);
        NOAD.SetActive(!NorvikSdk.HasRewardAd());
        ADLoading.SetActive(false);
    }
}
