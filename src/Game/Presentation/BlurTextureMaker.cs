/*
 * Renders the camera's view into a borrowed screen-sized texture, blurs it through smaller ones
 * and leaves the result in mRT for the picture widget. SetBlurValue and Sample go through
 * Generate, which calls RenderImage; that reads DownSampleNum and BlurIterations as they stand, so
 * they must be set first. The component keeps mRT between calls, while borrowed textures go back
 * before the borrowing method ends.
 */
namespace Zuvivi.Presentation;

/// <summary>Shows a still, blurred picture of what a camera sees, as the ground of a panel.</summary>
public sealed class BlurTextureMaker : Component
{
    private PictureWidget? mTexture;
    private Texture? mRT;

    /// <summary>By default the world's.</summary>
    [Authored] public Camera? camera { get; set; }

    [Authored] public int DownSampleNum { get; set; } = 2;

    [Authored] public int BlurIterations { get; set; } = 3;

    public void SetBlurValue(bool on)
    {
        Enabled = on;
        (DownSampleNum, BlurIterations) = on ? (1, 4) : (0, 0);
        if (!mTexture.Exists())
            return;
        mTexture.Texture = on ? Generate() : null;
        mTexture.Enabled = on;
    }

    /// <summary>Takes the picture anew and shows it.</summary>
    [Authored]
    public void Sample()
    {
        if (mTexture.Exists())
            mTexture.Texture = Generate();
    }

    /// <summary>
    /// Hands out mRT itself, not a copy: the next call draws over it, or disposes it if the
    /// screen's size has changed. Null without a camera.
    /// </summary>
    public Texture? Generate()
    {
        if ((camera.OrNone() ?? Camera.Main) is not { } eye)
            return null;
        int width = Screen.Width, height = Screen.Height;
        if (mRT is null || mRT.Width != width || mRT.Height != height)
        {
            mRT?.Dispose();
            mRT = Texture.Empty("Blurred view", width, height);
        }
        var sharp = Stage.BorrowTexture(width, height);
        eye.RenderNow(sharp);
        RenderImage(sharp, mRT);
        Stage.ReturnTexture(sharp);
        return mRT;
    }

    protected override void OnCreated() => mTexture = Object.Get<PictureWidget>();

    protected override void OnDestroyed() => mRT?.Dispose();

    private void RenderImage(Texture source, Texture destination)
    {
        var material = new Material("Blur", ShaderKind.Blur);
        // Each step halves both sides: 1920 x 1080 with 2 gives 480 x 270. The floor of 1 keeps a
        // side from reaching zero.
        int width = Math.Max(source.Width >> DownSampleNum, 1), height = Math.Max(source.Height >> DownSampleNum, 1);
        var (now, next) = (Stage.BorrowTexture(width, height), Stage.BorrowTexture(width, height));
        Stage.Copy(source, now, material);
        for (int i = 0; i < BlurIterations; i++)
        {
            material.SetFloat("_DownSampleValue", i + 1);
            // Pass 1 writes to next and pass 2 back to now, so now holds the result even after
            // zero rounds.
            Stage.Copy(now, next, material, 1);
            Stage.Copy(next, now, material, 2);
        }
        Stage.Copy(now, destination);
        Stage.ReturnTexture(now);
        Stage.ReturnTexture(next);
    }
}
