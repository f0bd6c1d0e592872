/*
 * Exercises the widget system end to end: root size, drawing order, alpha, anchors, label text,
 * grids, tables, templates, tweens and memory use at rest. MakeRoot sets the screen size and
 * builds a new root before each test, and Make hangs objects with one component under it. Frames
 * then lets the engine run a number of frames. Queues and anchored positions are read after such a
 * frame, while final alpha, label sizes and repositioned grids or tables are read straight after
 * the change.
 */
namespace Zuvivi.Tests;

public sealed class WidgetTests : EngineTest
{
    private UiRoot root = null!;

    /// <summary>
    /// Some tests resize the screen, so the size is set back before each one, ahead of the root
    /// that takes its measures from it.
    /// </summary>
    [SetUp]
    public void MakeRoot()
    {
        Screen.Resize(1920, 1080);
        root = UiRoot.Create("CommonUIRoot", "CommonUI", cameraOrder: 10);
    }

    [Test]
    public void TheRootIsTwoWorldUnitsHighAndAsWideAsTheScreen()
    {
        Assert.That((root.Height, root.Width, root.PixelSize), Is.EqualTo((1080f, 1920f, 1f)));
        Assert.That(root.Camera!.WorldToScreen(root.Object.PointToWorld(new Vector3(960, 540, 0))).X, Is.EqualTo(1920).Within(0.01f));
        // The height stays 1080 units, so the width is 1080 * 1024 / 768 = 1440; the scale of 2
        // leaves it alone.
        Screen.Resize(1024, 768, scale: 2);
        Assert.That(root.Width, Is.EqualTo(1440).Within(0.01f));
        // At 0.8 times the height, 1080 units would leave a width of only 864. The width holds at
        // 1440 instead and the height grows to 1440 / 0.8 = 1800.
        Screen.Resize(800, 1000);
        Assert.That((root.Width, root.Height), Is.EqualTo((1440f, 1800f)).Within(0.01f), "panels fit into a narrow window too");
        Assert.That(root.Camera.WorldToScreen(root.Object.PointToWorld(new Vector3(720, 900, 0))).X, Is.EqualTo(800).Within(0.01f));
    }

    [Test]
    public void LaterAndDeeperWidgetsLieAboveWithRoomBetween()
    {
        var (a, b, c) = (Make<SpriteWidget>("a"), Make<SpriteWidget>("b"), Make<SpriteWidget>("c"));
        Frames(1);
        Assert.That(Order(a, b, c), Is.EqualTo("abc"));
        // Order sorts stably, so equal queues would also read "abc"; the gap of 10 proves that the
        // queues differ.
        Assert.That(b.Queue - a.Queue, Is.EqualTo(10));
        int heard = 0;
        a.QueueChanged += queue => heard = queue;
        a.Depth = 5;
        Frames(1);
        // Depth 5 beats the order of creation, which puts a last, and the handler must have been
        // given the very queue that a ends up with.
        Assert.That((Order(a, b, c), heard), Is.EqualTo(("bca", a.Queue)));
    }

    [Test]
    public void PanelsStayTogetherUntilTheirDepthLiftsThem()
    {
        var bar = Make<ClipPanel>("bar");
        var coins = Make<SpriteWidget>("c", bar.Object);
        var popup = Make<ClipPanel>("popup");
        var window = Make<SpriteWidget>("w", popup.Object);
        // The depth counts inside the popup only: even at -10 the window stays above the coins,
        // because its panel was made after the bar.
        window.Depth = -10;
        Frames(1);
        Assert.That(Order(coins, window), Is.EqualTo("cw"));
        // Raising the panel itself lifts its whole content, so the coins pass the window without a
        // change to their own depth.
        bar.Depth = 29;
        Frames(1);
        Assert.That(Order(coins, window), Is.EqualTo("wc"));
        bar.Depth = 0;
        Frames(1);
        Assert.That(Order(coins, window), Is.EqualTo("cw"));
    }

    [Test]
    public void AnotherLayerReachesTheStage()
    {
        IDrawn widget = Make<SpriteWidget>("widget");
        Frames(1);
        // The first frame is run before counting, so that changes from making the widget are not
        // taken for changes at rest.
        int before = widget.DrawChanges;
        Frames(1);
        Assert.That(widget.DrawChanges, Is.EqualTo(before));
        root.Object.SetLayerOfTree(Layers.Index("TutorUI"));
        Frames(1);
        Assert.That(widget.DrawChanges, Is.GreaterThan(before));
    }

