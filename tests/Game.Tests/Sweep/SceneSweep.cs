using Zuvivi.Scenes;

namespace Zuvivi.Tests.Sweep;

/// <summary>
/// Opens one scene in a game of its own and collects what is wrong with it. A panel is opened once in each language, with
/// the screen shapes in turn. A scene without a backdrop builds its own world and is only run for errors.
/// </summary>
internal sealed class SceneSweep
{
    private const float Step = Clock.LongestFrame;

    // The first openings fill caches and pools. What grows by this much in the later ones is a leak.
    private const int WarmUpRounds = 2;
    private const int Leak = 5;

    private static readonly (int Width, int Height)[] shapes = [(1280, 720), (1680, 720), (960, 720)];

    private readonly Scene scene;
    private readonly HashSet<PopupUIBase> panels = [];
    private readonly ScriptedHand hand = new();

    public SceneSweep(Scene scene)
    {
        this.scene = scene;
        using var host = new HeadlessHost();
        try
        {
            Run();
        }
        catch (Exception error)
        {
            Add(Flaw.Error, error.GetType().Name, error.ToString());
        }
        Findings.AddRange(
            Session
                .Log.UnexpectedErrors.Distinct()
                .Select(error => new Finding(
                    Flaw.Error,
                    error.Split('\n')[0],
                    error.Contains('\n') ? error[error.IndexOf('\n')..] : "reported as an error"
                ))
        );
        // Results are kept until all tests have run, and must not keep their game alive.
        panels.Clear();
    }

    public List<Finding> Findings { get; } = [];

    /// <summary>Class and template names of the panels that the scene opened.</summary>
    public HashSet<string> Shown { get; } = [];

    private static string When => $"{Localization.CurrentCode} {Screen.Width}x{Screen.Height}";

    private static void Frames(int count)
    {
        for (int i = 0; i < count; i++)
            World.Current.RunFrame(Step);
    }

    private static bool FramesUntil(Func<bool> condition, int atMost = 25)
    {
        for (int i = 0; i < atMost && !condition(); i++)
            Frames(1);
        return condition();
    }

    private static void SetRound(int round, Language language)
    {
        Localization.SetLanguageAndCode(language.Name, language.Code, remember: false);
        var (width, height) = shapes[round % shapes.Length];
        Screen.Resize(width, height);
    }

    private static PopupUIBase? AwaitPanel()
    {
        if (!FramesUntil(static () => UIManager.GetCurrentActiveUI() is { isShowUI: true } && !UIManager.IsBusy))
            return null;
        Frames(2);
        return UIManager.GetCurrentActiveUI();
    }

    private void Run()
    {
        if (scene.Backdrop == Backdrop.None)
        {
            scene.Open();
            Frames(12);
            return;
        }
        bool isReady = false;
        (scene with { Show = () => isReady = true }).Open();
        if (!FramesUntil(() => isReady, 1000))
            throw new InvalidOperationException("The camp never loaded.");
        Frames(2);
        if (UIManager.GetCurrentActiveUI() is { } intruder)
            throw new InvalidOperationException($"{intruder.Name} opened by itself: silence it in {nameof(QuietCamp)}.");

        var languages = Language.All.Where(language => Fonts.CanShow(language.Code)).ToArray();
        Census? warm = null;
        var before = new Census();
        // As many rounds on each computer, or leaks would stay below the limit where fonts are missing.
        for (int round = 0; round < Language.All.Count; round++)
        {
            SetRound(round, languages[round % languages.Length]);
            scene.Show();
            FramesUntil(static () => !SceneSteps.AreRunning, 100);
            if (AwaitPanel() is not { } panel)
            {
                if (round > 0)
                    throw new InvalidOperationException("The scene opened no panel when it was called again.");
                InspectScreen(languages);
                return;
            }
            foreach (var open in Session.Of<UIManager.State>().Stack.Where(open => open.isShowUI))
            {
                panels.Add(open);
                Shown.UnionWith([open.GetType().Name, open._templateName]);
                Inspect(open.Object);
            }
            if (round == 0)
                TryCloseButton(panel);
            else if (round == 1)
                TryEscape(panel);
            UIManager.Instance!.CloseAllUI(progressCB: false, isUseTween: false);
            FramesUntil(static () => !UIManager.IsBusy);
            if (round == WarmUpRounds - 1)
                warm = new Census();
        }
        // Sounds, effects and delayed calls end by themselves.
        Frames(10);
        FindLeftovers(before, warm!, new Census());
    }

    // What is not on the panel stack, such as the HUD, is shown once and stays.
    private void InspectScreen(Language[] languages)
    {
        for (int round = 0; round < languages.Length; round++)
        {
            SetRound(round, languages[round]);
            if (scene.Backdrop == Backdrop.Camp)
                CommonUISystem.Refresh_ByChangeLanguage();
            Frames(2);
            foreach (var root in World.Current.FindAll<UiRoot>())
                Inspect(root.Object);
        }
    }

