/*
 * Plays the short feedback motions of items and cells: leaning towards a merge, being lifted,
 * dropped, tossed or pushed, appearing, and feeling a merge nearby. The methods choose a target, a
 * name, a strength and a time, and hand them to Tween or straight to Tweener. Position motions run
 * on m_localPositionAnimTarget, scaling on Object, and travel over the board on the root. Tween
 * names are the keys for stopping and querying, so start and stop must use the same constant. A
 * motion that loops, such as the lean, goes on until its stop method is called, which then eases
 * the item home.
 */
namespace Zuvivi.Worlds;

/// <summary>
/// The small animations of items and cells. Each has its own tween name and targets one of an item's three objects, so that bobbing,
/// pushing and scaling don't conflict.
/// </summary>
public static partial class ObjectAnim
{
    private const string PotentialMatch = "PotentialMatch_ObjectAnim";
    private const string NewObjectAppear = "NewObjectAppear_Scale_ObjectAnim";
    private const string Push = "Push";
    private const string Grabbed = "Grabbed_ObjectAnim";
    private const string Lift = "Lift_ObjectAnim";
    private const string Impact = "Impact_ObjectAnim";
    private const float PunchTime = 1.5f;
    private const float LiftHeight = 0.22f;
    private const float ImpactReach = 2.6f;
    private const float JoyReach = 4;

    /// <summary>
    /// A lean of 0.3 grid steps, converted to world units on each read so that it follows the
    /// board's own axes.
    /// </summary>
    private static Vector2 pushLeft => Board.MapGridToWorld(-0.3f, 0);

    private static Vector2 pushRight => Board.MapGridToWorld(0.3f, 0);

    /// <summary>Lets an item lean to where it would merge.</summary>
    public static void PlayPotentialMatch(DrawnObject drawnObject, DrawnObject partner, MetaCell? targetCell)
    {
        // The base animation stops before the rotation is restored, so that it can't turn the
        // partner again afterwards.
        Tween.StopBaseAnims(partner);
        partner.RestoreLocalRotation();
        // Without a target cell the partner leans towards the dragged item. The lean is 0.4 long
        // at any distance: from (0, 0) towards (3, 4) it is (0.24, 0.32). If both places coincide
        // it is zero.
        var way = Direction((targetCell?.Center ?? drawnObject.Position2D) - partner.Position2D) * 0.4f;
        Tween.MoveBy(partner, PotentialMatch, 0.5f, way.X, way.Y, TweenLoop.PingPong);
        Tween.ScaleBy(partner, PotentialMatch, 0.5f, 1.15f, TweenLoop.PingPong);
    }

    public static void StopPotentialMatch(DrawnObject partner)
    {
        // The growth runs on the item itself and the lean on its position part, so the one name
        // has to be stopped on both before easing home.
        Tweener.Stop(partner.Object, PotentialMatch);
        Tweener.Stop(partner.m_localPositionAnimTarget, PotentialMatch);
        Tween.EaseBackToOriginalPosition(partner);
        Tween.EaseBackToOriginalScale(partner);
    }

    /// <summary>The dragged item stands still while it gathers partners.</summary>
    public static void PlayPotentialMatch_OnOwner(DrawnObject owner)
    {
        // The order matters: a base animation still running could move the item after the reset,
        // and the reset would undo the raised position if that were set earlier.
        Tween.DisableBaseAnims(owner);
        owner.RestoreLocalPositionScaleRotation();
        // In the hand it rests above the ground.
        if (owner.IsInHand && owner.RequiresCellPlacement && owner.m_localPositionAnimTarget.OrNone() is { } part)
            part.LocalPosition = Raised(owner);
    }

    /// <summary>
    /// Has to follow PlayPotentialMatch_OnOwner, which leaves the base animation disabled.
    /// </summary>
    public static void StopPotentialMatch_OnOwner(DrawnObject owner) => Tween.EnableBaseAnims(owner);

    public static void PlayDropFromCarry(DrawnObject drawnObject, Vector2 worldSpaceDestination)
    {
        Tween.MoveTo_Root(drawnObject, "DropFromCarry", 0.5f, worldSpaceDestination.X, worldSpaceDestination.Y);
        PlayDropFromCarry_ScaleUpOnly(drawnObject);
    }

