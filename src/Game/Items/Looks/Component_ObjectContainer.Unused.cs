namespace Zuvivi.Items;

// The game itself doesn't call these.
public partial class Component_ObjectContainer
{
    public void ActivateObject() => SetActive(true);

    public void DeactivateObject() => SetActive(false);
}
