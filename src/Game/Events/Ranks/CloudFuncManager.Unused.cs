namespace Zuvivi.Events;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class CloudFuncManager
{
    /// <summary>A hook for editors; the game does nothing with it.</summary>
    public void EditorTestRequest(string key, string value, string oldTestData)
    {
    }
}
