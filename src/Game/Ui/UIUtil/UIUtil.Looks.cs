/*
 * Gives buttons and countdowns their shared sprites and colours. Both button getters read one
 * table through LookOf, so a button's sprite and the edge of its letters come from the same entry.
 */
namespace Zuvivi.Ui;

// Looks that many panels share.
public static partial class UIUtil
{
    /// <summary>
    /// Static fields are initialised in textual order, so these colours must stay above the table
    /// that copies them.
    /// </summary>
    private static readonly Color greenEdge = Color.FromBytes(10, 99, 5);
    private static readonly Color blueEdge = Color.FromBytes(28, 48, 105);
    private static readonly Color redEdge = Color.FromBytes(255, 0, 24);
    private static readonly Color greyEdge = Color.FromBytes(70, 70, 70);
    private static readonly Color goldEdge = Color.FromBytes(255, 155, 0);

    /// <summary>
    /// The index is the number behind UIBtnType, so entries must keep the enum's order. Index 6 has
    /// the blue sprite of index 3, but a grey edge.
    /// </summary>
    private static readonly (string Sprite, Color Edge)[] buttons =
    [
        ("Leaf Button Green", greenEdge),
        ("Leaf Button Green Big", greenEdge),
        ("Leaf Button Green Small", greenEdge),
        ("Leaf Button Blue", blueEdge),
        ("Leaf Button Blue Big", blueEdge),
        ("Leaf Button Blue Small", blueEdge),
        ("Leaf Button Blue", greyEdge),
        ("Leaf Button Red", redEdge),
        ("Leaf Button Red Big", redEdge),
        ("Leaf Button Red Small", redEdge),
        ("Leaf Button grey", greyEdge),
        ("Leaf Button grey Big", greyEdge),
        ("Leaf Button grey Small", greyEdge),
        ("Leaf Button Gold", goldEdge),
        ("Leaf Button Gold Big", goldEdge),
        ("Leaf Button Gold Small", goldEdge),
    ];

    public static string GetUIBtnSpriteName(UIBtnType type) => LookOf(type).Sprite;

    /// <summary>Colour of the edge around a button's letters.</summary>
    public static Color GetUIBtnLabelEffectColor(UIBtnType type) => LookOf(type).Edge;

    /// <summary>Shows by its colour whether a countdown runs.</summary>
    public static void SetCountDownUI(bool isInLiving, SpriteWidget? sprite, Label? label)
    {
        // Without a sprite the label keeps its colour too.
        if (!sprite.Exists())
            return;
        sprite.SpriteName = isInLiving ? "Btn_Main_QuantityBg_01" : "Btn_Main_QuantityBg_02";
        label.SetColor(false, isInLiving ? "#ffdada" : "#d6ffd7");
    }

    /// <summary>
    /// A value outside the table gets the green sprite with a grey edge instead of an index error.
    /// </summary>
    private static (string Sprite, Color Edge) LookOf(UIBtnType type) =>
        (int)type >= 0 && (int)type < buttons.Length ? buttons[(int)type] : ("Leaf Button Green", greyEdge);
}
