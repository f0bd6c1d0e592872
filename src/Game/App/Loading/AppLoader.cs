namespace Zuvivi.App;

/// <summary>The only thing in the first scene: it opens the loader on its second frame.</summary>
public sealed class AppLoader : Component
{
    private const string FirstScene = "Scene__AppLoader";

    private int _waitFrames;

    /// <exception cref="HostFailure">The game's content is missing.</exception>
    /// <param name="withLessons">Players get lessons and tips; tests, scenes and scripts start as if all were finished.</param>
    public static void StartGame(bool withLessons = false)
    {
        UI_TutorManager.Instance.IsSwitchedOff = !withLessons;
        // Without content the game has no UI of its own to show the error in.
        if (!Resources.Has<SceneObject>(FirstScene) || !Resources.Has<SceneObject>(Game.LoaderScene))
            throw new HostFailure("Part of Zuvivi Camp is missing or damaged. Please install it anew. What you did is kept.");
        World.Current.LoadScene(FirstScene);
    }

    protected override void OnFrame()
    {
        if (_waitFrames++ == 1)
            World.Current.LoadScene(Game.LoaderScene);
    }
}
