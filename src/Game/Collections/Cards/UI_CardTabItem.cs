namespace Zuvivi.Collections;

/// <summary>The album's tab for one deck type.</summary>
public sealed class UI_CardTabItem : Component
{
    [Authored]
    private SceneObject bg_select { get; set; } = null!;

    [Authored]
    private SceneObject bg_normal { get; set; } = null!;

    [Authored]
    private Label tabName { get; set; } = null!;

    [Authored]
    private Label tabName2 { get; set; } = null!;

    public void SetInfo(string type, bool isActive, Action<string> clickTabCallBack)
    {
        tabName.Text = tabName2.Text = LocalizedText.Get(type);
        bg_select.SetActive(isActive);
        bg_normal.SetActive(!isActive);
        UiEvents.Of(Object).SetClick(() => clickTabCallBack(type));
    }
}
