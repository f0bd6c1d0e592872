using static Zuvivi.Items.MatchStateID;

namespace Zuvivi.Items;

/// <summary>
/// An item's way through the air: to its block, to a point off the grid, or to its counter. It moves the item; what happens on a block is
/// <see cref="DrawnObject.SwoopToCell_ForceComplete"/>. The loot of a chest is on the board from the click on, so that nothing gets lost, but
/// sets out only when the chest has shaken.
/// </summary>
public sealed class Flight(DrawnObject item)
{
    private const float SwoopShare = 0.125f;
    private const float SlowStep = 0.2f;
    private const float Arrival = 0.01f;
    private const float SixtyASecond = 60;
    private const float ThingSpeed = 27;
    private const float CounterSpeed = 1.5f;
    private const float Leap = 1.5f;
    private const float BeforeLeap = 0.1f;
    private const float LeapSeconds = 0.5f;

    private static readonly Vector3 unseen = new(0.001f, 0.001f, 1);

    private SceneObject? counter;
    private SceneObject? thing;
    private bool isSlow;
    private bool isByHand;
    private float setsOutIn;

    /// <summary>The point off the grid that it flies to.</summary>
    public Vector2 Target { get; private set; }

    /// <summary>What happens when it reaches its counter.</summary>
    public Action? Arrived { get; private set; }

    /// <summary>It is still in the chest that the player has just opened.</summary>
    public bool IsInside => setsOutIn > 0;

    /// <summary>A score jumps out of a place, rests for a moment, and flies to its counter.</summary>
    public static void SendScore(Vector3 from, string templateName, SceneObject? icon)
    {
        if (DrawnObject.Create(templateName) is not { } item)
            return;
        item.SetRootPosition(from);
        item.m_root.LocalScale = Vector3.One;
        var target = new Vector2(from.X + Away(), from.Y + Away());
        DelayInvoke.DelayDo(
            () =>
            {
                if (item.Exists())
                    Tween.MoveTo_Root(item, "ScoreLeap", LeapSeconds, target.X, target.Y);
            },
            BeforeLeap
        );
        DelayInvoke.DelayDo(
            () =>
            {
                if (!item.Exists())
                    return;
                if (Game.InAHomeArea)
                    item.Flight.ToCounterAfter(
                        LeapSeconds,
                        icon.OrNone() is { ActiveInHierarchy: true } shown ? shown : CommonUISystem.StoneBarIcon
                    );
                else if (Game.InAnEventArea)
                    item.Flight.ToCounterAfter(LeapSeconds, CommonUISystem.ExitEventButton);
            },
            BeforeLeap + LeapSeconds
        );

        static float Away() => Globals.Random(-Leap, Leap) is var way && way < 0 ? way - 0.5f : way + 0.5f;
    }

    /// <summary>Makes the next flight slow.</summary>
    public void SlowDown() => isSlow = true;

    /// <summary>Flies to a point off the grid.</summary>
    /// <param name="isByHand">The player sends it, so it merges or goes to work there.</param>
    public void To(Vector2 point, bool showArrow = false, bool isByHand = false)
    {
        item.SetMatchState(SwoopingToOffGridLocation);
        (Target, this.isByHand) = (point, isByHand);
        if (showArrow)
            item.Marks.PointAt(point);
    }

    /// <summary>Flies to a counter of the interface. Only what is free may go, and any picture.</summary>
    /// <param name="arrived">What happens there. It also ends the item; without it, the item just dies.</param>
    public void ToCounter(SceneObject? counter, Action? arrived)
    {
        if (item.IsTaken && !item.IsIcon)
            return;
        (this.counter, Arrived) = (counter, arrived);
        item.SetMatchState(FlyingToUI);
    }

    /// <summary>Flies to a thing in the world, and dies there.</summary>
    public void ToThing(SceneObject? thing, Action? arrived)
    {
        if (item.IsTaken)
            return;
        (this.thing, Arrived) = (thing, arrived);
        item.SetMatchState(FlyingToWorld);
    }

