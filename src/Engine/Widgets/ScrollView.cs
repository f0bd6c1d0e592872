namespace Zuvivi.Engine;

public enum ScrollMovement
{
    Horizontal,
    Vertical,
    Both,
}

/// <summary>
/// Scrolls the content of the clip panel on its object, by dragging and by the wheel. The panel itself moves, with all
/// that is below it, and its clip area moves back against it.
/// </summary>
public sealed class ScrollView : Component, IUiHandler
{
    private const float Resistance = 0.4f;
    private const float SpringStrength = 13;
    private const float WheelStep = 90;
    private const float SlowestGlide = 6;

    private Vector2 speed;
    private Vector2 dragged;
    private bool isDragging;
    private Rect bounds;
    private int boundsOrder = -1;
    private ClipPanel? panel;

    [Authored]
    public ScrollMovement Movement { get; set; } = ScrollMovement.Vertical;

    /// <summary>Where content that is smaller than the area stands in it; (0, 1) is the upper left.</summary>
    [Authored]
    public Vector2 ContentPivot { get; set; } = new(0, 1);

    /// <summary>Whether dragging beyond the ends springs back. A list that is filled while it scrolls switches it on at its ends.</summary>
    [Authored]
    public bool RestrictsWithinPanel { get; set; } = true;

    /// <summary>Goes on moving when it is let go.</summary>
    [Authored]
    public bool HasMomentum { get; set; } = true;

    /// <summary>False for content that doesn't move when all of it can be seen.</summary>
    [Authored]
    public bool MovesWhenFitting { get; set; }

    /// <summary>It has come to rest after a drag.</summary>
    public event Action? Stopped;

    public ClipPanel Panel => panel.OrNone() ?? (panel = Object.GetOrAdd<ClipPanel>());

    public bool CanMoveHorizontally => Movement is ScrollMovement.Horizontal or ScrollMovement.Both;

    public bool CanMoveVertically => Movement is ScrollMovement.Vertical or ScrollMovement.Both;

    /// <summary>The box around all widgets in it, in the panel's space.</summary>
    public Rect Bounds
    {
        get
        {
            if (boundsOrder != UiLayout.OrderStamp)
            {
                boundsOrder = UiLayout.OrderStamp;
                Rect? box = null;
                foreach (var child in Object.Children)
                    if (UiBounds.Of(child, Object) is { } part)
                        box = box?.Union(part) ?? part;
                bounds = box ?? default;
            }
            return bounds;
        }
    }

    /// <summary>How far it is scrolled, from (0, 0) at the upper left to (1, 1). Setting it goes there at once.</summary>
    public Vector2 DragPosition
    {
        get
        {
            var (low, high) = Reach();
            var at = new Vector2(Panel.ClipRegion.X, Panel.ClipRegion.Y);
            return new Vector2(
                high.X > low.X ? Math.Clamp((at.X - low.X) / (high.X - low.X), 0, 1) : 0,
                high.Y > low.Y ? Math.Clamp((high.Y - at.Y) / (high.Y - low.Y), 0, 1) : 0
            );
        }
        set
        {
            Halt();
            InvalidateBounds();
            var (low, high) = Reach();
            var to = new Vector2(
                low.X + (high.X - low.X) * Math.Clamp(value.X, 0, 1),
                high.Y - (high.Y - low.Y) * Math.Clamp(value.Y, 0, 1)
            );
            Move(new Vector2(Panel.ClipRegion.X, Panel.ClipRegion.Y) - to);
        }
    }

    bool IUiHandler.TakesDrags => true;

    bool IUiHandler.TakesWheel => true;

    /// <summary>The content has changed: its box is worked out anew.</summary>
    public void InvalidateBounds() => boundsOrder = -1;

    /// <summary>Goes back to the beginning of the content at once.</summary>
    [Authored]
    public void ResetPosition() => DragPosition = ContentPivot with { Y = 1 - ContentPivot.Y };

    /// <summary>Gives it a new area, by its middle and size, in which nothing has been scrolled yet.</summary>
    public void SetArea(float x, float y, float width, float height)
    {
        Halt();
        Object.LocalPosition = default;
        Panel.ClipOffset = default;
        Panel.SetRect(x, y, width, height);
        InvalidateBounds();
    }

    /// <summary>Moves the content by so many units, if it may move that way.</summary>
    public void MoveBy(Vector2 way)
    {
        Halt();
        Move(way);
    }

