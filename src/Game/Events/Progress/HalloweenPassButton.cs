/*
 * Shows whether a pass is open, bought or still locked, along with the first prize of its packs.
 * Show takes its state from HalloweenPassPackManager on each call and keeps none, so it has to be
 * called again after a purchase or a new level.
 */
namespace Zuvivi.Events;

/// <summary>One of the four pass packs on the Halloween ladder.</summary>
public sealed class HalloweenPassButton : Component
{
    [Names(ContentKind.Term)]
    private const string LevelNeeded = "Script/Event_Halloween_Pack_0";
    private const float ShakeStrength = 11;

    [Authored]
    public SceneObject Btn { get; private set; } = null!;

    [Authored]
    private SceneObject light { get; set; } = null!;

    [Authored]
    private SceneObject dark { get; set; } = null!;

    [Authored]
    private SceneObject check { get; set; } = null!;

    [Authored]
    private KitIcon prize { get; set; } = null!;

    [Authored]
    private SceneObject tip { get; set; } = null!;

    [Authored]
    private Label tipLabel { get; set; } = null!;

    public void Show(string eventName, int pass)
    {
        bool isBought = HalloweenPassPackManager.IsBought(eventName, pass);
        bool isOpen = HalloweenPassPackManager.IsOpen(eventName, pass);
        light.SetActive(isOpen);
        dark.SetActive(!isOpen);
        check.SetActive(isBought);
        // The hint about missing levels is only for a pass that is neither open nor bought.
        tip.SetActive(!isBought && !isOpen);
        tipLabel.Text = string.Format(
            null,
            LocalizedText.Get(LevelNeeded),
            HalloweenPassPackManager.LevelsNeeded(pass).ToThousandthString()
        );
        // Only the first item of the first pack counts. An empty list, a pack without items or an
        // item without an ID falls back to the gift picture.
        if (HalloweenPassPackManager.PacksOf(eventName, pass) is [{ BundleItems: [{ BundleItemID: { } item }, ..] }, ..])
            prize.ShowReward(item);
        else
            prize.ShowPicture("icon_gift");
    }

    /// <summary>Ten shakes in a second, fading out.</summary>
    public void Shake() =>
        Motion
            .Value(0, 1, 1, part =>
            {
                // The button can be destroyed while the motion runs. At part 0.05 the sideways
                // sine is 1 and the strength 11 × 0.95, so it sits 10.45 to the side; at part 1
                // the strength is 0 and it ends at its zero position.
                if (Btn.Exists())
                    Btn.LocalPosition =
                        new Vector3(MathF.Sin(part * 10 * MathF.PI), MathF.Sin(part * 7 * MathF.PI) / 2, 0) * (ShakeStrength * (1 - part));
            })
            .SetEase(EaseKind.Linear);
}
