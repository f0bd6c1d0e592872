namespace Zuvivi.DevTools;

/// <summary>Taps the item that it stands on, once a frame.</summary>
public sealed class DebugAutoTapper : Component
{
    private DrawnObject? m_drawnObject;

    [Authored]
    public bool On { get; set; }

    protected override void OnStarted()
    {
        m_drawnObject = Get<DrawnObject>();
        if (m_drawnObject.Exists())
            return;
        GuiManager.ErrorMessage(
            "The DebugAutoTapper needs to be added to an object that has a DrawnObject component, since it calls into the Tap() method on it."
        );
        Destroy();
    }

    protected override void OnFrame()
    {
        if (On)
            m_drawnObject.OrNone()?.Tapped();
    }
}
