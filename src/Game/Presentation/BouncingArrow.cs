namespace Zuvivi.Presentation;

/// <summary>Arrows that show the player a button.</summary>
[Pending]
public static partial class BouncingArrow
{
    public static void Enable(HelpArrowTypeID type)
    {
    }

    public static void Disable(HelpArrowTypeID type)
    {
    }

    [Pending] public static void SceneExitCleanup() { }
}
