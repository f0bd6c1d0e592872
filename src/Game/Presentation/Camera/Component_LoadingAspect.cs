namespace Zuvivi.Presentation;

/// <summary>Lets the loading picture cover the screen, whatever its shape.</summary>
public sealed class Component_LoadingAspect : Component
{
    private UiRoot? uiRoot;
    private SpriteWidget? ui2DSprite;

    protected override void OnStarted()
    {
        uiRoot = Object.GetAbove<UiRoot>();
        ui2DSprite = Get<SpriteWidget>();
    }

    protected override void OnFrame()
    {
        if (uiRoot.OrNone() is not { } root || ui2DSprite.OrNone() is not { Sprite: { } image } picture)
            return;
        float aspect = image.Area.Width / image.Area.Height;
        float screen = (float)Screen.Width / Screen.Height;
        var size =
            aspect >= screen
                ? new Vector2(aspect * root.Height, root.Height)
                : new Vector2(screen * root.Height, screen * root.Height / aspect);
        picture.SetRect(-size.X / 2, -root.Height / 2, size.X, size.Y);
    }
}
