namespace Zuvivi.Hud;

// Links to dialogs that aren't built yet. Their builders replace them with authored links of the real types.
public sealed partial class CommonUISystem
{
    [Pending] public SceneObject? ModalTimedBundle => null;


    [Pending] public SceneObject? LegendaryItemsShowcase => null;
}
