namespace Zuvivi.Hud;

/// <summary>Swarms of icons that fly to the currency bars.</summary>
public sealed class EffectManager : Singleton<EffectManager>
{
    private const int EnergyIcons = 6;
    private const float IconSize = 0.6f;
    private const float Step = 15;

    private static UIPanel_MainPanel? Panel => CommonUISystem.Instance?.mainPanel.OrNone();

    /// <summary>Icons fly to the bar of a currency, more of them the more room there is.</summary>
    public static void CreateMainFaceFlyingEffect(CurrencyID currency)
    {
        var bar = currency switch
        {
            CurrencyID.Emblems => Panel?.Bar_Coins,
            CurrencyID.Stone => Panel?.Bar_Stone,
            CurrencyID.Premium => Panel?.Bar_Premium,
            CurrencyID.Energy when Game.InAHomeArea => Panel?.chooseLevel_bar_energy,
            _ => null,
        };
        if (bar.OrNone() is not { m_iconSprite: not null } found)
            return;
        int room = found.MaxValue - Currencies.currentShowCountDict[currency];
        if (currency == CurrencyID.Energy)
            CreateMainFaceFlyingEffect(found, EnergyIcons);
        else if (room > 0)
            CreateMainFaceFlyingEffect(found, CountFor(room));
    }

    public static void CreateMainFaceFlyingEffect(Component_CurrencyBar bar, int num)
    {
        if (Panel?.MainfaceEffectPoint.OrNone() is not { } point)
        {
            MyDebug.LogErrorSp("CreateMainFaceFlyingEffect error!MainfaceEffectPoint == null");
            return;
        }
        if (bar.m_iconSprite.OrNone() is not { } look)
            return;
        // Icons that are still on their way to another bar stay with it.
        var icons = point
            .GetAllBelow<SpriteWidget>(includeInactive: true)
            .Where(static icon => icon.Get<EffectFlyCurrencyBar>() is not { IsFlying: true })
            .Take(num)
            .ToList();
        while (icons.Count < num)
            icons.Add(new SceneObject("", point) { Layer = point.Layer }.Add<SpriteWidget>());
        int depth = NextDepth(point);
        for (int i = 0; i < num; i++)
        {
            var icon = icons[i];
            icon.Object.SetActive(true);
            icon.Object.Name = $"flying_icon_{i}";
            (icon.Sprite, icon.Kind, icon.Color, icon.Depth, icon.KeepsShape) = (
                look.Sprite,
                look.Kind,
                look.Color,
                depth,
                look.KeepsShape
            );
            icon.Size = new Vector2((int)(look.Width * IconSize), (int)(look.Height * IconSize));
            icon.Object.LocalPosition = new Vector3(Step * Globals.RandomInt(-3, 3), Step * Globals.RandomInt(-2, 2), 0);
            icon.Object.GetOrAdd<EffectFlyCurrencyBar>().MoveEffect(bar);
        }
    }

    /// <summary>Icons of a template fly anywhere.</summary>
    public static void CreateMainFaceFlyingEffect(string flyingItemPath, SceneObject target, int itemNum)
    {
        if (Panel?.MainfaceEffectPoint.OrNone() is not { } point)
        {
            MyDebug.LogErrorSp("CreateMainFaceFlyingEffect error!MainfaceEffectPoint == null");
            return;
        }
        var icons = new List<SceneObject>();
        for (int i = CountFor(itemNum); i > 0; i--)
        {
            if (UIPoolManager.Instance?.Spawn(flyingItemPath, point) is not { } icon)
            {
                MyDebug.LogErrorSp("CreateError:" + flyingItemPath);
                return;
            }
            icons.Add(icon);
        }
        int depth = NextDepth(point);
        foreach (var icon in icons)
        {
            if (icon.GetBelow<SpriteWidget>(includeInactive: true) is { } picture)
                picture.Depth = depth;
            icon.GetOrAdd<EffectFlyCurrencyBar>().MoveEffect(target, flyingItemPath);
        }
    }

    public static void SceneChangeCleanup()
    {
        // A scene without a HUD has no icons either.
        if (Panel is not { } panel)
            return;
        if (panel.MainfaceEffectPoint.OrNone() is not { } point)
        {
            MyDebug.LogErrorSp("SceneCleanAllUp error!MainfaceEffectPoint == null");
            return;
        }
        foreach (var icon in point.GetAllBelow<SpriteWidget>(includeInactive: true))
            icon.Object.Destroy();
    }

    private static int CountFor(int amount) =>
        amount switch
        {
            < 10 => 6,
            < 100 => 12,
            < 2000 => 18,
            _ => 28,
        };

    private static int NextDepth(SceneObject point) =>
        point.GetAllBelow<Widget>(includeInactive: true).Select(static widget => widget.Depth).DefaultIfEmpty().Max() + 1;
}
