namespace Zuvivi.Presentation;

/// <summary>The little motions that make items feel alive, each under its own name so that it can be stopped.</summary>
public static partial class ObjectAnim
{
    private const string PotentialMatch = "PotentialMatch_ObjectAnim";
    private const string Appear = "NewObjectAppear_Scale_ObjectAnim";
    private const string Targeted = "ObjectTargettedByEnemy";
    private const string Fired = "BeingFiredProjectile";
    private const float Nearness = 1e-5f;

    private static readonly Vector2 pushLeft = Board.MapGridToWorld(-0.3f, 0), pushRight = Board.MapGridToWorld(0.3f, 0);

    /// <summary>A partner leans towards the place where it would merge, and back, for as long as the hand stays there.</summary>
    public static void PlayPotentialMatch(DrawnObject drawnObject, DrawnObject partner, MetaCell? targetCell)
    {
        Tween.StopBaseAnims(partner);
        partner.RestoreLocalRotation();
        var way = Direction((targetCell?.Center ?? drawnObject.Position2D) - partner.Position2D) * 0.4f;
        Tween.MoveBy(partner, PotentialMatch, 0.5f, way.X, way.Y, TweenLoop.PingPong);
        Tween.ScaleBy(partner, PotentialMatch, 0.5f, 1.15f, TweenLoop.PingPong);
    }

    public static void StopPotentialMatch(DrawnObject partner)
    {
        if (!Tweener.IsRunning(partner.Object, PotentialMatch) && !Tweener.IsRunning(partner.m_localPositionAnimTarget, PotentialMatch))
            return;
        Tweener.Stop(partner.m_localPositionAnimTarget, PotentialMatch);
        Tweener.Stop(partner.Object, PotentialMatch);
        Tween.EaseBackToOriginalPosition(partner);
        Tween.EaseBackToOriginalScale(partner);
    }

    public static void PlayPotentialMatch_OnOwner(DrawnObject owner)
    {
        Tween.DisableBaseAnims(owner);
        owner.RestoreLocalPositionScaleRotation();
    }

    public static void StopPotentialMatch_OnOwner(DrawnObject owner) => Tween.EnableBaseAnims(owner);

    public static void PlayDropFromCarry(DrawnObject drawnObject, Vector2 worldSpaceDestination)
    {
        Tween.MoveTo_Root(drawnObject, "DropFromCarry", 0.5f, worldSpaceDestination.X, worldSpaceDestination.Y);
        PlayDropFromCarry_ScaleUpOnly(drawnObject);
    }

    public static void PlayDropFromCarry_ScaleUpOnly(DrawnObject drawnObject)
    {
        if (Tween.ObjectHasScaleAnimPlaying(drawnObject))
        {
            Tweener.Stop(drawnObject.Object, Appear);
            Tween.EaseBackToOriginalScale(drawnObject);
            return;
        }
        Tweener.Run(new TweenPlan
        {
            Target = drawnObject.Object,
            Name = "EaseScaleHome",
            Kind = TweenKind.ScaleTo,
            To = drawnObject.m_restingScale,
            Time = 0.25f,
            Delay = 0.75f,
        });
    }

    public static void PlaySpawnedSomething(DrawnObject drawnObject) =>
        Tween.PunchScale(drawnObject, "SpawnedSomething", 1.5f, 0.5f, 0, resetToRestingScaleFirst: true);

    public static void PlayDieFromTimeout(DrawnObject drawnObject) =>
        Tween.ScaleTo_Root(drawnObject, "DieFromTimeout", 0.6f, 0.001f, 0.001f, TweenLoop.None);

    public static void PlayHitBoundary(DrawnObject drawnObject) => Punch(drawnObject, "HitABoundary_ObjectAnim", 0.5f);

    public static void PlayGrabbed(DrawnObject drawnObject) => Punch(drawnObject, "Grabbed_ObjectAnim", 0.2f);

    public static void PlayNewObjectAppear(DrawnObject drawnObject, bool resetToRestingScaleFirst = true) => Punch(drawnObject, Appear, 0.5f, resetToRestingScaleFirst);

