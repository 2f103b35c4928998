/*
 * Draws new options for an item in exchange for a stone and lets the player take them or keep the
 * old ones. The member phase leads through this: Choosing permits a request, Asking waits for its
 * answer, Showing covers the delay after ChangeReceive, and Deciding lasts until the player has
 * chosen. Trade holds the locks and the drawn options; the two slots say which item and stone are
 * used. On opening, the panel asks for a draw that is still undecided, and ResumeDraw restores it.
 */
#include "ui/enhancement/UpgradeCon_OptionTrade.h"

#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
#include "game/items/Wearable.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Growth.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "protocol/enums/ItemKinds.h"
#include "requests/NetworkMain.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/items/TextData_ItemCreationInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/enhancement/ListItem_EnchantMaterial.h"
#include "ui/enhancement/ListItem_OptionSave.h"
#include "ui/enhancement/ListItem_Upgrade.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/inventory/UICon_MiniInven.h"
#include "ui/items/GradeGlow.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Trade.h"

COMPONENT(UpgradeCon_OptionTrade, UpgradeCon_Base,
          FIELDS(_itemIcon_Equip, Listitem_Normal, _ListItem_OptionSave, Text_EquipName, Text_ButtonName, Text_Several,
                 Text_LockCost, Button_Several, Obj_Drawn, _OptionTradeBgEff, _ItemEquipEff),
          ACTIONS(OptionSave, ClickFuntion, ChangeRequest_Array, ConfirmationRequest))

using Item = std::shared_ptr<ItemLiveData_New>;

// --- Opening and closing

void UpgradeCon_OptionTrade::Open() {
    phase = Phase::Choosing;
    TakeOut();
    Object().SetActive(true);
    Trade.Locks.Clear();
    ShowButtons();
    // Has to follow SetActive(true), as ChangeReceive drops an answer that comes while the panel
    // is inactive.
    Trade.AskForOpenDraw();
}
// If the player leaves without choosing, the server sends the drawn options again when he comes back.
void UpgradeCon_OptionTrade::Close() {
    // Taken before phase is reset, so that the button is redrawn only if an exchange was under
    // way.
    const bool wasBusy = b_BeingUpgrade();
    phase = Phase::Choosing;
    if (wasBusy) SetButtonImage();
    ShowPart(_OptionTradeBgEff, false);
    ShowPart(_ItemEquipEff, false);
    Object().SetActive(false);
}

// --- The list

void UpgradeCon_OptionTrade::SetListItemEquip(List<uint64_t>& uniques) {
    uniques.Clear();
    ListOwned(uniques, [](const Item& item, const ItemRow& row) {
        return row.IsEquipment() && row.iItem_ItemRank != 0 && OptionTrade::CanDraw(row) &&
               TextDataHolder::GetTextData_ItemInfo().GetItemClassType(item->index) != ToInt(ItemClassType::Tool) &&
               ItemLiveData_New::CheckCanOptionTrade(item, false);
    });
}

void UpgradeCon_OptionTrade::SetListItemCash(List<uint64_t>& uniques) {
    uniques.Clear();
    // With an empty slot all stones of this type are listed; with an item only those that serve
    // its rank.
    const ItemRow* equipment = _itemIcon_Equip->LiveData ? _itemIcon_Equip->itemInfo : nullptr;
    ListOwned(uniques, [equipment](const Item&, const ItemRow& row) {
        return row.iItem_DetailType == ToInt(ItemDetailType::StatChange) &&
               (!equipment || OptionStone::Serves(row.iSpecialIndex, equipment->iItem_ItemRank));
    });
}

void UpgradeCon_OptionTrade::SetListItem(int, const Ref<ListItem_Upgrade>& row, bool) {
    const bool listsEquipment = isEquipTap(); // the other tab lists the stones
    const auto belongsHere = [listsEquipment](const ItemRow& info) {
        return listsEquipment ? info.IsEquipment() : info.iItem_DetailType == ToInt(ItemDetailType::StatChange);
    };
    const Item item = row->ItemIcon->LiveData;
    const ItemRow* info = RowOf(item);
    row->Blur(info && !belongsHere(*info));
    // An empty row must leave here: its null item would equal the null of an empty equipment slot,
    // and the row would get the frame of the chosen one.
    if (!item) return;
    const bool isChosen = item == _itemIcon_Equip->LiveData || row->Holds(_ListItem_EnchantMaterial->OwnedUnique());
    UIManager::instance->FrameListItem(&row->Object(), isChosen);
}
void UpgradeCon_OptionTrade::ShowSelecedListItem() {
    SelectRowOf(_itemIcon_Equip->LiveData, _ListItem_EnchantMaterial->Owned());
}

