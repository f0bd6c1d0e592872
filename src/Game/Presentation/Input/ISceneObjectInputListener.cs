namespace Zuvivi.Presentation;

/// <summary>A thing of the world that wants to hear of touches.</summary>
public interface ISceneObjectInputListener
{
    void On_SceneObject_Tapped();

    void On_SceneObject_DoubleTapped();

    /// <summary>Comes in each frame while the hand stays.</summary>
    void On_SceneObject_Held();

    void On_SceneObject_Released();

    void On_SceneObject_Hovered();
}
