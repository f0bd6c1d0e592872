using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Zuvivi.Publisher;

/// <summary>Writes a folder's list of files to the disk: without that, a drive pulled out soon after a rename still has the old file.</summary>
internal static class FolderFlush
{
    public static void Run(string folder)
    {
        // Windows does it by itself on drives that can be pulled out.
        if (OperatingSystem.IsWindows())
            return;
        using var handle = new SafeFileHandle(Open(folder, 0), ownsHandle: true);
        if (!handle.IsInvalid)
            RandomAccess.FlushToDisk(handle);
    }

    [DllImport("libc", EntryPoint = "open")]
    private static extern int Open([MarshalAs(UnmanagedType.LPUTF8Str)] string path, int flags);
}
