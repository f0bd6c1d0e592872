using static Zuvivi.Presentation.ObjectMovementStateID;

namespace Zuvivi.Presentation;

// The game itself doesn't call these.
public sealed partial class MasterObjectMover
{
    /// <summary>Two taps on different items swap them.</summary>
    public static bool AllowTapTapToSwapObjects => false;

    /// <summary>A press on another item selects that one at once.</summary>
    public static bool MouseDownOnNewObjectAlwaysSelectsNewObject => true;

    public static bool HasSelectedObjectAndClickOnDifferentObject() =>
        Instance.ActiveObject is { } active && IsHeld && InputManager.ObjectUnderCursor != active;

    /// <summary>A fog area is pressed; letting go in time taps it.</summary>
    public void TouchFogArea(Component_FogArea fogArea)
    {
        DeselectActiveObject(false);
        if (!m_activeFogArea.Exists())
        {
            m_activeFogArea = fogArea;
            fogArea.HightScaleState();
        }
        m_playerRecentlyDraggedOrScaled = false;
        m_originalClickPoint = InputManager.MouseFingerPosition;
        m_tapTimer.Reset();
        State = ObjectSelected_MouseDown;
    }
}
