namespace Zuvivi.Ui;

/// <summary>A countdown in the player's language that its owner sets.</summary>
public sealed class UI_TimeCount : Component
{
    [Authored]
    private Label? _label_time { get; set; }

    public void SetTimeStr(TimeSpan timeSpan) => SetTimeStr(UIUtil.GetFormatTime(timeSpan).SpaceUnits());

    public void SetTimeStr(string text) => _label_time.SetText(text);

    public void SetEnable(bool enable) => Object.SetActive(enable);

    public void SetParent(SceneObject? parent)
    {
        if (!parent.Exists())
            return;
        Object.SetParent(parent, keepWorldPlace: false);
        Object.LocalPosition = Vector3.Zero;
    }
}
