namespace Zuvivi.Presentation;

/// <summary>Plays an effect again and again, with pauses.</summary>
[Pending]
public sealed partial class Component_IntervalPlayParticle : Component;
