namespace Zuvivi.Scenes;

/// <summary>An elf in all ages with all its clips, one of them turning about.</summary>
internal sealed class ElfScene : Component
{
    private static readonly string[] clips = ["idle", "walk", "work", "cheer"];
    private readonly List<Puppet> turning = [];

    [Scene("elf", Backdrop.None)]
    public static void Open() => new SceneObject("Elf scene").Add<ElfScene>();

    private static string Figure(int age) => $"Zuvivi_{(age % 2 == 0 ? "Crimson" : "Toadstool")}_{age}_Root";

    protected override void OnCreated()
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.IsMain = true;
        camera.Size = 3.5f;
        camera.Background = Color.FromBytes(0xB4, 0xE0, 0x69);
        camera.Position = new Vector3(0, -0.25f, -10);
        for (int age = 1; age <= 4; age++)
        for (int clip = 0; clip <= clips.Length; clip++)
        {
            var place = new SceneObject("Elf") { Position = new Vector3(clip * 2.1f - 4.2f, 1.55f - (age - 1) * 1.62f, -age) };
            DemoThing.MakeShadow(place, Resources.Load<Sprite>(Figure(age))?.ShadowWidth ?? 0);
            var puppet = new SceneObject("Puppet", place).Add<Puppet>();
            puppet.SortingLayer = "Items";
            puppet.FigureName = Figure(age);
            puppet.Play(clips[clip % clips.Length]);
            if (clip == clips.Length)
                turning.Add(puppet);
        }
    }

    protected override void OnFrame()
    {
        foreach (var puppet in turning)
            puppet.Object.LocalAngles += new Vector3(0, 90 * Session.Clock.FrameTime, 0);
    }
}
