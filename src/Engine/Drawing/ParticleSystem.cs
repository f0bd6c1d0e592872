namespace Zuvivi.Engine;

/// <summary>Many small pictures that are born, fly and fade, as a text file describes.</summary>
[Pending]
public sealed partial class ParticleSystem : Renderer
{
    /// <summary>Starts on its own when it becomes active.</summary>
    [Authored] public bool PlaysAtStart { get; set; } = true;

    /// <summary>Factor of how many are born.</summary>
    [Authored] public float RateFactor { get; set; } = 1;

    /// <summary>Factor of their size.</summary>
    [Authored] public float SizeFactor { get; set; } = 1;

    /// <summary>Factor of how fast everything happens.</summary>
    [Authored] public float SpeedFactor { get; set; } = 1;

    /// <summary>True while particles are born.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>True while particles are born or still in the air.</summary>
    public bool IsAlive => IsPlaying || Count > 0;

    /// <summary>Particles in the air.</summary>
    public int Count { get; private set; }

    public override Bounds Bounds => new(Object.Position, Vector3.Zero);

    public void Play() => IsPlaying = true;

    /// <summary>No more are born; those in the air live on.</summary>
    public void Stop() => IsPlaying = false;

    /// <summary>Removes those in the air.</summary>
    public void Clear() => Count = 0;

    /// <summary>Brings so many to life at once.</summary>
    public void Emit(int count)
    {
    }

    public override void Draw(DrawList list)
    {
    }
}
