namespace Zuvivi.Ads;

/// <summary>One act of the intermission.</summary>
/// <param name="Pose">Places elves and props for a moment of the act, in seconds. What it doesn't place is hidden.</param>
public sealed record ShowAct(
    [Names(ContentKind.Term)] string Title,
    [Names(ContentKind.Picture)] string Backdrop,
    Action<ShowStage, float> Pose
)
{
    public const float Length = 5;
}