    [Test]
    public void AlphaMultipliesDownTheTree()
    {
        var panel = Make<ClipPanel>("panel");
        var outer = Make<SpriteWidget>("outer", panel.Object);
        // The object between has no widget of its own, so alpha must pass through it.
        var inner = Make<Label>("inner", new SceneObject("between", outer.Object));
        Frames(1);
        (panel.Alpha, outer.Alpha, inner.Alpha) = (0.5f, 0.5f, 0.8f);
        // 0.5 * 0.5 * 0.8 = 0.2, read without a frame in between.
        Assert.That(inner.FinalAlpha, Is.EqualTo(0.2f).Within(1e-5f));
    }

    [Test]
    public void AnchoredEdgesFollowScreenAndWidgets()
    {
        var corner = Make<SpriteWidget>("corner");
        corner.Size = new Vector2(100, 50);
        // The fields are left, right, bottom and top, each a share of the parent plus an offset,
        // and a dot leaves that edge free. Here the right edge sits 20 inside the root and the top
        // edge 10 inside.
        corner.AnchoredEdges = AnchorEdges.Read(". 1-20 . 1-10");
        var window = Make<SpriteWidget>("window");
        window.SetRect(-200, -100, 400, 300);
        var mask = Make<SpriteWidget>("mask", window.Object);
        mask.Anchors.Surround(window.Object, by: 5);
        Frames(1);
        // Positions are centres, so half the size of 100 by 50 comes off as well: 960 - 20 - 50 =
        // 890 and 540 - 10 - 25 = 505.
        Assert.That(corner.LocalPosition, Is.EqualTo(new Vector3(960 - 20 - 50, 540 - 10 - 25, 0)));
        // Five units on both sides make 400 + 10 by 300 + 10, still centred on the window.
        Assert.That((mask.Size, mask.LocalPosition), Is.EqualTo((new Vector2(410, 310), Vector3.Zero)));

        // A square screen gives a root 1440 wide, so its right edge moves from 960 to 720.
        Screen.Resize(1080, 1080);
        window.Size = new Vector2(100, 100);
        Frames(1);
        Assert.That(corner.LocalPosition.X, Is.EqualTo(720 - 20 - 50).Within(0.01f));
        Assert.That(mask.Size, Is.EqualTo(new Vector2(110, 110)));
        Assert.That(() => AnchorEdges.Read("0 1"), Throws.TypeOf<FormatException>());
    }

    [Test]
    public void LabelsFitTheirTextOrTheirTextFitsThem()
    {
        var label = Make<Label>("label");
        (label.FontSize, label.Size, label.Text) = (40, new Vector2(120, 56), "Incredible");
        // The text is shrunk to fill the 120 units nearly to the edge, not merely until it fits.
        Assert.That(label.TextSize.X, Is.InRange(110, 120.1f));
        Assert.That(label.ShrunkTo, Is.LessThan(1));
        label.Overflow = TextOverflow.Resize;
        Assert.That(label.Size.X, Is.EqualTo(Fonts.Measure("Incredible", 40).X).Within(0.01f));
        label.Overflow = TextOverflow.Wrap;
        // The height of 10 is too small on purpose: wrapping keeps the width of 200 and must set
        // the height from the text.
        label.Size = new Vector2(200, 10);
        label.Text = "two or three short lines";
        Assert.That(label.Size.Y, Is.EqualTo(Fonts.Measure(label.Text, 40, 200).Y).Within(0.01f).And.GreaterThan(80));
    }

    [TestCase(TextAlign.Center, false)]
    [TestCase(TextAlign.Left, true)]
    public void UnderCentredLinesNoShortWordStandsAlone(TextAlign align, bool standsAlone)
    {
        var label = Make<Label>("label");
        (label.FontSize, label.Align, label.Overflow) = (40, align, TextOverflow.Wrap);
        // One unit more than the first four words need, so "elf" is the word that has to wrap.
        label.Size = new Vector2(Fonts.Measure("Three eggs hatch an", 40).X + 1, 10);
        label.Text = "Three eggs hatch an elf";
        var layout = label.Layout;
        // The letters from the last line's first one onwards are counted: three mean that "elf"
        // stands alone. Both alignments give two lines, but centring takes a further word down
        // with it.
        Assert.That(
            (layout.Lines.Length, layout.Letters[layout.Lines[^1].FirstLetter..].Length == "elf".Length),
            Is.EqualTo((2, standsAlone))
        );
    }

    [Test]
    public void GridsGiveHiddenChildrenNoCell()
    {
        var grid = Make<Grid>("grid");
        (grid.CellWidth, grid.CellHeight, grid.ItemsPerLine) = (100, 50, 2);
        var cards = Enumerable.Range(0, 4).Select(i => Make<SpriteWidget>($"{i}", grid.Object)).ToArray();
        cards[1].SetActive(false);
        grid.Reposition();
        // With card 1 hidden, card 3 is the third one placed: second line, first column.
        Assert.That(cards[3].LocalPosition, Is.EqualTo(new Vector3(0, -50, 0)));
        cards[1].SetActive(true);
        cards[3].Object.PlaceInParent = 0;
        Assert.That(cards[3].LocalPosition, Is.EqualTo(new Vector3(0, -50, 0)), "moving a child alone lays out nothing");
        // The order is now 3, 0, 1, 2, so card 2 takes the fourth cell, at (100, -50).
        grid.Reposition();
        Assert.That(cards[2].LocalPosition, Is.EqualTo(new Vector3(100, -50, 0)));
    }

