namespace Zuvivi.Engine;

/// <summary>Random numbers for visual effects, separate from the gameplay generator.</summary>
public static class Looks
{
    private sealed class State
    {
        public readonly RandomSource Random = new(7);
    }

    public static float Range(Vector2 bounds) => Session.Of<State>().Random.Range(bounds.X, bounds.Y);

    public static float Range(float min, float max) => Session.Of<State>().Random.Range(min, max);

    public static int Next(int max) => Session.Of<State>().Random.Next(max);
}
