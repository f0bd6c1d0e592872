namespace Zuvivi.Scenes;

/// <summary>Every particle effect over its own piece of grass, again and again.</summary>
internal sealed class ParticleScene : Component
{
    private readonly List<ParticleSystem> all = [];

    [Scene("particles", Backdrop.None)]
    public static void Open() => new SceneObject("Particle scene").Add<ParticleScene>();

    protected override void OnCreated()
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.IsMain = true;
        camera.Background = Color.FromBytes(0x8F, 0xCB, 0x4E);
        camera.Position = new Vector3(0, 0, -10);
        var names = Resources.Names<TextFile>().Where(name => Resources.Has<TextFile>(name + ".fx")).ToList();
        int columns = (int)MathF.Ceiling(MathF.Sqrt(names.Count * 1.4f));
        int rows = (names.Count + columns - 1) / columns;
        camera.Size = rows * 1.2f;
        for (int i = 0; i < names.Count; i++)
        {
            var at = new Vector3((i % columns - (columns - 1) / 2f) * 2.9f, (rows / 2f - i / columns - 0.75f) * 2.3f, 0);
            BoardScene.Picture(i % 2 == 0 ? "grass_1" : "grass_2", at, "Board", 0);
            var system = new SceneObject(names[i]) { Position = at }.Add<ParticleSystem>();
            system.EffectName = names[i];
            all.Add(system);
        }
    }

    protected override void OnFrame()
    {
        foreach (var system in all)
            if (!system.IsAlive)
                system.Play();
    }
}
