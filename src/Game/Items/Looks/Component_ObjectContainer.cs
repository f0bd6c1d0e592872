/*
 * Registers itself on creation with the DrawnObject of its parent, which can then show or hide the
 * part in m_object through SetActive.
 */
namespace Zuvivi.Items;

/// <summary>Holds a part of an item that can be shown or hidden.</summary>
public partial class Component_ObjectContainer : Component
{
    [Authored]
    public SceneObject? m_object { get; set; }

    public DrawnObject? m_owner { get; private set; }

    public new void SetActive(bool active) => m_object.OrNone()?.SetActive(active);

    protected override void OnCreated()
    {
        // Looks just one step up: a container nested deeper logs an error and keeps a null
        // m_owner.
        m_owner = Object.Parent?.Get<DrawnObject>();
        if (m_owner is not null)
            m_owner.ObjContainer = this;
        else
            GuiManager.ErrorMessage(
                "Component_ObjectContainer is trying to find its DrawnObject but it cannot find it. Make sure this is exactly one step below the"
                    + " DrawnObject in the hierarchy, or update the functionality of how we search for the DrawnObject."
            );
    }
}
