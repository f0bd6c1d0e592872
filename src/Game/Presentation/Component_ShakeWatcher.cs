namespace Zuvivi.Presentation;

/// <summary>The part of the camera that shakes.</summary>
[Pending]
public sealed partial class Component_ShakeWatcher : Component;
