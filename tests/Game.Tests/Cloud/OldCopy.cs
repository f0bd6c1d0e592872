using System.Text.Json.Nodes;

namespace Zuvivi.Tests.Cloud;

/// <summary>Makes a copy what an older version of the game would have written.</summary>
internal static class OldCopy
{
    /// <param name="age">
    /// 0: as it is; 1: most records and the values beside them are missing; 2: so are the noted values, the waiting mails, the periods and the
    /// copy's version.
    /// </param>
    public static void Age(JsonObject copy, int age)
    {
        if (age == 0)
            return;
        var documents = copy["Documents"]!;
        var sections = JsonNode.Parse(documents["player_new_data"]!.ToString())!.AsObject();
        foreach (string name in QVSaveLoad.Travelling.Append("loose_values"))
            sections.Remove(name);
        if (age > 1)
        {
            copy.Remove("Version");
            sections.Remove("key_values");
            sections.Remove("waiting_mails");
            var player = JsonNode.Parse(documents["play_data"]!.ToString())!;
            var recorders = JsonNode.Parse(player["customSaveDataJson"]!.ToString())!.AsObject();
            recorders.Remove(PeriodRecorder.recordKey);
            player["customSaveDataJson"] = recorders.ToJsonString();
            documents["play_data"] = player.ToJsonString();
        }
        documents["player_new_data"] = sections.ToJsonString();
    }
}
