/*
 * Swaps two renderers, its own and that of the item on the parent object, so that one is enabled
 * while the other is not. SetUp finds both and registers this component with the taps display;
 * without such a display the component reports an error and destroys itself.
 */
namespace Zuvivi.Items;

/// <summary>A second look of an item, which shows while it has taps left.</summary>
public sealed class Component_DoubleSpring : Component
{
    private Renderer? friendRender;
    private Renderer? drawnRender;
    private bool m_initialized;

    [Authored]
    public TapsLeft_Visualizer? otherSpringFriend { get; set; }

    public void ShowDouble() => Show(isDouble: true);

    public void HideDouble() => Show(isDouble: false);

    protected override void OnStarted() => SetUp();

    private void Show(bool isDouble)
    {
        SetUp();
        // Without a renderer of its own nothing changes, so the item isn't hidden with nothing in
        // its place.
        if (friendRender.OrNone() is not { } own)
            return;
        own.Enabled = isDouble;
        if (drawnRender.OrNone() is { } item)
            item.Enabled = !isDouble;
    }

    private void SetUp()
    {
        // Show can come before OnStarted, so both call this and only the first call does the work.
        if (m_initialized)
            return;
        m_initialized = true;
        friendRender = Get<Renderer>();
        drawnRender = Object.Parent?.Get<DrawnObject>()?.Renderer;
        otherSpringFriend = otherSpringFriend.OrNone() ?? Object.Parent?.GetBelow<TapsLeft_Visualizer>(includeInactive: true);
        if (otherSpringFriend is { } row)
        {
            row.SetDoubleFriend(this);
            return;
        }
        GuiManager.ErrorMessage("otherSpringFriend TapsLeft_Visualizer was not existed. It needs to be. Suiciding now.");
        Enabled = false;
        Destroy();
    }
}
