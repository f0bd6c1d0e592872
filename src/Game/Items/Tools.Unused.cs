using System.Globalization;

namespace Zuvivi.Items;

// The game itself doesn't call these.
public static partial class Tools
{
    /// <summary>Live items like this one that the player may select; null when there is no such kind.</summary>
    public static List<DrawnObject>? GetSameDrawnObjectList(DrawnObject? targetObj, bool exceptSelf) =>
        targetObj.OrNone()?.Definition is { } definition && DrawnObject.DrawnObjectLists[definition] is { } all
            ? all.FindAll(item => item.Exists() && !item.IsLoot && item.IsInASelectableState(false) && (!exceptSelf || item != targetObj))
            : null;

    /// <summary>What the coins on the board are worth.</summary>
    public static int GetMapCoinValue() =>
        GetDrawnObjectsByCategoryID(CategoryID.Coins, false, true)?.Sum(item => (int)(item.Definition?.Strength ?? 0)) ?? 0;

    public static SceneObject instantiateUI(SceneObject template, SceneObject parent) => template.Copy(parent);

    public static SceneObject instantiateUI(SceneObject template, SceneObject parent, Vector3 localPos) =>
        template.Copy(parent, copy => copy.LocalPosition = localPos);

    /// <summary>A copy of a widget's object at the same place, for a tutorial to point at. It doesn't move by itself.</summary>
    public static SceneObject instantiateGuideUI(SceneObject uiElement, SceneObject parent, bool active)
    {
        var copy = uiElement.Copy(parent, copy => copy.Position = uiElement.Position);
        copy.SetActive(active);
        return copy;
    }

    /// <summary>A copy of a widget's object at a place about its parent's middle.</summary>
    public static SceneObject InstantiateRectTransform(SceneObject rTrans, SceneObject parent, Vector2 anchorPos, Vector3 localScale) =>
        Instantiate(rTrans, parent, new Vector3(anchorPos, 0), rTrans.LocalRotation, localScale);

    public static void DestroyChildren(SceneObject root) => root.DestoryAllChildren();

    public static void SetLayerRecursive(SceneObject? trans, int layer) => trans.OrNone()?.SetLayerOfTree(layer);

    public static void DestroyComponent<T>(SceneObject trans, bool includeChild = false, bool includeInactive = false)
        where T : Component
    {
        trans.Get<T>()?.DestroyNow();
        if (includeChild)
            foreach (var component in trans.GetAllBelow<T>(includeInactive))
                component.DestroyNow();
    }

    public static T? GetComponent<T>(SceneObject? trans, bool includeChild = false, bool includeInactive = false)
        where T : class => trans.OrNone()?.Get<T>() ?? (includeChild ? trans.OrNone()?.GetBelow<T>(includeInactive) : null);

    public static List<T> GetComponents<T>(SceneObject? trans, bool includeChild = false, bool includeInactive = false)
        where T : class =>
        !trans.Exists() ? []
        : includeChild ? trans.GetAllBelow<T>(includeInactive)
        : trans.Get<T>() is { } own ? [own]
        : [];

    public static List<T> GetComponents<T>(IEnumerable<SceneObject?> transList, bool includeChild = false, bool includeInactive = false)
        where T : class => [.. transList.SelectMany(trans => GetComponents<T>(trans, includeChild, includeInactive))];

    /// <summary>The slash path from below a root to an object.</summary>
    public static string GetUIAddress(SceneObject root, SceneObject targetGo)
    {
        var names = new Stack<string>();
        for (var at = targetGo; at != root && at.Parent is { } parent; at = parent)
            names.Push(at.Name);
        return string.Join('/', names);
    }

    /// <summary>The picture of a sprite as a texture of its own.</summary>
    public static Texture textureFromSprite(Sprite sprite) =>
        sprite.Area.Width == sprite.Texture.Width ? sprite.Texture : Texture.CutOut(sprite);

    /// <summary>Calls a method named in data. Only [Authored] methods can be called; any other name is reported.</summary>
    public static void InvokeMethod(object? objInstance, string methodName, params object?[] parameters)
    {
        if (objInstance is null or IMortal { IsDestroyed: true })
            return;
        if (!AuthoredShape.Of(objInstance.GetType()).TryCall(objInstance, methodName, parameters))
            MyDebug.LogErrorSp($"{objInstance.GetType().Name} has no operation \"{methodName}\" that data may call.");
    }

    private static DateTime LocalEpoch => DateTime.UnixEpoch.ToLocalTime();

    public static long ConvertDateTimeToTimeStamp(DateTime time) => (long)(time - LocalEpoch).TotalSeconds;

    public static long convertCurDateTimeToSecond() => ConvertDateTimeToTimeStamp(Now);

    /// <summary>Seconds since 1970 of a local date written "year-month-day-hour-minute-second"; 0 when there is no such date.</summary>
    public static long convertDateTimeToSecond(string? dateStr) =>
        TryReadDate(dateStr, out var date) ? ConvertDateTimeToTimeStamp(date) : 0;

    /// <summary>That date itself; now when there is no such date.</summary>
    public static DateTime convertDateTimeToDateTime(string? dateStr) => TryReadDate(dateStr, out var date) ? date : Now;

    public static DateTime ConvertTimeStampToDateTime(long timeStamp) => new DateTime(1970, 1, 1).AddSeconds(timeStamp);

