namespace Zuvivi.Ui;

/// <summary>Gives a button the look of a feature that is still closed: a grey plate and a padlock. A click may tell when it opens.</summary>
public sealed class ClosedLook : Component
{
    private Sprite? openPlate;

    [Authored]
    private SpriteWidget plate { get; set; } = null!;

    [Authored]
    private SceneObject padlock { get; set; } = null!;

    public bool IsClosed => padlock.Active;

    public void Show(bool isClosed)
    {
        if (isClosed == IsClosed)
            return;
        openPlate ??= plate.Sprite;
        padlock.SetActive(isClosed);
        if (isClosed)
            plate.SpriteName = "kit_tab_stone";
        else
            plate.Sprite = openPlate;
    }
}
