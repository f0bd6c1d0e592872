namespace Zuvivi.Scenes;

/// <summary>An elf that stands about, or walks to and fro.</summary>
internal sealed class DemoElf : Component
{
    private Puppet puppet = null!;
    private Vector3 home;
    private float way;

    public static Puppet Make(string figure, string clip, float x, float y)
    {
        var at = BoardPlaces.At(x, y);
        var elf = new SceneObject(figure) { Position = new Vector3(at, at.Y) }.Add<DemoElf>();
        DemoThing.MakeShadow(elf.Object, Resources.Load<Sprite>(figure)?.ShadowWidth ?? 0);
        elf.puppet = elf.Object.Add<Puppet>();
        elf.puppet.SortingLayer = "Items";
        elf.puppet.FigureName = figure;
        elf.puppet.Play(clip);
        elf.puppet.Seek(x * 0.37f);
        elf.home = elf.Position;
        return elf.puppet;
    }

    protected override void OnFrame()
    {
        if (puppet.Clip != "walk")
            return;
        way += Session.Clock.FrameTime * 0.45f;
        float x = MathF.Sin(way);
        puppet.Facing = MathF.Cos(way) >= 0 ? 1 : -1;
        Object.Position = home + new Vector3(x * 0.9f, x * 0.2f, x * 0.2f);
    }
}
