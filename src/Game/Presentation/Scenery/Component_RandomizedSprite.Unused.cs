namespace Zuvivi.Presentation;

/// <summary>Shows any one of several sprites.</summary>
public sealed class Component_RandomizedSprite : Component
{
    [Authored]
    public SpriteRenderer? spriteRenderer { get; set; }

    [Authored]
    public List<Sprite> sprites { get; set; } = [];

    protected override void OnCreated()
    {
        if (sprites.Count > 0 && (spriteRenderer.OrNone() ?? Get<SpriteRenderer>()) is { } renderer)
            renderer.Sprite = Globals.RandomElement(sprites);
    }
}
