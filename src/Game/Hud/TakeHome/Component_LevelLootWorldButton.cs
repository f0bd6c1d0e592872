/*
 * Shows the number of waiting items on a button and opens the info dialog when pressed. Count and
 * button live in a State kept by Session, so the count can be set while no button exists, and
 * OnCreated picks it up. Setting the count doesn't redraw the label; ShowIfHidden does.
 */
namespace Zuvivi.Hud;

/// <summary>A button that shows how many items wait to be brought home.</summary>
public sealed class Component_LevelLootWorldButton : Component
{
    [Authored]
    private Label m_labelCount { get; set; } = null!;

    public static Component_LevelLootWorldButton? Instance => My.Button.OrNone();

    /// <summary>How many items wait to be brought home; -1 when none were saved.</summary>
    public static int CurrentLevelRewardCount
    {
        get => My.Count;
        set => My.Count = value;
    }

    private static State My => Session.Of<State>();

    public static void ClearLevelLootCount() => CurrentLevelRewardCount = 0;

    public static void ShowIfHidden()
    {
        if (Instance is not { } button)
            return;
        button.ShowCount();
        button.SetActive(true);
        Tween.PunchScale(button.Object, "PunchRewardChestIconCount");
    }

    [Authored]
    public void Event_Pressed() => Component_Modal_LevelLootInfo.Show();

    protected override void OnCreated()
    {
        My.Button = this;
        ShowCount();
        // Hidden both for 0 and for the -1 of nothing saved.
        SetActive(CurrentLevelRewardCount > 0);
    }

    /// <summary>
    /// A negative count leaves the label blank, while 0 is written out.
    /// </summary>
    private void ShowCount() => m_labelCount.Text = CurrentLevelRewardCount < 0 ? "" : CurrentLevelRewardCount.ToThousandthString();

    private sealed class State
    {
        public Component_LevelLootWorldButton? Button;
        public int Count = -1;
    }
}
