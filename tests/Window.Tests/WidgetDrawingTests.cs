namespace Zuvivi.Tests;

/// <summary>Widgets as the player sees them, on a screen of 200 x 100 pixels with a unit to each.</summary>
public sealed class WidgetDrawingTests
{
    [Test]
    public void LiveObjectsAreDrawnBetweenWidgets() =>
        Draw(root =>
            {
                var low = Box(root, "#FF0000", 0, 0, 200, 100);
                var high = Box(root, "#0000FF", -50, 0, 100, 100);
                var live = new SceneObject("live", root) { Layer = root.Layer, LocalScale = new Vector3(60, 60, 1) }.Add<SpriteRenderer>();
                live.Sprite = Sprite.Whole(Texture.White, 1);
                live.Queue = low.Queue + 1;
                low.QueueChanged += queue => live.Queue = queue + 1;
                high.Depth = 3;
            })
            .AssertAll((0.1f, 0.5f, "#0000FF"), (0.42f, 0.5f, "#0000FF"), (0.58f, 0.5f, "#FFFFFF"), (0.9f, 0.5f, "#FF0000"));

    [Test]
    public void SoftEdgesFadeAndHardOnesCut([Values] bool isTurned) =>
        Draw(root =>
            {
                var panel = new SceneObject("panel", root).Add<ClipPanel>();
                (panel.Clipping, panel.ClipSize, panel.Softness) = (
                    isTurned ? PanelClip.Hard : PanelClip.Soft,
                    new Vector2(120, 100),
                    new Vector2(40, 0)
                );
                var box = Box(panel.Object, "#FFFFFF", 0, 0, 300, 300);
                if (isTurned)
                    box.Object.LocalAngles = new Vector3(0, 0, 30);
            })
            .AssertAll(
                (0.1f, 0.5f, "#000000"),
                (0.3f, 0.5f, isTurned ? "#FFFFFF" : "#808080"),
                (0.5f, 0.5f, "#FFFFFF"),
                (0.9f, 0.5f, "#000000")
            );

    [Test]
    public void CornersOfASlicedSpriteKeepTheirSize() =>
        Draw(root =>
            {
                // Red corners, green edges, blue middle, each of 10 pixels.
                var pixels = new byte[30 * 30 * 4];
                for (int i = 0; i < 900; i++)
                {
                    int middles = (i % 30 / 10 == 1 ? 1 : 0) + (i / 300 == 1 ? 1 : 0);
                    pixels[i * 4 + middles] = pixels[i * 4 + 3] = 255;
                }
                var texture = Texture.FromPixels("frame", 30, 30, pixels, shrinks: false);
                var frame = Box(root, "#FFFFFF", 0, 0, 200, 100);
                frame.Sprite = new Sprite("frame", texture, new Rect(0, 0, 30, 30), Vector2.Zero, 100) { Border = new Vector4(10) };
                frame.Kind = SpriteKind.Sliced;
            })
            .AssertAll((0.025f, 0.05f, "#FF0000"), (0.5f, 0.025f, "#00FF00"), (0.5f, 0.5f, "#0000FF"), (0.975f, 0.95f, "#FF0000"));

    [TestCase(FillDirection.LeftToRight, "#FFFFFF", "#000000")]
    [TestCase(FillDirection.RightToLeft, "#000000", "#FFFFFF")]
    [TestCase(FillDirection.Round, "#000000", "#FFFFFF")]
    public void FilledSpritesShowAPart(FillDirection direction, string left, string right) =>
        Draw(root =>
            {
                var bar = Box(root, "#FFFFFF", 0, 0, 200, 100);
                (bar.Kind, bar.FillDirection, bar.Fill) = (SpriteKind.Filled, direction, 0.5f);
            })
            .AssertAll((0.2f, 0.3f, left), (0.8f, 0.3f, right));

    [Test]
    public void TextHasItsColoursAndItsOutline()
    {
        var picture = Draw(root =>
        {
            var label = new SceneObject("label", root) { Layer = root.Layer }.Add<Label>();
            (label.Text, label.FontSize, label.Size) = ("[FF0000]|||||[-]|||||", 100, new Vector2(200, 100));
            (label.Effect, label.EffectColor) = (TextEffect.Outline, Color.FromBytes(0, 0, 255));
        });
        var (left, right) = (picture.Block(0.25f, 0.5f, 0.3f), picture.Block(0.75f, 0.5f, 0.3f));
        Assert.That((left.R, left.G, left.B), Is.EqualTo((0.3f, 0f, 0.5f)).Within(0.25f));
        Assert.That(left.G, Is.Zero);
        Assert.That(right.G, Is.GreaterThan(0.1f));
        Assert.That(right.B, Is.GreaterThan(right.G));
    }

    [Test]
    public void TheWidgetSceneHasTheExpectedPixels() =>
        GameProgram.Draw("widgets", 640, 360).AssertAll((0.02f, 0.6f, "#7FD0E6"), (0.227f, 0.667f, "#F3EADC"), (0.95f, 0.3f, "#7FD0E6"));

    private static Picture Draw(Action<SceneObject> setUp) =>
        DrawingThread.Draw(
            200,
            100,
            () =>
            {
                var root = UiRoot.Create("root", "CommonUI", cameraOrder: 1);
                root.LandscapeHeight = 100;
                setUp(root.Object);
            },
            frames: 8
        );

    private static SpriteWidget Box(SceneObject parent, string color, float x, float y, float width, float height)
    {
        var box = new SceneObject(color, parent)
        {
            Layer = Layers.Index("CommonUI"),
            LocalPosition = new Vector3(x, y, 0),
        }.Add<SpriteWidget>();
        box.Sprite = Sprite.Whole(Texture.White);
        box.Size = new Vector2(width, height);
        Color.TryParse(color, out var parsed);
        box.Color = parsed;
        return box;
    }
}
