namespace Zuvivi.Engine;

/// <summary>Covers the whole screen with a colour, more or less.</summary>
[Pending]
public sealed class FadeOverlay : Component
{
    /// <summary>From 0, clear, to 1, fully covered.</summary>
    [Authored] public float Cover { get; set; }

    [Authored] public Color Color { get; set; } = Color.Black;

    /// <summary>Its place among what covers the screen: lower is further in front.</summary>
    [Authored] public int Depth { get; set; }

    /// <summary>Makes a clear overlay that outlives scene changes.</summary>
    public static SceneObject Create() => new("Camera Fade") { StaysOnSceneChange = true };

    public void FadeTo(float cover, float seconds) => Cover = cover;

    /// <summary>Jumps to a cover and goes back to the one it had.</summary>
    public void FadeFrom(float cover, float seconds)
    {
    }
}
