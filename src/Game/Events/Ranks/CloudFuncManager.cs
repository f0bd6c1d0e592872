namespace Zuvivi.Events;

/// <summary>Sends the requests of the rank charts.</summary>
public sealed class CloudFuncManager : SingletonClass<CloudFuncManager>
{
    public static void CommonRequest(string funcName, string jsonObj) => NorvikSdk.CloudFunction(funcName, jsonObj);

    /// <summary>A hook for editors; the game does nothing with it.</summary>
    public void EditorTestRequest(string key, string value, string oldTestData)
    {
    }
}
