namespace Zuvivi.Tutorial;

/// <summary>Plays one action sequence when a lesson's object comes, and another when it goes.</summary>
public sealed partial class UI_TutorShowObject : Component
{
    private Motion? EnterTween_;
}
