namespace Zuvivi.Collections;

// The buttons of a card: merge, rename and info.
public sealed partial class ElvesBookController
{
    private const string Red = "[b02e36]";
    private const string Green = "[008040]";

    public void OnMerge(ElvesBookItemView card)
    {
        if (book.GetItem(card.id) is not { } item)
        {
            RefreshCurrentTabItem();
            return;
        }
        string size = item.MergeSize.ToThousandthString();
        string body =
            MergeQuestion(item.Definition).Replace("{N}", size, StringComparison.Ordinal) + PowerGained(item.Definition, item.MergeSize);
        OpenDialog(
            ModalGeneric2ButtonDefinition.Presets.Simple2Button(
                LocalizedText.MergeN.Replace("{N}", size, StringComparison.Ordinal),
                body,
                LocalizedText.Button_Merge,
                LocalizedText.Button_Cancel,
                () => MergeConfirmed(item),
                null,
                null,
                true,
                true,
                item.Definition,
                false
            )
        );
    }

    public void MergeConfirmed(ElvesBookItem item)
    {
        if (FindOnBoard(item.guid) is not { } target)
        {
            UIManager.Instance?.CloseUIPanel(View, showLastUI: false);
            return;
        }
        var partners = (DrawnObject.DrawnObjectLists[item.Definition] ?? [])
            .Where(other => other != target && other.IsMergeableFromZuviviBookUI())
            .Take(item.MergeSize - 1)
            .ToList();
        if (partners.Count == item.MergeSize - 1 && target.IsMergeableFromZuviviBookUI())
            Merge(target, partners);
        UIManager.Instance?.CloseAllUI(progressCB: true);
    }

    public void OnRename(ElvesBookItemView card)
    {
        if (FindOnBoard(card.id) is not Monster elf)
            return;
        OpenDialog(new SetZuviviNamePopupDefinition(false, elf, name =>
            {
                if (name.Length == 0)
                    return;
                book.GetItem(elf.GUID)?.name = name;
                View.GetItem(elf.GUID)?.SetName(name);
            }));
    }

    public static void OnInfo(ElvesBookItemView card)
    {
        if (FindOnBoard(card.id) is { Definition: { } definition } item)
            ShowInfo(item is Monster elf ? elf.ShownName : definition.Name, definition, Red, Green);
    }

    public static void OnBuyEggInfo(ElvesBookItemView card)
    {
        if (card.Shown is { } definition)
            ShowInfo(definition.Name, definition, Green, Red);
    }

    // Most kinds have no plural term and read "3 × Name". Languages with a counter word in place of the blank need no plural.
    private static string MergeQuestion(MatchObjectDefinition kind) =>
        kind.m_locKey_NamePlural.Length > 0
            ? LocalizedText.Dialog_ConfirmMerge_Body.Replace("{PLURAL}", kind.NamePlural, StringComparison.Ordinal)
            : LocalizedText
                .Dialog_ConfirmMerge_Body.Replace("{N} {PLURAL}", "{N} × {PLURAL}", StringComparison.Ordinal)
                .Replace("{PLURAL}", kind.Name, StringComparison.Ordinal);

    private static string PowerGained(MatchObjectDefinition kind, int number) =>
        kind is MonsterDefinition elf && kind.ChainObj?.GetNextAfter(kind) is MonsterDefinition grown
            ? $"\n{LocalizedText.Valued(LocalizedText.ZuviviPower, $"{number * elf.ZuviviPower} → {number / 2 * grown.ZuviviPower}")}"
            : "";

    private static DrawnObject? FindOnBoard(ulong guid) => DrawnObject.GuidMap[guid].OrNone() is { } item && item.Verify() ? item : null;

    private static void OpenDialog(ModalDialogDefinition dialog) =>
        UIManager.Instance?.OpenUIPanel(dialog, UILayer.PopupNear, ShowUIType.AddFirst, hideFirstUI: false);

    private static void ShowInfo(string header, MatchObjectDefinition definition, string powerColor, string actionsColor)
    {
        string body = definition is MonsterDefinition elf
            ? string.Join(
                '\n',
                LocalizedText.Remarked($"[5959b5]{elf.GetVisibleLevelText()}[-]", elf.ChainName),
                LocalizedText.Valued(LocalizedText.ZuviviPower, $"{powerColor}{elf.ZuviviPower}[-]"),
                LocalizedText.Valued(LocalizedText.CampActionsLabel, $"{actionsColor}{elf.WorkCapacity}[-]")
            )
            : definition.DescriptionShort_Base;
        OpenDialog(
            ModalGeneric1ButtonDefinition.Presets.Simple1Button(
                TextMarkup.Escape(header),
                body,
                LocalizedText.Button_Okay,
                true,
                definition,
                false,
                null
            )
        );
    }

    private void Merge(DrawnObject target, List<DrawnObject> partners)
    {
        foreach (var member in partners.Append(target))
        {
            book.RemoveObj(member);
            (member as Monster)?.TryEjectFromHome();
        }
        RefreshCurrentTabItem();
        if (!Items.Merge.TryBegin(target, partners))
            return;
        CameraManager.Instance?.SetFollowTarget(target, glide: true);
        CameraManager.Instance?.SetCameraCenterOffset(0, 0, 0, 0);
    }
}
