namespace Zuvivi.Content;

public enum QVPlatform
{
    UNKNOWN = 0,
    EDITOR = 1,
    IOS = 2,
    ANDROID = 3,
    AMAZON = 4,
}