    public static void PlayDropFromCarry_ScaleUpOnly(DrawnObject drawnObject)
    {
        // An item that is already scaling goes home at once instead of waiting for the delayed
        // tween below. Of the running scalings only the appearance punch is stopped by name.
        if (Tween.ObjectHasScaleAnimPlaying(drawnObject))
        {
            Tweener.Stop(drawnObject.Object, NewObjectAppear);
            Tween.EaseBackToOriginalScale(drawnObject);
            return;
        }
        // The delay of 0.75 s outlasts the 0.5 s move of PlayDropFromCarry, so the scale settles
        // 0.25 s after the landing and is done at 1 s.
        Tweener.Run(
            new TweenPlan
            {
                Target = drawnObject.Object,
                Name = "EaseScaleHome",
                Kind = TweenKind.ScaleTo,
                To = drawnObject.m_restingScale,
                Time = 0.25f,
                Delay = 0.75f,
            }
        );
    }

    /// <summary>
    /// The growth is 0.5 in X and 0 in Y, so the item only swells sideways.
    /// </summary>
    public static void PlaySpawnedSomething(DrawnObject drawnObject) =>
        Tween.PunchScale(drawnObject, "SpawnedSomething", PunchTime, 0.5f, 0, resetToRestingScaleFirst: true);

    public static void PlayDieFromTimeout(DrawnObject drawnObject) =>
        Tween.ScaleTo_Root(drawnObject, "DieFromTimeout", 0.6f, 0.001f, 0.001f, TweenLoop.None);

    public static void PlayHitBoundary(DrawnObject drawnObject) => PunchUnlessScaling(drawnObject, "HitABoundary_ObjectAnim", 0.5f);

    /// <summary>
    /// Uses the shared name because PlaySetDown must find this punch and stop it.
    /// </summary>
    public static void PlayGrabbed(DrawnObject drawnObject) => PunchUnlessScaling(drawnObject, Grabbed, 0.2f);

    /// <summary>Rises from its shadow into the player's hand.</summary>
    public static void PlayLifted(DrawnObject item) =>
        Tween.MoveTo(item.m_localPositionAnimTarget, Lift, true, 0.18f, Raised(item).X, Raised(item).Y, EaseKind.BackOut);

    /// <summary>Falls back to the ground, and gives way under its weight.</summary>
    public static void PlaySetDown(DrawnObject item)
    {
        if (item.m_localPositionAnimTarget.OrNone() is not { } part)
            return;
        // The rise and the fall drive the same part, so a rise under way must end before the fall
        // begins.
        Tweener.Stop(part, Lift);
        // A short drag ends while the grab still swings.
        Tweener.Stop(item.Object, Grabbed);
        // The stopped grab may leave the scale in mid-swing. With the grab gone and the scale at
        // rest, the landing punch in Fall is also not refused as a second scaling.
        item.RestoreLocalScale();
        Fall(item, part, 0.1f);
    }

    /// <summary>Flies in a small arc to where it swoops, and lands with its weight.</summary>
    public static void PlayTossed(DrawnObject item, Vector2 target)
    {
        // The target serves only to choose the height of the arc; the travel across the board
        // isn't started here. A distance of 1 gives 0.4, and from 2.25 on the height stays at
        // 0.65.
        float height = Math.Min(0.2f + 0.2f * Vector2.Distance(item.Position2D, target), 0.65f);
        // Loot orbs hang in the air anyway.
        if (item.BaseAnimComponent.Exists() || item.m_localPositionAnimTarget.OrNone() is not { } part)
            return;
        // A lift or an earlier toss uses the same name, so this ends both. The new arc takes 0.15
        // s up and 0.2 s down.
        Tweener.Stop(part, Lift);
        Tweener.Run(
            new TweenPlan
            {
                Target = part,
                Name = Lift,
                Kind = TweenKind.MoveTo,
                To = item.m_originalPosition with { Y = item.m_originalPosition.Y + height },
                Time = 0.15f,
                IsLocal = true,
                OnDone = () => Fall(item, part, 0.2f),
            }
        );
    }

