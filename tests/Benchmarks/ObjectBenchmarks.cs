namespace Zuvivi.Benchmarks;

/// <summary>Scene objects: making, copying, resting and moving many of them.</summary>
internal static class ObjectBenchmarks
{
    private sealed class Item : Component
    {
        [Authored]
        public string Id { get; set; } = "";

        [Authored]
        public Vector3 RestingScale { get; set; }

        [Authored]
        public SceneObject? Inner { get; set; }

        [Authored]
        public float[] Steps = [1, 2, 3];
    }

    private sealed class Idle : Component
    {
        [Authored]
        public float Delay = 1;

        [Authored]
        public float Height = 0.1f;

        [Authored]
        public EaseKind Ease = EaseKind.QuadInOut;

        [Authored]
        public TweenLoop Loop = TweenLoop.PingPong;

        [Authored]
        public Vector2 Jitter = new(0.1f, 0);

        [Authored]
        public Item? Owner;
    }

    [Benchmark("objects")]
    public static void Run()
    {
        using var host = new HeadlessHost();
        var template = NewTemplate();
        var copies = new List<SceneObject>();

        Measure.Run(
            "copy 1,500 items of 3 objects and 6 components",
            () =>
            {
                for (int i = 0; i < 1500; i++)
                    copies.Add(template.Copy());
            },
            promise: 100,
            between: Clear
        );

        Measure.Run("  copy as templates only", () =>
        {
            for (int i = 0; i < 1500; i++)
                template.CopyAsTemplate();
        });
        for (int i = 0; i < 1500; i++)
            copies.Add(template.Copy());
        host.Frames(2);
        Measure.Run("a frame with 1,500 items at rest", () => host.Frames(), promise: 0.2, runs: 99);

        foreach (var copy in copies)
            Tweener.Run(
                new()
                {
                    Target = copy.Children[0],
                    Kind = TweenKind.MoveBy,
                    To = Vector3.UnitY,
                    Loop = TweenLoop.PingPong,
                    Time = 1.5f,
                    IsLocal = true,
                }
            );
        Measure.Run("a frame with 1,500 items bobbing up and down", () => host.Frames(), promise: 2, runs: 99);
        Clear();

        void Clear()
        {
            foreach (var copy in copies)
                copy.DestroyNow();
            copies.Clear();
        }
    }

    private static SceneObject NewTemplate()
    {
        var root = SceneObject.NewTemplate("Item_Root");
        var place = SceneObject.NewTemplate("Place", root);
        var inner = SceneObject.NewTemplate("Item", place);
        var item = root.Add(new Item { Id = "Item", Inner = inner });
        root.Add(new SortGroup());
        inner.Add(new SpriteRenderer());
        inner.Add(new SpriteRenderer { OrderInLayer = 1 });
        inner.Add(new Idle { Owner = item });
        inner.Add(new SoundPlayer());
        return root;
    }
}
