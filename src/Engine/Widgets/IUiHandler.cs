namespace Zuvivi.Engine;

/// <summary>A component that receives the UI input events of its object. All methods are optional.</summary>
public interface IUiHandler
{
    /// <summary>True when it handles drags that begin on the object or its descendants.</summary>
    bool TakesDrags => false;

    /// <summary>True when it handles the mouse wheel.</summary>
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

    /// <summary>The object gained or lost the keyboard focus.</summary>
    void OnUiFocus(bool hasFocus) { }
}
