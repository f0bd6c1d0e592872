namespace Zuvivi.Presentation;

/// <summary>Sounds that take turns.</summary>
[Pending]
public partial class AudioBundle
{
    public static void ResetSequentialPlayIndicesForAllBundles()
    {
    }
}