void UpgradeCon_OptionTrade::ClickListItem(const Item& item) {
    if (!item) {
        Log::Error("UpgradeCon_Trade_Click_LiveData Is _Null");
        return;
    }
    // Drawn options that await a choice would be lost by a change of item or stone, so the player
    // has to agree first.
    if (!_bOptionChange()) return ClickListItemProcess(item);
    const auto answer = [this, item] {
        // Asked again, as the choice may have been settled while the dialog was open. The request
        // has to go out before the click is handled, because Choose reads the item's id from the
        // slot, which the click may change.
        if (_bOptionChange()) ConfirmationRequest(OptionChoice::KeepOld);
        ClickListItemProcess(item);
    };
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, {this, OnYes(answer)},
                                          Words("UI.OPTION_TRADE.MATERIAL_CHANGE"));
}
void UpgradeCon_OptionTrade::ClickListItemProcess(const Item& item) {
    const auto* row = RowOf(item);
    if (!row) return;
    // The answer to the choice may not have come yet. CanAsk refuses in any phase but Choosing, so
    // the panel is released here for the new item or stone.
    if (phase == Phase::Deciding) phase = Phase::Choosing;
    // Locks are line numbers of the item shown so far, so they must not carry over to another one.
    Trade.Locks.Clear();
    for (const Ref<ListItem_OptionSave>& line : _ListItem_OptionSave) line->Check_On_Off(false);
    // ClickEquipItem returns false when the click takes the item out again, so the effect is shown
    // only for an item that was put in.
    if (!row->IsEquipment())
        ClickMaterialItem(item->unique);
    else if (ClickEquipItem(item->unique) && !b_BeingUpgrade() && IsPrecious(*row))
        Shine(_ItemEquipEff);
    _parent->_InfinitScroll->RefreshListItem(true);
    SetButtonImage();
    ShowButtons();
}

// --- The item and the stone

bool UpgradeCon_OptionTrade::ClickEquipItem(uint64_t unique) {
    const Item& shown = _itemIcon_Equip->LiveData;
    // A click on the item already in the slot takes it out, and so does the id 0.
    const bool givesBack = shown && shown->unique == unique;
    if (unique != 0 && !givesBack) return PutIn(unique);
    if (givesBack) Log::Info("아이템 뺌");
    TakeOut();
    return false;
}
void UpgradeCon_OptionTrade::TakeOut() {
    // The equipment goes first, since SetMaterialIconNull looks at that slot to pick the stone it
    // shows.
    SetEquipIconNull();
    SetMaterialIconNull();
    _parent->ClickTapInventory(UICon_Upgrade::Ranked);
}
bool UpgradeCon_OptionTrade::PutIn(uint64_t unique) {
    const Item item = Game().inventoryItems_New.Get(unique);
    // The stone's row is looked up before the slot changes, to test it against the rank of the new
    // item.
    const auto *row = RowOf(item), *stone = _ListItem_EnchantMaterial->ShownRow();
    if (!row) return false;
    List_Equips = {unique};
    const int rank = row->iItem_ItemRank;
    _itemIcon_Equip->SetItemIcon(item);
    // A stone that doesn't serve the new rank is replaced by the player's own stack of the
    // standard stone for it. If ClickMaterialItem finds no such stack, it calls
    // SetMaterialIconNull, which shows that stone without a stack. Both need the new item in its
    // slot already, because they read the rank from there.
    if (stone && !OptionStone::Serves(stone->iSpecialIndex, rank))
        ClickMaterialItem(Game().GetItemUnique(TextDataHolder::GetTextData_ItemInfo().GetOptionTradeMatterIndex(rank)));
    SettingStat_ListItem();
    ShowSelecedListItem();
    Text_EquipName->SetText(GameNames::RankedItem(item->index, 0, item->boundType));
    ShowCost();
    Restart(_OptionTradeBgEff);
    return true;
}
void UpgradeCon_OptionTrade::SetEquipIconNull() {
    List_Equips.Clear();
    _itemIcon_Equip->SetItemIcon(nullptr);
    UIManager::instance->Select_ListItem(nullptr);
    for (const Ref<ListItem_Trade>& line : Listitem_Normal) ShowPart(line, false);
    for (const Ref<ListItem_OptionSave>& line : _ListItem_OptionSave) ShowPart(line, false);
    _parent->SetExplainText("");
    Text_EquipName->SetText("");
}

