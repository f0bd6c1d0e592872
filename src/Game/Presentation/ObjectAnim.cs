namespace Zuvivi.Presentation;

/// <summary>The little motions of items and cells.</summary>
[Pending]
public static partial class ObjectAnim
{
    public static void PlayCellAppears(int x, int y)
    {
    }
}
