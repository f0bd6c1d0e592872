using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Zuvivi.Engine;

/// <summary>The system's own dialog for a folder.</summary>
internal static unsafe class SdlFolderDialog
{
    public static FolderChoice Open(SDL_Window* window)
    {
        var choice = new FolderChoice();
        SDL_ShowOpenFolderDialog(&OnChosen, GCHandle.ToIntPtr(GCHandle.Alloc(choice)), window, (byte*)null, false);
        return choice;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void OnChosen(nint data, byte** paths, int filter)
    {
        var handle = GCHandle.FromIntPtr(data);
        var choice = (FolderChoice)handle.Target!;
        handle.Free();
        // No list at all means that there was no dialog; an empty one, that the player chose nothing.
        if (paths is null)
            choice.Answer(null, SDL_GetError() ?? "");
        else
            choice.Answer(paths[0] is null ? null : Marshal.PtrToStringUTF8((nint)paths[0]));
    }
}
