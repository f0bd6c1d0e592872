namespace Zuvivi.Foundation;

// The game itself doesn't call these.
public static class ColorExtension
{
    public static Color GetNewColorWithDifferentAlpha(this Color col, float alpha) => col.WithAlpha(alpha);
}