    public static void PlayPushed(DrawnObject pushedObj, MetaCell? pushZone)
    {
        // An item without a cell leans left, like one whose cell reports a leftward overlap with
        // the zone.
        var way = pushedObj.m_metaCell is not { } block || block.OverlapsLeftwardOn(pushZone) ? pushLeft : pushRight;
        Tween.MoveBy(pushedObj, Push, 0.3f, way.X, way.Y, TweenLoop.None);
    }

    /// <summary>A fast drag leaves before the push has ended, and the push must not outlast the return.</summary>
    public static void StopPushed(DrawnObject pushedObj)
    {
        // The push is stopped first, since it moves the same part as the way home.
        Tweener.Stop(pushedObj.m_localPositionAnimTarget, Push);
        Tween.EaseBackToOriginalPosition(pushedObj);
    }

    /// <summary>
    /// Stays under its own name so that a drop from carry can cut it short.
    /// </summary>
    public static void PlayNewObjectAppear(DrawnObject drawnObject, bool resetToRestingScaleFirst = true) =>
        PunchUnlessScaling(drawnObject, NewObjectAppear, new Vector2(0.5f), PunchTime, resetToRestingScaleFirst);

    /// <summary>A merge is felt around it: what stands there hops, the nearest first, and elves with nothing to do are glad.</summary>
    public static void PlayMergeFeltAround(DrawnObject made)
    {
        var middle = made.Position2D;
        // Without a board no item hops, but the elves further down still cheer.
        foreach (var cell in Board.Instance?.AllCells ?? [])
        {
            var way = cell.Center - middle;
            float distance = way.Length();
            // Only a living, idle item of one by one tile without a base animation hops. One whose
            // position part is already moving is left alone, so the hop doesn't mix with a lean or
            // a fall.
            if (
                distance > ImpactReach
                || cell.m_occupant.OrNone()
                    is not { Idle: true, Dead: false, BaseAnimComponent: null, Definition: { WidthInTiles: 1, HeightInTiles: 1 } } item
                || item == made
                || Tweener.IsRunning(item.m_localPositionAnimTarget)
            )
                continue;
            // The added 0.6 keeps the strength above zero at the edge: it is 1 in the middle, 0.5
            // at a distance of 1.6 and about 0.19 at 2.6.
            float strength = 1 - distance / (ImpactReach + 0.6f);
            var hop = Direction(way) * 0.1f * strength + new Vector2(0, 0.3f * strength);
            // The delay grows with the distance, which makes the wave: at 1.6 the hop starts after
            // about 0.15 s and goes 0.05 outwards and 0.15 up.
            Shove(item, Impact, 0.8f, hop.X, hop.Y, delay: 0.05f + 0.06f * distance);
        }
        // Joy reaches further than the hop, 4 against 2.6, and doesn't depend on the cells.
        foreach (var elf in Monster.ActiveMonsters)
            if (Vector2.Distance(elf.Position2D, middle) < JoyReach)
                elf.Cheer();
    }

    public static void PlayNewEnemyAppear(DrawnObject drawnObject)
    {
        if (!drawnObject.Exists() || Tween.ObjectHasScaleAnimPlaying(drawnObject))
            return;
        // Starts flat, with no height and 0.7 of the width, so the enemy seems to rise from the
        // ground until the root is back at 1 by 1.
        drawnObject.Root.LocalScale = new Vector3(0.7f, 0, 1);
        Tween.ScaleTo_Root(drawnObject, "NewEnemyAppear_Scale_ObjectAnim", 0.6f, 1, 1, TweenLoop.None);
    }

    public static void PlayNewUIIconObjectAppear(SceneObject icon)
    {
        if (icon.Exists() && !Tween.ObjectHasScaleAnimPlaying(icon))
            Tween.PunchScale(icon, "NewUIIconObjectAppear_Scale_ObjectAnim", PunchTime, 0.05f);
    }

