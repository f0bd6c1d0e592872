namespace Zuvivi.Content;

public enum QVMode
{
    DEBUG = 0,
    PRODUCTION = 1,
    PRODUCTION_DEBUG = 2,
}
