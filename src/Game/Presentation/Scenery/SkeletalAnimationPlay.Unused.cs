namespace Zuvivi.Presentation;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class SkeletalAnimationPlay
{
    public static string CurentPlayAnimationName => My.Playing;
}
