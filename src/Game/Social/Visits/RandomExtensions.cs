namespace Zuvivi.Social;

/// <summary>The Fisher-Yates shuffle, from the end of the list.</summary>
public static class RandomExtensions
{
    public static void Shuffle<T>(RandomSource rng, IList<T> list)
    {
        for (int left = list.Count; left > 1; )
        {
            int other = rng.Next(0, left--);
            (list[left], list[other]) = (list[other], list[left]);
        }
    }
}
