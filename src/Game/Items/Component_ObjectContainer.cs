namespace Zuvivi.Items;

/// <summary>Holds a part of an item that can be shown or hidden.</summary>
public partial class Component_ObjectContainer : Component
{
    [Authored] public SceneObject? m_object;
    public DrawnObject? m_owner;

    [Pending] public void ActivateObject() { }
    [Pending] public void DeactivateObject() { }
}
