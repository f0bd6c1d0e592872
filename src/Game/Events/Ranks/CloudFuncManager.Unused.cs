namespace Zuvivi.Events;

// The game itself doesn't call these.
public sealed partial class CloudFuncManager
{
    /// <summary>A hook for editors; the game does nothing with it.</summary>
    public void EditorTestRequest(string key, string value, string oldTestData) { }
}
