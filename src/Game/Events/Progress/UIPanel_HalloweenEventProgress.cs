namespace Zuvivi.Events;

/// <summary>The ladder of the Halloween event with its four pass packs, at home and in its level.</summary>
public sealed class UIPanel_HalloweenEventProgress : PopupUIBase, IModalDialog
{
    [Names(ContentKind.Panel)]
    public const string Panel = "UIPanel_HalloweenEventProgress";

    [Names(ContentKind.Term)]
    private const string Go = "Script/Challenge_Start_Go";
    private const float SecondsBetweenShakes = 5;

    private string eventName = "";
    private DateTime endDateTime;
    private float timer = 1;
    private float timer_5s = 3.5f;

    [Authored]
    private Label title { get; set; } = null!;

    [Authored]
    private Label countdownLabel { get; set; } = null!;

    [Authored]
    private ScrollView scrollView { get; set; } = null!;

    [Authored]
    private Grid rewardContainer { get; set; } = null!;

    [Authored]
    private List<HalloweenPassButton> packs { get; set; } = null!;

    [Authored]
    private List<SceneObject> lines { get; set; } = null!;

    [Authored]
    private KitButton startBtn { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Unique, UITweenSpeed.Slow, UIMultiOpenType.OnlyOne, UICycleType.Cycle);
        _bgMaskBtn.OnClick(OnClickCloseBtn);
        InitPassPack();
    }

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        eventName = (definition as UI_CommonEventDef)?.eventName ?? "";
        endDateTime = KXEventManager.GetActiveInfo(eventName)?.GetEndTimeWhenIsRun() ?? default;
    }

    public override void OnShowBegin()
    {
        title.Text = LocalizedText.Get(KXEventManager.GetMainSetting_String(eventName, "textName"));
        ShowTimeLeft();
        SetRewardInfo();
        startBtn.SetText(Game.InAHomeArea ? LocalizedText.Get(Go) : LocalizedText.Button_Okay);
    }

    public void InitPassPack()
    {
        foreach (var (i, pack) in packs.Index())
            pack.Btn.OnClick(() => OnClickPassPack(i + 1));
    }

    public void SetRewardInfo()
    {
        int reached = KXEventManager.GetProgressMaxLevel(eventName);
        int score = EventRecorder.GetScore(eventName);
        int length = KXEventManager.GetProgressLength(eventName);
        foreach (var (i, cell) in rewardContainer.Object.Children.Index())
        {
            cell.SetActive(i < length);
            if (i >= length)
                continue;
            int from = KXEventManager.GetProgressScore(eventName, i);
            int to = KXEventManager.GetProgressScore(eventName, i + 1);
            float fill =
                i < reached ? 1
                : score > from ? (float)(score - from) / (to - from)
                : 0;
            cell.Get<UI_HalloweenProgressRewardItem>()!.SetInfo(i + 1, KXEventManager.GetProgressGift(eventName, i + 1), i < reached, fill);
        }
        rewardContainer.Reposition();
        // The level that is being filled comes to the middle.
        float shown = scrollView.Panel.ClipSize.X / rewardContainer.CellWidth;
        scrollView.InvalidateBounds();
        scrollView.DragPosition = new Vector2(Math.Clamp((reached + 0.5f - shown / 2) / Math.Max(length - shown, 1), 0, 1), 0.5f);
        SetPackBtnInfo();
    }

    public void SetPackBtnInfo()
    {
        foreach (var (i, pack) in packs.Index())
            pack.Show(eventName, i + 1);
        foreach (var (i, line) in lines.Index())
        {
            bool isLit = HalloweenPassPackManager.IsBought(eventName, i + 1);
            line.FindChild("Lights")!.SetActive(isLit);
            line.FindChild("Darks")!.SetActive(!isLit);
        }
    }

    public void ShakePackBtn() => packs.Where((_, i) => HalloweenPassPackManager.IsOpen(eventName, i + 1)).FirstOrDefault()?.Shake();

    [Authored]
    public void OnClickStartBtn()
    {
        if (Game.InAHomeArea)
            KXEventManager.EnterEvent(eventName);
        else
            OnClickCloseBtn();
    }

    public void OnClickCloseBtn() => ClickCloseBtnEvent();

    protected override void OnFrame()
    {
        if ((timer += Session.Clock.FrameTime) >= 1 && isShowUI)
        {
            timer = 0;
            if (ShowTimeLeft() < TimeSpan.Zero)
                OnClickCloseBtn();
        }
        if ((timer_5s += Session.Clock.FrameTime) <= SecondsBetweenShakes)
            return;
        timer_5s = 0;
        ShakePackBtn();
    }

    private TimeSpan ShowTimeLeft()
    {
        var left = endDateTime - TimeUtils.UtcNow;
        countdownLabel.Text = UIUtil.GetFormatTime(left).SpaceUnits();
        return left;
    }

    private void OnClickPassPack(int pass)
    {
        if (!HalloweenPassPackManager.IsOpen(eventName, pass))
            return;
        if (HalloweenPassPackManager.PacksOf(eventName, pass) is { Count: > 0 } offered)
            UIManager.Show(new UI_CommonPackDefinition(offered, UIPanel_HalloweenPassPack.Panel, eventName), UILayer.Popup);
        else
            Session.Log.Error(HalloweenPassPackManager.KeyOf(pass) + " is null");
    }
}
