namespace Zuvivi.Hud;

/// <summary>The map on which levels are chosen.</summary>
[Pending]
public partial class UIPanel_ChooseLevel
{
    public static bool isFirstOpenOrJustLoadDataFromCloud { get => Session.Of<State>().IsFresh; set => Session.Of<State>().IsFresh = value; }

    private sealed class State
    {
        public bool IsFresh;
    }
}
