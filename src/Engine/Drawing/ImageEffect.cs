namespace Zuvivi.Engine;

/// <summary>A camera's finished picture on its way to the screen.</summary>
public sealed class ImageEffect
{
    /// <summary>The picture as drawn.</summary>
    public Texture Source { get; internal set; } = null!;

    /// <summary>True once someone has passed the picture on; otherwise it goes to the screen as it is.</summary>
    public bool IsDone { get; private set; }

    internal Texture? Destination { get; set; }

    /// <summary>Draws the picture to where it belongs, through a material.</summary>
    public void Finish(Texture from, Material material)
    {
        Stage.Copy(from, Destination, material);
        IsDone = true;
    }

    /// <summary>Draws a picture into another through a material.</summary>
    public static void Copy(Texture from, Texture to, Material material) => Stage.Copy(from, to, material);

    internal void Begin(Texture source, Texture? destination)
    {
        Source = source;
        Destination = destination;
        IsDone = false;
    }
}
