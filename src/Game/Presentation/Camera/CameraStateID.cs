namespace Zuvivi.Presentation;

/// <summary>What moves the camera. The states from <see cref="GlideToFollowTarget"/> on are scripted, the others are player input.</summary>
public enum CameraStateID
{
    Idle = 0,
    PreDragBuffer = 1,
    Drag = 2,
    DragResidual = 3,
    GlideToFollowTarget = 4,
    Follow = 5,
    JumpToObject = 6,
    JumpToPosition = 7,
    GlideToPosition = 8,
}
