namespace Zuvivi.Presentation;

// The game itself doesn't call these.
public sealed partial class SkeletalAnimationPlay
{
    public static string CurentPlayAnimationName => My.Playing;
}
