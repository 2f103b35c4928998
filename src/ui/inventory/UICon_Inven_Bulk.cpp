// Choosing many items at once, beside the window that gathers them.
#include "ui/inventory/UICon_Inven.h"

#include "engine/ui/ShowPart.h"
#include "game/items/ItemLiveData_New.h"
#include "requests/NetworkMain.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/Launch.h"
#include "ui/framework/UIManager.h"
#include "ui/inventory/ItemQuantities.h"
#include "ui/inventory/UICon_Confirm_ItemQtx.h"
#include "ui/inventory/UICon_Confirm_TradeList.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"

using Kind = enum_UICon;
using Use = enum_TradeListOpenType;

Ref<UICon_Confirm_TradeList> BulkWindow() {
    return UIManager::instance->Find<UICon_Confirm_TradeList>(Kind::UICon_Confirm_TradeList);
}
static void CloseBulk() {
    if (const Ref<UICon_Confirm_TradeList> bulk = BulkWindow()) bulk->Close();
}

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

bool UICon_Inven::IsOwnUse(enum_TradeListOpenType type) {
    return type == Use::Delete || type == Use::Scrap || type == Use::GuildArmory;
}

// --- Opening

void UICon_Inven::ClickDelete() {
    OpenBulk(Use::Delete);
}
void UICon_Inven::ClickScrap() {
    OpenBulk(Use::Scrap);
}
void UICon_Inven::OpenBulk(enum_TradeListOpenType type) {
    UIManager& manager = *UIManager::instance;
    if (!manager.AllowsUIClick(true) || UICon_Confirm_TradeList::IsNowOpenedBy_ThisType(type)) return;
    const Ref<UICon_Inven> self = this;
    manager.UIOpen(Kind::UICon_Confirm_TradeList, [self, type](Kind) {
        if (self) self->SetUpBulk(type);
    });
}

void UICon_Inven::SetUpBulk(enum_TradeListOpenType type) {
    const Ref<UICon_Confirm_TradeList> bulk = BulkWindow();
    if (!bulk) return;
    const Ref<UICon_Inven> self = this;
    auto confirmed = [self, type](bool confirm, const Selection& chosen) {
        if (!self) return;
        if (type == Use::Delete) self->DeleteConfirm(confirm, chosen);
        if (type == Use::Scrap) self->ScrapConfirm(confirm, chosen);
        if (type == Use::GuildArmory) self->GuildArmoryConfirm(confirm, chosen);
    };
    auto changed = [self](const Selection&, Use) {
        if (self) self->BulkChanged();
    };
    bulk->SetIsUseCheckBox(true);
    bulk->Set(Game().inventoryItems_New, type, confirmed, changed);
    bulk->Event_Close.Remove(this, &UICon_Inven::TradeConClose);
    bulk->Event_Close.Add(this, &UICon_Inven::TradeConClose);
    if (type == Use::GuildArmory)
        ArrangeBulkForArmory(*bulk);
    else
        BotButtnSet(type == Use::Delete ? enum_Inven_BotButton::Delete : enum_Inven_BotButton::Scrap);
}

// --- While items are chosen

void UICon_Inven::BulkChanged() {
    for (const Ref<ListItem_Item_S>& cell : list_itemList) {
        if (!cell->Object().ActiveSelf() || !cell->itemIcon->LiveData) {
            if (const Ref<UICon_Confirm_TradeList> bulk = BulkWindow()) bulk->CheckOff(&cell->Object());
            continue;
        }
        ListItem_Blur_Check(cell);
        ListItem_TradeCon_CheckObj_Check(cell);
    }
}

// A press chooses an item, or no longer. False when the press means something else.
bool UICon_Inven::HandleBulkTap(const Ref<ListItem_Item_S>& cell) {
    const Ref<UICon_Confirm_TradeList> bulk = BulkWindow();
    if (!IsShown(bulk)) return false;
    const Item item = cell->itemIcon->LiveData;
    if (!bulk->IsValid(item)) return true;
    if (!IsOwnUse(bulk->FromWhere())) return false;
    int count = 0;
    const _TextData_ItemInfo_New* row = cell->itemIcon->itemInfo;
    if (bulk->IsOnList(item, count) || count > 0)
        bulk->ChangeNum(item, 0);
    else if (item->qtx == 1 || (row && row->IsEquipment()))
        bulk->ChangeNum(item, item->qtx);
    else
        Delete_Confirm_ChangeNum(cell);
    return true;
}

