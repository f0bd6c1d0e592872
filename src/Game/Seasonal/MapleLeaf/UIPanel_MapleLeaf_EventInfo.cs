namespace Zuvivi.Seasonal;

/// <summary>Introduces the season: its buildings, and the time it has left.</summary>
public sealed class UIPanel_MapleLeaf_EventInfo : MapleLeafPanel
{
    [Names(ContentKind.Panel)]
    public const string Template = "UIPanel_MapleLeaf_EventInfo";

    private readonly List<UIPanel_MapleLeaf_EventInfo_Item> EventInfoItems = [];
    private LeafActivityType season;
    private long shownSeconds = -1;

    [Authored]
    private KitCountdown TimeLeft { get; set; } = null!;

    [Authored]
    private KitIcon MainTargetIcon { get; set; } = null!;

    [Authored]
    private Grid Grid { get; set; } = null!;

    [Authored]
    private ScrollView ScrollView { get; set; } = null!;

    [Authored]
    private UIScrollViewEffectClip clip { get; set; } = null!;

    [Authored]
    private SceneObject cloneItem { get; set; } = null!;

    protected override UITweenSpeed TweenSpeed => UITweenSpeed.Slow;

    public override void InitPanel()
    {
        base.InitPanel();
        // The recorded season, since a lesson that began meanwhile closes the activity for a moment.
        season = LeafActivityManager.GetCurActivityType();
        if (season != LeafActivityType.NONE && SeasonItems.Buildings(season) is [_, ..] buildings)
            SetItemInfo(buildings);
    }

    public override void OnRefresh() => UpdateItemDiscoveryStatus();

    public void UpdateItemDiscoveryStatus() => EventInfoItems.ForEach(static item => item.UpdateChainDiscovery());

    [Authored]
    public void Event_OnInfoBtnClicked() =>
        UIManager.Instance?.OpenUIPanel(
            ModalDialogDefinition.Create(UIPanel_MapleLeaf_EventRules.Template),
            UILayer.Tip,
            ShowUIType.RefreshSame
        );

    [Authored]
    public void Event_MainDrawnObjClicked() => ShowInfo_Item(MainTargetIcon);

    protected override void OnFrame()
    {
        if (isShowUI && (season == LeafActivityType.NONE || season != LeafActivityManager.GetCurActivityType()))
            OnConfirm();
        long seconds = LeafActivityManager.Instance.ActivityTimeLeftSecond();
        if (seconds != shownSeconds)
            TimeLeft.Stop(UIUtil.GetFormatTime(int.CreateSaturating(shownSeconds = seconds)).SpaceUnits());
    }

    private void SetItemInfo(List<MatchObjectDefinition> buildings)
    {
        Dress(season, EventTitle(buildings[0]));
        clip.ClearAll();
        foreach (var building in buildings)
        {
            var copy = Tools.Instantiate(cloneItem, Grid.Object, cloneItem.LocalPosition, Quaternion.Identity, Vector3.One);
            copy.SetActive(true);
            EventInfoItems.Add(copy.Get<UIPanel_MapleLeaf_EventInfo_Item>()!);
            EventInfoItems[^1].SetItemInfo(building, building == buildings[^1], clip);
        }
        MainTargetIcon.ShowReward(buildings[^1].TemplateName);
        Grid.Reposition();
        ScrollView.ResetPosition();
    }
}
