namespace Zuvivi.Foundation;

// Members of the agreed interface that the game itself doesn't use.
public static partial class ColorExtension
{
    public static Color GetNewColorWithDifferentAlpha(this Color col, float alpha) => col.WithAlpha(alpha);
}