// A stone that is merely shown, without a stack of the player's behind it, permits no locks.
bool UpgradeCon_OptionTrade::CanLock() const {
    return _ListItem_EnchantMaterial->Owned() && OptionStone::Keeps(MaterialSpecialIndex());
}
auto UpgradeCon_OptionTrade::CurTradeState() const -> State {
    switch (MaterialSpecialIndex()) {
    case OptionStone::HeroPlain: return State::Type5;
    case OptionStone::HeroKeeping: return State::Type6;
    case OptionStone::ForAny: return State::Type7;
    default: return State::TypeDefault;
    }
}

bool UpgradeCon_OptionTrade::ClickMaterialItem(uint64_t unique) {
    const Item item = Game().inventoryItems_New.Get(unique);
    const auto* row = RowOf(item);
    if (!row) {
        SetMaterialIconNull();
        return false;
    }
    // Choosing the same stack again changes nothing and returns false. A caller that wants the
    // slot redrawn has to empty it first, as LetChoose does.
    if (_ListItem_EnchantMaterial->OwnedUnique() == unique) return false;
    _ListItem_EnchantMaterial->SetListItem(item->index, item->boundType, {.Stack = unique});
    ShowSelecedListItem();
    // Has to come before the lines and the price are shown, as both take the locks into account.
    if (!CanLock()) Trade.Locks.Clear();
    SettingStat_ListItem();
    _parent->ClickTapInventory(UICon_Upgrade::Ranked);
    ShowCost();
    return true;
}
void UpgradeCon_OptionTrade::SetMaterialIconNull() {
    // An empty slot and an item of rank 0 both lead to the standard stone for rank 1.
    const int rank = std::max(_itemIcon_Equip->itemInfo ? _itemIcon_Equip->itemInfo->iItem_ItemRank : 1, 1);
    _ListItem_EnchantMaterial->SetListItem(TextDataHolder::GetTextData_ItemInfo().GetOptionTradeMatterIndex(rank),
                                           false);
    ShowSelecedListItem();
    ShowCost();
}

void UpgradeCon_OptionTrade::MiniInvenOpen() {
    if (_bOptionChange()) return GameScreen::Refuse(Words("UI.OPTION_TRADE.MATERIAL_CHANGE_ERROR"));
    const auto fill = [this](enum_UICon kind) {
        const auto picker = UIManager::instance->Find<UICon_MiniInven>(kind);
        if (!picker) return;
        const auto* row = _itemIcon_Equip->LiveData ? _itemIcon_Equip->itemInfo : nullptr;
        // Without an item the picker isn't limited to a rank.
        picker->Open_For_OptionMaterial(row ? row->iItem_ItemRank : UICon_MiniInven::AnyRank,
                                        {this, &UpgradeCon_OptionTrade::ClickMaterialItem},
                                        _ListItem_EnchantMaterial->OwnedUnique());
    };
    UIManager::instance->UIOpen(enum_UICon::UICon_MiniInven, {this, fill});
}

void UpgradeCon_OptionTrade::OptionSave(int line) {
    // A line can be locked only while its check box is shown. ShowLine shows it if the stone can
    // keep lines and the line has an option key.
    if (!_itemIcon_Equip->LiveData || !IsShown(_ListItem_OptionSave[line]->_ChekcCon)) return;
    if (!Trade.Toggle(line)) return ToastWords("UI.SINSUNG.LOCK_MAX_ERROR");
    SettingStat_ListItem();
    ShowCost();
}

// --- What the panel shows

