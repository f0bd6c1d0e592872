namespace Zuvivi.Worlds;

/// <summary>Shows a locked chest's new picture in place of the old one.</summary>
public sealed class LockedChestTestGraphicSwap : Component
{
    [SharesLife]
    private SpriteRenderer? originalArt;

    [SharesLife]
    private SpriteRenderer? newArt;
    private int m_updatedFrames;

    public void Init()
    {
        originalArt = Object.Parent?.Get<SpriteRenderer>();
        newArt = Object.Get<SpriteRenderer>();
        if (newArt is null)
            GuiManager.ErrorMessage(
                $"Could not get new chest art! We need it set, as this is the new default as of 5/15/2018! chest: {Object.Parent?.Name}"
            );
        SetChestGraphic();
    }

    public void SetChestGraphic()
    {
        if (originalArt is not null)
            originalArt.Enabled = false;
        if (newArt is not null)
            newArt.Enabled = true;
    }

    protected override void OnStarted() => Init();

    // Others still set up the chest in its first frames.
    protected override void OnFrame()
    {
        SetChestGraphic();
        if (++m_updatedFrames >= 2)
            Enabled = false;
    }
}
