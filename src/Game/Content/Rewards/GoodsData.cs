using System.Globalization;

namespace Zuvivi.Content;

/// <summary>A reward of any kind with its count.</summary>
public sealed class GoodsData
{
    private const int ShortestText = 5;

    public GoodsType goodsType;
    public string? goodsName;
    public int goodsCount;

    public GoodsData() { }

    public GoodsData(string name, int count)
    {
        goodsCount = count;
        (goodsType, goodsName) = name switch
        {
            "gems" or "Premium" => (GoodsType.Premium, "Premium_Currency_Root"),
            "UnlimitedWork" => (
                GoodsType.UnlimitedWork,
                "Element_UnlimitedElfEnergy_"
                    + (
                        count <= 900 ? "1"
                        : count <= 3600 ? "2"
                        : "3"
                    )
            ),
            "Energy" => (GoodsType.Energy, "Energy_1"),
            "MysteryBoxTicket" => (GoodsType.None, null),
            _ => (GoodsType.Item, name),
        };
    }

    /// <summary>Reads "name,count", with the item that stands for the name just now.</summary>
    public static GoodsData? ParseData(string text) => text.Split(',') is [var name, var count, ..] ? Current(name, count) : null;

    /// <summary>Reads "name,count" as it stands. Item groups aren't supported.</summary>
    public static GoodsData? ParseData(string? text, bool useGroupLib)
    {
        if (text is not { Length: >= ShortestText })
            return null;
        if (text.Split(',') is not [var name, var count, ..])
            return new GoodsData();
        if (name == "gems")
            return new GoodsData { goodsType = GoodsType.Premium, goodsCount = Number(count) };
        if (useGroupLib)
            Session.Log.Error("暂时屏蔽 不知道干什么用的。。。。。。。。。。。。。。。。。。。");
        return new GoodsData
        {
            goodsType = GoodsType.Item,
            goodsName = useGroupLib ? null : name,
            goodsCount = Number(count),
        };
    }

    public static GoodsData? ParseData(Dictionary<string, object?>? values) =>
        values is null
            ? null
            : new GoodsData
            {
                goodsType = GoodsType.Item,
                goodsName = Json.TextOf(values.GetValueOrDefault("name")),
                goodsCount = Number(Json.TextOf(values.GetValueOrDefault("count"))),
            };

    public static Dictionary<string, object?>? GetDataDic(GoodsData? goods) =>
        goods is null
            ? null
            : new()
            {
                ["type"] = (int)goods.goodsType,
                ["name"] = goods.goodsName,
                ["count"] = goods.goodsCount,
            };

    /// <summary>Reads "name,count;name,count".</summary>
    public static List<GoodsData> GetGoodsData(string? text) =>
        [.. (text ?? "").Split(',', ';').Chunk(2).Where(static pair => pair.Length == 2).Select(static pair => Current(pair[0], pair[1]))];

    private static GoodsData Current(string name, string count)
    {
        var goods = new GoodsData(name, Number(count));
        if (goods.goodsName is not null)
            goods.goodsName = GameUtil.CheckSpecialName(goods.goodsName);
        return goods;
    }

    private static int Number(string? text) => int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : 0;
}
