namespace Zuvivi.Tutorial;

/// <summary>Slides the HUD's button groups off the screen and back.</summary>
public sealed class Component_MainIconMove : Singleton<Component_MainIconMove>
{
    private const float Way = 540;

    private static readonly (string Group, Vector2 Out)[] groups =
    [
        ("Top", Vector2.UnitY),
        ("TopRight", Vector2.UnitY),
        ("LeftPip", -Vector2.UnitX),
        ("Bottom", -Vector2.UnitY),
        ("RightPip", Vector2.UnitX),
    ];

    private readonly Timer moveTimer = new(1);
    private readonly List<(Widget Group, Vector3 Home, AnchorEdges Anchors, Vector2 Out)> defaultButtonPosition = [];
    private float moveStartVect;
    private float moveTarget;
    private bool isMoving;

    /// <summary>The one on the main panel, added on first use.</summary>
    public static Component_MainIconMove? OfHud => CommonUISystem.Instance?.mainPanel.OrNone()?.Object.GetOrAdd<Component_MainIconMove>();

    /// <summary>0 at home, 1 off the screen.</summary>
    public float moveCurrentVect { get; private set; }

    public void SetMoveOut() => MoveTo(1);

    public void SetDefault() => MoveTo(0);

    /// <summary>Puts everything back at once.</summary>
    public void OnEndMoveAction()
    {
        Place(0);
        foreach (var (group, _, anchors, _) in defaultButtonPosition)
            group.AnchoredEdges = anchors;
        defaultButtonPosition.Clear();
        isMoving = false;
    }

    protected override void OnFrame()
    {
        if (!isMoving)
            return;
        moveTimer.Update(Session.Clock.FrameTime, clamp: true);
        Place(float.Lerp(moveStartVect, moveTarget, moveTimer.PercentElapsed));
        isMoving = moveTimer.Going;
        if (!isMoving && moveTarget == 0)
            OnEndMoveAction();
    }

    private void MoveTo(float target)
    {
        // Anchors would pull the groups back, so they rest while the groups are away.
        if (defaultButtonPosition.Count == 0)
            foreach (var (name, way) in groups)
            {
                var group = Object.FindChild(name)!.Get<Widget>()!;
                defaultButtonPosition.Add((group, group.LocalPosition, group.AnchoredEdges, way));
                group.Anchors.Clear();
            }
        (moveStartVect, moveTarget, isMoving) = (moveCurrentVect, target, true);
        moveTimer.Reset();
    }

    private void Place(float progress)
    {
        moveCurrentVect = progress;
        foreach (var (group, rest, _, way) in defaultButtonPosition)
            group.LocalPosition = rest + new Vector3(way * Way * progress, 0);
    }
}
