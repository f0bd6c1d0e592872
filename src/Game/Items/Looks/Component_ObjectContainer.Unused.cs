namespace Zuvivi.Items;

// Members of the agreed interface that the game itself doesn't use.
public partial class Component_ObjectContainer
{
    public void ActivateObject() => SetActive(true);

    public void DeactivateObject() => SetActive(false);
}
