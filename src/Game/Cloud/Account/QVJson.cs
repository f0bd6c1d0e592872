namespace Zuvivi.Cloud;

/// <summary>JSON that logs its failures instead of throwing.</summary>
public static class QVJson
{
    public static string? Serialize(object? i_object)
    {
        try
        {
            return Json.Write(i_object);
        }
        catch (Exception e)
        {
            Session.Log.Warning("Exception while serializing data: " + e.Message);
            return null;
        }
    }

    public static T? Deserialize<T>(string? i_jsonString)
    {
        try
        {
            return i_jsonString.IsNullOrEmpty() ? default : Json.Read<T>(i_jsonString);
        }
        catch (Exception e)
        {
            Session.Log.Warning("Exception while deserialing data: " + e.Message);
            return default;
        }
    }
}
