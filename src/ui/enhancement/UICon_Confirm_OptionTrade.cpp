/*
 * Exchanges the options of an item for newly drawn ones, at the price of a stone and coins, while
 * locked lines are kept. The item and the stone are held by their icons, the locks and the drawn
 * options by Trade. ClickFuntion checks and may warn, ChangeRequest pays and asks for the draw,
 * ChangeReceive accepts it at once, and ConfirmationReceive writes it into the item and repaints.
 * A new stone has to pass through SetMaterialItem, because the stone decides whether lines can be
 * locked and what the draw costs.
 */
#include "ui/enhancement/UICon_Confirm_OptionTrade.h"

#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/Define.h"
#include "game/items/ItemLiveData_New.h"
#include "game/items/Wearable.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Growth.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/items/TextData_ItemCreationInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/enhancement/ListItem_EnchantMaterial.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/enhancement/UpgradeCon.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/inventory/UICon_MiniInven.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Trade.h"

COMPONENT(UICon_Confirm_OptionTrade, UICon,
          FIELDS(_itemIcon_Equip, Text_EquipName, _Text_Cost, Text_LockCost, Listitem_Normal, _OptionChangeEff,
                 _Obj_NonOption, _ListItem_EnchantMaterial, _Btn_OptionTrade),
          ACTIONS(MiniInvenOpen, OptionSave, ClickFuntion, ClickProbabilityInfo))

using Item = std::shared_ptr<ItemLiveData_New>;

// The variable is there for its initialiser, which registers at program start that ShowCost runs
// when the coins are refreshed.
static const bool countsMoney =
    WindowKinds::RefreshesWith<UICon_Confirm_OptionTrade>(Refresh::Coins, enum_UICon::UICon_Confirm_OptionTrade,
                                                          [](UICon_Confirm_OptionTrade& window) { window.ShowCost(); });

void UICon_Confirm_OptionTrade::Open() {
    UICon::Open();
    // Locks are kept by line and not by item, so those of the last item would otherwise hold lines
    // of this one.
    Trade.Locks.Clear();
    const auto window = UICon_Upgrade::Loaded();
    ShowEquipment(IsShown(window) ? window->UpgradeCon->Target() : nullptr);
    // Comes after ShowEquipment, because the search for a usual stone goes by the rank of the item
    // shown. The 0 asks for that search.
    SetMaterialItem(0);
}
void UICon_Confirm_OptionTrade::Close() {
    // Resets the lines on the screen; Trade.Locks itself stays until the next Open clears it.
    for (const Ref<ListItem_Trade>& line : Listitem_Normal) line->Check_On_Off(false);
    UICon::Close();
}

void UICon_Confirm_OptionTrade::ShowEquipment(const Item& item) {
    _itemIcon_Equip->SetItemIcon(item);
    const auto* row = item ? _itemIcon_Equip->itemInfo : nullptr;
    Text_EquipName->SetText(row ? row->GetName(item->boundType) : "");
    if (row) PaintInGrade(Text_EquipName, row->iItem_ItemRank);
    ShowOptions(false);
}

void UICon_Confirm_OptionTrade::ShowOptions(bool isNew) {
    const Item& item = _itemIcon_Equip->LiveData;
    bool hasAny = false;
    for (int line = 0; line < Listitem_Normal.Count(); ++line) {
        // Without an item all keys are 0, which leaves the lines blank.
        const int key = item ? item->_Array_UniqueEffect[line] : 0;
        const auto* option = OptionTrade::OptionOf(key);
        ListItem_Trade& row = *Listitem_Normal[line];
        if (option)
            row.Setting(option->iOption, option->iValue, option->strOptionRank_Effect);
        else
            row.Setting(0, 0, "");
        ShowPart(row._Obj_LockCon, CanLock());
        row.Check_On_Off(Trade.IsLocked(line));
        // The effect marks lines that the draw has changed, so locked and blank ones are left out.
        ShowPart(_OptionChangeEff[line], isNew && option && !Trade.IsLocked(line));
        // Counts the key and not the option found for it: an item with a key that has no row isn't
        // reported as having no options.
        hasAny = hasAny || key != 0;
    }
    ShowPart(_Obj_NonOption, item && !hasAny);
}

// --- Choosing the stone

int UICon_Confirm_OptionTrade::MaterialGroup() const {
    // The slot can also show a stone that the player lacks, so its row counts only when one is
    // owned. Otherwise the group is 0.
    return _ListItem_EnchantMaterial->Owned() ? _ListItem_EnchantMaterial->ShownRow()->iSpecialIndex : 0;
}
bool UICon_Confirm_OptionTrade::CanLock() const {
    return OptionStone::Keeps(MaterialGroup());
}

