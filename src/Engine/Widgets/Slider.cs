namespace Zuvivi.Engine;

/// <summary>A bar whose length the player sets, by pointing or dragging.</summary>
public sealed class Slider : ProgressBar, IUiHandler
{
    private bool isHeld;

    /// <summary>Number of equal steps that it can stand at; 0 for any place.</summary>
    [Authored]
    public int Steps { get; set; }

    [Authored]
    public bool IsEnabled { get; set; } = true;

    /// <summary>Called when the player lets go.</summary>
    public event Action<float>? Released;

    bool IUiHandler.TakesDrags => IsEnabled;

    void IUiHandler.OnUiPress(bool isDown)
    {
        if (!IsEnabled)
            return;
        bool wasHeld = isHeld;
        isHeld = isDown;
        if (isDown)
            Follow();
        else if (wasHeld)
            Released?.Invoke(Value);
    }

    void IUiHandler.OnUiDrag(Vector2 delta) => Follow();

    private void Follow()
    {
        var camera = Object.GetAbove<UiRoot>()?.Camera ?? Camera.Main;
        if (camera is null)
            return;
        var world = camera.ScreenToWorld(Touches.Point);
        var at = Corner.PointToLocal(Object, new Vector2(world.X, world.Y));
        var whole = Whole;
        float part = IsVertical ? (at.Y - whole.Y) / whole.Height : (at.X - whole.X) / whole.Width;
        part = Math.Clamp(part, 0, 1);
        Value = Steps > 0 ? MathF.Round(part * Steps) / Steps : part;
    }
}
