namespace Zuvivi.Benchmarks;

/// <summary>What scene objects cost beside the same quads fed straight to the GPU.</summary>
internal static class DrawingBenchmarks
{
    [Benchmark("drawing")]
    public static void Run()
    {
        try
        {
            FirstFrame();
            foreach (int count in (int[])[3000, 20000])
                Moving(count);
            Resting(3000);
            Creatures(60);
        }
        catch (HostFailure failure)
        {
            Console.WriteLine($"Drawing isn't measured. {failure.Message}");
        }
    }

    private static void FirstFrame()
    {
        long start = System.Diagnostics.Stopwatch.GetTimestamp();
        using var session = new Session();
        using var scope = session.Enter();
        using var host = new OffscreenHost(new HostOptions());
        Fill(100, 8);
        host.Run(1);
        Measure.Print("first frame, from nothing, ms", System.Diagnostics.Stopwatch.GetElapsedTime(start).TotalMilliseconds, 500);
    }

    private static void Moving(int count)
    {
        using var session = new Session();
        using var scope = session.Enter();
        using var host = new OffscreenHost(new HostOptions());
        var objects = Fill(count, 4000);
        int frame = 0;
        var sprite = objects[0].Get<SpriteRenderer>()!.Sprite!;
        var material = Material.Default(ShaderKind.Board);
        var list = new DrawList();
        var device = Device.Current;
        int buffer = device.MakeBuffer();
        var state = new DrawState(sprite.Texture, material, default);
        var (engine, direct) = Measure.Medians(60, ThroughObjects, Straight);
        Measure.Print($"{count} moving sprites, ms a frame", engine);
        Measure.Print($"{count} quads straight to the card, ms a frame", direct);
        Measure.Print($"{count} moving: ratio", engine / direct, 1.5);

        void ThroughObjects()
        {
            frame++;
            for (int i = 0; i < objects.Length; i++)
                objects[i].LocalPosition = Place(i, frame);
            Stage.Draw();
            device.Wait();
        }

        void Straight()
        {
            frame++;
            list.Clear();
            for (int i = 0; i < count; i++)
            {
                var at = Place(i, frame);
                list.Quad(sprite.Texture, Corners.Of(new Rect(at.X - 0.5f, at.Y - 0.5f, 1, 1)), sprite.Area, Color.Unchanged, material);
            }
            device.SetTarget(null);
            device.Clear(Color.Black);
            device.FillBuffer(buffer, list.Corners);
            device.Draw(buffer, 0, count, state, Camera.Main!.View);
            device.Wait();
        }
    }

    private static void Resting(int count)
    {
        using var session = new Session();
        using var scope = session.Enter();
        using var host = new OffscreenHost(new HostOptions { Width = 64, Height = 64 });
        Fill(count, 4000);
        Stage.Draw();
        Measure.Print($"{count} at rest: asking what changed, ms a frame", Measure.Median(300, Stage.Collect), 0.2);
        var one = World.Current.FindFirst<SpriteRenderer>()!;
        Measure.Print($"{count} at rest and one that moves, no pixels, ms a frame", Measure.Median(300, () =>
            {
                one.Object.LocalPosition += new Vector3(0.01f, 0, 0);
                Stage.Collect();
            }));
        Measure.Print($"{count} at rest: bytes allocated a frame", Measure.Allocated(300, Stage.Draw), 0);
        Measure.Print("a whole frame of the world: bytes allocated", Measure.Allocated(300, () => World.Current.RunFrame(1 / 60f)), 0);
    }

    private static void Creatures(int count)
    {
        using var session = new Session();
        using var scope = session.Enter();
        using var host = new OffscreenHost(new HostOptions { Width = 64, Height = 64 });
        new SceneObject("Camera").Add<Camera>();
        for (int i = 0; i < count; i++)
        {
            var elf = new SceneObject("Elf") { LocalPosition = Place(i, 0) };
            elf.Add(new Puppet { FigureName = $"Zuvivi_Grass_{i % 4 + 1}_Root" }).Play("walk");
            elf.Add(new ParticleSystem { EffectName = "Stars" });
        }
        void Frame() => World.Current.RunFrame(1 / 60f);
        Measure.Print($"{count} creatures walking with sparkles, ms a frame", Measure.Median(200, Frame), 1);
        Measure.Print($"{count} creatures walking: bytes allocated a frame", Measure.Allocated(600, Frame));
    }

    private static SceneObject[] Fill(int count, float viewSize)
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        // So far away that a sprite covers no pixel: what is left is the processor's part.
        camera.Size = viewSize;
        var sprite = Sprite.Whole(Texture.FromPixels("dot", 64, 64, new byte[64 * 64 * 4]), 64);
        var objects = new SceneObject[count];
        for (int i = 0; i < count; i++)
        {
            objects[i] = new SceneObject("Thing") { LocalPosition = Place(i, 0) };
            var renderer = objects[i].Add<SpriteRenderer>();
            renderer.Sprite = sprite;
            renderer.SharedMaterial = Material.Default(ShaderKind.Board);
            renderer.Color = Color.Unchanged;
        }
        return objects;
    }

    // Things stroll about their places, so that some pass behind others in each frame.
    private static Vector3 Place(int index, int frame)
    {
        float x = index % 150 + MathF.Sin(frame * 0.05f + index) * 0.4f;
        float y = index / 150 * 0.9f + MathF.Cos(frame * 0.04f + index * 0.7f) * 0.4f;
        return new Vector3(x, y, y);
    }
}
