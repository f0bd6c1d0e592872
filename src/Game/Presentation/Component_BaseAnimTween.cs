namespace Zuvivi.Presentation;

/// <summary>Lets an item breathe while it rests.</summary>
[Pending]
public partial class Component_BaseAnimTween : Component;
