namespace Zuvivi.Engine;

/// <summary>The sizes in which the content holds each picture.</summary>
internal enum Sharpness
{
    Half,
    ThreeQuarters,
    Full,
}
