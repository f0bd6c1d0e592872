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
                OpenInCamp();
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

    private void OpenInCamp()
    {
        string language = Localization.CurrentCode;
        QuietCamp.BeforeStart();
        AppLoader.StartGame();
        World.Current.FrameBegins += ShowOnceLoaded;

        void ShowOnceLoaded()
        {
            if (Game.GameState != GameStateID.InLevel)
                return;
            World.Current.FrameBegins -= ShowOnceLoaded;
            // Loading switches to the player's language, but the scene is shown in the one that was asked for.
            if (Localization.CurrentCode != language)
            {
                Localization.SetLanguageAndCode(language, language, remember: false);
                CommonUISystem.Refresh_ByChangeLanguage();
            }
            QuietCamp.OnArrival();
            Show();
        }
    }
}
