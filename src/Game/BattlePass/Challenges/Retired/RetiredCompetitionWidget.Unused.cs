namespace Zuvivi.BattlePass;

/// <summary>Base of the widgets of the retired competitions that only report being used.</summary>
public abstract class RetiredCompetitionWidget : Component
{
    public static void Report() => Session.Log.Error("Competition events are deprecated!");

    protected override void OnCreated() => Report();
}
