using System.Runtime.CompilerServices;

namespace Zuvivi.Worlds;

/// <summary>Picks the next sound of a bundle. Bundles are compared by reference, not by content.</summary>
public sealed class AudioBundle(List<Sound> clips)
{
    private int m_nextIndexForSequentialPlay;

    /// <summary>A sound of the list; none of an empty one.</summary>
    public static Sound? GetClip(List<Sound>? clips, BundlePlayTypeID bundlePlayType) => Find(clips)?.GetClip(bundlePlayType);

    public static Sound? GetClip(List<Sound>? clips, BundlePlayTypeID bundlePlayType, int itemLevel) =>
        Find(clips)?.GetClip(bundlePlayType, itemLevel);

    /// <summary>Restarts every bundle at its first sound, for a new level.</summary>
    public static void ResetSequentialPlayIndicesForAllBundles()
    {
        foreach (var (_, bundle) in Session.Of<Known>().Bundles)
            bundle.m_nextIndexForSequentialPlay = 0;
    }

    public Sound GetClip(BundlePlayTypeID bundlePlayType)
    {
        if (bundlePlayType != BundlePlayTypeID.BasedOnItemLevel)
            return GetClip(bundlePlayType, 0);
        MyDebug.LogErrorSp(
            "Trying to play bundle based on item level, but no item level was passed in. Use the AudioBundle.GetClip() that takes an int as an item level"
        );
        return clips[0];
    }

    /// <param name="itemLevel">From 1 on; beyond the last sound the first comes again.</param>
    public Sound GetClip(BundlePlayTypeID bundlePlayType, int itemLevel)
    {
        switch (bundlePlayType)
        {
            case BundlePlayTypeID.Sequential:
                int turn = m_nextIndexForSequentialPlay % clips.Count;
                m_nextIndexForSequentialPlay = (turn + 1) % clips.Count;
                return clips[turn];
            case BundlePlayTypeID.Random:
                return clips[Globals.RandomInt(0, clips.Count - 1)];
            case BundlePlayTypeID.BasedOnItemLevel:
                return clips[Math.Max(itemLevel - 1, 0) % clips.Count];
            default:
                MyDebug.LogErrorSp("Unimplemented BundlePlayTypeID in AudioBundle.GetClip(): " + bundlePlayType);
                return clips[0];
        }
    }

    private static AudioBundle? Find(List<Sound>? clips)
    {
        if (clips is not { Count: > 0 })
            return null;
        var known = Session.Of<Known>().Bundles;
        if (!known.TryGetValue(clips, out var bundle))
            known.Add(clips, bundle = new AudioBundle(clips));
        return bundle;
    }

    private sealed class Known
    {
        public readonly ConditionalWeakTable<List<Sound>, AudioBundle> Bundles = [];
    }
}