    private void Inspect(SceneObject top) => Findings.AddRange(WidgetChecks.Run(top).Select(finding => finding with { When = When }));

    private void TryCloseButton(PopupUIBase panel)
    {
        if (WidgetChecks.CloseButtonOf(panel.Object) is not { } button)
        {
            if (!scene.NoCloseButton)
                Add(Flaw.CloseButton, panel.Name, "has no close button; if that is meant, set NoCloseButton on the scene");
            return;
        }
        string path = WidgetChecks.PathOf(button, panel.Object);
        if (scene.NoCloseButton)
            Add(Flaw.CloseButton, path, "is a close button, but the scene says NoCloseButton");
        FramesUntil(() => !panel.IsUnnoticed);
        hand.Tap(button);
        if (!Leaves(panel))
            Add(Flaw.CloseButton, path, "a click on it doesn't close the panel");
    }

    private void TryEscape(PopupUIBase panel)
    {
        // A text field would take the key for itself.
        Touches.Focused = null;
        // What ignores the key may close by itself while the others become noticeable.
        if (!scene.IgnoresEscape)
            FramesUntil(() => !panel.IsUnnoticed);
        // Without the whole game nobody passes the key on to the panel.
        if (scene.Backdrop == Backdrop.Camp)
            hand.Type(Key.Escape);
        else
            panel.BackPressed();
        string name = panel.Name;
        // A panel that ignores Escape may close by itself a little later.
        if (Leaves(panel, scene.IgnoresEscape ? 5 : 10) == scene.IgnoresEscape)
            Add(
                Flaw.Escape,
                name,
                scene.IgnoresEscape
                    ? "Escape closes it, but the scene says IgnoresEscape"
                    : "Escape doesn't close it; if that is meant, set IgnoresEscape on the scene"
            );
    }

    private static bool Leaves(PopupUIBase panel, int frames = 10) => FramesUntil(() => !panel.Exists() || !panel.Object.Active, frames);

    // Closed panels and pooled rows are kept, inactive, for the next opening: that is no leak while it doesn't grow.
    private void FindLeftovers(Census before, Census warm, Census after)
    {
        foreach (var (name, count) in after.Widgets)
            if (count - warm.Widgets.GetValueOrDefault(name) is >= Leak and var more)
                Add(Flaw.LeftObjects, name, $"{more} more objects of this name after reopening the panel");
        var layers = Enum.GetValues<UILayer>().Where(layer => layer != UILayer.UITutor).Select(UIManager.GetUIParent).ToHashSet();
        var strays = after.Objects.Where(thing =>
            thing.ActiveInHierarchy && !before.Objects.Contains(thing) && (thing.Parent is null || before.Objects.Contains(thing.Parent))
        );
        foreach (var group in strays.GroupBy(thing => thing.Name))
            if (group.Count() >= Leak || group.Any(thing => thing.Parent is not null && layers.Contains(thing.Parent)))
                Add(Flaw.LeftObjects, group.Key, $"{group.Count()} still active after the panel closed");

        var listened = warm.Subscriptions.CountBy(entry => entry.Field).ToDictionary();
        foreach (var (field, count) in after.Subscriptions.CountBy(entry => entry.Field))
            if (count - listened.GetValueOrDefault(field) is >= Leak and var more)
                Add(Flaw.LeftSubscriptions, field, $"{more} more listeners after reopening the panel");
        foreach (var (field, listener) in after.Subscriptions)
            if (Census.OwnersOf(listener).FirstOrDefault(BelongsToPanel) is { } owner)
                Add(Flaw.LeftSubscriptions, field, $"{owner.GetType().Name}.{listener.Method.Name} still listens after the panel closed");

        if (after.Routines - warm.Routines is >= Leak and var routines)
            Add(
                Flaw.LeftRoutines,
                "routines",
                $"{routines} more are running after reopening the panel; start them on the panel, so that they end with it"
            );
        foreach (var iterator in World.Current.RoutineSteps.Select(step => step.GetType()).Distinct())
            if (iterator.DeclaringType is { } writer && panels.Any(writer.IsInstanceOfType))
                Add(Flaw.LeftRoutines, iterator.Name, $"this routine of {writer.Name} still runs after the panel closed");
    }

    // The engine's widgets may listen for as long as they exist.
    private bool BelongsToPanel(Component part) =>
        part.GetType().Assembly != typeof(World).Assembly && panels.Any(panel => part == panel || part.Object.IsWithin(panel.Object));

    private void Add(Flaw flaw, string path, string detail) => Findings.Add(new(flaw, path, detail, When));
}
