using System.Runtime.InteropServices;

namespace Zuvivi.Engine;

/// <summary>The C library's heap, in which a software renderer keeps its textures. On Linux it holds on to freed memory.</summary>
internal static unsafe class NativeHeap
{
    private const int TrimThreshold = -1;
    private const int MmapThreshold = -3;
    private const int ArenaMax = -8;

    private static readonly nint library = OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out nint loaded) ? loaded : 0;

    /// <summary>
    /// Gives each block the size of a texture its own mapping, so that freeing it returns it to the system, and lets the
    /// threads share two arenas.
    /// </summary>
    public static void MapLargeBlocks()
    {
        var mallopt = (delegate* unmanaged<int, int, int>)Find("mallopt");
        if (mallopt is null)
            return;
        mallopt(MmapThreshold, 96 * 1024);
        // A software renderer frees its draw lists several times a frame; returning them each time would cost page faults.
        mallopt(TrimThreshold, 4 * 1024 * 1024);
        mallopt(ArenaMax, 2);
    }

    /// <summary>Returns free pages to the system.</summary>
    public static void Trim()
    {
        if (Find("malloc_trim") is not 0 and var trim)
            ((delegate* unmanaged<nuint, int>)trim)(0);
    }

    private static nint Find(string function) => library != 0 && NativeLibrary.TryGetExport(library, function, out nint found) ? found : 0;
}
