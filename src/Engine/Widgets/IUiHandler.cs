namespace Zuvivi.Engine;

/// <summary>A component that hears what the player does to its object. It implements only what it cares for.</summary>
public interface IUiHandler
{
    /// <summary>True when drags that begin on the object, or below it, are its own.</summary>
    bool TakesDrags => false;

    /// <summary>True when the wheel turns something of it.</summary>
    bool TakesWheel => false;

    /// <summary>The mouse came over the object, or left it.</summary>
    void OnUiHover(bool isOver) { }

    void OnUiPress(bool isDown) { }

    void OnUiClick() { }

    void OnUiDoubleClick() { }

    void OnUiDragBegin() { }

    /// <param name="delta">In units of the interface.</param>
    void OnUiDrag(Vector2 delta) { }

    void OnUiDragEnd() { }

    /// <summary>Another object was dragged here and let go.</summary>
    void OnUiDrop(SceneObject dragged) { }

    void OnUiWheel(float notches) { }

    /// <summary>The keyboard now belongs to the object, or no longer.</summary>
    void OnUiFocus(bool hasFocus) { }
}
