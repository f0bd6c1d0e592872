/*
 * Gives each of six rarities its label colours and its localized name, and ranks them. State
 * creates the six in its constructor and files them by RarityID; as the constructor of Rarity is
 * private, callers get their instances from Rarities. Comparison, equality and hash code all go by
 * Rareness alone, so the numbers in RarityID decide the ranking. The format methods write the
 * colours onto a label that the caller owns.
 */
namespace Zuvivi.Items;

/// <summary>How rare a kind is, with the name and the colours of its label.</summary>
public sealed class Rarity
{
    private static readonly Color Color_RareBlackBG = new(0, 0, 0, 0.554f);
    /// <summary>
    /// The shadow of Rare alone; the other five use the black one.
    /// </summary>
    private static readonly Color Color_RareWhiteBG = new(0.863f, 0.863f, 0.863f, 0.557f);

    public static readonly Color Color_Rare_Common = Color.FromBytes(147, 145, 139);
    public static readonly Color Color_Rare_Uncommon = Color.FromBytes(72, 175, 6);
    public static readonly Color Color_Rare_Rare = Color.FromBytes(23, 110, 255);
    public static readonly Color Color_Rare_Epic = Color.FromBytes(169, 4, 255);
    public static readonly Color Color_Rare_Legendary = Color.FromBytes(255, 99, 23);
    public static readonly Color Color_Rare_Mythical = Color.FromBytes(255, 0, 80);

    private Rarity(RarityID rareness, Color text, Color shadow) => (Rareness, TextColor, TextShadowColor) = (rareness, text, shadow);

    /// <summary>The six that have a label; what is of no, premium or event rarity has none.</summary>
    public static UberDictionary<RarityID, Rarity> Rarities => Session.Of<State>().Rarities;

    public RarityID Rareness { get; }

    /// <summary>
    /// Built from the enum member's name, for example "Script/Rarity_Epic", so renaming a member
    /// also changes the key that is looked up.
    /// </summary>
    public string m_locKey_Name => "Script/Rarity_" + Rareness;

    public Color TextColor { get; }

    public Color TextShadowColor { get; }

    public string Name => LocalizedText.Get(m_locKey_Name);

    /// <summary>
    /// False as soon as one side is null. Epic (4) &gt; Rare (3) is true, but Epic &gt; null is
    /// false, and so is null &gt; Epic.
    /// </summary>
    public static bool operator >(Rarity? left, Rarity? right) => left is not null && right is not null && left.Rareness > right.Rareness;

    public static bool operator <(Rarity? left, Rarity? right) => left is not null && right is not null && left.Rareness < right.Rareness;

    /// <summary>
    /// Null fails here too, even against null, although == calls two nulls equal. With a null
    /// involved, !(a &lt; b) therefore does not mean a &gt;= b.
    /// </summary>
    public static bool operator >=(Rarity? left, Rarity? right) => left is not null && right is not null && left.Rareness >= right.Rareness;

    public static bool operator <=(Rarity? left, Rarity? right) => left is not null && right is not null && left.Rareness <= right.Rareness;

    /// <summary>
    /// Compares the numbers through ?., so two nulls are equal and one null differs from any
    /// rarity. It does not compare the objects with ==, which would call this operator again.
    /// </summary>
    public static bool operator ==(Rarity? left, Rarity? right) => left?.Rareness == right?.Rareness;

    public static bool operator !=(Rarity? left, Rarity? right) => !(left == right);

    /// <summary>
    /// Sets only the two colours; the label keeps its text.
    /// </summary>
    public void FormatRarityLabel(Label label) => (label.Color, label.EffectColor) = (TextColor, TextShadowColor);

    public void FormatRarityLabel(Label label, string text)
    {
        label.Text = text;
        FormatRarityLabel(label);
    }

    /// <summary>For labels with a thick outline, inside which the plain text colour is too dark to read.</summary>
    public void FormatOutlinedLabel(Label label, string text)
    {
        FormatRarityLabel(label, text);
        // Has to follow the call above, which sets the plain colour. The result lies 80% of the
        // way to white: the blue of Legendary goes from 23 to about 209 of 255. The shadow colour
        // stays as it was set.
        label.Color = Color.Lerp(TextColor, Color.White, 0.8f);
    }

    public override bool Equals(object? obj) => obj is Rarity other && this == other;

    /// <summary>
    /// Uses the same value as Equals, so equal rarities share a hash code.
    /// </summary>
    public override int GetHashCode() => (int)Rareness;

    private sealed class State
    {
        public readonly UberDictionary<RarityID, Rarity> Rarities = new("Rarities");

        public State()
        {
            Add(RarityID.Common, Color_Rare_Common, Color_RareBlackBG);
            Add(RarityID.Uncommon, Color_Rare_Uncommon, Color_RareBlackBG);
            Add(RarityID.Rare, Color_Rare_Rare, Color_RareWhiteBG);
            Add(RarityID.Epic, Color_Rare_Epic, Color_RareBlackBG);
            Add(RarityID.Legendary, Color_Rare_Legendary, Color_RareBlackBG);
            Add(RarityID.Mythical, Color_Rare_Mythical, Color_RareBlackBG);
        }

        private void Add(RarityID id, Color text, Color shadow) => Rarities.Add(id, new Rarity(id, text, shadow));
    }
}