    /// <summary>Springs so that a point of the panel's space comes to the middle of its area.</summary>
    public void CenterOn(Vector2 point, float strength = 8, Action? finished = null)
    {
        speed = default;
        var way = new Vector2(Panel.ClipRegion.X, Panel.ClipRegion.Y) - point;
        var to = Object.LocalPosition + new Vector3(CanMoveHorizontally ? way.X : 0, CanMoveVertically ? way.Y : 0, 0);
        PanelSpring.Begin(Panel, to, strength, finished);
    }

    /// <summary>Brings content that has left the area back into it. True when it had.</summary>
    public bool RestrictWithinPanel(bool instant = false)
    {
        var back = Overshoot();
        if (back.LengthSquared() < 0.01f)
            return false;
        if (instant)
            Move(-back);
        else
            PanelSpring.Begin(Panel, Object.LocalPosition - new Vector3(back, 0), SpringStrength);
        return true;
    }

    void IUiHandler.OnUiPress(bool isDown)
    {
        if (isDown)
            Halt();
    }

    void IUiHandler.OnUiDragBegin()
    {
        Halt();
        InvalidateBounds();
        isDragging = true;
        dragged = default;
    }

    void IUiHandler.OnUiDrag(Vector2 delta)
    {
        if (!MovesWhenFitting && Fits())
            return;
        var beyond = RestrictsWithinPanel ? Overshoot() : default;
        // The further it is dragged past its end, the more it resists.
        if (beyond.X * delta.X > 0)
            delta.X *= Resistance;
        if (beyond.Y * delta.Y > 0)
            delta.Y *= Resistance;
        Move(delta);
        dragged += delta;
    }

    void IUiHandler.OnUiDragEnd() => isDragging = false;

    void IUiHandler.OnUiWheel(float notches)
    {
        if (!MovesWhenFitting && Fits())
            return;
        InvalidateBounds();
        if (Object.Get<PanelSpring>() is { Enabled: true } spring)
            spring.Stop();
        float way = -notches * WheelStep * 10;
        speed += CanMoveVertically ? new Vector2(0, way) : new Vector2(-way, 0);
    }

    protected override void OnLateFrame()
    {
        float time = Session.Clock.UnscaledFrameTime;
        if (time <= 0)
            return;
        if (isDragging)
        {
            // Smoothed over some frames, so that the last one alone doesn't decide.
            speed = Vector2.Lerp(speed, dragged / time, 0.35f);
            dragged = default;
            return;
        }
        if (speed == default)
            return;
        if (HasMomentum)
            Move(speed * time);
        speed *= MathF.Exp(-(RestrictsWithinPanel && Overshoot() != default ? 25 : 6) * time);
        if (HasMomentum && speed.Length() > SlowestGlide)
            return;
        speed = default;
        if (!RestrictsWithinPanel || !RestrictWithinPanel())
            Stopped?.Invoke();
    }

    protected override void OnDisabled()
    {
        isDragging = false;
        speed = default;
    }

    private void Halt()
    {
        speed = default;
        if (Object.Get<PanelSpring>() is { } spring)
            spring.Stop();
    }

    private void Move(Vector2 way)
    {
        if (!CanMoveHorizontally)
            way.X = 0;
        if (!CanMoveVertically)
            way.Y = 0;
        if (way == default)
            return;
        Object.LocalPosition += new Vector3(way, 0);
        Panel.ClipOffset -= way;
    }

    // The range that the clip area's centre may move in.
    private (Vector2 Low, Vector2 High) Reach()
    {
        var content = Bounds;
        var half = Panel.ClipSize / 2;
        if (Panel.Clipping == PanelClip.Soft)
            half -= Panel.Softness;
        var low = new Vector2(content.X, content.Y) + half;
        var high = new Vector2(content.Right, content.Top) - half;
        // Content smaller than the area has one place only.
        if (low.X > high.X)
            low.X = high.X = low.X + (high.X - low.X) * ContentPivot.X;
        if (low.Y > high.Y)
            low.Y = high.Y = low.Y + (high.Y - low.Y) * ContentPivot.Y;
        return (low, high);
    }

    // How far the content has moved beyond where it may be.
    private Vector2 Overshoot()
    {
        var (low, high) = Reach();
        var at = new Vector2(Panel.ClipRegion.X, Panel.ClipRegion.Y);
        var beyond = Vector2.Clamp(at, low, high) - at;
        return new Vector2(CanMoveHorizontally ? beyond.X : 0, CanMoveVertically ? beyond.Y : 0);
    }

    private bool Fits()
    {
        var (content, area) = (Bounds, Panel.ClipSize);
        return (!CanMoveHorizontally || content.Width <= area.X) && (!CanMoveVertically || content.Height <= area.Y);
    }
}
