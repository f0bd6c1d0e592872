/*
 * Takes a camera's picture, blurs it at reduced size and shows it in the picture widget on the
 * same object. SetBlurValue and Sample call Generate, which has RenderImage blur a borrowed sharp
 * picture into mRT. mRT is itself borrowed from the Stage and held between calls, until Release
 * gives it back on a change of screen size or on destruction.
 */
namespace Zuvivi.Presentation;

/// <summary>Shows a blurred snapshot of a camera's view, as a background for panels.</summary>
public sealed class BlurTextureMaker : Component
{
    private PictureWidget? mTexture;
    private Material? m_Material;
    private Texture? mRT;

    [Authored]
    public Camera? camera { get; set; }

    [Authored]
    public int DownSampleNum { get; set; } = 2;

    [Authored]
    public int BlurIterations { get; set; } = 3;

    public void SetBlurValue(bool on)
    {
        Enabled = on;
        (DownSampleNum, BlurIterations) = on ? (1, 4) : (0, 0);
        if (mTexture.OrNone() is not { } picture)
            return;
        picture.Enabled = on;
        picture.Texture = on ? Generate() : null;
    }

    public void Sample()
    {
        // Makes RenderImage build a new material for this picture instead of using the kept one.
        m_Material = null;
        if (mTexture.OrNone() is { } picture)
            picture.Texture = Generate();
    }

    /// <summary>Takes the picture anew.</summary>
    public Texture? Generate()
    {
        // Without a camera the last picture stays in use; it is null if none was taken.
        if (camera.OrNone() is not { } seen)
            return mRT;
        var sharp = Stage.BorrowTexture(Screen.Width, Screen.Height);
        seen.RenderNow(sharp);
        // Release also clears the field, so the next line borrows a texture of the new size.
        if (mRT is not null && (mRT.Width != Screen.Width || mRT.Height != Screen.Height))
            Release();
        mRT ??= Stage.BorrowTexture(Screen.Width, Screen.Height);
        RenderImage(sharp, mRT);
        Stage.ReturnTexture(sharp);
        return mRT;
    }

    public void RenderImage(Texture source, Texture destination)
    {
        m_Material ??= new Material("Blur", ShaderKind.Blur);
        int width = Math.Max(source.Width >> DownSampleNum, 1);
        int height = Math.Max(source.Height >> DownSampleNum, 1);
        var now = Stage.BorrowTexture(width, height);
        Stage.Copy(source, now, m_Material, 0);
        for (int i = 0; i < BlurIterations; i++)
        {
            var next = Stage.BorrowTexture(width, height);
            // Passes 1 and 2 take turns: three rounds run 1, 2, 1. next is borrowed before now
            // goes back, so a round doesn't read and write the same texture.
            Stage.Copy(now, next, m_Material, 1 + i % 2);
            Stage.ReturnTexture(now);
            now = next;
        }
        Stage.Copy(now, destination);
        Stage.ReturnTexture(now);
    }

    protected override void OnCreated() => mTexture = Get<PictureWidget>();

    protected override void OnDestroyed() => Release();

    private void Release()
    {
        if (mRT is not null)
            Stage.ReturnTexture(mRT);
        mRT = null;
    }
}
