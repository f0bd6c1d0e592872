namespace Zuvivi.Presentation;

/// <summary>A world object that receives touch events.</summary>
public interface ISceneObjectInputListener
{
    void On_SceneObject_Tapped();

    void On_SceneObject_DoubleTapped();

    /// <summary>Called in each frame while it is held.</summary>
    void On_SceneObject_Held();

    void On_SceneObject_Released();

    void On_SceneObject_Hovered();
}
