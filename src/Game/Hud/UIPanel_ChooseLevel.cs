namespace Zuvivi.Hud;

/// <summary>The map on which levels are chosen.</summary>
public partial class UIPanel_ChooseLevel
{
    [Pending] public static bool isFirstOpenOrJustLoadDataFromCloud { get => Session.Of<State>().IsFresh; set => Session.Of<State>().IsFresh = value; }

    private sealed class State
    {
        public bool IsFresh;
    }
}
