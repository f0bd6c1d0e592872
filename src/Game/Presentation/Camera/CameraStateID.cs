namespace Zuvivi.Presentation;

/// <summary>What moves the camera. From <see cref="GlideToFollowTarget"/> on it is the game, before that the player.</summary>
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
