namespace Zuvivi.Content;

public enum QVEnvironment
{
    UNKNWON = 0,
    DEVELOPMENT = 1,
    TEST = 2,
    STAGING = 3,
    PRODUCTION = 4,
}
