namespace Zuvivi.Presentation;

/// <summary>What becomes of a cover when the hand presses there.</summary>
public enum PressAnswer
{
    /// <summary>The press is for the cover.</summary>
    Stays,

    /// <summary>The press is for what lies below, and the cover comes again or goes on when the hand is free.</summary>
    Waits,

    /// <summary>The press is for what lies below, and the cover has served its purpose.</summary>
    IsDone,
}

/// <summary>What lies over the game for a moment and may have opened under the hand: a text, a lesson's mask, the banner of a new button.</summary>
internal interface IPressCover
{
    /// <summary>Whether that is the cover itself, and not a control on it.</summary>
    bool IsPartOfCover(SceneObject hit);

    /// <summary>Asked when the hand goes down, and again when it begins to drag. It changes nothing.</summary>
    PressAnswer Answer(Press press);

    /// <summary>Makes way for a press that isn't for it.</summary>
    void GiveWay(Press press, bool isDone);
}
