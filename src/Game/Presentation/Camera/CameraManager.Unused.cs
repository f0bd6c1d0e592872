using static Zuvivi.Presentation.CameraStateID;

namespace Zuvivi.Presentation;

// The game itself doesn't call these.
public sealed partial class CameraManager
{
    /// <summary>Keeps all that is seen inside the box.</summary>
    public void StayInBounds_ByOutline()
    {
        if (m_camera.OrNone()?.View is not { } view)
            return;
        var at = Position2D;
        if (view.X < bounds.Min.X)
            at.X = bounds.Min.X + view.Width * 0.5f;
        if (view.Right > bounds.Max.X)
            at.X = bounds.Max.X - view.Width * 0.5f;
        if (view.Y < bounds.Min.Y)
            at.Y = bounds.Min.Y + view.Height * 0.5f;
        if (view.Top > bounds.Max.Y)
            at.Y = bounds.Max.Y - view.Height * 0.5f;
        MoveTo(at);
    }

    /// <summary>The world's camera shows widgets too, those that stand among the items.</summary>
    public static Camera? UI_SceneCamera => Camera;

    public CameraStateID CurrentState => State;

    public bool IsUserInputState => State is PreDragBuffer or Drag or DragResidual;
}
