namespace Zuvivi.Engine;

/// <summary>A full-screen colour fade over the world camera. The UI stays above it.</summary>
public sealed class FadeOverlay : Component, IDrawn
{
    private Motion? fade;

    /// <summary>From 0, clear, to 1, fully covered.</summary>
    [Authored]
    public float Cover { get; set; }

    [Authored]
    public Color Color { get; set; } = Color.Black;

    /// <summary>Its place among several covers: lower is further in front.</summary>
    [Authored]
    public int Depth { get; set; }

    public DrawKey DrawKey => new(SortingLayers.Names.Count - 1, short.MaxValue / 2 - Depth, Material.DefaultQueue, 0);

    int IDrawn.Layer => Object.Layer;

    // While it shows, it follows the camera.
    int IDrawn.DrawChanges => Cover > 0 ? -1 : 0;

    /// <summary>Makes a clear overlay that outlives scene changes.</summary>
    public static SceneObject Create()
    {
        var made = new SceneObject("Camera Fade") { StaysOnSceneChange = true };
        made.Add<FadeOverlay>();
        return made;
    }

    public void FadeTo(float cover, float seconds)
    {
        fade?.Kill();
        fade = Motion.Value(Cover, cover, seconds, value => Cover = value).SetEase(EaseKind.Linear);
    }

    /// <summary>Jumps to a cover and goes back to the one it had.</summary>
    public void FadeFrom(float cover, float seconds)
    {
        float before = Cover;
        Cover = cover;
        FadeTo(before, seconds);
    }

    void IDrawn.Draw(DrawList list)
    {
        if (Cover > 0 && Camera.Main is { } camera)
            list.Quad(
                Texture.White,
                Corners.Of(camera.View),
                new Rect(0, 0, 1, 1),
                Color * Color.White.WithAlpha(Cover),
                Material.Default(ShaderKind.Plain)
            );
    }

    protected override void OnEnabled() => Stage.Add(this);

    protected override void OnDisabled() => Stage.Remove(this);
}
