namespace Zuvivi.Presentation;

/// <summary>Blurs what its camera shows.</summary>
public sealed class GaussianBlurEffect : Component, IImageEffect
{
    private Material? material;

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
}