    /// <summary>Minutes, seconds and hundredths of a second.</summary>
    public static string convertToMinuteTime(int milliTime)
    {
        milliTime = Math.Max(milliTime, 0);
        return $"{milliTime / 60000:00}:{milliTime / 1000 % 60:00}:{milliTime % 1000 / 10:00}";
    }

    /// <summary>Minutes and seconds of a number of seconds.</summary>
    public static string convertToMinuteTime_NoH(int milliTime)
    {
        milliTime = Math.Max(milliTime, 0);
        return $"{milliTime / 60:00}:{milliTime % 60:00}";
    }

    public static string convertToHourTime(long milliTime) => convertToHourTimeBySeconds(milliTime / 1000);

    public static string convertToHourTimeBySeconds(long secondTime) =>
        $"{secondTime / 3600:00}:{secondTime / 60 % 60:00}:{secondTime % 60:00}";

    public static string convertSecondToMSTime(int second) => $"{second % 3600 / 60}m {second % 60}s";

    public static int GetCurrentDayRemainSeconds() => SecondsOfDay - (int)Now.TimeOfDay.TotalSeconds;

    public static TimeSpan GetCurrentDayRemainTimeSpan() => TimeSpan.FromDays(1) - Now.TimeOfDay;

    public static string GetCurrentDayRemainString() => UIUtil.GetFormatTime(GetCurrentDayRemainTimeSpan());

    /// <summary>Seconds until Sunday, 00:00.</summary>
    public static int GetCurrentWeekRemainSeconds() => SecondsOfWeek - (int)Now.DayOfWeek * SecondsOfDay - (int)Now.TimeOfDay.TotalSeconds;

    public static string GetCurrentWeekRemainString() => UIUtil.GetFormatTime(GetCurrentWeekRemainSeconds());

    private static bool TryReadDate(string? text, out DateTime date)
    {
        date = default;
        if (text.IsNullOrEmpty())
            return false;
        int[] parts = [1970, 1, 1, 0, 0, 0];
        string[] given = text.Split('-');
        for (int i = 0; i < Math.Min(given.Length, parts.Length); i++)
            parts[i] = int.Parse(given[i], CultureInfo.InvariantCulture);
        try
        {
            date = new DateTime(parts[0], parts[1], parts[2], parts[3], parts[4], parts[5], DateTimeKind.Local);
            return true;
        }
        catch (ArgumentOutOfRangeException)
        {
            Session.Log.Warning($"There is no date \"{text}\".");
            return false;
        }
    }

    public static bool IntToBool(int value) => value > 0;

    public static int BoolToInt(bool state) => state ? 1 : 0;

    public static bool FloatEqual(float l, float r, float inacc) => Math.Abs(l - r) < inacc;

    public static bool FloatBigger(float l, float r, float inacc) => l - r > inacc;

    /// <summary>A difference of exactly the tolerance is neither.</summary>
    public static bool FloatBiggerOrEqual(float l, float r, float inacc) => FloatBigger(l, r, inacc) || FloatEqual(l, r, inacc);

    /// <summary>Both above or both below 0.</summary>
    public static bool FloatFlagEqual(float l, float r) => l > 0 && r > 0 || l < 0 && r < 0;

    public static void Swap(ref int p1, ref int p2) => (p1, p2) = (p2, p1);

    /// <summary>0 when x is the greatest, 1 when it is the least, else 2.</summary>
    public static int GetVectorDir(Vector3 vector) =>
        vector.X > vector.Y && vector.X > vector.Z ? 0
        : vector.Y > vector.X && vector.Z > vector.X ? 1
        : 2;

    /// <summary>Whether, on the ground, a point lies left of a line. Both run from the line's beginning.</summary>
    public static bool checkPointOnTheLeftOFLine(Vector3 A_B, Vector3 A_P) => A_B.X * A_P.Z - A_B.Z * A_P.X < 0;

    public static int getClosedValueInList(IReadOnlyList<float> lists, float targetValue)
    {
        int closest = 0;
        for (int i = 1; i < lists.Count; i++)
            if (Math.Abs(lists[i] - targetValue) < Math.Abs(lists[closest] - targetValue))
                closest = i;
        return closest;
    }

    public static bool IntArraryContainsValue(int[]? arrary, int targetValue) => arrary?.Contains(targetValue) == true;

    /// <summary>The greatest common divisor; 0 when one of the numbers is 0.</summary>
    public static int gcd(int a, int b)
    {
        if (a == 0 || b == 0)
            return 0;
        while (true)
        {
            int rest = b == -1 ? 0 : a % b;
            if (rest == 0)
                return b;
            (a, b) = (b, rest);
        }
    }

    /// <summary>The least common multiple; 0 when one of the numbers is 0.</summary>
    public static int lcm(int a, int b) =>
        gcd(a, b) switch
        {
            0 => 0,
            -1 => unchecked(-(a * b)),
            var divisor => unchecked(a * b) / divisor,
        };

    public static int lcm(List<int> value) => value.Aggregate(lcm);

    public static void CombineArray<T>(T[] array1, T[] array2, out T[] target) => target = [.. array1, .. array2];

    public static string getNumPartFromString(string str) => string.Concat(str.Where(char.IsAsciiDigit));

    public static string getLetterPartFromString(string str) => string.Concat(str.Where(c => !char.IsAsciiDigit(c)));

    /// <summary>URL-encodes a string.</summary>
    public static string EncodeParams(string input) =>
        NorvikSdk.EncodeParams(input).Replace('+', '-').Replace('/', '_').Replace("=", "", StringComparison.Ordinal);
}
