namespace Zuvivi.Seasonal;

/// <summary>Base of the maple-leaf activity's panels, which use their season's colour and landscape.</summary>
public abstract class MapleLeafPanel : PopupUIBase
{
    [Authored]
    public KitWindow window { get; set; } = null!;

    [Authored]
    public SpriteWidget banner { get; set; } = null!;

    protected virtual UITweenSpeed TweenSpeed => UITweenSpeed.Normal;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, TweenSpeed, UIMultiOpenType.OnlyOne, UICycleType.Destory);
        _bgMaskBtn.OnClick(OnConfirm);
    }

    [Authored]
    public void OnConfirm() => UIManager.Instance?.CloseUIPanel(this);

    protected static string EventTitle(MatchObjectDefinition building) =>
        building.ChainName + LocalizedText.Get("Dialogs/Engagement_Event_Calendar_Title");

    protected static void ShowInfo_Item(KitIcon icon)
    {
        if (icon.Item is { } item)
            SeasonItems.ShowInfo_Item(item.GetTemplateName);
    }

    protected void Dress(LeafActivityType season, string title)
    {
        var look = SeasonLook.Of(season);
        window.SetTheme(look.Theme);
        window.SetTitle(title);
        banner.SpriteName = look.Banner;
    }
}
