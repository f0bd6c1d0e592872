namespace Zuvivi.Engine;

/// <summary>
/// Compacts the heaps after a scene change or a resize, which leave garbage behind that would lie about for minutes, and
/// notices when the computer runs short of memory.
/// </summary>
internal sealed class MemoryTidier
{
    // The new level is built by then, and its loading screen still hides the pause.
    private const int FramesAfterSceneChange = 3;
    private const int FramesAfterResize = 60;
    private const int FramesBetweenLooks = 600;

    private int framesLeft;
    private int framesToLook = FramesBetweenLooks;
    private bool wasLow;

    public MemoryTidier()
    {
        World.Current.SceneLoaded += _ => framesLeft = FramesAfterSceneChange;
        World.Current.FrameBegins += Count;
    }

    public void NoteResize() => framesLeft = FramesAfterResize;

    /// <summary>Tells the game once, until there is enough memory again.</summary>
    public void NoteLoad(long used, long high)
    {
        bool isLow = used >= high;
        if (isLow && !wasLow)
            Application.LowMemory?.Invoke();
        wasLow = isLow;
    }

    private void Count()
    {
        if (--framesToLook == 0)
        {
            framesToLook = FramesBetweenLooks;
            // Desktop systems send no notice, but each garbage collection measures the load of the whole computer.
            if (GC.GetGCMemoryInfo() is { Index: > 0 } memory)
                NoteLoad(memory.MemoryLoadBytes, memory.HighMemoryLoadThresholdBytes);
        }
        if (framesLeft == 0 || Application.IsLoading || --framesLeft > 0)
            return;
        Pack.ForgetBuiltIn();
        GC.Collect(2, GCCollectionMode.Aggressive);
        NativeHeap.Trim();
    }
}
