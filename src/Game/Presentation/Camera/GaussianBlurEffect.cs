namespace Zuvivi.Presentation;

/// <summary>Blurs what its camera shows. The settings are shared by all instances.</summary>
public sealed class GaussianBlurEffect : Component, IImageEffect
{
    private static State My => Session.Of<State>();

    /// <summary>Each side of the picture is halved so many times first.</summary>
    public static int DownSampleNum
    {
        get => My.DownSampleNum;
        set => My.DownSampleNum = value;
    }

    public static float BlurSpreadSize
    {
        get => My.BlurSpreadSize;
        set => My.BlurSpreadSize = value;
    }

    public static int BlurIterations
    {
        get => My.BlurIterations;
        set => My.BlurIterations = value;
    }

    /// <summary>Switches it with the values that panels need: the whole picture, softly.</summary>
    public void SetBlurValue(bool on)
    {
        (DownSampleNum, BlurSpreadSize, BlurIterations) = on ? (0, 5f, 4) : (0, 0f, 0);
        Enabled = on;
    }

    public void OnImagePostProcess(Texture source, Texture? destination) =>
        Stage.Blur(source, destination, BlurSpreadSize, BlurIterations, 1 << DownSampleNum);

    private sealed class State
    {
        public int DownSampleNum = 2;
        public float BlurSpreadSize = 3;
        public int BlurIterations = 3;
    }
}
