namespace Zuvivi.Loot;

/// <summary>The reward ball: it shows the newest rewards and counts all.</summary>
public sealed partial class UI_JellyFishBall : Component
{
    public const float FlightTime = 0.7f;

    private const string IconTemplate = "jellyFishBall/UI_Loot_Root";

    private const float ShownSeconds = FlightTime + 0.6f;
    private const float DockSeconds = 0.35f;
    private const float GrowSeconds = 0.3f;
    private const float DockedScale = 0.5f;
    private const float CornerMargin = 60;

    // Where the icons stand in the ball, by how many there are, and their size.
    private static readonly (float Scale, Vector2[] Places)[] layouts =
    [
        (2, [new(0, 4)]),
        (1.4f, [new(-38, 4), new(38, 4)]),
        (1.2f, [new(0, 36), new(-36, -24), new(36, -24)]),
        (1, [new(-32, 30), new(32, 30), new(-32, -32), new(32, -32)]),
    ];

    private readonly List<string> newestFirst = [];
    private readonly List<Motion> motions = [];
    private float shownLeft;
    private float docked;

    /// <summary>The body, which bobs.</summary>
    [Authored]
    public Widget container { get; private set; } = null!;

    /// <summary>Carries the body between the ball's place and the screen's corner.</summary>
    [Authored]
    private SceneObject dock { get; set; } = null!;

    /// <summary>Where icons land.</summary>
    [Authored]
    private SceneObject animTargetTrans { get; set; } = null!;

    [Authored]
    private List<UI_Loot_Root> orbRoot { get; set; } = null!;

    [Authored]
    private Label number { get; set; } = null!;

    public int currentIconNum { get; private set; }

    /// <summary>While a panel is open, the ball waits small in the upper left corner between grants, where it covers no text.</summary>
    public bool DocksBesidePanels { get; set; }

    /// <summary>It has nothing to do with the panels that open over it, and is gone while one does.</summary>
    public bool HidesBesidePanels { get; set; }

    /// <summary>What the slots show.</summary>
    public IReadOnlyList<string> Shown => newestFirst;

    /// <param name="objectPos">Where the icons start; zero for the middle of the HUD.</param>
    /// <param name="withoutFlight">They appear in their slots at once.</param>
    public void AddObjectIntoBall(List<string> names, Vector3 objectPos, bool withoutFlight = false)
    {
        if (objectPos.LengthSquared() < 1e-10f)
            objectPos = Object.Parent!.Position;
        // The icons of one grant fly on top of each other, and only so many find a slot.
        foreach (string name in names.TakeLast(orbRoot.Count))
        {
            if (withoutFlight)
                Take(name);
            else
                FlyIn(name, objectPos);
        }
        currentIconNum += names.Count;
        shownLeft = ShownSeconds;
        number.Text = FormattableString.Invariant($"x{currentIconNum}");
    }

    public void SendAllReward(Vector3 target) =>
        motions.Add(
            new Timeline()
                .Append(Motion.ScaleTo(Object, new Vector3(0.6f, 0.6f, 1), 0.5f).SetEase(EaseKind.Linear))
                .Insert(0, Motion.MoveTo(Object, target, FlightTime).SetEase(EaseKind.BackIn))
        );

    public void ResetPosition(Vector3 offset) => Object.LocalPosition = offset;

    public void PlayAnim() =>
        motions.Add(
            Motion
                .LocalMoveY(container.Object, container.Object.LocalPosition.Y + 10, 1)
                .SetEase(EaseKind.Linear)
                .SetLoops(-1, MotionLoop.Yoyo)
        );

    protected override void OnStarted()
    {
        PlayAnim();
        docked = HidesBesidePanels && UIManager.HasUI ? 1 : 0;
        container.Object.LocalScale = new Vector3(0, 0, 1);
        motions.Add(Motion.ScaleTo(container.Object, Vector3.One, GrowSeconds).SetEase(EaseKind.BackOut));
    }

    protected override void OnFrame()
    {
        float seconds = Session.Clock.FrameTime;
        shownLeft -= seconds;
        bool docks = UIManager.HasUI && (HidesBesidePanels || DocksBesidePanels && shownLeft <= 0);
        if (!docks && docked == 0 || Object.GetAbove<UiRoot>() is not { } root)
            return;
        docked = Math.Clamp(docked + (docks ? seconds : -seconds) / DockSeconds, 0, 1);
        float eased = docked * docked * (3 - 2 * docked);
        if (HidesBesidePanels)
        {
            dock.LocalScale = new Vector3(1 - eased, 1 - eased, 1);
            return;
        }
        // The HUD, which holds the ball, is scaled down on a narrow screen.
        float hudScale = Object.GetAbove<ScreenFit>()?.Object.LocalScale.X ?? 1;
        var corner = new Vector3(CornerMargin - root.Width / hudScale / 2, root.Height / hudScale / 2 - CornerMargin, 0);
        float scale = float.Lerp(1, DockedScale, eased);
        dock.LocalPosition = (corner - Object.LocalPosition) * eased;
        dock.LocalScale = new Vector3(scale, scale, 1);
    }

    protected override void OnDestroyed() => motions.ForEach(static motion => motion.Kill());

    private void FlyIn(string name, Vector3 start)
    {
        if (UIPoolManager.Instance?.Spawn(IconTemplate, animTargetTrans) is not { } icon)
            return;
        icon.Get<UI_Loot_Root>()!.SetObjectInfo(name);
        icon.Position = start with { Z = icon.Position.Z };
        motions.RemoveAll(static motion => motion.IsDone);
        motions.Add(
            new Timeline()
                .Append(Motion.ScaleTo(icon, new Vector3(4, 4, 1), 0.4f).SetEase(EaseKind.Linear))
                .Append(Motion.ScaleTo(icon, Vector3.One, 0.3f).SetEase(EaseKind.Linear))
                .Insert(0, Motion.LocalMoveTo(icon, Vector3.Zero, FlightTime).SetEase(EaseKind.BackIn))
                .OnComplete(() =>
                {
                    Take(name);
                    icon.Destroy();
                })
        );
    }

    private void Take(string name)
    {
        newestFirst.Insert(0, name);
        if (newestFirst.Count > orbRoot.Count)
            newestFirst.RemoveAt(orbRoot.Count);
        var (scale, places) = layouts[newestFirst.Count - 1];
        for (int slot = 0; slot < newestFirst.Count; slot++)
        {
            orbRoot[slot].SetObjectInfo(newestFirst[slot]);
            orbRoot[slot].Object.LocalPosition = new Vector3(places[slot], orbRoot[slot].Object.LocalPosition.Z);
            orbRoot[slot].Object.LocalScale = new Vector3(scale, scale, 1);
        }
    }
}
