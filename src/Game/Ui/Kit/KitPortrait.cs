namespace Zuvivi.Ui;

/// <summary>A player's portrait with a gender mark. Other players choose the name, so only the game's own portraits are ever loaded.</summary>
public sealed class KitPortrait : Component
{
    public const int Count = 18;

    public const string Default = "Profile_picture_4";

    [Authored]
    private SpriteWidget face { get; set; } = null!;

    /// <summary>By gender: not told, male, female.</summary>
    [Authored]
    private SceneObject[] marks { get; set; } = [];

    /// <param name="number">From 1 to <see cref="Count"/>.</param>
    [return: Names(ContentKind.Picture)]
    public static string NameOf(int number) => $"Profile_picture_{number}";

    public static bool IsKnown(string? name) => Enumerable.Range(1, Count).Any(number => name == NameOf(number));

    /// <param name="gender">0 not told, 1 male, 2 female; any other shows no mark.</param>
    /// <param name="otherwise">Stands in for an empty or unknown name.</param>
    public void Show(string? name, int gender = -1, string otherwise = Default)
    {
        face.SpriteName = IsKnown(name) ? name! : otherwise;
        foreach (var (index, mark) in marks.Index())
            mark.SetActive(index == gender);
    }
}
