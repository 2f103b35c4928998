// The part of the inventory in which the player chooses many items at once. UICon_Confirm_TradeList lists them beside
// it.
#include "ui/inventory/UICon_Inven.h"

#include "engine/ui/ShowPart.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "protocol/enums/BagActions.h"
#include "requests/NetworkMain.h"
#include "ui/framework/UIManager.h"
#include "ui/inventory/BulkUse.h"
#include "ui/inventory/ChosenNames.h"
#include "ui/inventory/UICon_Confirm_TradeList.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"

using Use = enum_TradeListOpenType;
using Below = enum_Inven_BotButton;

// Does nothing when there is no list window, so its callers needn't test for one.
static void CloseBulk() {
    if (const Ref<UICon_Confirm_TradeList> bulk = BulkWindow()) bulk->Close();
}

// Leaves out entries with a count below 1, without an item, or whose item has left the bag.
// Uniques and Counts run in parallel and Total is the sum of the counts: 3 of one item and 2 of
// another give two entries and a Total of 5.
UICon_Inven::OwnedCounts UICon_Inven::StillOwned(const Selection& chosen) {
    OwnedCounts owned;
    for (const auto& [item, count] : chosen) {
        if (count < 1 || !item || !Game().inventoryItems_New.Contains(item->unique)) continue;
        owned.Uniques.push_back(item->unique);
        owned.Counts.push_back(count);
        owned.Total += count;
    }
    return owned;
}

// --- Opening

void UICon_Inven::ClickDelete() {
    OpenBulk(Use::Delete, Below::Delete, &UICon_Inven::DeleteConfirm);
}
void UICon_Inven::ClickScrap() {
    OpenBulk(Use::Scrap, Below::Scrap, &UICon_Inven::ScrapConfirm);
}
void UICon_Inven::OpenBulk(enum_TradeListOpenType type, enum_Inven_BotButton button, BulkConfirmed confirmed) {
    // The lambda copies type, button and confirmed, so it can still run after this method has
    // returned.
    const auto fill = [=, this](UICon_Confirm_TradeList& bulk) { SetUpBulk(bulk, type, button, confirmed); };
    UICon_Confirm_TradeList::OpenFor(type, {this, fill});
}
void UICon_Inven::SetUpBulk(UICon_Confirm_TradeList& bulk, enum_TradeListOpenType type, enum_Inven_BotButton button,
                            BulkConfirmed confirmed) {
    bulk.Set(Game().inventoryItems_New, type, {this, confirmed}, {this, &UICon_Inven::BulkChanged});
    // TradeConClose undoes what is set up here and in BulkChanged: the lit button, the covers and
    // the check marks.
    bulk.Event_Close.Add(this, &UICon_Inven::TradeConClose);
    BotButtnSet(button);
}

// --- While items are chosen

void UICon_Inven::BulkChanged() {
    for (const Ref<ListItem_Item_S>& cell : list_itemList) {
        // A hidden or empty cell has no item to test. It only loses its check mark, which could
        // still be there from an item it showed before.
        if (!cell->Object().ActiveSelf() || !cell->itemIcon->LiveData) {
            if (const Ref<UICon_Confirm_TradeList> bulk = BulkWindow()) bulk->CheckOff(&cell->Object());
            continue;
        }
        ListItem_Blur_Check(cell);
        ListItem_TradeCon_CheckObj_Check(cell);
    }
    UpdateGuildArmoryGetItemPointPrecentBar();
}

// Chooses the item of that cell, or takes it off the list. False if the press has to be handled in another way.
bool UICon_Inven::HandleBulkTap(const Ref<ListItem_Item_S>& cell) {
    const Ref<UICon_Confirm_TradeList> bulk = BulkWindow();
    if (!IsShown(bulk)) return false;
    const Item item = cell->itemIcon->LiveData;
    // True although nothing is chosen: the press is used up, so that ClickListItem doesn't open or
    // use an item that isn't allowed on this list.
    if (!bulk->IsValid(item, true)) return true;
    // A list that doesn't take its items from the bag leaves the press to OpenOrUse.
    if (!BulkUse::Of(bulk->FromWhere()).OfBag) return false;
    bulk->Tap(item);
    return true;
}

