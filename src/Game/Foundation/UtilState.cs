namespace Zuvivi.Foundation;

/// <summary>How far an activity has got with its configuration and its assets.</summary>
public enum UtilState
{
    None,
    Close,
    Success,
    AssetBundleFail,
    Notice,
    Open,
}
