namespace Zuvivi.Presentation;

/// <summary>A popup that goes when it is taken off.</summary>
public sealed class Component_Detachable : Component, IDetachable
{
    public void Detach() => Object.Destroy();
}
