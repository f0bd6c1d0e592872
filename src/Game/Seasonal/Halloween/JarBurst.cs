namespace Zuvivi.Seasonal;

/// <summary>The effect on a smashed jar: a hammer rebounds, sweets and sparks fly apart and fade.</summary>
public sealed class JarBurst : Component
{
    private const float Seconds = 0.7f;
    private const float Reach = 150;
    private const float Fall = 110;
    private const float Rebound = -50;

    private float age;

    [Authored]
    private Widget body { get; set; } = null!;

    [Authored]
    private SceneObject hammer { get; set; } = null!;

    [Authored]
    private SceneObject pieces { get; set; } = null!;

    protected override void OnFrame()
    {
        age += Session.Clock.UnscaledFrameTime / Seconds;
        if (age >= 1)
        {
            Object.Destroy();
            return;
        }
        float spread = Ease.At(EaseKind.CubicOut, age);
        body.Alpha = Math.Min(1, 2.5f * (1 - age));
        hammer.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(Rebound * spread));
        for (int i = 0; i < pieces.Children.Count; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * (i + 0.5f) / pieces.Children.Count);
            pieces.Children[i].LocalPosition = new Vector3(cos * Reach * spread, sin * Reach * spread - Fall * age * age, 0);
        }
    }

    protected override void OnDisabled() => Object.Destroy();
}
