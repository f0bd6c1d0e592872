namespace Zuvivi.Items;

// Selling, trashing, and becoming another item in place.
public partial class DrawnObject
{
    [Names(ContentKind.Item)]
    private const string OverflowCoin = "Magic_Coin_Overflow";
    private const float NearSellButton = 1.25f;
    private const int SureAfterSeconds = 2;

    /// <summary>It was a building site until now.</summary>
    public bool m_justBuilt { get; private set; }

    /// <param name="disableConfirm">Skips the confirmation, unless the item was only just touched near the button.</param>
    /// <param name="ignoreSellable">True to remove unsellable items too.</param>
    public void TrySell(bool disableConfirm, bool ignoreSellable)
    {
        if (Definition is not { } definition || !IsInASellableState(ignoreSellable))
            return;
        string name = definition.Name;
        if (IsLastOfItsKind(definition))
        {
            UIManager.Instance?.OpenUIPanel(
                ModalGeneric1ButtonDefinition.Presets.Simple1Button(
                    Named(LocalizedText.DialogCannotSellLast_Title),
                    LocalizedText.DialogCannotSellLast_Body
                )
            );
            return;
        }
        bool isTrash = SellValue < 1;
        string title = Named(isTrash ? LocalizedText.Dialog_TrashConfirm_Title : LocalizedText.Dialog_SellConfirm_Title);
        string body;
        if (!definition.ConfirmSell || disableConfirm)
        {
            if (!WasTouchedByMistake())
            {
                Event_TrySellConfirmed();
                return;
            }
            body = LocalizedText.Get("Dialogs/TapConfirm_Label");
        }
        else
        {
            body = isTrash
                ? Named(LocalizedText.Dialog_TrashConfirm_Body)
                : Named(LocalizedText.Dialog_SellConfirm_Body)
                    .Replace("{AMOUNT}", SellValue.ToThousandthString(), StringComparison.Ordinal);
        }
        bool isCase = GetTemplateName.StartsWith(QVProgressionDupeController.CaseName, StringComparison.Ordinal);
        UIManager.Instance?.OpenUIPanel(
            ModalGeneric2ButtonDefinition
                .Presets.Simple2Button(
                    title,
                    body,
                    isTrash ? LocalizedText.Button_Trash : LocalizedText.Button_Sell,
                    LocalizedText.Button_Cancel,
                    Event_TrySellConfirmed,
                    null,
                    null,
                    closeWithExternalTap: true,
                    obscureScreen: true,
                    definition,
                    (isCase && HasCustomLoot ? m_customLootBundle!.GetTemplateAtIndex(0) : null) ?? "",
                    showSpinningRaysForFocalObject: false
                )
                .SetButtonSprite("button_common_green")
        );

        string Named(string text) => text.Replace("{0}", name, StringComparison.Ordinal);
    }

    public void Event_TrySellConfirmed()
    {
        if (!Verify())
            return;
        int value = SellValue;
        if (!TrySetToSetToDying(DeathReasonID.Sold))
            return;
        if (value > 0 && Game.InAHomeArea)
        {
            int overflow = Currencies.UpdateCurrencyAmount(CurrencyID.Emblems, value, "Sell");
            if (overflow > 0)
                Globals.HandleCurrencyRemainderCreation(Position3D, OverflowCoin, overflow);
            AudioManager.PlayAt(AudioManager.SFX_SellKaching, Position3D);
        }
        else
        {
            AudioManager.PlayAt(AudioManager.SFX_ItemTrashed, Position3D);
        }
        QVAnalyticsHelper.TrackSimpleEvent("SellOrDelete", GetTemplateName);
        ZuviviBookPip.TryUpdateZuviviBookPIP(this);
        Globals.CreateFromTemplateAt("ParticleRoot_SellOrTrash", DrawnObjectPosition);
    }

    /// <summary>
    /// Lets the item become one of another kind. One that is larger comes in a loot orb, and without a new kind the item
    /// stays what it is.
    /// </summary>
    /// <returns>What took its place.</returns>
    public DrawnObject? DestroyAndReplaceWith(MatchObjectDefinition? definitionOfObjectToCreate, bool wasConstructed)
    {
        if (definitionOfObjectToCreate is not { } next)
        {
            GuiManager.ErrorMessage($"DestroyAndReplaceWith definitionOfObjectToCreate == null ({Definition?.EnglishName})  ");
            return null;
        }
        var place = Position2D;
        if (Definition is { } own && (next.WidthInTiles > own.WidthInTiles || next.HeightInTiles > own.HeightInTiles))
        {
            GuiManager.ErrorMessage(
                $"A drawn object ({own.EnglishName}) is trying to replace is trying to replace itself with one that has a larger grid"
                    + $" footprint in at least one dimension ({next.EnglishName})"
            );
            if (LootOrb.Create(next.TemplateName) is not { } orb)
                return null;
            DestroyDrawnObject(DeathReasonID.Replaced);
            orb.SetRootPosition(place);
            ObjectAnim.PlayNewObjectAppear(orb);
            Globals.SwoopDropToFreeMetaCell(orb);
            return orb;
        }
        if (Create(next.TemplateName) is not { } item)
            return null;
        item.m_justBuilt = wasConstructed;
        MetaCell? block = null;
        if (item.RequiresCellPlacement)
        {
            block = m_targetMetaCell ?? m_metaCell;
            if (block is null || !HasSameMetaCellSizeAs(item))
            {
                var center = block?.Center ?? place;
                block = Board.Instance?.GetMetaCell_CenteredOn(center.X, center.Y, next.WidthInTiles, next.HeightInTiles);
            }
        }
        DestroyDrawnObject(DeathReasonID.Replaced);
        item.SetRootPosition(block?.Center ?? place);
        if (block is not null)
            item.OccupyMetaCell(block);
        ObjectAnim.PlayNewObjectAppear(item);
        CreateMatchParticlesFor(item);
        PlayMatchCreatedSound(item);
        return item;
    }

    private bool WasTouchedByMistake() =>
        _selectObjectTimer is { } selected
        && TimeStamp.GetElapsedSecondsSince(selected) < SureAfterSeconds
        && CommonUISystem.SellButtonWorldPosition is { } button
        && Vector2.Distance(Globals.Vec2(button), Position2D) < NearSellButton;
}
