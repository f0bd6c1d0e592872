using System.Reflection;

namespace Zuvivi.Scenes;

/// <summary>All scenes: those found by their attribute, and one for each item and each level.</summary>
public static class SceneCatalog
{
    public const string ItemRoom = "items";
    public const string LevelRoom = "levels";

    private static readonly Lazy<Scene[]> ofContent = new(ReadContent);

    /// <summary>The scenes that are written as methods.</summary>
    public static IReadOnlyList<Scene> All { get; } =
    [
        .. from method in MarkedMethods.Of<SceneAttribute>()
        let mark = method.GetCustomAttribute<SceneAttribute>()!
        orderby mark.Room, mark.Name
        select new Scene(mark.Name, mark.Room, mark.Backdrop, method.CreateDelegate<Action>())
        {
            IgnoresEscape = mark.IgnoresEscape,
            NoCloseButton = mark.NoCloseButton,
        },
    ];

    /// <summary>The written scenes, then those of the items and levels. The tables are only read when it gets to them.</summary>
    public static IEnumerable<Scene> WithContent
    {
        get
        {
            foreach (var scene in All)
                yield return scene;
            foreach (var scene in ofContent.Value)
                yield return scene;
        }
    }

    public static Scene? Find(string name) => WithContent.FirstOrDefault(scene => scene.Name == name);

    /// <exception cref="HostFailure">There is no such room.</exception>
    public static IReadOnlyList<Scene> InRoom(string room)
    {
        // The room Items has written scenes, and "items" are the items themselves: the exact spelling comes first.
        foreach (var comparison in (StringComparison[])[StringComparison.Ordinal, StringComparison.OrdinalIgnoreCase])
            if (WithContent.Where(scene => scene.Room.Equals(room, comparison)).ToArray() is { Length: > 0 } found)
                return found;
        throw new HostFailure(
            $"There is no room \"{room}\", only {string.Join(", ", WithContent.Select(scene => scene.Room).Distinct())}."
        );
    }

    private static Scene[] ReadContent()
    {
        using var host = new HeadlessHost();
        ContentScenes.LoadTables();
        return
        [
            .. MatchObjectDefinition.Definitions.Keys.Select(id => new Scene(id, ItemRoom, Backdrop.None, () =>
                ContentScenes.ShowItem(id)
            )),
            .. ContentScenes.LevelIds.Select(id => new Scene(id, LevelRoom, Backdrop.None, () => ContentScenes.ShowLevel(id))),
        ];
    }
}