    /// <summary>Grows to its size: it stays while the item is on its way there.</summary>
    public static void PlayGreenArrowAppear(DrawnObject greenDownArrow)
    {
        if (!greenDownArrow.Exists())
            return;
        // The resting size is the goal, because the object's own scale is set to zero in X and Y
        // on the next line.
        var size = greenDownArrow.m_restingScale;
        greenDownArrow.Object.LocalScale = new Vector3(0, 0, size.Z);
        Tween.ScaleTo(greenDownArrow, "GreenArrowAppear", 0.25f, size.X, size.Y, TweenLoop.None);
    }

    public static void PlayTapBehaviorJitter(DrawnObject target) =>
        Shove(target, "ObjectOnTapBehaviorSuccess", 0.3f, Globals.Random(0, 0.6f), Globals.Random(0, 0.2f));

    public static void PlayCellAppears(int xCellIndex, int yCellIndex)
    {
        // An index without a cell and a fogged cell both end here without any motion.
        if (
            Board.Instance?.GetCell(xCellIndex, yCellIndex, errorOnOutofBounds: false, errorOnInternalNull: false)
            is not { Fogged: false } cell
        )
            return;
        // The occupant gets a punch of its own with the same time and height, so that it goes up
        // together with its cell.
        Tween.PunchPosition(cell.Object, "CellAppear", PunchTime, 0, 0.3f, TweenLoop.None);
        if (cell.m_occupant.OrNone() is { } occupant)
            Shove(occupant, "CellAppear_EntityOccupant", PunchTime, 0, 0.3f);
    }

    // Several events at once must not blow an item up.
    private static void PunchUnlessScaling(DrawnObject? item, string name, float growth) =>
        PunchUnlessScaling(item, name, new Vector2(growth), PunchTime);

    /// <summary>
    /// The growth is a share of the resting scale for each axis, and a negative value squashes.
    /// </summary>
    private static void PunchUnlessScaling(DrawnObject? item, string name, Vector2 growth, float time, bool resetToRestingScaleFirst = true)
    {
        // The punch that came first wins: a later one is dropped, not queued. A null or destroyed
        // item is skipped too.
        if (item.Exists() && !Tween.ObjectHasScaleAnimPlaying(item))
            Tween.PunchScale(item, name, time, growth.X, growth.Y, resetToRestingScaleFirst);
    }

    // It may begin while the item leans towards a merge or falls from the hand, and must not leave it there.
    private static void Shove(DrawnObject item, string name, float time, float x, float y, TweenLoop loop = TweenLoop.None, float delay = 0)
    {
        // Rest names the item's original position as the place to settle, whatever offset the part
        // has when the punch starts. An item without a position part gets no motion.
        if (item.m_localPositionAnimTarget.OrNone() is { } part)
            Tweener.Run(
                new TweenPlan
                {
                    Target = part,
                    Name = name,
                    Kind = TweenKind.PunchPosition,
                    To = new Vector3(x, y, 0),
                    Time = time,
                    Delay = delay,
                    Loop = loop,
                    Rest = item.m_originalPosition,
                }
            );
    }

    /// <summary>
    /// Runs under the name Lift, so a new toss or set-down can stop it. On landing, an item with a
    /// resting scale of 1 spreads by 0.17 and flattens by 0.26, unless it is already scaling.
    /// </summary>
    private static void Fall(DrawnObject item, SceneObject part, float seconds) =>
        Tweener.Run(
            new TweenPlan
            {
                Target = part,
                Name = Lift,
                Kind = TweenKind.MoveTo,
                To = item.m_originalPosition,
                Time = seconds,
                Ease = EaseKind.QuadIn,
                IsLocal = true,
                OnDone = () => PunchUnlessScaling(item, Lift, new Vector2(0.17f, -0.26f), 0.9f),
            }
        );

    /// <summary>
    /// Measured from the original position, not the current one, so repeated lifts don't add up.
    /// </summary>
    private static Vector3 Raised(DrawnObject item) => item.m_originalPosition with { Y = item.m_originalPosition.Y + LiftHeight };

    /// <summary>
    /// Returns a vector of length 1, or zero when the two places practically coincide, which avoids
    /// dividing by zero. For example (3, 4) becomes (0.6, 0.8).
    /// </summary>
    private static Vector2 Direction(Vector2 way) => way.Length() is var length && length > 1e-5f ? way / length : Vector2.Zero;
}
