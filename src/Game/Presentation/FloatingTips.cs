namespace Zuvivi.Presentation;

/// <summary>A tip that pops up over the world.</summary>
[Pending]
public partial class FloatingTips : Component;
