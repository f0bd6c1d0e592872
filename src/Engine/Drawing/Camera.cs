namespace Zuvivi.Engine;

/// <summary>An orthographic camera looking along z. Cameras draw over each other, lowest order first.</summary>
public sealed class Camera : Component
{
    private sealed class State
    {
        public readonly List<Camera> InOrder = [];
    }

    /// <summary>Half the visible height in world units.</summary>
    [Authored]
    public float Size { get; set; } = 5;

    /// <summary>Which layers it sees, one bit each.</summary>
    [Authored]
    public int LayerMask { get; set; } = Layers.All;

    [Authored]
    public int Order
    {
        get;
        set
        {
            field = value;
            Session.Of<State>().InOrder.Sort(static (a, b) => a.Order.CompareTo(b.Order));
        }
    }

    /// <summary>The clear colour; null to draw over the existing picture.</summary>
    [Authored]
    public Color? Background { get; set; }

    /// <summary>The texture it draws to; null for the screen.</summary>
    public Texture? Target { get; private set; }

    public float Aspect => Target is { } target ? (float)target.Width / target.Height : (float)Screen.Width / Screen.Height;

    /// <summary>The world camera: the first one marked as main, else the first in order.</summary>
    public static Camera? Main
    {
        get
        {
            var all = Session.Of<State>().InOrder;
            foreach (var camera in all)
                if (camera.IsMain)
                    return camera;
            return all.Count > 0 ? all[0] : null;
        }
    }

    [Authored]
    public bool IsMain { get; set; }

    internal static List<Camera> InOrder => Session.Of<State>().InOrder;

    internal CameraPicture Picture { get; } = new();

    /// <summary>The part of the world that it shows.</summary>
    public Rect View
    {
        get
        {
            var at = Object.Position;
            float height = Size * 2;
            float width = height * Aspect;
            return new Rect(at.X - width / 2, at.Y - height / 2, width, height);
        }
    }

    /// <summary>The point of the world at depth 0 under a pixel of the screen.</summary>
    public Vector3 ScreenToWorld(Vector2 pixels)
    {
        var view = View;
        return new Vector3(view.X + pixels.X / Screen.Width * view.Width, view.Y + pixels.Y / Screen.Height * view.Height, 0);
    }

    /// <summary>The pixel of the screen where a point of the world is seen.</summary>
    public Vector3 WorldToScreen(Vector3 point)
    {
        var view = View;
        return new Vector3((point.X - view.X) / view.Width * Screen.Width, (point.Y - view.Y) / view.Height * Screen.Height, 0);
    }

    /// <summary>Draws to a texture from now on, or to the screen again.</summary>
    public void RenderTo(Texture? target) => Target = target;

    /// <summary>Draws what it sees to a texture, once and now.</summary>
    public void RenderNow(Texture target) => Stage.DrawNow(this, target);

    /// <summary>The active image effect that post-processes its picture, if any.</summary>
    internal IImageEffect? Effect
    {
        get
        {
            var components = Object.Components;
            for (int i = 0; i < components.Count; i++)
                if (components[i] is IImageEffect effect && components[i].IsActive)
                    return effect;
            return null;
        }
    }

    protected override void OnEnabled()
    {
        var all = InOrder;
        int place = all.FindIndex(other => other.Order > Order);
        all.Insert(place < 0 ? all.Count : place, this);
    }

    protected override void OnDisabled()
    {
        InOrder.Remove(this);
        Picture.Release();
    }
}
