namespace Zuvivi.Ui;

/// <summary>A plain button with a name.</summary>
public sealed class UI_CommonButton : Component
{
    [Authored]
    private SceneObject? _btn_main { get; set; }

    [Authored]
    private Label? _label_btnName { get; set; }

    public void SetEnable(bool enable) => Object.SetActive(enable);

    public void SetLabel(string text) => _label_btnName.SetText(text);

    public void SetMainAction(Action? action) => _btn_main.OnClick(action);
}
