using System.Reflection;

namespace Zuvivi.Scenes;

/// <summary>A piece of the game that can be shown alone.</summary>
public sealed record Scene(string Name, string Room, Backdrop Backdrop, Action Show)
{
    /// <summary>Sets the backdrop up and shows the scene on it, in the camp as soon as that stands.</summary>
    public void Open()
    {
        switch (Backdrop)
        {
            case Backdrop.Camp:
                AppLoader.StartGame();
                World.Current.FrameBegins += ShowInCamp;
                return;
            case Backdrop.Garden:
                BoardScene.Open();
                Camera.Main?.LayerMask = Layers.Mask("Default", "World");
                AssetMap.Load();
                Globals.Init();
                HomeScene.LoadItems();
                UIManager.Create();
                break;
        }
        Show();
    }

    private void ShowInCamp()
    {
        if (Game.GameState != GameStateID.InLevel)
            return;
        World.Current.FrameBegins -= ShowInCamp;
        Show();
    }
}

/// <summary>All scenes, found by their attribute.</summary>
public static class SceneCatalog
{
    public static IReadOnlyList<Scene> All { get; } =
    [
        .. from type in typeof(SceneCatalog).Assembly.GetTypes()
           from method in type.GetMethods(BindingFlags.Public | BindingFlags.Static)
           let mark = method.GetCustomAttribute<SceneAttribute>()
           where mark is not null
           orderby mark.Room, mark.Name
           select new Scene(mark.Name, mark.Room, mark.Backdrop, method.CreateDelegate<Action>()),
    ];

    public static Scene? Find(string name) => All.FirstOrDefault(scene => scene.Name == name);
}
