namespace Zuvivi.Ui;

/// <summary>A button in one of the shared colours.</summary>
public class BaseCommonButton : Component
{
    [Authored]
    protected SceneObject? mainBtn { get; set; }

    [Authored]
    protected SpriteWidget? btn_sp { get; set; }

    [Authored]
    protected Label? btn_label { get; set; }

    public void SetInfo(ColorType color, string btnStr, Action? btnAction, bool canOffer = true)
    {
        string? sprite = color switch
        {
            ColorType.green => "button_common_green",
            ColorType.red => "button_common_red",
            ColorType.grey => "button_common_grey",
            ColorType.blue => "Leaf Button Blue",
            ColorType.yellow => "Leaf Button Gold",
            _ => null,
        };
        if (sprite is not null && btn_sp.Exists())
            btn_sp.SpriteName = sprite;
        btn_label.SetPrice(btnStr, color, color != ColorType.grey, canOffer);
        SetInfo(btnAction);
    }

    public void SetInfo(Action? btnAction) => mainBtn.OnClick(btnAction);
}
