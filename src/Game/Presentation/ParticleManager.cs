namespace Zuvivi.Presentation;

/// <summary>Keeps effects that go on until someone ends them.</summary>
[Pending]
public static partial class ParticleManager
{
    public static void AddLoopedParticlesAt(string template, Vector3 position, string key)
    {
    }

    public static void RemoveLoopedParticlesFrom(string template, string key, bool showErrors)
    {
    }

    [Pending] public static void SceneChangeCleanup() { }
}
