namespace Zuvivi.Engine;

/// <summary>The curves of <see cref="EaseKind"/>.</summary>
public static class Ease
{
    private const float Overshoot = 1.70158f;

    /// <summary>The eased progress at the normalised time t; both from 0 to 1.</summary>
    public static float At(EaseKind kind, float t)
    {
        if (kind == EaseKind.Punch)
            return Punch(t);
        // The ends are exact, because code detects a finished tween by comparing positions.
        if (t <= 0)
            return 0;
        if (t >= 1)
            return 1;
        return kind switch
        {
            EaseKind.Linear => t,
            EaseKind.Spring => Spring(t),
            < EaseKind.Linear => Curved((int)kind / 3, (int)kind % 3, t),
            _ => Curved(((int)kind - (int)EaseKind.BounceIn) / 3 + 7, ((int)kind - (int)EaseKind.BounceIn) % 3, t),
        };
    }

    private static float Curved(int family, int direction, float t) =>
        direction switch
        {
            0 => In(family, t),
            1 => 1 - In(family, 1 - t),
            _ when t < 0.5f => In(family, 2 * t) / 2,
            _ => 1 - In(family, 2 - 2 * t) / 2,
        };

    private static float In(int family, float t) =>
        family switch
        {
            0 => t * t,
            1 => t * t * t,
            2 => t * t * t * t,
            3 => t * t * t * t * t,
            4 => 1 - MathF.Cos(t * MathF.PI / 2),
            5 => MathF.Pow(2, 10 * (t - 1)) - (1 - t) / 1024,
            6 => 1 - MathF.Sqrt(1 - t * t),
            7 => 1 - Bounce(1 - t),
            8 => t * t * ((Overshoot + 1) * t - Overshoot),
            _ => -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1.075f) * 2 * MathF.PI / 0.3f),
        };

    private static float Bounce(float t)
    {
        const float height = 7.5625f;
        const float span = 2.75f;
        float from = t switch
        {
            < 1 / span => 0,
            < 2 / span => 1.5f,
            < 2.5f / span => 2.25f,
            _ => 2.625f,
        };
        float floor = t switch
        {
            < 1 / span => 0,
            < 2 / span => 0.75f,
            < 2.5f / span => 0.9375f,
            _ => 0.984375f,
        };
        t -= from / span;
        return height * t * t + floor;
    }

    // Swings past the end a few times, ever less.
    private static float Spring(float t) =>
        (MathF.Sin(t * MathF.PI * (0.2f + 2.5f * t * t * t)) * MathF.Pow(1 - t, 2.2f) + t) * (1 + 1.2f * (1 - t));

    // Away from the start and back to it, wobbling: 0 at both ends.
    private static float Punch(float t) => t is <= 0 or >= 1 ? 0 : MathF.Pow(2, -10 * t) * MathF.Sin(t * 2 * MathF.PI / 0.3f);
}
