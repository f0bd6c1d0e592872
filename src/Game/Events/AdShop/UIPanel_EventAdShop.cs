namespace Zuvivi.Events;

/// <summary>The window of an event's ad shop. Its list of gifts, a <see cref="UIPanel_ADShop"/>, fills itself.</summary>
public sealed class UIPanel_EventAdShop : PopupUIBase
{
    [Names(ContentKind.Panel)]
    public const string Panel = "UIPanel_EventAdShop";

    [Authored]
    private KitWindow window { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public override void OnShowBegin() => window.SetTitle(LocalizedText.Get("Script/RV_Shop_Title"));
}
