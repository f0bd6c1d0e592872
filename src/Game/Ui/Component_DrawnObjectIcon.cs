namespace Zuvivi.Ui;

/// <summary>A widget that shows a live item.</summary>
[Pending]
public partial class Component_DrawnObjectIcon : Component;
