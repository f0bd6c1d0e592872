namespace Zuvivi.Worlds;

// The game itself doesn't call these.
public sealed partial class FloatingText
{
    /// <summary>Lets it fly to a point at its end.</summary>
    public FloatingText FlyToPosition(Vector2 point, float time)
    {
        (_targetPosition, _additionalTravelTime) = (point, time);
        m_lifetime?.AddTime(time);
        return this;
    }

    /// <summary>Puts it below another object, at its place.</summary>
    public FloatingText Reparent(SceneObject parent)
    {
        Object.SetParent(parent);
        Object.LocalPosition = Vector3.Zero;
        return this;
    }

    public FloatingText AddCompleteCallback(Action callback)
    {
        _callback = callback;
        return this;
    }

    /// <summary>Shows it over a widget, at its place.</summary>
    public FloatingText OverUI(Widget widget)
    {
        Object.SetLayerOfTree(widget.Object.Layer);
        Object.LocalPosition = Vector3.Zero;
        Object.GetOrAdd<Component_RenderQueueModifier>().Init(widget, RenderQueueModifierID.FRONT);
        return this;
    }
}
