namespace Zuvivi.Tests;

/// <summary>Which pictures of glyphs texts ask for. No GPU is needed for that.</summary>
public sealed class TextDrawingTests : EngineTest
{
    private UiRoot root = null!;

    [SetUp]
    public void MakeRoot()
    {
        Screen.Resize(1920, 1080);
        root = UiRoot.Create("CommonUIRoot", "CommonUI", cameraOrder: 10);
    }

    [Test]
    public void AGrowingPanelNeedsNoNewLettersUntilItRests()
    {
        var label = Make("Willow Bay", 40);
        label.Object.LocalScale = new Vector3(0.001f, 0.001f, 1);
        Draw(1);
        int first = GlyphAtlas.Current.Drawn;
        for (int i = 1; i <= 10; i++)
        {
            label.Object.LocalScale = new Vector3(i / 8.1f, i / 8.1f, 1);
            Draw(1);
        }
        Assert.That(GlyphAtlas.Current.Drawn, Is.EqualTo(first));
        Draw(10);
        Assert.That(GlyphAtlas.Current.Drawn, Is.GreaterThan(first), "sharp again at its new size");
        int rested = GlyphAtlas.Current.Drawn;
        Draw(10);
        Assert.That(GlyphAtlas.Current.Drawn, Is.EqualTo(rested));
    }

    [Test]
    public void WorldTextsTurnSharpAfterAZoom()
    {
        var camera = new SceneObject("camera").Add<Camera>();
        camera.IsMain = true;
        new SceneObject("points").Add<WorldText>().Text = "+25";
        Draw(10);
        int before = GlyphAtlas.Current.Drawn;
        for (int i = 0; i < 10; i++)
        {
            camera.Size -= 0.1f;
            Draw(1);
        }
        Assert.That(GlyphAtlas.Current.Drawn, Is.EqualTo(before));
        Draw(10);
        Assert.That(GlyphAtlas.Current.Drawn, Is.GreaterThan(before));
    }

    [Test]
    public void UnusedGlyphPagesAreRecycled()
    {
        var kept = Make("kept", 30);
        var changing = Make("", 200);
        changing.Size = new Vector2(1900, 300);
        for (int size = 120; size < 280; size++)
        {
            changing.FontSize = size;
            changing.Text = "ABCDEFGHIJK";
            Draw(4);
        }
        Assert.That(GlyphAtlas.Current.PageCount, Is.InRange(4, 6));
        int before = GlyphAtlas.Current.Drawn;
        kept.MarkChanged();
        Draw(1);
        Assert.That(GlyphAtlas.Current.Drawn, Is.EqualTo(before), "what is shown keeps its pictures");
    }

    private Label Make(string text, float size)
    {
        var label = new SceneObject("label", root.Object) { Layer = Layers.Index("CommonUI") }.Add<Label>();
        (label.Text, label.FontSize, label.Size) = (text, size, new Vector2(600, 80));
        return label;
    }

    private static void Draw(int frames)
    {
        for (int i = 0; i < frames; i++)
        {
            Frames(1);
            Stage.Collect();
        }
    }
}
