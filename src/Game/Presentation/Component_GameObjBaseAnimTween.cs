namespace Zuvivi.Presentation;

/// <summary>Lets an object move while it waits.</summary>
[Pending]
public sealed partial class Component_GameObjBaseAnimTween : Component;
