namespace Zuvivi.Events;

/// <summary>Tells how a new-player chart earns points.</summary>
public sealed class UIPanel_RisingOnTheChartsTip : PopupUIBase
{
    [Authored]
    private KitWindow window { get; set; } = null!;

    [Authored]
    private SpriteWidget picture { get; set; } = null!;

    [Authored]
    private Label tip { get; set; } = null!;

    [Authored]
    private KitButton confirm { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow, UIMultiOpenType.OnlyOne, UICycleType.Destory);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        confirm.SetClick(ClickCloseBtnEvent);
        confirm.SetText(LocalizedText.Get("Script/Button_Okay"));
    }

    public override void InitFromAfferentData(PopupUIBaseData data)
    {
        if (data is not UIPanel_RisingOnTheChartsTipData { CurRankType: var type })
            return;
        window.SetTitle(RisingOnTheChartsManager.GetTitle(type));
        picture.SpriteName = RisingOnTheChartsManager.GetPicture(type);
        tip.Text = type == RankType.Merge ? LocalizedText.Get("RankUI/Tip/MergeToGet") : LocalizedText.Get("RankUI/Tip/ElfPowerToGet");
    }
}
