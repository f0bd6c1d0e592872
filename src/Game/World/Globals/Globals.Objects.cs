namespace Zuvivi.Worlds;

// Measures scene objects and changes how all of their sprites are drawn.
public sealed partial class Globals
{
    private static readonly Bounds unitBox = new(Vector3.Zero, new Vector3(0.5f));

    /// <summary>Grey, for what is still locked.</summary>
    public static Material UI_UberShop_GrayMat => Session.Of<Materials>().Gray;

    /// <summary>The box around all that is drawn of an object; the unit box when it isn't active.</summary>
    public static Bounds GetTotalBounds(SceneObject obj)
    {
        if (!obj.ActiveInHierarchy)
            return unitBox;
        if (FindDrawnBounds(obj) is { } box)
            return box;
        GuiManager.ErrorMessage("Trying to get the bounds of something with no sprite or mesh renderers: " + obj.Name);
        return default;
    }

    /// <summary>The same for what may show nothing at the moment; null then.</summary>
    public static Bounds? FindDrawnBounds(SceneObject obj) =>
        Around(
            obj.GetAllBelow<Renderer>()
                .Where(static renderer => renderer.Enabled && renderer is not ParticleSystem)
                .Select(static renderer => renderer.Bounds)
        );

    /// <summary>The box around all that can be touched of it.</summary>
    public static Bounds GetTotalColliderBounds(SceneObject obj)
    {
        if (!obj.ActiveInHierarchy)
            return unitBox;
        if (
            Around(obj.GetAllBelow<Collider>().Where(static collider => collider.Enabled).Select(static collider => collider.Bounds)) is
            { } box
        )
            return box;
        GuiManager.ErrorMessage("尝试获得一些没有精灵或网格渲染器的东西的边界: " + obj.Name);
        return default;
    }

    /// <summary>The box around an icon's sprites in the space of what holds it.</summary>
    public static Bounds GetUITotalBounds(SceneObject superAnchor)
    {
        if (!superAnchor.ActiveInHierarchy)
        {
            Session.Log.Warning($"{superAnchor.Name} isn't active, so it has no bounds.");
            return unitBox;
        }
        var sprites = superAnchor.GetAllBelow<SpriteRenderer>();
        if (sprites.Count == 0)
        {
            GuiManager.ErrorMessage($"{superAnchor.Name} has no active sprite renderer.");
            return unitBox;
        }
        return Around(sprites.Where(static sprite => sprite.Sprite is not null).Select(InAnchor)) ?? unitBox;

        Bounds InAnchor(SpriteRenderer renderer)
        {
            var scale = Vector3.Abs(superAnchor.LocalScale);
            for (var at = renderer.Object; at != superAnchor; at = at.Parent!)
                scale *= Vector3.Abs(at.LocalScale);
            var own = renderer.Sprite!.BodyBounds;
            scale.Z = 0;
            return new Bounds(superAnchor.PointToLocal(renderer.Object.Position) + own.Center * scale, own.Extents * scale);
        }
    }

    public static void SetLocalScaleToXOnLargestSide(SceneObject obj, float largestSideTargetSize)
    {
        var size = obj.GetBelow<Renderer>()?.Bounds.Size ?? Vector3.Zero;
        if (size.X == 0 || size.Y == 0)
        {
            obj.LocalScale = Vector3.One;
            return;
        }
        float factor = largestSideTargetSize / Math.Max(size.X, size.Y);
        obj.LocalScale = InfinityAndNaNCheck(obj.LocalScale * new Vector3(factor, factor, 1));
    }

    public static float DistanceBetween(SceneObject obj1, SceneObject obj2) => Vector2.Distance(Vec2(obj1.Position), Vec2(obj2.Position));

    public static void SetVisibility(SceneObject obj, VisibilityID visibility)
    {
        foreach (var sprite in obj.GetAllBelow<SpriteRenderer>())
            sprite.Enabled = visibility == VisibilityID.Visible;
    }

    public static void SetLayerOnAll(SceneObject obj, int layer) => obj.SetLayerOfTree(layer);

    /// <summary>Puts all sprites on a sorting layer, where their old orders may not fit.</summary>
    public static void SetSortingLayerOnAll(SceneObject root, string sortingLayerName, SortOrderTransferTypeID sortOrderRemapType)
    {
        var sprites = root.GetAllBelow<SpriteRenderer>(includeInactive: true);
        if (sprites.Count == 0)
            return;
        int lowest = sprites.Min(static sprite => sprite.OrderInLayer);
        foreach (var sprite in sprites)
        {
            sprite.SortingLayer = sortingLayerName;
            if (sortOrderRemapType == SortOrderTransferTypeID.RemapTo1AsMinimum && lowest < 1)
            {
                sprite.OrderInLayer += 1 - lowest;
            }
            else if (sortOrderRemapType == SortOrderTransferTypeID.CollapseToZ)
            {
                sprite.Object.Position -= new Vector3(0, 0, sprite.OrderInLayer / 2f);
                sprite.OrderInLayer = 0;
            }
        }
    }

    public static void RemoveAllParticleSystemsFrom(SceneObject obj)
    {
        foreach (var particles in obj.GetAllBelow<ParticleSystem>(includeInactive: true))
            particles.Object.Destroy();
    }

    public static void RemoveShadows(DrawnObject obj)
    {
        foreach (var shadow in obj.Root.GetAllBelow<ShadowCompanion>(includeInactive: true))
            shadow.TurnOffShadow();
    }

    private static Bounds? Around(IEnumerable<Bounds> boxes)
    {
        Bounds? total = null;
        foreach (var box in boxes)
            total = total?.Union(box) ?? box;
        return total;
    }

    private sealed class Materials
    {
        public readonly Material Black = Resources.Load<Material>(k_HSV_BLACK_MaterialName) ?? MakeBlack();
        public readonly Material Gray = new("Unlit/Gray", ShaderKind.Gray);

        private static Material MakeBlack() => new(k_HSV_BLACK_MaterialName, ShaderKind.Black);
    }
}
