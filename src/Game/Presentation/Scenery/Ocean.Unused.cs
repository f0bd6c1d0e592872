namespace Zuvivi.Presentation;

/// <summary>Lets the surface of an ocean move.</summary>
public sealed class Ocean : Component
{
    private Renderer? meshrenderer;

    protected override void OnStarted() => meshrenderer = Get<Renderer>();

    protected override void OnPhysicsStep() => meshrenderer.OrNone()?.Material.SetFloat("u_time", (float)Session.Clock.GameTime);
}
