namespace Zuvivi.Worlds;

// What rocks: eggs, chests as they open, and plants that an elf gathers from.
public static partial class ObjectAnim
{
    private const float ShakeSeconds = 0.3f;
    private const float CollapseSeconds = 0.12f;

    /// <summary>The eggs of a merge rock together until they burst.</summary>
    public static void PlayAboutToHatch(DrawnObject egg) => Rock(egg.Object, 0.5f, 13, 2.5f);

    /// <summary>Somebody in there can't wait.</summary>
    public static void PlayStirred(DrawnObject egg, float degrees) => Rock(egg.Object, 1.1f, degrees, 3);

    /// <summary>It trembles at each stroke of the work.</summary>
    public static void PlayWorkedOn(DrawnObject item)
    {
        if (item.BaseAnimComponent is null && !Tweener.IsRunning(item.Object))
            Rock(item.Object, 0.4f, 3.5f, 1.5f);
    }

    /// <summary>The chest itself is dying; its picture shakes a moment longer, opens and collapses.</summary>
    /// <param name="loot">It has just been made, and comes out when the chest opens.</param>
    public static void PlayEmptied(DrawnObject chest, List<DrawnObject> loot)
    {
        if (chest.Renderer is not SpriteRenderer { Sprite: { } sprite } picture)
            return;
        foreach (var item in loot)
            item.ComeOutAfter(ShakeSeconds);
        picture.Enabled = false;
        var from = picture.Object;
        var husk = new SceneObject("Husk") { Position = from.Position with { Z = from.Position.Z + 0.1f }, LocalScale = from.WorldScale };
        var copy = husk.Add<SpriteRenderer>();
        (copy.Sprite, copy.SharedMaterial, copy.Color) = (sprite, picture.SharedMaterial, picture.Color);
        (copy.SortingLayer, copy.OrderInLayer) = (picture.SortingLayer, picture.OrderInLayer);
        Rock(husk, ShakeSeconds, 9, 2.5f);
        Tweener.Run(
            new TweenPlan
            {
                Target = husk,
                Name = "Husk",
                Kind = TweenKind.ScaleTo,
                To = husk.LocalScale * new Vector3(1.25f, 0, 1),
                Time = CollapseSeconds,
                Delay = ShakeSeconds,
                Ease = EaseKind.QuadIn,
                OnDone = husk.Destroy,
            }
        );
    }

    // Swings to and fro, less and less, and ends where it began.
    private static void Rock(SceneObject thing, float seconds, float degrees, float swings)
    {
        var rest = thing.LocalAngles;
        Tweener.Run(
            new TweenPlan
            {
                Target = thing,
                Name = "Rock",
                Kind = TweenKind.Value,
                To = Vector3.UnitX,
                Time = seconds,
                Ease = EaseKind.Linear,
                OnUpdate = part =>
                    thing.LocalAngles =
                        part < 1 ? rest with { Z = rest.Z + degrees * (1 - part * part) * MathF.Sin(part * swings * MathF.Tau) } : rest,
            }
        );
    }
}
