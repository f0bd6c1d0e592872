namespace Zuvivi.Scenes;

/// <summary>A thing on the demo board with its shadow. It can be lifted and goes back to a cell.</summary>
internal sealed class DemoThing : Component
{
    private SpriteRenderer shadow = null!;
    private Vector3 home;
    private float height;

    public bool IsLifted { get; set; }

    public SpriteRenderer Picture { get; private set; } = null!;

    public static void Make(string name, int x, int y, bool isDead)
    {
        var at = BoardPlaces.Middle(x, y);
        var thing = new SceneObject(name + " place") { Position = at }.Add<DemoThing>();
        thing.home = at;
        thing.shadow = MakeShadow(thing.Object, Resources.Load<Sprite>(name)?.ShadowWidth ?? 0);
        thing.Picture = BoardScene.Picture(name, at, "Items", 0, thing.Object);
        if (isDead)
            thing.Picture.Color = new Color(1, 0.5f * 0.05f, 0.5f * 0.84f);
        thing.Object.LocalPosition = at;
    }

    public static SpriteRenderer MakeShadow(SceneObject below, float halfWidth)
    {
        var shadow = BoardScene.Picture("ground_shadow", below.Position, "Board", 6, below);
        shadow.SharedMaterial = Material.Default(ShaderKind.Plain);
        shadow.Color = Color.White;
        shadow.Object.LocalPosition = new Vector3(0.12f * halfWidth, -0.02f * halfWidth, 0);
        shadow.Object.LocalScale = new Vector3(halfWidth, halfWidth, 1);
        shadow.Visible = halfWidth > 0;
        return shadow;
    }

    public void MoveTo(Vector2 at) => home = new Vector3(at, at.Y);

    protected override void OnFrame()
    {
        float share = 1 - MathF.Pow(0.8f, Session.Clock.FrameTime * 60);
        height += ((IsLifted ? 0.25f : 0) - height) * share;
        Object.Position += (home - Object.Position) * share;
        Picture.Object.LocalPosition = new Vector3(0, height, IsLifted ? -10 : 0);
        float size = Picture.Sprite?.ShadowWidth * (1 - height) ?? 0;
        shadow.Object.LocalScale = new Vector3(size, size, 1);
        shadow.Color = Color.White.WithAlpha(1 - height * 1.6f);
    }
}
