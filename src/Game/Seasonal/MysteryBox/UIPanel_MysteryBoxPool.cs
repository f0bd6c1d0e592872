namespace Zuvivi.Seasonal;

/// <summary>Every reward of the mystery box, in rows of four.</summary>
public sealed class UIPanel_MysteryBoxPool : PopupUIBase
{
    [Names(ContentKind.Template)]
    private const string RowTemplate = "UI_MysteryBox_PoolRow";
    private const int PerRow = 4;

    private readonly List<UI_MysteryBox_PoolRow> rows = [];

    [Authored]
    private KitWindow window { get; set; } = null!;

    [Authored]
    private ScrollView scrollView { get; set; } = null!;

    [Authored]
    private Grid grid { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public override void OnShowBegin()
    {
        window.SetTitle(LocalizedText.Get("Script/MysteryBoxDesc1"));
        foreach (var (index, rewards) in MysteryBoxMgr.Instance.GetPoolsList().Chunk(PerRow).Index())
        {
            if (index == rows.Count)
                rows.Add(UIPoolManager.Instance!.Spawn(RowTemplate, grid.Object)!.Get<UI_MysteryBox_PoolRow>()!);
            rows[index].SetInfo(rewards);
        }
        grid.Reposition();
        scrollView.ResetPosition();
        MysteryBoxMgr.Instance.RegisterEvent_OnEventEnd(ClickCloseBtnEvent);
    }

    protected override void OnDisabled() => MysteryBoxMgr.Instance.UnRegisterEvent_OnEventEnd(ClickCloseBtnEvent);
}
