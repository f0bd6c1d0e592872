namespace Zuvivi.Scenes;

/// <summary>A piece of the game that can be shown alone.</summary>
public sealed record Scene(string Name, string Room, Backdrop Backdrop, Action Show)
{
    private sealed class State
    {
        public bool IsLoading;
    }

    /// <inheritdoc cref="SceneAttribute.IgnoresEscape"/>
    public bool IgnoresEscape { get; init; }

    /// <inheritdoc cref="SceneAttribute.NoCloseButton"/>
    public bool NoCloseButton { get; init; }

    /// <summary>True from <see cref="Open"/> until the backdrop stands and the scene has taken its last step.</summary>
    public static bool IsBeingSetUp => Session.Of<State>().IsLoading || SceneSteps.AreRunning;

    /// <summary>Sets the backdrop up and shows the scene on it, in the camp as soon as that stands.</summary>
    public void Open()
    {
        switch (Backdrop)
        {
            case Backdrop.Camp:
                OpenCamp();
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

    private void OpenCamp()
    {
        string language = Localization.CurrentCode;
        Session.Of<State>().IsLoading = true;
        QuietCamp.BeforeStart();
        AppLoader.StartGame();
        World.Current.FrameBegins += ShowInCamp;

        void ShowInCamp()
        {
            // Loading switches to the player's language; a scene keeps the one it was opened in.
            if (Localization.CurrentCode != language)
                Localization.SetLanguageAndCode(language, language, remember: false);
            if (Game.GameState != GameStateID.InLevel)
                return;
            World.Current.FrameBegins -= ShowInCamp;
            Session.Of<State>().IsLoading = false;
            QuietCamp.OnArrival();
            Show();
        }
    }
}
