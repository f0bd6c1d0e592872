namespace Zuvivi.App;

// The copy folder, which stands in for a linked account.
public static partial class NorvikSdk
{
    /// <summary>The folder that copies go to; empty without one.</summary>
    public static string GetCopyFolder() => Ask("", "getCopyFolder");

    /// <summary>The term that says why copying fails; empty while it works.</summary>
    public static string GetCopyProblem() => Ask("", "getCopyProblem");

    /// <summary>When the services' copy of the progress was written; empty when they hold no whole one.</summary>
    public static string GetCopyDate() => Ask("", "getCopyDate");

    /// <summary>Ends the copying. The account stays linked.</summary>
    public static void StopCopying() => Do("stopCopying");
}
