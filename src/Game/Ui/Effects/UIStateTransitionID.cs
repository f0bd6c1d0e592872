namespace Zuvivi.Ui;

/// <summary>Where a group of widgets is between hidden and shown.</summary>
public enum UIStateTransitionID
{
    DelayBeforeTransitionIn = 0,
    TransitionIn = 1,
    DelayBeforeTransitionOut = 2,
    TransitionOut = 3,
    FullyVisible = 4,
    FullyHidden = 5,
}
