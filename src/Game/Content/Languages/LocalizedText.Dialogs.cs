/*
 * Gives each dialog term a property that passes its key to Get, which the parts of this class
 * share. Nothing is kept here, so a caller that holds on to a string must read the property again
 * after a language change. A property's name is its key without "Dialogs/".
 */
namespace Zuvivi.Content;

/// <summary>Texts of dialogs.</summary>
public static partial class LocalizedText
{
    /// <summary>
    /// This key is also the beginning of "Dialogs/Block_Desc2", so a search by beginning, like
    /// Localization.Elsewhere, returns both terms.
    /// </summary>
    public static string Block_Desc => Get("Dialogs/Block_Desc");

    public static string Block_Desc2 => Get("Dialogs/Block_Desc2");

    public static string Block_Question => Get("Dialogs/Block_Question");

    public static string Friend_Block_Button => Get("Dialogs/Friend_Block_Button");

    public static string Friend_Gift_Left_Popup_Desc => Get("Dialogs/Friend_Gift_Left_Popup_Desc");

    public static string Friend_Gift_Left_Popup_Title => Get("Dialogs/Friend_Gift_Left_Popup_Title");

    public static string Friend_Social_Zuvivi_Desc => Get("Dialogs/Friend_Social_Zuvivi_Desc");

    public static string Friend_Social_Zuvivi_Desc_Short_Daily => Get("Dialogs/Friend_Social_Zuvivi_Desc_Short_Daily");

    public static string Friend_Unblock_Button => Get("Dialogs/Friend_Unblock_Button");

    public static string Friends_Connection_Error => Get("Dialogs/Friends_Connection_Error");

    public static string Missing_Art_Offline_Desc => Get("Dialogs/Missing_Art_Offline_Desc");

    public static string Missing_Art_Title => Get("Dialogs/Missing_Art_Title");

    /// <summary>
    /// A term of its own and not built from Missing_Art_Title, though its key begins with that
    /// one's.
    /// </summary>
    public static string Missing_Art_Title_Desc => Get("Dialogs/Missing_Art_Title_Desc");

    public static string Modal_RenameZuvivi_Header => Get("Dialogs/Modal_RenameZuvivi_Header");

    public static string Unblock_Desc2 => Get("Dialogs/Unblock_Desc2");

    public static string Unblock_Question => Get("Dialogs/Unblock_Question");

    public static string Unblock_Report_Desc => Get("Dialogs/Unblock_Report_Desc");
}
