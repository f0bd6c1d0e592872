namespace Zuvivi.Worlds;

/// <summary>The marker over a keyhole: it shines when its land lives.</summary>
public sealed class Component_KeyIndicator : Component
{
    [Authored]
    public Color aliveColor = Color.White;

    [Authored]
    public Color deadColor = Color.FromBytes(110, 110, 110);

    [Authored]
    public SpriteRenderer? spriteRenderer;

    [Authored]
    public SceneObject? particleSystem;

    [Authored]
    public SceneObject? pendingUnlockParticles;

    public void MakeDead() => Show(deadColor, false);

    public void MakeAlive() => Show(aliveColor, true);

    public void ValidUnlockPending() => pendingUnlockParticles.TrySetActive(true);

    public void ValidUnlockPending_Ended() => pendingUnlockParticles.TrySetActive(false);

    public void ShowInfoPopup()
    {
        if (Board.InWorldUIRoot is not { } root || Globals.CreateFromTemplate("WorldUI_KeyObject_Popup", root) is not { } popup)
            return;
        popup.LocalScale = Component_ProgressMeter.k_UItoWorldProgressMeterScale;
        popup.Position = Position;
        if (popup.Get<FloatingTips>()?.UiLabel.OrNone() is { } label)
            label.Text = LocalizedText.Get("Script/Unlockcloud_Content");
    }

    private void Show(Color color, bool isAlive)
    {
        if (spriteRenderer.Exists())
            spriteRenderer.Color = color;
        particleSystem.TrySetActive(isAlive);
    }
}
