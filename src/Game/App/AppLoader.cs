namespace Zuvivi.App;

/// <summary>The only thing in the first scene: it opens the loader on its second frame.</summary>
public sealed class AppLoader : Component
{
    private int _waitFrames;

    protected override void OnFrame()
    {
        if (_waitFrames++ == 1)
            World.Current.LoadScene(Game.LoaderScene);
    }
}
