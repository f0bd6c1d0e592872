namespace Zuvivi.Scenes;

/// <summary>A snow globe that is shaken now and then, and elves in winter hats who idle together.</summary>
internal sealed class DecorationScene : Component
{
    private const float Turn = 4;
    private const float ShakeLength = 0.6f;

    [Scene("decorations", Backdrop.None)]
    public static void Open() => new SceneObject("Decoration scene").Add<DecorationScene>();

    private static readonly (string Name, float X)[] figures =
    [
        ("Zuvivi_Grass_1_Root", -2.1f),
        ("Zuvivi_Grass_2_Root", -1.1f),
        ("Zuvivi_Crimson_2_Root", 1.2f),
    ];

    private SceneObject globe = null!;
    private float time;

    protected override void OnCreated()
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.IsMain = true;
        camera.Size = 1.6f;
        camera.Background = Color.FromBytes(0xB4, 0xE0, 0x69);
        camera.Position = new Vector3(0, 0.4f, -10);
        globe = Resources.Load<SceneObject>("Deco_SnowGlobe")!.Copy();
        var group = new List<Puppet?>();
        foreach (var (name, x) in figures)
        {
            var body = Resources.Load<SceneObject>("Deco_Figure")!.Copy(new Vector3(x, -0.2f, 0)).Get<Puppet>()!;
            body.FigureName = name;
            group.Add(body);
        }
        SkeletalAnimationPlay.SetBabyList(group);
    }

    protected override void OnFrame()
    {
        SkeletalAnimationPlay.OnPlayUpdate();
        time = (time + Session.Clock.FrameTime) % Turn;
        globe.Position = new Vector3(time < ShakeLength ? 0.15f * MathF.Sin(time / ShakeLength * MathF.Tau * 3) : 0, 0, 0);
    }
}
