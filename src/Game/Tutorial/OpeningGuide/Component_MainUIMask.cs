using System.Collections;

namespace Zuvivi.Tutorial;

/// <summary>Draws the player to one HUD button: with a shade and an arrow, or with a finger that presses or slides.</summary>
public sealed partial class Component_MainUIMask : Component
{
    private const float FingerBelow = 60;
    private const float FingerStartBelow = 180;
    private const float Tilt = 30;

    private SceneObject? forceUIComponent;
    private ControlCopy? buttonCopy;

    [Authored]
    private SceneObject MaskTF { get; set; } = null!;

    [Authored]
    private SceneObject FingerTF { get; set; } = null!;

    [Authored]
    private SceneObject arrowTF { get; set; } = null!;

    [Authored]
    public float fingerTime { get; set; } = 0.5f;

    [Authored]
    public float waiterTime { get; set; } = 0.5f;

    [Authored]
    public int fingerTouchTimes { get; set; } = 2;

    [Authored]
    public float moveTime { get; set; } = 1;

    public int PlayTimes { get; private set; }
    public bool TimesEnd => PlayTimes > 2;
    public bool IsTouchMask { get; private set; }

    /// <summary>The one of the main panel, made on first use.</summary>
    public static Component_MainUIMask Of(UIPanel_MainPanel panel)
    {
        if (panel.Object.GetBelow<Component_MainUIMask>(includeInactive: true) is { } known)
            return known;
        var made = Resources.Load<SceneObject>("Guide_MainUIMask")!.Copy(panel.Object);
        made.SetLayerOfTree(panel.Object.Layer);
        return made.Get<Component_MainUIMask>()!;
    }

    public void SetForceUIWithArrow(SceneObject control)
    {
        Begin(control, withShade: true);
        buttonCopy = new ControlCopy(control, Object);
        buttonCopy.SetClick(Event_TouchHomeAreaButton, anywhere: false);
        arrowTF.Position = control.Position;
    }

    public void SetMoveTwoTarget(Vector3 start, Vector3 end)
    {
        Begin(null, withShade: false);
        StartRoutine(SlideAgainAndAgain(start, end));
    }

    public void Hide() => SetActive(false);

    /// <summary>Notes whether the pointer is on the control.</summary>
    [Authored]
    public void TouchMask() =>
        IsTouchMask |=
            forceUIComponent.OrNone()?.Get<HitArea>() is { } area
            && area.Contains(Globals.Vec2(UIManager.Instance!.CommonUI_Camera!.ScreenToWorld(Input.Pointer)));

    public void Event_TouchHomeAreaButton()
    {
        IsTouchMask = true;
        if (!Game.InHomeCampArea)
            return;
        Hide();
        LevelManager.Instance?.ShowLevelPanel(ShowUIType.AddFirst);
    }

    private void Begin(SceneObject? control, bool withShade)
    {
        SetActive(true);
        StopAllRoutines();
        buttonCopy?.Holder.DestroyNow();
        (forceUIComponent, PlayTimes, IsTouchMask) = (control, 0, false);
        MaskTF.SetActive(withShade);
        arrowTF.SetActive(withShade);
        FingerTF.SetActive(false);
    }

    private IEnumerator Press(SceneObject control)
    {
        yield return Wait.Seconds(0.5f);
        var unit = Vector3.UnitY * UIManager.Instance!.RootScaleY;
        for (; ; PlayTimes++)
        {
            yield return Slide(control.Position - FingerStartBelow * unit, control.Position - FingerBelow * unit, waiterTime);
            for (int press = 0; press < fingerTouchTimes; press++)
            {
                yield return Over(fingerTime, part => FingerTF.LocalAngles = new Vector3(float.Lerp(Tilt, -Tilt, part), 0, 0));
                if (Globals.CreateFromTemplate("ParticleRoot_GuideTouchAction", Object) is { } ring)
                {
                    ring.Position = FingerTF.Position + 50 * unit;
                    ring.SetLayerOfTree(Object.Layer);
                }
                yield return Wait.Seconds(fingerTime);
            }
        }
    }

    private IEnumerator SlideAgainAndAgain(Vector3 start, Vector3 end)
    {
        for (; ; PlayTimes++)
            yield return Slide(start, end, moveTime);
    }

    private IEnumerator Slide(Vector3 start, Vector3 end, float seconds)
    {
        FingerTF.SetActive(true);
        FingerTF.LocalAngles = Vector3.Zero;
        return Over(seconds, part => FingerTF.Position = Vector3.Lerp(start, end, part));
    }

    private static IEnumerator Over(float seconds, Action<float> show)
    {
        for (float time = 0; time < seconds; time += Session.Clock.FrameTime)
        {
            show(time / seconds);
            yield return null;
        }
        show(1);
    }
}
