using System.Globalization;
using System.Net.NetworkInformation;

namespace Zuvivi.Foundation;

// The game itself doesn't call these.
public static partial class UExt
{
    public static Vector3 SetX(this Vector3 aVec, float aX) => aVec with { X = aX };

    public static Vector3 SetY(this Vector3 aVec, float aY) => aVec with { Y = aY };

    public static Vector3 SetZ(this Vector3 aVec, float aZ) => aVec with { Z = aZ };

    public static float[] Color2float4(Color color) => [color.R, color.G, color.B, color.A];

    public static Color float42Color(float[]? fcolor) =>
        fcolor is null ? Color.White : new Color(fcolor[0], fcolor[1], fcolor[2], fcolor[3]);

    public static Vector2 DegToVector(float angle) => new(MathF.Cos(angle / DegreesPerRadian), MathF.Sin(angle / DegreesPerRadian));

    public static bool isPowerOfTwo(int x) => BitOperations.IsPow2((uint)x);

    public static bool ContainsLayer(int aLayerMask, int aLayer) => (aLayerMask & 1 << aLayer) != 0;

    public static bool SetOffsetLocalPosition(this Component? com, Vector3 offset) =>
        com.Exists() && com.SetLocalPosition(com.LocalPosition + offset);

    public static void SetX(this Component? com, float x) => com.SetPos(com.OrNone()?.Position.SetX(x));

    public static void SetY(this Component? com, float y) => com.SetPos(com.OrNone()?.Position.SetY(y));

    public static void AddY(this Component? com, float y) => com.SetPos(com.OrNone()?.Position + new Vector3(0, y, 0));

    public static void SetPos(this Component? com, Vector3? pos)
    {
        if (com.Exists() && pos is { } place)
            com.Position = place;
    }

    public static bool RemoveComponent<T>(this Component? com)
        where T : Component
    {
        var found = com.OrNone()?.Get<T>();
        found?.Destroy();
        return found is not null;
    }

    public static T TryGetOrAddComponent<T>(this SceneObject obj)
        where T : Component, new() => obj.GetOrAdd<T>();

    public static void DestroyObject(Component? o) => o.OrNone()?.Object.Destroy();

    public static string ToSafeString(this object? o) => o?.ToString() ?? "NULL";

    /// <summary>Puts an object with all below it on a layer.</summary>
    public static void ChangeLayer(SceneObject trans, string targetLayer)
    {
        int index = Layers.Index(targetLayer);
        if (index < 0)
            Session.Log.Warning($"There is no layer \"{targetLayer}\".");
        else
            trans.SetLayerOfTree(index);
    }

    public static uint UInt32(object? obj) =>
        uint.TryParse(
            TextOf(obj, "Error in UExt::UInt32(). Trying to convert:"),
            NumberStyles.Integer,
            CultureInfo.InvariantCulture,
            out uint number
        )
            ? number
            : 0;

    public static string GetCharacterNUmberRandomCode(int len)
    {
        var digits = new RangeI(0, 9);
        return string.Concat(Enumerable.Range(0, len).Select(_ => digits.Random()));
    }

    /// <summary>The hardware address of the first network interface that has one.</summary>
    public static string GetMacAddress()
    {
        foreach (var network in NetworkInterface.GetAllNetworkInterfaces())
        {
            string address = network.GetPhysicalAddress().ToString();
            if (network.Description == "en0" || address.Length > 0)
                return address;
        }
        return "";
    }

    /// <summary>A text of milliseconds since 1970 as local time; any other text throws.</summary>
    public static DateTime ConvertLongToLocalDateTime(string d) =>
        DateTime.UnixEpoch.ToLocalTime().AddTicks(long.Parse(d + "0000", NumberStyles.Integer, CultureInfo.InvariantCulture));

    /// <summary>Today as eight digits, by the device's calendar.</summary>
    public static string GetDayString() => Session.Clock.LocalNow.ToString("yyyyMMdd", CultureInfo.InvariantCulture);

    public static string GetSecondString() => Session.Clock.LocalNow.ToString("yyyy/MM/dd HH:mm:ss", CultureInfo.InvariantCulture);
}
