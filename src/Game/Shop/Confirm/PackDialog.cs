namespace Zuvivi.Shop;

/// <summary>Base of the small dialogs about one pack: a title, a picture on rays, a text and one button.</summary>
public abstract class PackDialog : PopupUIBase
{
    [Authored]
    protected KitWindow window { get; set; } = null!;

    [Authored]
    protected KitIcon icon { get; set; } = null!;

    [Authored]
    protected Label BodyText { get; set; } = null!;

    [Authored]
    protected KitButton okBtn { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        okBtn.SetClick(Event_OkayClicked);
    }

    public virtual void Event_OkayClicked() => Close();

    protected void Fill(string title, string body, string button, [Names(ContentKind.Item)] string? item = "Premium_1_Root")
    {
        window.SetTitle(title);
        BodyText.Text = body;
        okBtn.SetText(button);
        icon.Object.SetActive(item is not null);
        if (item is not null)
            icon.ShowReward(item);
    }

    protected void Close() => UIManager.Instance?.CloseUIPanel(this);
}