void UICon_Inven::Delete_Confirm_ChangeNum(const Ref<ListItem_Item_S>& _listitem) {
    const Item item = _listitem->itemIcon->LiveData;
    if (!item) return;
    Launch<UICon_Confirm_ItemQtx>(Kind::UICon_Confirm_ItemQtx, [item](UICon_Confirm_ItemQtx& dialog) {
        if (!Game().inventoryItems_New.Contains(item->unique)) return;
        // The cell may show something else by the time of the answer; the item is what was asked about.
        auto answer = [](int count, uint64_t unique) {
            UIManager::instance->UIClose(Kind::UICon_Confirm_ItemQtx);
            const Item asked = Game().inventoryItems_New.Get(unique);
            const Ref<UICon_Confirm_TradeList> bulk = BulkWindow();
            if (asked && bulk) bulk->ChangeNum(asked, std::min(count, asked->qtx));
        };
        dialog.Open(std::make_shared<StrageClass_SingleDeleteFromInven>(item->unique, answer), item, item->qtx,
                    GameMain::GetTranslationFile("SYSTEM.BASIC.CurCount"), 0,
                    GameMain::GetTranslationFile("UI.ConFirm.Check"));
        if (const Ref<UICon_Confirm_TradeList> bulk = BulkWindow(); !bulk || bulk->FromWhere() != Use::Scrap)
            dialog.HideYield();
    });
}

void UICon_Inven::TradeConClose() {
    const Ref<UICon_Confirm_TradeList> bulk = BulkWindow();
    if (!bulk) return;
    BotButtnSet(enum_Inven_BotButton::Null);
    for (const Ref<ListItem_Item_S>& cell : list_itemList) {
        bulk->CheckOff(&cell->Object());
        if (cell->Object().ActiveSelf() && cell->itemIcon->LiveData) cell->On_Off_BlurObj(false, false);
    }
    if (!bIsGuildArmoryOpen) return;
    UIManager::instance->list_EscapeUICon.Remove(this);
    Object().SetActive(false);
    LeaveArmory();
}

// --- The last question, and what is sent

// Asks before items go for good.
void UICon_Inven::AskAbout(const char* key, const Selection& chosen, std::function<void(const OwnedCounts&)> go) {
    if (StillOwned(chosen).Total < 1) return;
    auto answer = [chosen, go](bool confirm, bool, int, int, int, const std::string&) {
        if (!confirm) return;
        CloseBulk();
        if (const OwnedCounts owned = StillOwned(chosen); owned.Total > 0) go(owned);
    };
    const std::string text = key;
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, answer, GameMain::GetTranslationFile(text + ".Warn"),
                                          "", "", GameMain::GetTranslationFile(text + ".Confirm"),
                                          GameMain::GetTranslationFile(text),
                                          GameMain::GetTranslationFile("UI.ConFirm.Cancel"));
}

void UICon_Inven::DeleteConfirm(bool bConfirm, const Selection& _Dic_Livedata_TradeValue) {
    if (!bConfirm) return CloseBulk();
    const Ref<UICon_Inven> self = this;
    AskAbout("UI.UIConInven.Delete", _Dic_Livedata_TradeValue, [self](const OwnedCounts& owned) {
        constexpr int ofInventory = 0;
        NetworkMain& server = *Game().networkMain;
        const uint64_t first = owned.Uniques[0];
        if (owned.Total == 1)
            server.SendItemDelete(ofInventory, Game().inventoryItems_New[first]->index, first, 1);
        else
            server.SendItemDeleteBundle(ofInventory, owned.Uniques, owned.Counts);
        if (self) self->BlurOff();
    });
}

void UICon_Inven::ScrapConfirm(bool bConfirm, const Selection& _Dic_Livedata_TradeValue) {
    if (!bConfirm) return CloseBulk();
    const Ref<UICon_Inven> self = this;
    AskAbout("UI.UIConInven.Decomposition", _Dic_Livedata_TradeValue, [self](const OwnedCounts& owned) {
        Game().networkMain->SendItemScrapBundle(owned.Uniques, owned.Counts, 0);
        if (self) self->BlurOff();
    });
}

// --- What came out

void UICon_Inven::ScrapResult(const List<int>& AddItemIndex, const List<bool>& AddItemBoundType,
                              const List<int>& AddItemCount) {
    CloseBulk();
    UIManager::instance->UIOpen_UICon_Confirm_Result(
        AddItemIndex, AddItemBoundType, AddItemCount,
        GameMain::GetTranslationFile("UI.UIConInven.Decomposition.Result"));
}