    [Test]
    public void TablesGiveEachColumnItsWidth()
    {
        var table = Make<TableLayout>("table");
        (table.Columns, table.Padding) = (2, new Vector2(5, 5));
        var cells = new[] { 100, 40, 60, 80 }.Select(width => Make<SpriteWidget>($"{width}", table.Object)).ToArray();
        for (int i = 0; i < 4; i++)
            cells[i].Size = new Vector2(new[] { 100, 40, 60, 80 }[i], 20);
        table.Reposition();
        // Columns take their widest cell plus padding on both sides: 100 + 10 and 80 + 10 make
        // 200. Two rows of 20 + 10 make 60.
        Assert.That((table.Size.X, table.Size.Y), Is.EqualTo((200f, 60f)).Within(0.01f));
        // The centre of the last cell: 110 + 5 + 40 = 155 across, and 30 + 5 + 10 = 45 down.
        Assert.That((cells[3].LocalPosition.X, cells[3].LocalPosition.Y), Is.EqualTo((155f, -45f)).Within(0.01f));
    }

    [Test]
    public void TemplatesKeepAnchorsAndTheirTarget()
    {
        var template = SceneObject.NewTemplate("panel");
        var window = SceneObject.NewTemplate("window", template).Add<SpriteWidget>();
        var mark = SceneObject.NewTemplate("mark", template).Add<SpriteWidget>();
        window.Size = new Vector2(300, 200);
        (mark.AnchorTo, mark.AnchoredEdges) = (window.Object, AnchorEdges.Read("0 . 0 1"));
        var copy = template.Copy(root.Object);
        Frames(1);
        var copied = copy.Find("mark")!.Get<SpriteWidget>()!;
        // The copy must point at its own window, not at the template's.
        Assert.That(copied.AnchorTo, Is.EqualTo(copy.Find("window")));
        // The window's left edge is at -150 and the mark is 100 wide, so its centre is at -100.
        // Bottom and top anchors give it the window's height of 200.
        Assert.That((copied.LocalPosition.X, copied.Height), Is.EqualTo((-100f, 200f)));
    }

    [Test]
    public void TweensRunWhileEnabledAndCallBackAtTheEnd()
    {
        var widget = Make<SpriteWidget>("widget");
        var tween = widget.Object.Add(
            new TweenAlpha
            {
                From = 0,
                To = 1,
                Time = 0.5f,
            }
        );
        int ends = 0;
        tween.Finished = () => ends++;
        // Fifteen frames are about half of the 0.5 seconds; twenty more run past the end, where
        // the tween must stop and call back just once.
        Frames(15);
        Assert.That(widget.Alpha, Is.EqualTo(0.5f).Within(0.05f));
        Frames(20);
        Assert.That((widget.Alpha, tween.Enabled, ends), Is.EqualTo((1f, false, 1)));
        // Playing backwards starts the finished tween again and calls back a second time at 0.
        tween.Play(forward: false);
        Frames(40);
        Assert.That((widget.Alpha, ends), Is.EqualTo((0f, 2)));
    }

    [Test]
    public void AScreenAtRestAllocatesNothing()
    {
        for (int i = 0; i < 200; i++)
        {
            var widget = Make<Label>($"{i}");
            widget.Text = $"Label {i}";
            widget.Object.Add<HitArea>();
        }
        // Ten frames let the new labels settle first. The lowest of four runs of 50 frames is what
        // counts.
        Frames(10);
        // What happens but once, such as compiling a method anew, is no concern of the frames.
        Assert.That(Enumerable.Range(0, 4).Min(_ => Allocated()), Is.LessThan(500));

        long Allocated()
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            Frames(50);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }

    /// <summary>
    /// Without a parent the object hangs under the root. The layer is set before the component is
    /// added.
    /// </summary>
    private T Make<T>(string name, SceneObject? parent = null)
        where T : Component, new() => new SceneObject(name, parent ?? root.Object) { Layer = Layers.Index("CommonUI") }.Add<T>();

    /// <summary>
    /// Names from the lowest queue to the highest, so the last letter is the widget drawn on top.
    /// </summary>
    private static string Order(params Widget[] widgets) =>
        string.Concat(widgets.OrderBy(widget => widget.Queue).Select(widget => widget.Name));
}
