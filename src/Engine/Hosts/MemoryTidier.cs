namespace Zuvivi.Engine;

/// <summary>Compacts the heaps after a scene change or a resize, which leave garbage behind that would lie about for minutes.</summary>
internal sealed class MemoryTidier
{
    // The new level is built by then, and its loading screen still hides the pause.
    private const int FramesAfterSceneChange = 3;
    private const int FramesAfterResize = 60;

    private int framesLeft;

    public MemoryTidier()
    {
        World.Current.SceneLoaded += _ => framesLeft = FramesAfterSceneChange;
        World.Current.FrameBegins += Count;
    }

    public void NoteResize() => framesLeft = FramesAfterResize;

    private void Count()
    {
        if (framesLeft == 0 || Application.IsLoading || --framesLeft > 0)
            return;
        GC.Collect(2, GCCollectionMode.Aggressive);
        NativeHeap.Trim();
    }
}
