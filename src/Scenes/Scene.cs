namespace Zuvivi.Scenes;

/// <summary>A piece of the game that can be shown alone.</summary>
public sealed record Scene(string Name, string Room, Backdrop Backdrop, Action Show)
{
    /// <inheritdoc cref="SceneAttribute.IgnoresEscape"/>
    public bool IgnoresEscape { get; init; }

    /// <inheritdoc cref="SceneAttribute.NoCloseButton"/>
    public bool NoCloseButton { get; init; }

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
            QuietCamp.OnArrival();
            Show();
        }
    }
}
