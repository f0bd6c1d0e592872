namespace Zuvivi.Ui;

/// <summary>Marks an object, so that it can be found.</summary>
public sealed class UICommonIconItem : Component
{
    protected override void OnCreated() => Enabled = false;
}
