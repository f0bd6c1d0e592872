namespace Zuvivi.Engine;

/// <summary>The root of a UI: a fixed height in units, as wide as the screen, and centred on its object. In world space it is two units high.</summary>
public sealed class UiRoot : Component
{
    // On a narrower screen panels would end outside of it, and their buttons with them.
    private const float NarrowestShape = 4 / 3f;

    private float height = 1080;
    private Camera? camera;

    /// <summary>Height in units on every screen that is at least as wide as 4:3.</summary>
    [Authored]
    public float LandscapeHeight
    {
        get => height;
        set
        {
            height = value;
            Fit();
        }
    }

    /// <summary>Height in units now. On a screen narrower than 4:3 it grows, so that panels fit its width.</summary>
    public float Height => height * Math.Max(1, NarrowestShape * Screen.Height / Math.Max(Screen.Width, 1));

    public float Width => Height / Screen.Height * Screen.Width;

    /// <summary>Units to a pixel of the screen.</summary>
    public float PixelSize => Height / Screen.Height;

    /// <summary>The camera that shows it: by default the first one below.</summary>
    [Authored]
    public Camera? Camera
    {
        get => camera.OrNone() ?? (camera = Object.GetBelow<Camera>(includeInactive: true));
        set => camera = value;
    }

    /// <summary>The screen in the root's units.</summary>
    public Rect Area => new(-Width / 2, -Height / 2, Width, Height);

    internal PanelNode Node { get; } = new();

    /// <summary>Makes a root with its camera, on a layer of its own.</summary>
    public static UiRoot Create(string name, string layer, int cameraOrder)
    {
        var root = new SceneObject(name).Add<UiRoot>();
        var camera = new SceneObject("Camera", root.Object).Add<Camera>();
        (camera.Size, camera.Order, camera.LayerMask) = (1, cameraOrder, Layers.Mask(layer));
        root.Object.SetLayerOfTree(Layers.Index(layer));
        return root;
    }

    protected override void OnCreated()
    {
        Fit();
        Screen.SizeChanged += Fit;
    }

    protected override void OnDestroyed() => Screen.SizeChanged -= Fit;

    protected override void OnEnabled() => UiLayout.Join(this);

    protected override void OnDisabled() => UiLayout.Leave(this);

    private void Fit()
    {
        if (Object is not null)
            Object.LocalScale = new Vector3(2 / Height, 2 / Height, 1);
    }
}
