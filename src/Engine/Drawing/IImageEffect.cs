namespace Zuvivi.Engine;

/// <summary>A post-processing effect on a camera's object. While one is active, the camera renders to a texture first.</summary>
public interface IImageEffect
{
    /// <param name="source">The picture as drawn.</param>
    /// <param name="destination">The destination; null for the screen.</param>
    void OnImagePostProcess(Texture source, Texture? destination);
}