bool UICon_Confirm_OptionTrade::IsUsable(const ItemLiveData_New& stone) const {
    const auto* row = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfoCreation.Get(stone.index);
    return row && stone.MayBeSpent() &&
           OptionStone::Serves(row->iSpecialIndex,
                               _itemIcon_Equip->itemInfo ? _itemIcon_Equip->itemInfo->iItem_ItemRank : 0);
}
// Picks the usable stone with the lowest index: of stones with the indices 30 and 12 it takes 12,
// and of two stacks with the same index the one met first. Gives 0 when no stone fits.
uint64_t UICon_Confirm_OptionTrade::UsualMaterial() const {
    Item usual;
    for (const auto& [unique, item] : Game().inventoryItems_New)
        if (IsUsable(*item) && (!usual || item->index < usual->index)) usual = item;
    return usual ? usual->unique : 0;
}

bool UICon_Confirm_OptionTrade::SetMaterialItem(uint64_t unique) {
    const Item stone = Game().inventoryItems_New.Get(unique != 0 ? unique : UsualMaterial());
    const auto* equipment = _itemIcon_Equip->itemInfo;
    // If there is no stone, the slot still shows which kind is needed, by the rank of the item, or
    // for rank 1 when there is no item. The stack is then 0.
    const int index = stone ? stone->index
                            : TextDataHolder::GetTextData_ItemInfo().GetOptionTradeMatterIndex(
                                  equipment ? equipment->iItem_ItemRank : 1);
    _ListItem_EnchantMaterial->SetListItem(index, false, {.Stack = stone ? stone->unique : 0, .TakesUntradable = true});
    // The locks are dropped before the lines and the cost are drawn, as both read them. Otherwise
    // a stone that keeps no lines would be priced with the locks of the former stone.
    if (!CanLock()) Trade.Locks.Clear();
    ShowOptions(false);
    ShowCost();
    return true;
}

void UICon_Confirm_OptionTrade::MiniInvenOpen() {
    const auto fill = [this](enum_UICon kind) {
        const auto picker = UIManager::instance->Find<UICon_MiniInven>(kind);
        if (!picker) return;
        const auto* row = _itemIcon_Equip->LiveData ? _itemIcon_Equip->itemInfo : nullptr;
        picker->Open_For_OptionMaterial(row ? row->iItem_ItemRank : UICon_MiniInven::AnyRank,
                                        {this, &UICon_Confirm_OptionTrade::SetMaterialItem},
                                        _ListItem_EnchantMaterial->OwnedUnique());
    };
    UIManager::instance->UIOpen(enum_UICon::UICon_MiniInven, {this, fill});
}

void UICon_Confirm_OptionTrade::OptionSave(int iIndex) {
    if (!_ListItem_EnchantMaterial->Owned()) return ToastWords("UI.UpgradeCon.OptionTrade.Confirm");
    if (!CanLock()) return ToastWords("UI.OPTION_TRADE.NO_LOCK"); // then the padlocks are hidden, but not their places
    const Item& item = _itemIcon_Equip->LiveData;
    // A line without an option has nothing to keep, so it can't be locked.
    if (!item || item->_Array_UniqueEffect[iIndex] == 0) return;
    // Toggle also unlocks a locked line. When it refuses, the locks are as before and nothing has
    // to be redrawn.
    if (!Trade.Toggle(iIndex)) return ToastWords("UI.SINSUNG.LOCK_MAX_ERROR");
    for (int line = 0; line < Listitem_Normal.Count(); ++line)
        Listitem_Normal[line]->Check_On_Off(Trade.IsLocked(line));
    ShowCost();
}

void UICon_Confirm_OptionTrade::ShowCost() {
    const bool hasMaterial = _ListItem_EnchantMaterial->Owned() != nullptr;
    const int cost = hasMaterial ? Trade.Cost(_ListItem_EnchantMaterial->ShownRow()) : 0;
    PriceLook::ShowPrice(_Text_Cost, cost, enum_CostType::Coin);
    ShowPart(Text_LockCost, cost > 0 && Trade.Locks.Count() > 0);
    // The stone alone decides how the button looks; a lack of coins doesn't dim it.
    SetLit(_Btn_OptionTrade, hasMaterial);
}

// --- The exchange of options

bool UICon_Confirm_OptionTrade::RisksTreasure() const {
    for (int line = 0; line < OptionTrade::Lines; ++line)
        if (const auto* option = OptionTrade::OptionOf(_itemIcon_Equip->LiveData->_Array_UniqueEffect[line]);
            option && option->IsPrecious() && !Trade.IsLocked(line))
            return true;
    return false;
}

