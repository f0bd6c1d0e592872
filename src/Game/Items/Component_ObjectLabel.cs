/*
 * Declares the component for an item's text; `Create` can return null, so callers must check its
 * result.
 */
namespace Zuvivi.Items;

/// <summary>The text over an item.</summary>
public partial class Component_ObjectLabel : Component
{
    public string localeKey = "";

    [Pending] public static Component_ObjectLabel? Create(DrawnObject item, string text) => null;
    [Pending] public void SetLabel(string text) { }
    [Pending] public void SetPosition() { }
}
