namespace Zuvivi.App;

/// <summary>
/// The root of the running game. One such object outlives all scenes; what the game as a whole knows is asked here.
/// </summary>
public sealed partial class Game : Component
{
    /// <summary>The root object; none before the loader scene and in tests that need no frames of the whole game.</summary>
    public static Game? Instance => My.Instance.OrNone();

    private static State My => Session.Of<State>();

    protected override void OnCreated()
    {
        My.Instance = this;
        Object.StaysOnSceneChange = true;
    }
}
