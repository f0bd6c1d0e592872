namespace Zuvivi.Presentation;

/// <summary>For an effect that only greets new items.</summary>
public sealed class RemoveParticlesOnLoadFromSave : Component
{
    [Authored] public SceneObject? ParticlesToRemove { get; set; }

    [Authored] public DrawnObject? Owner { get; set; }

    protected override void OnFrame()
    {
        if (Owner.OrNone() is { LoadedFromSave: true })
            ParticlesToRemove.OrNone()?.Destroy();
        Destroy();
    }
}
