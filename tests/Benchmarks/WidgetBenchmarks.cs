namespace Zuvivi.Benchmarks;

/// <summary>A screen of 200 widgets: half of them labels of some 30 letters.</summary>
internal static class WidgetBenchmarks
{
    private const int Widgets = 200;

    [Benchmark("widgets")]
    public static void Run()
    {
        using var host = new HeadlessHost();
        var root = UiRoot.Create("CommonUIRoot", "CommonUI", cameraOrder: 1);
        var panel = new SceneObject("Panel", root.Object);
        var labels = new List<Label>();
        int texts = 0;

        Measure.Run(
            $"open a screen of {Widgets} widgets",
            () =>
            {
                for (int i = 0; i < Widgets / 2; i++)
                {
                    new SceneObject("Picture", panel).Add<SpriteWidget>().Sprite = Sprite.Whole(Texture.White);
                    var label = new SceneObject("Label", panel).Add<Label>();
                    label.Text = $"Merge {texts++} flowers to grow one";
                    labels.Add(label);
                }
                Lay();
            },
            promise: 16,
            between: () =>
            {
                labels.Clear();
                panel.DestroyNow();
                panel = new SceneObject("Panel", root.Object);
            }
        );
        for (int i = 0; i < Widgets / 2; i++)
        {
            new SceneObject("Picture", panel).Add<SpriteWidget>().Sprite = Sprite.Whole(Texture.White);
            labels.Add(new SceneObject("Label", panel).Add<Label>());
        }

        Measure.Run(
            "  all its texts change",
            () =>
            {
                foreach (var label in labels)
                    label.Text = $"Merge {texts++} flowers to grow one";
                Lay();
            },
            promise: 8
        );
        Measure.Run(
            "  it moves",
            () =>
            {
                panel.LocalPosition += Vector3.UnitX;
                Lay();
            },
            promise: 2
        );
        Measure.Run(
            "  100 frames at rest",
            () =>
            {
                for (int i = 0; i < 100; i++)
                    Lay();
            },
            promise: 2
        );
    }

    private static void Lay()
    {
        UiLayout.Update();
        Stage.Collect();
    }
}