    public void ToCounterAfter(float seconds, SceneObject? counter) =>
        DelayInvoke.DelayDo(
            () =>
            {
                if (!item.Exists())
                    return;
                Flasher.FlashWhite(item);
                ToCounter(counter, () => item.DestroyDrawnObject(DeathReasonID.ReachedTarget));
            },
            seconds
        );

    /// <summary>A thing that flies to its place sets out later, and isn't seen before.</summary>
    public void SetOutAfter(float seconds)
    {
        if (item.MatchState is not (SwoopingToCell or SwoopingToOffGridLocation))
            return;
        // It is measured at its full size.
        item.MainInitialization();
        setsOutIn = seconds;
        item.m_root.LocalScale = unseen;
    }

    /// <summary>A frame in the chest.</summary>
    /// <returns>False when it isn't inside, or comes out now.</returns>
    public bool Wait()
    {
        if (!IsInside)
            return false;
        setsOutIn -= Session.Clock.FrameTime;
        if (IsInside)
            return true;
        item.m_root.LocalScale = Vector3.One;
        ObjectAnim.PlayNewObjectAppear(item);
        ObjectAnim.PlayTossed(item, item.m_targetMetaCell?.Center ?? Target);
        return false;
    }

    /// <summary>A frame in the air.</summary>
    public void Step()
    {
        switch (item.MatchState)
        {
            case SwoopingToCell:
                StepToBlock();
                break;
            case SwoopingToOffGridLocation:
                StepToPoint();
                break;
            case FlyingToUI:
                StepToCounter();
                break;
            case FlyingToWorld:
                StepToThing();
                break;
        }
    }

    private void StepToBlock()
    {
        if (item.m_targetMetaCell is not { } block)
        {
            // Caught from the wind and let go where there is no place for it, it would hang in the air for good.
            if (item.m_metaCell is null && item.Object.Get<Component_WindCarried>() is not null)
                item.SetMatchState(MatchStateID.Idle);
            else
                ObjectAnim.PlayHitBoundary(item);
        }
        else if (Swoop(block.Center))
        {
            item.SwoopToCell_ForceComplete();
            isSlow = false;
        }
    }

    private void StepToPoint()
    {
        if (!Swoop(Target))
            return;
        item.SetRootPosition(Target);
        item.Marks.StopPointing();
        item.SetMatchState(MatchStateID.Idle);
        if (isByHand)
        {
            item.CheckForMatchPartners_OffGrid();
            item.TryActivateMatch();
            item.CheckForDropOnMonsterActionTarget(showFeedbackText: true);
        }
        isByHand = isSlow = false;
    }

    private void StepToCounter()
    {
        if (
            !Fly(
                counter.Exists() ? Globals.Vec2(GuiManager.GetWorldPositionOfGUI(counter)) : item.Position2D,
                CounterSpeed * CameraManager.ScreenWidthHeightFactorInWorldCoords
            )
        )
            return;
        if (Arrived is { } arrived)
            arrived();
        else
            item.TrySetToSetToDying(DeathReasonID.ReachedTarget, instakillOverride: true);
    }

    private void StepToThing()
    {
        if (!Fly(Globals.Vec2(thing.OrNone()?.Position ?? item.Position3D), ThingSpeed))
            return;
        Arrived?.Invoke();
        item.TrySetToSetToDying(DeathReasonID.ReachedTarget, instakillOverride: true);
    }

    // Slower towards the end. True when it is there.
    private bool Swoop(Vector2 point)
    {
        var way = point - item.Position2D;
        var step = isSlow ? DrawnObject.Direction(way) * SlowStep : way * Math.Min(SwoopShare * Session.Clock.FrameTime * SixtyASecond, 1);
        item.MoveRootPosition(step);
        return step.Length() + Arrival >= way.Length();
    }

    // Always as fast. True when it is there.
    private bool Fly(Vector2 point, float speed)
    {
        var way = point - item.Position2D;
        var step = DrawnObject.Direction(way) * (speed * Session.Clock.FrameTime);
        if (way.Length() <= step.Length())
            return true;
        item.MoveRootPosition(step);
        return false;
    }
}
