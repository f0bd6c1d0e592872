namespace Zuvivi.Presentation;

/// <summary>Blurs what its camera shows. All of them blur alike, whichever was told.</summary>
public sealed class GaussianBlurEffect : Component, IImageEffect
{
    private Material? material;

    private static State My => Session.Of<State>();

    /// <summary>Each side of the picture is halved so many times first.</summary>
    public static int DownSampleNum { get => My.DownSampleNum; set => My.DownSampleNum = value; }

    public static float BlurSpreadSize { get => My.BlurSpreadSize; set => My.BlurSpreadSize = value; }

    public static int BlurIterations { get => My.BlurIterations; set => My.BlurIterations = value; }

    /// <summary>Switches it with the values that panels need: the whole picture, softly.</summary>
    public void SetBlurValue(bool on)
    {
        (DownSampleNum, BlurSpreadSize, BlurIterations) = on ? (0, 5f, 4) : (0, 0f, 0);
        Enabled = on;
    }

    public void OnImagePostProcess(Texture source, Texture? destination)
    {
        material ??= new Material("Blur", ShaderKind.Blur);
        float part = 1f / (1 << DownSampleNum);
        int width = Math.Max(source.Width >> DownSampleNum, 1), height = Math.Max(source.Height >> DownSampleNum, 1);
        material.SetFloat("_DownSampleValue", part * BlurSpreadSize);
        var (now, next) = (Stage.BorrowTexture(width, height), Stage.BorrowTexture(width, height));
        Stage.Copy(source, now, material, 0);
        for (int i = 0; i < BlurIterations; i++)
        {
            material.SetFloat("_DownSampleValue", part * BlurSpreadSize + i);
            Stage.Copy(now, next, material, 1);
            Stage.Copy(next, now, material, 2);
        }
        Stage.Copy(now, destination);
        Stage.ReturnTexture(now);
        Stage.ReturnTexture(next);
    }

    private sealed class State
    {
        public int DownSampleNum = 2;
        public float BlurSpreadSize = 3;
        public int BlurIterations = 3;
    }
}
