namespace Zuvivi.Engine;

public sealed partial class SceneObject
{
    private Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private Matrix4x4 toWorld = Matrix4x4.Identity;
    private bool isStale = true;

    /// <summary>A counter that increases when this object or an ancestor moves after its position was last read.</summary>
    public int Moves { get; private set; }

    [Authored]
    public Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            if (localPosition == value)
                return;
            localPosition = value;
            MarkMoved();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            if (localRotation == value)
                return;
            localRotation = value;
            MarkMoved();
        }
    }

    /// <summary>Local rotation in degrees, read from 0 up to 360.</summary>
    [Authored]
    public Vector3 LocalAngles
    {
        get => Angles.ToDegrees(localRotation);
        set => LocalRotation = Angles.FromDegrees(value);
    }

    [Authored]
    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            if (localScale == value)
                return;
            localScale = value;
            MarkMoved();
        }
    }

    /// <summary>From this object's space to the world's.</summary>
    public ref readonly Matrix4x4 ToWorld
    {
        get
        {
            if (isStale)
                Refresh();
            return ref toWorld;
        }
    }

    public Vector3 Position
    {
        get => Parent is null ? localPosition : ToWorld.Translation;
        set => LocalPosition = Parent is null ? value : Parent.PointToLocal(value);
    }

    public Quaternion Rotation
    {
        get => Parent is null ? localRotation : Parent.Rotation * localRotation;
        set => LocalRotation = Parent is null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    /// <summary>World rotation in degrees, read from 0 up to 360.</summary>
    public Vector3 WorldAngles
    {
        get => Angles.ToDegrees(Rotation);
        set => Rotation = Angles.FromDegrees(value);
    }

    /// <summary>Product of the scales from the root down to here.</summary>
    public Vector3 WorldScale
    {
        get => Parent is null ? localScale : Parent.WorldScale * localScale;
        set
        {
            if (Parent is null)
            {
                LocalScale = value;
                return;
            }
            var above = Parent.WorldScale;
            LocalScale = new Vector3(Share(value.X, above.X), Share(value.Y, above.Y), Share(value.Z, above.Z));

            static float Share(float whole, float part) => part == 0 ? 0 : whole / part;
        }
    }

    public Vector3 PointToWorld(Vector3 local) => Vector3.Transform(local, ToWorld);

    public Vector3 PointToLocal(Vector3 world) => Matrix4x4.Invert(ToWorld, out var back) ? Vector3.Transform(world, back) : Vector3.Zero;

    private void Refresh()
    {
        var local = Matrix4x4.CreateScale(localScale);
        if (!localRotation.IsIdentity)
            local *= Matrix4x4.CreateFromQuaternion(localRotation);
        local.Translation = localPosition;
        toWorld = Parent is null ? local : local * Parent.ToWorld;
        isStale = false;
    }

    // The descendants of a dirty object are dirty already, so ten moves in a frame mark the tree once.
    private void MarkMoved()
    {
        if (isStale)
            return;
        isStale = true;
        Moves++;
        foreach (var child in children)
            child.MarkMoved();
    }
}