void UpgradeCon_OptionTrade::UpdateUi() {
    // The item may have left the inventory while the panel was open; its slot and lines are then
    // emptied.
    if (const Item& item = _itemIcon_Equip->LiveData; item && !Game().inventoryItems_New.Contains(item->unique))
        SetEquipIconNull();
}
void UpgradeCon_OptionTrade::ShowCost() {
    const bool hasMaterial = _ListItem_EnchantMaterial->Owned() != nullptr;
    const int cost = PriceOf(1), forAll = PriceOf(Draws());
    Set_Text_Coin(cost);
    ShowPart(Text_LockCost, cost > 0 && Trade.Locks.Count() > 0);
    // Each button is checked against its own price, so the one for a single draw may be usable
    // while the coins don't suffice for several.
    for (const auto& [button, price] : {std::pair(_parent->_Image_OptionBtn, cost), {Button_Several, forAll}}) {
        SetUsable(button, hasMaterial && CanPay(price));
        SetWhyDead(button, hasMaterial ? ShortageText(enum_CostType::Coin, price, "UI.UpgradeCon.Money.Lack")
                                       : Words("UI.UpgradeCon.OptionTrade.Confirm"));
    }
    // With only one stone the second button would do the same as the first, so it is hidden.
    ShowPart(Button_Several, !_bOptionChange() && Draws() > 1);
    Text_Several->SetText(GameMain::GetTranslationFile(
        "UI.UpgradeCon.OptionTrade.Several", List<std::string>{"<NUM>", "<COST>"},
        List<std::string>{std::to_string(Draws()), PriceLook::PriceText(forAll, enum_CostType::Coin)}));
}
int UpgradeCon_OptionTrade::PriceOf(int draws) const {
    // While a decision is pending, or without a stone of the player's own, the price is asked for
    // no stone at all.
    const bool canDraw = !_bOptionChange() && _ListItem_EnchantMaterial->Owned();
    return Trade.Cost(canDraw ? _ListItem_EnchantMaterial->ShownRow() : nullptr, draws);
}
int UpgradeCon_OptionTrade::Draws() const {
    const Item& material = _ListItem_EnchantMaterial->Owned();
    // One draw per stone in the stack, up to the limit; 0 without a stone. The offered number, its
    // price and the request all start from this value.
    return material ? std::min(material->qtx, Limits::OptionDraws) : 0;
}
void UpgradeCon_OptionTrade::ShowButtons() {
    WriteText(Text_ButtonName, Words("UI.UpgradeCon.OptionTrade.Change.Instant"));
    ShowPart(_parent->_Image_OptionBtn, !_bOptionChange());
    ShowPart(_parent->_Image_OptionChoiceBtn, _bOptionChange());
    const int drawn = Trade.Drawn.Count();
    WriteText(_parent->_Image_OptionChoiceBtn->Object().GetComponentInChildren<Text>(true),
              drawn > 1 ? ReplaceAll(Words("UI.OPTION_TRADE.CHOOSE"), "#", ToText(drawn))
                        : Words("UI.OPTION_TRADE.TAKE"));
    ShowPart(_parent->_Image_OptionCancelBtn, _bOptionChange());
    ShowPart(Obj_Drawn, _bOptionChange());
    // Comes last because ShowCost also decides whether the button for several draws is shown.
    ShowCost();
}
void UpgradeCon_OptionTrade::SetButtonImage() {
    ShowButton(b_BeingUpgrade(), _itemIcon_Equip->LiveData && _ListItem_EnchantMaterial->Owned());
}

void UpgradeCon_OptionTrade::SettingStat_ListItem() {
    const Item& item = _itemIcon_Equip->LiveData;
    if (!item || _itemIcon_Equip->itemInfo->CheckUniqueIndexUseSpecialTextData()) return;
    for (int line = 0; line < OptionTrade::Lines; ++line) {
        ShowLine(line, item->_Array_UniqueEffect[line]);
        // Has to follow ShowLine, which fills the right side with the kept option or a
        // placeholder; the drawn option then replaces that.
        if (_bOptionChange()) ShowDrawnLine(line, item->_Array_UniqueEffect[line]);
    }
}
void UpgradeCon_OptionTrade::ShowLine(int line, int key) {
    const auto* option = OptionTrade::OptionOf(key);
    ListItem_Trade& now = *Listitem_Normal[line];
    ListItem_OptionSave& then = *_ListItem_OptionSave[line];
    if (option)
        now.Setting(option->iOption, option->iValue, option->strOptionRank_Effect);
    else
        now.SetNone();
    ShowPart(now._Obj_LockCon, false); // the lock is shown on the right side
    // The right side shows the item after the exchange: a locked line stays.
    const bool stays = CanLock() && Trade.IsLocked(line) && option;
    // The placeholder below is written after SetOption, which gets null for a line that will be
    // drawn anew.
    then.SetOption(stays ? option : nullptr);
    if (!stays) then._Text_Option->SetText(Words("UI.OPTION_TRADE.NEW_OPTION"));
    constexpr Color NotDrawnYet{0.62f, 0.58f, 0.52f, 1};
    then._Text_Option->SetColor(stays ? Color::White : NotDrawnYet);
    ShowPart(then._ChekcCon, CanLock() && key != 0);
    then.Check_On_Off(CanLock() && Trade.IsLocked(line));
}
// Shows the drawn option beside the old one.
void UpgradeCon_OptionTrade::ShowDrawnLine(int line, int key) {
    const int drawn = Trade.Current().Keys[line];
    const auto* after = OptionTrade::OptionOf(drawn);
    ListItem_OptionSave& then = *_ListItem_OptionSave[line];
    then.SetOption(after);
    ShowPart(then._ChekcCon, CanLock() && after);
    ShowPart(then._OptionChangeEff, after != nullptr);
    constexpr Color Changed{0.85f, 1, 0.72f, 1};
    // Only a line whose key differs from the old one is coloured. A locked line, or one that drew
    // the same option again, stays white.
    then._Text_Option->SetColor(!after || drawn == key ? Color::White : Changed);
}

