namespace Zuvivi.DevTools;

// Shortcuts of features that aren't built yet. Their buttons are grey in the template.
public sealed partial class UIPanel_TestUserPanel
{
    [Pending] public static void ResetMergeChallenge() { }
}
