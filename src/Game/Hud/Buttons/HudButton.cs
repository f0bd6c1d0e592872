namespace Zuvivi.Hud;

/// <summary>A button of the HUD: one row of <see cref="HudButtons"/>.</summary>
/// <param name="name">Of its object. The save remembers it.</param>
/// <param name="lesson">Presents it.</param>
/// <param name="area">It waits until this fog area of the home has gone, and then for its turn; NONE only for its turn. Without one it is there as soon as it is open.</param>
/// <param name="isOpen">For a place of the HUD itself. A feature tells it with <see cref="HudIcon.Show"/>.</param>
public sealed class HudButton(string name, TutorStep? lesson = null, FogGroupID? area = null, Func<bool>? isOpen = null)
{
    public string Name => name;

    /// <summary>Shows it also to a player who has missed its lesson.</summary>
    public Func<bool>? ComesAnyway { get; init; }

    /// <summary>From the second run of the program on, it waits only for this earlier area.</summary>
    public FogGroupID LaterArea { get; init; }

    /// <summary>Where the sign with the news stands; zero for beside the button, towards the middle of the screen.</summary>
    public Vector2 BubbleAt { get; init; }

    /// <summary>It hops in by itself when its turn has come.</summary>
    public bool TakesTurns => area is not null;

    /// <summary>Its lesson is still to come, or runs.</summary>
    public bool IsLessonPending => lesson is { } step && Lessons.IsPending(step);

    /// <summary>The player has met it, or needn't: its lesson may have been interrupted after that.</summary>
    public bool IsPresented =>
        !Lessons.IsNewPlayer || (lesson is null ? !TakesTurns : !IsLessonPending) || HudNews.IsKnown(this) || ComesAnyway?.Invoke() == true;

    public bool IsBehindFog =>
        Board.Instance?.m_fogMap is { } fog
        && fog.IsExistFogArea(area ?? FogGroupID.NONE)
        && (LaterArea == FogGroupID.NONE || Lessons.IsFirstVisit || fog.IsExistFogArea(LaterArea));

    private static UI_TutorManager Lessons => UI_TutorManager.Instance;

    /// <summary>Shows or hides a place of the HUD.</summary>
    public void Refresh()
    {
        if (isOpen is not null && CommonUISystem.Instance?.mainPanel.OrNone()?.Object.Find(name) is { } button)
            Show(button, isOpen());
    }

    /// <summary>Shows a button that is open, or lets it wait until it has come.</summary>
    internal void Show(SceneObject button, bool isOpen)
    {
        // Elsewhere than at home nothing waits for a lesson or a turn.
        bool isShown = isOpen && (IsPresented || !Game.InHomeCampArea && area is null or FogGroupID.NONE);
        HudButtons.Wait(this, button, isOpen && !isShown);
        if (button.Active == isShown)
            return;
        if (isShown && TakesTurns && Lessons.IsNewPlayer)
            HudNews.Note(this);
        button.SetActive(isShown);
        // At once, or it would show in the row's corner for a frame.
        button.Parent.OrNone()?.Get<Grid>()?.Reposition();
    }
}