// --- Requests to the server

bool UpgradeCon_OptionTrade::CanAsk() const {
    const Item &equipment = _itemIcon_Equip->LiveData, &material = _ListItem_EnchantMaterial->Owned();
    const auto& items = Game().inventoryItems_New;
    // Only the first obstacle is reported. Besides phase the open request is checked, because
    // Close sets phase back to Choosing while an answer may still be on its way.
    if (!equipment || !material)
        ToastWords("UI.UpgradeCon.OptionTrade.Confirm");
    else if (phase != Phase::Choosing || Requests::IsAwaited(PROTOCOL::CM_STATCHANGE_RESULT))
        ToastUnderWay("UI.UpgradeCon.OptionTrade.Change.Progress");
    else if (!RefusesLocked(*material))
        return items.Contains(equipment->unique) && items.Contains(material->unique);
    return false;
}
void UpgradeCon_OptionTrade::ClickFuntion() {
    if (CanAsk()) Dialogs::Pay(PriceOf(1), enum_CostType::Coin, {this, &UpgradeCon_OptionTrade::ClickFuntionProcess});
}
void UpgradeCon_OptionTrade::Ask(int type) {
    if (!CanLock()) Trade.Locks.Clear(); // they may belong to an earlier stone
    // Set before the request, so that its callback and ChangeReceive find the panel waiting.
    phase = Phase::Asking;
    SetButtonImage();
    Requests::Ask(
        *this,
        [=, this] { Trade.Ask(type, _itemIcon_Equip->LiveData->unique, _ListItem_EnchantMaterial->OwnedUnique()); },
        [this](RequestEnd) {
            // ChangeReceive has moved phase on if it has handled an answer. A request that ends
            // without one still finds Asking here; without this reset CanAsk would refuse every
            // further draw until the panel is opened again or another item is clicked.
            if (phase != Phase::Asking) return; // an answer has come
            phase = Phase::Choosing;
            SetButtonImage();
        });
}
void UpgradeCon_OptionTrade::ClickFuntionProcess() {
    const Item& equipment = _itemIcon_Equip->LiveData;
    // Checked again, because the item or the stone may have gone while the payment dialog was
    // open.
    if (!equipment || !_ListItem_EnchantMaterial->Owned()) return ToastWords("UI.UpgradeCon.OptionTrade.Confirm");
    Game().SoundEffect("Sound_UI_Enchant");
    Ask(Trade.DrawOnPage(CurTradeState(), CanLock()));
}
void UpgradeCon_OptionTrade::ChangeRequest_Array() {
    if (!CanAsk()) return;
    // The number of draws travels inside the type: 3 draws are sent as OptionDraw::Several + 3. It
    // is copied at the click, together with the price, so the two still match if the stack changes
    // before the player confirms.
    const auto draw = [this, draws = Draws()] { Ask(OptionDraw::Several + draws); };
    Dialogs::Pay(PriceOf(Draws()), enum_CostType::Coin, {this, draw});
}
void UpgradeCon_OptionTrade::ConfirmOpen() {
    UIManager::instance->Confirm_OptionTrade(this);
}

