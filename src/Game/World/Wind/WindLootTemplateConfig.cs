namespace Zuvivi.Worlds;

/// <summary>A season in which the wind at home carries a seed of its own.</summary>
/// <param name="seedTemplate">The item that comes.</param>
/// <param name="flyADTemplate">The offer that flies in that season.</param>
/// <param name="startTime">Server time.</param>
/// <param name="endTime">Server time.</param>
public sealed record WindLootTemplateConfig(
    string seedTemplate = "",
    string flyADTemplate = "",
    string startTime = "",
    string endTime = ""
);
