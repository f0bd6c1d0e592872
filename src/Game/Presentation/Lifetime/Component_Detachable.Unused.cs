namespace Zuvivi.Presentation;

/// <summary>A popup that is destroyed when it is detached.</summary>
public sealed class Component_Detachable : Component, IDetachable
{
    public void Detach() => Object.Destroy();
}
