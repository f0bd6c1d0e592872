namespace Zuvivi.Engine;

/// <summary>
/// A component beside a camera that passes the camera's finished picture on. While an active one is there, the picture
/// goes to a texture first.
/// </summary>
public interface IImageEffect
{
    /// <param name="source">The picture as drawn.</param>
    /// <param name="destination">Where it belongs; none for the screen.</param>
    void OnImagePostProcess(Texture source, Texture? destination);
}
