/*
 * Runs the press that turns an item into an orb. The constructor hangs a progress bar and
 * particles on the item, and Step fills the bar for as long as the mover still names this item as
 * the one pressed. Letting go returns the item to Idle; a full timer replaces it with a selected
 * orb. End takes the bar and particles away.
 */
namespace Zuvivi.Items;

/// <summary>An item is wrapped into a loot orb, for as long as it is pressed.</summary>
public sealed class LootExchange
{
    private const float Seconds = 2.5f;
    private const int BarWidth = 300;
    private static readonly Vector3 inFront = new(0, 0, -0.5f);

    private readonly DrawnObject item;
    private readonly Component_ProgressMeter? meter;
    private readonly SceneObject? particles;
    private readonly Timer timer = new(Seconds);

    public LootExchange(DrawnObject item)
    {
        this.item = item;
        meter = item.AttachProgressBar("WorldUI_Slider_Exchange");
        if (meter?.ProgressBarSlider?.Get<Widget>() is { } bar)
            bar.Size = bar.Size with { X = BarWidth };
        particles = Globals.CreateFromTemplateAt("ParticleRoot_Exchange", item.Position3D + inFront);
        particles?.SetParent(item.m_root);
    }

    public void Step()
    {
        if (MasterObjectMover.Instance.m_downExhangeLootObject != item)
        {
            item.SetMatchState(MatchStateID.Idle);
            return;
        }
        // The bar only displays the timer, so the exchange also completes without one.
        if (meter.OrNone()?.ProgressBarSlider is { } bar)
            bar.Value = timer.PercentElapsed;
        timer.Update(Session.Clock.FrameTime);
        if (!timer.Done)
            return;
        // The orb is made from the item, so this must come before the item is destroyed.
        if (LootOrb.CreateFromInstance(item) is { } orb)
            MasterObjectMover.Instance.TrySelectObject(orb);
        item.DestroySilently();
    }

    public void End()
    {
        item.DetachProgressBar();
        particles.OrNone()?.Destroy();
    }
}
