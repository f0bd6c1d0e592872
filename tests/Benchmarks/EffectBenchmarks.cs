namespace Zuvivi.Benchmarks;

/// <summary>A great moment: effects and rising texts all over the screen.</summary>
internal static class EffectBenchmarks
{
    private const int Effects = 60;
    private const int Texts = 200;

    /// <summary>Frames that a text lives.</summary>
    private const int Life = 120;

    [Benchmark("effects")]
    public static void Run()
    {
        using var host = new HeadlessHost();
        new SceneObject("Camera").Add<Camera>();
        var look = Resources.Load<SceneObject>("FloatingTextPro_Points1");
        for (int i = 0; i < Effects; i++)
            new SceneObject("Effect") { LocalPosition = new Vector3(i % 10, i / 10, 0) }.Add(new ParticleSystem { EffectName = "Stars" });
        int frame = 0;
        int made = 0;
        for (int i = 0; i < Life; i++)
            Frame();
        Measure.Print($"{Effects} effects and {Texts} rising texts, new ones too, ms a frame", Measure.Median(300, Frame), 1);
        if (World.Current.FindAll<FloatingText>().Count() is < Texts - 10 or > Texts + 10)
            throw new InvalidDataException("The texts aren't there.");

        void Frame()
        {
            // As many as go.
            for (frame++; made < frame * (long)Texts / Life; made++)
                FloatingText.CreateBonusPointsText("+125", 125, look, new Vector3(made % 20, made / 20 % 10, 0));
            host.Frames();
        }
    }
}