    public static void PlayNewEnemyAppear(DrawnObject drawnObject)
    {
        if (Tween.ObjectHasScaleAnimPlaying(drawnObject))
            return;
        drawnObject.m_root.LocalScale = new Vector3(0.7f, 0, 1);
        Tween.ScaleTo_Root(drawnObject, "NewEnemyAppear_Scale_ObjectAnim", 0.6f, 1, 1, TweenLoop.None);
    }

    public static void PlayNewUIIconObjectAppear(SceneObject obj)
    {
        if (!Tween.ObjectHasScaleAnimPlaying(obj))
            Tween.PunchScale(obj, "NewUIIconObjectAppear_Scale_ObjectAnim", 1.5f, 0.05f);
    }

    /// <summary>An item makes room for what comes, to the left or the right.</summary>
    public static void PlayPushed(DrawnObject pushedObj, MetaCell? pushZone)
    {
        var way = pushedObj.m_metaCell is not { } own || own.OverlapsLeftwardOn(pushZone) ? pushLeft : pushRight;
        Tween.MoveBy(pushedObj, "Push", 0.3f, way.X, way.Y, TweenLoop.None);
    }

    public static void StopPushed(DrawnObject pushedObj) => Tween.EaseBackToOriginalPosition(pushedObj);

    public static void PlayGreenArrowAppear(DrawnObject m_greenDownArrow) =>
        Tween.ScaleTo(m_greenDownArrow, "GreenArrowAppear", 0.25f, 0, 0, TweenLoop.None);

    public static void PlayObjectTargettedByEnemy(DrawnObject target) => Jitter(target, Targeted, 0.3f, TweenLoop.Loop);

    public static void Stop_ObjectTargettedByEnemy(DrawnObject target)
    {
        Tweener.Stop(target.m_localPositionAnimTarget, Targeted);
        Tween.EaseBackToOriginalPosition(target);
    }

    public static void PlayObjectHitByProjectile(DrawnObject target)
    {
        if (!Tweener.IsRunning(target.m_localPositionAnimTarget, Targeted))
            Jitter(target, Targeted, 0.3f, TweenLoop.None);
    }

    /// <summary>Whoever shoots is thrown back a little.</summary>
    public static void PlayBeingFiredProjectile(DrawnObject being, DrawnObject firedAt)
    {
        if (being.m_localPositionAnimTarget is not { } part || Tweener.IsRunning(part, Fired))
            return;
        var way = Direction(being.DrawnObjectPosition2D - firedAt.DrawnObjectPosition2D) * Globals.Random(0.2f, 0.4f);
        Tween.PunchPosition(part, Fired, 1.5f, way.X, way.Y, TweenLoop.None);
    }

    public static void PlayTapBehaviorJitter(DrawnObject target) => Jitter(target, "ObjectOnTapBehaviorSuccess", 0.6f, TweenLoop.None);

    /// <summary>New land comes up with what stands on it.</summary>
    public static void PlayCellAppears(int xCellIndex, int yCellIndex)
    {
        if (Board.Instance?.GetCell(xCellIndex, yCellIndex, false, false) is not { Fogged: false } cell)
            return;
        Tween.PunchPosition(cell.Object, "CellAppear", 1.5f, 0, 0.3f, TweenLoop.None);
        if (cell.m_occupant.OrNone()?.m_localPositionAnimTarget is { } part)
            Tween.PunchPosition(part, "CellAppear_EntityOccupant", 1.5f, 0, 0.3f, TweenLoop.None);
    }

    private static void Punch(DrawnObject item, string name, float growth, bool reset = true)
    {
        if (!Tween.ObjectHasScaleAnimPlaying(item))
            Tween.PunchScale(item, name, growth, reset);
    }

    private static void Jitter(DrawnObject item, string name, float width, TweenLoop loop)
    {
        if (item.m_localPositionAnimTarget is { } part)
            Tween.PunchPosition(part, name, 0.3f, Globals.Random(width), Globals.Random(0.2f), loop);
    }

    private static Vector2 Direction(Vector2 way) => way.Length() is var length && length < Nearness ? default : way / length;
}
