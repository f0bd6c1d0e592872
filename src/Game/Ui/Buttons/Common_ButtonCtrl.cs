namespace Zuvivi.Ui;

/// <summary>One of three buttons: a plain one, one with a gem, and one that also shows the price before a sale.</summary>
public sealed partial class Common_ButtonCtrl : Component
{
    [Authored]
    private SceneObject? btn_normal { get; set; }

    [Authored]
    private SceneObject? btn_gem { get; set; }

    /// <summary>Not all of these buttons have it.</summary>
    [Authored]
    private SceneObject? btn_withOrigin { get; set; }

    public void SetInfo(ColorType color, bool withGem, string btnStr, Action? btnAction, bool canOffer = true)
    {
        if (Choose(withGem ? btn_gem : btn_normal) is not { } button)
            return;
        (string sprite, bool hasOutline) = color switch
        {
            ColorType.green => ("button_common_green", true),
            ColorType.red => ("button_common_red", true),
            ColorType.blue => ("Leaf Button Blue", true),
            _ => ("button_common_grey", false),
        };
        SetSprite(button, sprite);
        button.FindChild("Label")?.Get<Label>().SetPrice(btnStr, color, hasOutline, canOffer);
        SetAction(button, btnAction);
    }

    private SceneObject? Choose(SceneObject? chosen)
    {
        foreach (var button in (ReadOnlySpan<SceneObject?>)[btn_normal, btn_gem, btn_withOrigin])
            button.TrySetActive(button == chosen);
        return chosen.OrNone();
    }

    private static void SetSprite(SceneObject button, string name)
    {
        if (button.Get<Button>() is { } look)
            look.NormalSprite = name;
        else if (button.Get<SpriteWidget>() is { } sprite)
            sprite.SpriteName = name;
    }

    // Without an action the one before stays, but a button that is off doesn't call it.
    private static void SetAction(SceneObject button, Action? action)
    {
        if (button.Get<Button>() is { } look)
            look.IsEnabled = action is not null;
        if (action is not null)
            button.OnClick(action);
    }
}
