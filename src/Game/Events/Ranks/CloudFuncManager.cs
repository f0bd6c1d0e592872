namespace Zuvivi.Events;

/// <summary>Sends the requests of the rank charts.</summary>
public sealed partial class CloudFuncManager : SingletonClass<CloudFuncManager>
{
    public static void CommonRequest(string funcName, string jsonObj) => NorvikSdk.CloudFunction(funcName, jsonObj);
}