void UpgradeCon_OptionTrade::ConfirmationRequest(int type) {
    if (b_BeingUpgrade()) return ToastUnderWay("UI.UpgradeCon.OptionTrade.Change.Progress");
    const Item& equipment = _itemIcon_Equip->LiveData;
    if (!equipment || Trade.Drawn.Empty()) return ToastWords("UI.UpgradeCon.OptionTrade.Item");
    // With several arrangements the player first has to pick one in the dialog, which a single
    // type can't name. Keeping the old options needs no pick and is sent directly.
    if (type != OptionChoice::KeepOld && Trade.Drawn.Count() > 1) return ConfirmOpen();
    Game().SoundEffect("Sound_UI_Enchant");
    Restart(_OptionTradeBgEff);
    Choose(type);
}
void UpgradeCon_OptionTrade::ConfirmmationRequest_Array(int arrangement) {
    if (!_itemIcon_Equip->LiveData) return ToastWords("UI.UpgradeCon.OptionTrade.Item");
    // The old lines aren't among the drawn arrangements, so they skip the test. Any other number
    // that wasn't drawn is ignored without a request.
    if (arrangement != OptionTrade::OldLines) {
        if (!Trade.Drawn.Contains(arrangement)) return;
        Trade.Chosen = arrangement;
    }
    Choose(Trade.ChoiceOf(arrangement));
}
void UpgradeCon_OptionTrade::Choose(int type) {
    // The answer names the item and the stone but not the choice, so it is remembered here for
    // ConfirmationReceive.
    iChoiceType = type;
    Trade.Choose(type, _itemIcon_Equip->LiveData->unique);
}

// --- The server's answers

void UpgradeCon_OptionTrade::ChangeReceive(int result, uint64_t equipment, uint64_t material,
                                           std::span<const uint32_t> words) {
    if (!Object().ActiveInHierarchy()) return; // the server sends it again when the panel opens
    if (result == 0) {
        Trade.Unpack(words, equipment);
        phase = Phase::Showing; // set at once, as the player may leave before the options are shown
        Start(AnimDelay(equipment, material));
        return;
    }
    if (b_BeingUpgrade()) phase = Phase::Choosing;
    SetButtonImage();
    // This code belongs to the request made on opening and isn't shown as a refusal, even if there
    // is nothing to resume.
    if (result == ENUM_ALL_ERROR_STATCHANGE_RESULT_CHECK) return ResumeDraw(equipment, material, words);
    TellRefusal(result);
}
// The answer to the request that the panel sends when it opens: drawn options may still wait for the player's choice.
void UpgradeCon_OptionTrade::ResumeDraw(uint64_t equipment, uint64_t material, std::span<const uint32_t> words) {
    // An id of 0 means that no draw is waiting. The list is then reset only if the player hasn't
    // put in an item meanwhile.
    if (equipment != 0) {
        Trade.Unpack(words, equipment);
        LetChoose(equipment, material);
    } else if (!_itemIcon_Equip->LiveData) {
        _parent->ClickTapInventory(UICon_Upgrade::Ranked);
    }
}
Routine UpgradeCon_OptionTrade::AnimDelay(uint64_t equipment, uint64_t material) {
    // The new options are held back for 0.7 seconds. phase stays at Showing during that time, so
    // CanAsk turns down another draw.
    co_await Seconds(0.7f);
    Game().UpdateItem();
    LetChoose(equipment, material);
}
void UpgradeCon_OptionTrade::LetChoose(uint64_t equipment, uint64_t material) {
    phase = Phase::Deciding;
    SetButtonImage();
    // Emptying the slots also makes ClickMaterialItem accept the same stack again; otherwise it
    // would return early and leave the slot as it was.
    TakeOut(); // the slot then shows how many stones are left
    PutIn(equipment);
    // If the draw used up the last stone of the stack, the lookup fails and the standard stone for
    // the item's rank is shown instead.
    ClickMaterialItem(material);
    ShowButtons();
    if (Trade.Drawn.Count() > 1) ConfirmOpen();
}

void UpgradeCon_OptionTrade::ConfirmationReceive(int result, uint64_t equipment, uint64_t material) {
    // Read and cleared in one step before the result is checked, so that a refused choice can't
    // influence the next answer.
    const int choice = std::exchange(iChoiceType, 0);
    if (result != 0) return TellRefusal(result);
    // Goes by the id in the answer and not by the slot: ClickListItem sends the choice and puts in
    // another item right away, so the slot may already hold something else.
    const Item item = Game().inventoryItems_New.Get(equipment);
    // The item changes only if the new options were taken, and before Forget discards the draw
    // that TakeOver needs.
    if (choice != OptionChoice::KeepOld && item) Trade.TakeOver(*item);
    Trade.Forget();
    UIManager& manager = *UIManager::instance;
    if (manager.CheckUIActive(enum_UICon::UICon_Confirm_MultiOption)) manager.Confirm_OptionTrade_Off();
    // The item and Trade are brought up to date even for a closed panel; what follows only
    // concerns the display.
    if (!Object().ActiveInHierarchy()) return; // the player has left the panel
    phase = Phase::Choosing;
    if (material != 0) ClickMaterialItem(material);
    SettingStat_ListItem();
    ShowButtons();
}