void UICon_Inven::TradeConClose() {
    const Ref<UICon_Confirm_TradeList> bulk = BulkWindow();
    if (!bulk) return;
    BotButtnSet(Below::Null);
    // Check marks come off hidden cells too, but covers are lifted only where an active cell holds
    // an item.
    for (const Ref<ListItem_Item_S>& cell : list_itemList) {
        bulk->CheckOff(&cell->Object());
        if (cell->Object().ActiveSelf() && cell->itemIcon->LiveData) cell->On_Off_BlurObj(false);
    }
    // Closing the list leaves the ordinary bag open. Only with the guild armory does the bag go
    // too.
    if (!bIsGuildArmoryOpen) return;
    // The bag goes with its list, without the steps of its own Close: what the player has seen here keeps its marks.
    UIManager::instance->list_EscapeUICon.Remove(this);
    Object().SetActive(false);
    LeaveArmory();
}

// --- The last question, and what is sent

// Asks before items are destroyed.
void UICon_Inven::AskAbout(const char* key, const Selection& chosen, Callback<void(const OwnedCounts&)> go) {
    if (StillOwned(chosen).Total < 1) return;
    // The selection is copied, because the answer comes later, when the caller's reference may no
    // longer be valid.
    auto answer = [chosen, go](bool confirm) {
        if (!confirm) return;
        // A refusal has returned above, so the list stays open then and the player can change his
        // choice.
        CloseBulk();
        // Items may have left the bag while the question was open, so they are looked up again.
        // The test also promises `go` at least one entry.
        if (const OwnedCounts owned = StillOwned(chosen); owned.Total > 0) go(owned);
    };
    // The key is the text of the Yes button and the stem of two others: "UI.UIConInven.Delete"
    // also leads to "UI.UIConInven.Delete.Warn" and "UI.UIConInven.Delete.Confirm".
    const std::string text = key;
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, answer,
                                          {.Content = Words(text + ".Warn"),
                                           .Notes = ChosenNames(chosen),
                                           .Title = Words(text + ".Confirm"),
                                           .Yes = Words(text),
                                           .No = Words("UI.ConFirm.Cancel")});
}

void UICon_Inven::DeleteConfirm(bool bConfirm, const Selection& _Dic_Livedata_TradeValue) {
    if (!bConfirm) return CloseBulk();
    const auto answer = [this](const OwnedCounts& owned) {
        NetworkMain& server = *Game().networkMain;
        // There is a first entry, since AskAbout calls this only with a Total above 0.
        const uint64_t first = owned.Uniques[0];
        // Each count is at least 1, so a Total of 1 means one entry with a single piece. One entry
        // with 5 pieces has a Total of 5 and goes as a bundle.
        if (owned.Total == 1)
            server.SendItemDelete(ItemPlace::Bag, Game().inventoryItems_New[first]->index, first, 1);
        else
            server.SendItemDeleteBundle(ItemPlace::Bag, owned.Uniques, owned.Counts);
        BlurOff();
    };
    AskAbout("UI.UIConInven.Delete", _Dic_Livedata_TradeValue, {this, answer});
}

void UICon_Inven::ScrapConfirm(bool bConfirm, const Selection& _Dic_Livedata_TradeValue) {
    if (!bConfirm) return CloseBulk();
    const auto answer = [this](const OwnedCounts& owned) {
        // Unlike in DeleteConfirm, a single piece goes as a bundle too.
        Game().networkMain->SendItemScrapBundle(owned.Uniques, owned.Counts, ScrapBy::Player);
        BlurOff();
    };
    AskAbout("UI.UIConInven.Decomposition", _Dic_Livedata_TradeValue, {this, answer});
}

// --- What came out

void UICon_Inven::ScrapResult(const List<int>& AddItemIndex, const List<bool>& AddItemBoundType,
                              const List<int>& AddItemCount) {
    CloseBulk();
    RewardThings pieces;
    // The three lists run in parallel: place i in each describes the same piece. AddItemIndex sets
    // the length, so the other two must be at least as long.
    for (int i = 0; i < AddItemIndex.Count(); ++i) pieces.Add(AddItemIndex[i], AddItemCount[i], AddItemBoundType[i]);
    UIManager::instance->UIOpen_UICon_Confirm_Result(pieces, Words("UI.UIConInven.Decomposition.Result"));
}
