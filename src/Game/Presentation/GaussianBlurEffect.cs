namespace Zuvivi.Presentation;

/// <summary>Blurs what its camera shows.</summary>
public sealed class GaussianBlurEffect : Component, IImageEffect
{
    /// <summary>Each side of the picture is halved so many times first.</summary>
    [Authored] public int DownSampleNum { get; set; } = 2;

    [Authored] public float BlurSpreadSize { get; set; } = 3;

    [Authored] public int BlurIterations { get; set; } = 3;

    /// <summary>Switches it with the values that panels need: the whole picture, softly.</summary>
    public void SetBlurValue(bool on)
    {
        (DownSampleNum, BlurSpreadSize, BlurIterations) = on ? (0, 5f, 4) : (0, 0f, 0);
        Enabled = on;
    }

    public void OnImagePostProcess(Texture source, Texture? destination) =>
        Stage.Blur(source, destination, BlurSpreadSize, BlurIterations, 1 << DownSampleNum);
}
