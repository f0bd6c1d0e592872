namespace Zuvivi.Hud;

// An item that the player has just discovered flies to the collection book.
public sealed partial class UIPanel_MainPanel
{
    private const float ShownSeconds = 6;
    private const float FlightSeconds = 2;
    private const float SmallInTheEnd = 0.2f;

    private readonly List<Motion> discoveryMotions = [];
    private Routine? nextDiscoveryStep;

    [Authored]
    public HUD_Button_Discovery? DiscoveryHudButton { get; set; }

    [Authored]
    public SceneObject? discoveryRed { get; set; }

    [Authored]
    public SceneObject? discoveryIcon { get; set; }

    /// <summary>Where the icon rests.</summary>
    [Authored]
    public SceneObject? discoveryIconStartPosition { get; set; }

    [Authored]
    public Component_DrawnObjectIcon? m_drawnIcon_Target { get; set; }

    public void RefreshDiscoveryRed() => DiscoveryHudButton.OrNone()?.RefreshRed(discoveryRed);

    public void SetDicoveryIcon(string templateName)
    {
        if (
            DiscoveryHudButton.OrNone() is not { Object.ActiveInHierarchy: true }
            || HudButtons.Find("Btn_Discovery").IsLessonPending
            || m_drawnIcon_Target.OrNone() is not { } target
        )
            return;
        // The next discovery takes the place of one that still shows.
        nextDiscoveryStep?.Stop();
        RestDiscoveryIcon();
        discoveryIcon.TrySetActive(true);
        DrawnObject.CreateIcon_ForUI(templateName, target, anchorToBottomOfBounds: false);
        nextDiscoveryStep = DelayInvoke.DelayDo(DiscoveryMove, ShownSeconds);
    }

    public void DiscoveryMove()
    {
        if (!this.Exists() || discoveryIcon.OrNone() is not { } icon || DiscoveryHudButton.OrNone() is not { } button)
            return;
        discoveryMotions.Add(Motion.MoveTo(icon, button.Object.Position, FlightSeconds));
        discoveryMotions.Add(Motion.ScaleTo(icon, new Vector3(SmallInTheEnd), FlightSeconds));
        nextDiscoveryStep = DelayInvoke.DelayDo(TweenEndFunction, FlightSeconds + 0.02f);
    }

    public void TweenEndFunction()
    {
        if (!this.Exists())
            return;
        m_drawnIcon_Target.OrNone()?.DestroyDrawnObject();
        RestDiscoveryIcon();
        discoveryIcon.TrySetActive(false);
    }

    private void RestDiscoveryIcon()
    {
        discoveryMotions.ForEach(static motion => motion.Kill());
        discoveryMotions.Clear();
        if (discoveryIcon.OrNone() is not { } icon)
            return;
        icon.LocalScale = Vector3.One;
        if (discoveryIconStartPosition.OrNone() is { } rest)
            icon.Position = rest.Position;
    }
}
