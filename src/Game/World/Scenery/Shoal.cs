namespace Zuvivi.Worlds;

/// <summary>Scenery that stands in the sea: the water is shallow around it, and foams.</summary>
public sealed class Shoal : Component
{
    /// <summary>Half the width of its foot, in world units.</summary>
    [Authored]
    public float Radius { get; set; }

    /// <summary>How far a strand reaches out from its foot.</summary>
    [Authored]
    public float Beach { get; set; }

    public Shore Shore
    {
        get
        {
            var at = new Vector2(Object.Position.X, Object.Position.Y);
            float size = Object.LocalScale.Y;
            // A small core with a wide margin makes an oval.
            Vector2 wide = new(Radius * size * 0.55f, 0);
            Vector2 deep = new(0, Radius * size * 0.08f);
            return new Shore(new Corners(at - wide, at - deep, at + wide, at + deep), (Radius * 0.45f + Beach) * size);
        }
    }
}