static constexpr const char* TreasureUnasked = "ConfirmOptionTradeAlarm";
// True means that the player no longer wants to be warned, so ClickFuntion then skips the
// question.
bool UICon_Confirm_OptionTrade::_bWarring() {
    return UIManager::instance->IsConfirmSkipCheck(TreasureUnasked);
}
void UICon_Confirm_OptionTrade::ClickFuntion() {
    const Item &equipment = _itemIcon_Equip->LiveData, &material = _ListItem_EnchantMaterial->Owned();
    if (!equipment || !material) return ToastWords("UI.UpgradeCon.OptionTrade.Confirm");
    // One exchange takes two requests, the draw and then the choice. A new one has to wait for
    // both, or its draw would mix with the lines that Trade still holds.
    if (Requests::IsAwaited(PROTOCOL::CM_STATCHANGE_RESULT) || Requests::IsAwaited(PROTOCOL::CM_STATCHANGE_CHOICE))
        return ToastUnderWay("UI.UpgradeCon.OptionTrade.Change.Progress");
    if (RefusesLocked(*material)) return;
    if (_bWarring() || !RisksTreasure()) return ChangeRequest();
    const auto answer = [this](bool confirm, bool bCheck) {
        if (!confirm) return;
        // The tick counts only together with a yes; after a no the question comes again next time.
        UIManager::instance->SetConfirmSkip(TreasureUnasked, bCheck);
        ChangeRequest();
    };
    UIManager::instance->ConfirmWin_Check({this, answer}, Words("UI.CONFIRM_WARNNING"),
                                          Words("UI.OPTIONTRADE.CONFIRM_WARNNING"),
                                          Words("UI.OPTIONTRADE.CONFIRM_WARNNING_SKIP"), Words("UI.ConFirm.Check"));
}
void UICon_Confirm_OptionTrade::ChangeRequest() {
    const Item &equipment = _itemIcon_Equip->LiveData, &material = _ListItem_EnchantMaterial->Owned();
    const auto& items = Game().inventoryItems_New;
    // The player may have taken a while to answer the warning, so both are looked up in the bag
    // again before the price is asked.
    if (!equipment || !material || !items.Contains(equipment->unique) || !items.Contains(material->unique)) return;
    const int way = OptionTrade::DrawInWindow(MaterialGroup());
    // The ids and the way are copied, so the draw uses the item and the stone that were priced
    // here, even if the slots change before the player agrees to pay.
    const auto draw = [this, way, item = equipment->unique, stone = material->unique] { Trade.Ask(way, item, stone); };
    Dialogs::Pay(Trade.Cost(_ListItem_EnchantMaterial->ShownRow()), enum_CostType::Coin, {this, draw});
}

void UICon_Confirm_OptionTrade::ChangeReceive(int result, uint64_t item, std::span<const uint32_t> stats) {
    if (result != 0) {
        Log::Info("{}실패", result);
        return TellRefusal(result, result == ENUM_ALL_ERROR_PLAYER_MONEY_LACK ? "UI.Mail.System.NoMoney" : nullptr);
    }
    const Item equipment = Game().inventoryItems_New.Get(item);
    // The window turns to the item that the answer names if it shows another one. Objects are
    // compared and not ids, so an item whose object in the bag has been replaced is shown anew as
    // well. If it has left the bag, the display stays.
    if (equipment && equipment != _itemIcon_Equip->LiveData) ShowEquipment(equipment);
    Trade.Unpack(stats, item);
    Trade.Choose(OptionChoice::TakeNew, item); // this window always takes them; the item changes with the answer
}
void UICon_Confirm_OptionTrade::ConfirmationReceive(int result, uint64_t item) {
    if (result != 0) {
        // The draw is dropped after a refusal too, so that its lines don't linger until the next
        // exchange.
        Trade.Forget();
        return TellRefusal(result);
    }
    Game().SoundEffect("Sound_UI_Enchant");
    // TakeOver puts the drawn options into the item in the bag. It must come before Forget, which
    // discards them, and before the lines are shown, which are read from the item.
    if (const Item equipment = Game().inventoryItems_New.Get(item)) Trade.TakeOver(*equipment);
    Trade.Forget();
    const uint64_t stones = _ListItem_EnchantMaterial->OwnedUnique();
    SetMaterialItem(Game().inventoryItems_New.Contains(stones) ? stones : 0); // the draw may have used up the last one
    Game().UpdateItem();
    // SetMaterialItem has already drawn the lines, but without the effect, so they are drawn once
    // more to play it on the changed ones.
    ShowOptions(true);
}
void UICon_Confirm_OptionTrade::ClickProbabilityInfo() {
    if (const Item& equipment = _itemIcon_Equip->LiveData)
        UIManager::instance->ConfirmWin_OptionTradeProb(equipment->index);
}
