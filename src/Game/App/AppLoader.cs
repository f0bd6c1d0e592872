namespace Zuvivi.App;

/// <summary>The only thing in the first scene: it opens the loader on its second frame.</summary>
public sealed class AppLoader : Component
{
    private const string FirstScene = "Scene__AppLoader";

    private int _waitFrames;

    public static void StartGame() => World.Current.LoadScene(FirstScene);

    protected override void OnFrame()
    {
        if (_waitFrames++ == 1)
            World.Current.LoadScene(Game.LoaderScene);
    }
}
