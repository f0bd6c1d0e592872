namespace Zuvivi.Seasonal;

/// <summary>A jar on the shelf: whole, or in shards with what it held.</summary>
public sealed class UI_H2024_JarItem : Component
{
    [Names(ContentKind.Picture)]
    private static readonly string[] wholeLooks = ["jar_whole_1", "jar_whole_2", "jar_whole_3", "jar_whole_4"];

    [Names(ContentKind.Picture)]
    private static readonly string[] brokenLooks = ["jar_broken_1", "jar_broken_2", "jar_broken_3", "jar_broken_4"];

    private int index = -1;
    private Action<int>? callback;

    /// <summary>It holds the click area, so a broken jar takes no clicks.</summary>
    [Authored]
    private SpriteWidget whole { get; set; } = null!;

    [Authored]
    private SceneObject broken { get; set; } = null!;

    [Authored]
    private SpriteWidget shards { get; set; } = null!;

    [Authored]
    private KitIcon prize { get; set; } = null!;

    public static string ShardsOf(int level) => brokenLooks[Math.Clamp(level, 0, brokenLooks.Length - 1)];

    public void SetInfo(int index, bool isBreak, Action<int> callback)
    {
        (this.index, this.callback) = (index, callback);
        whole.Object.SetActive(!isBreak);
        broken.SetActive(isBreak);
    }

    /// <summary>Each jar level has jars of its own.</summary>
    public void SetLook(int level, GiftReward? content)
    {
        (whole.SpriteName, shards.SpriteName) = (wholeLooks[Math.Clamp(level, 0, wholeLooks.Length - 1)], ShardsOf(level));
        if (content is { } reward)
            prize.ShowReward(reward.name!);
        else
            prize.Clear();
    }

    [Authored]
    public void TryBreakJar() => callback?.Invoke(index);
}
