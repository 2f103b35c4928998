/*
 * Shows one sub slot of the engraving page with the cost and effect of its next step, and runs a
 * try at it. Clicking a row leads through Choose to SetUpgradeNotify, which fills the page from
 * the table rows that the list item holds. Click_Engraving checks ReasonAgainst and pays, then
 * ProgressFunc plays the work and sends the request. MapaeNetworkResult shows how it went and
 * reads the slot again, while Finish unlocks the page. The chosen slot, its coin price and the
 * busy flag are shared by these steps.
 */
#include "ui/growth/tablets/MapaeEngravingCon.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/enums/GrowthActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/framework/widgets/TimeOff.h"
#include "ui/growth/OutcomeLook.h"
#include "ui/growth/tablets/TabletParts.h"
#include "ui/growth/tablets/UICon_Mapae.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(MapaeEngravingCon, Component,
          FIELDS(_engravingSlots, _engravingItems, _engravingUpgrade, Image_Slot, Image_Button, Text_SlotName,
                 Text_ValuePercentTitle, _valuePercentText, Text_CostTitle, Text_Cost, Text_LastStep, Obj_Select,
                 Obj_ReadyEff, Obj_ReadyEnergyEff, Obj_SuccessEff, Obj_FailEff, Obj_ItemEquipEff),
          ACTIONS(Click_Engraving))
COMPONENT(ListItem_EngravingSlot, ListItem,
          FIELDS(_listIndex, Image_Slot, Text_Name, Text_Step, _List_SubSlotEnchantEff), ACTIONS(ClickSlotList))
COMPONENT(ListItem_EngravingItem, ListItem, FIELDS(ItemIcon, Text_Name, Text_Count), ACTIONS())
COMPONENT(ListItem_EngravingUpgrade, ListItem, FIELDS(_upgradeType, Text_Title, Text_Old, Text_Arrow, Text_New),
          ACTIONS())

// --- The slots

void ListItem_EngravingSlot::Read() {
    // The rows are looked up anew on each call, so a slot that has gained a step must be read
    // again before the page uses its pointers. Either may be null: without a present row the step
    // is written as 0.
    const TextData_MapaeSlotInfo& steps = TextDataHolder::GetTextData_MapaeSlotInfo();
    mySlotInfo = steps.GetSlotInfo(_listIndex, steps.Present);
    newSlotInfo = steps.GetSlotInfo(_listIndex, steps.Next);
    WriteText(Text_Step, PlusText(mySlotInfo ? mySlotInfo->iSlot_EnchantStep : 0, AtZero::Plus0));
    SubSlotEnchantEff();
}
void ListItem_EngravingSlot::SetList(const Ref<MapaeEngravingCon>& parent) {
    mapaeEngravingCon = parent;
    Read();
    TextColours::SetTextColor(enum_TextColor::Yellow, Text_Step);
    // A sub slot without a present row is hidden. Read has to come first, since it sets
    // mySlotInfo.
    ShowPart(Ref(this), mySlotInfo != nullptr);
    if (!mySlotInfo) return;
    Tablets::ShowIcon(Image_Slot, mySlotInfo->iSlot_Icon);
    WriteText(Text_Name, mySlotInfo->iSlot_Name);
}
void ListItem_EngravingSlot::SubSlotEnchantEff() {
    Tablets::ShowEngraving(_List_SubSlotEnchantEff, mySlotInfo);
}
void ListItem_EngravingSlot::ClickSlotList() {
    mapaeEngravingCon->Choose(this);
}

// --- What the next step takes and changes

namespace {
// Sorts the materials of a step into goods, such as coins and pieces, and single items. Display,
// check and payment all start from this sum.
EngravingPrice PriceOf(const _TextData_MapaeSlotInfo& step) {
    EngravingPrice price;
    for (const auto& [kind, item, count] : step.Materials()) price.Add(kind, item, count);
    return price;
}
// Having exactly the needed count is enough. Coins are left out here, because ReasonAgainst
// compares them separately and gives another message for them.
bool HasMaterials(const EngravingPrice& price) {
    for (const auto& [item, needed] : price.Items)
        if (Game().CountToSpend(item) < needed) return false;
    return Game().mapaePiece >= price.Goods.Pieces;
}
} // namespace

void ListItem_EngravingItem::SetList(enum_CoinType materialType, int materialIndex, int value) {
    const bool isPieces = materialType == enum_CoinType::MapaePart;
    // Needed because SetListFalse may have hidden this row for the slot chosen before.
    Object().SetActive(true);
    ItemIcon->SetItemIcon(materialIndex);
    WriteText(Text_Name, isPieces ? Words("UI.ALL_GOODS_TYPE.Mapae") : GameNames::RankedItem(materialIndex));
    if (isPieces)
        PriceLook::ShowPointsNeeded(Text_Count, value, Game().mapaePiece);
    else
        PriceLook::ShowItemsNeeded(Text_Count, value, materialIndex);
}
void ListItem_EngravingItem::SetListFalse() {
    Object().SetActive(false);
}

void ListItem_EngravingUpgrade::SetList(const _TextData_MapaeSlotInfo& oldInfo,
                                        const _TextData_MapaeSlotInfo* newInfo) {
    // The same row type serves two values, and _upgradeType picks which one is told. The part is
    // stored in units of OnePercent: a value of 30 * OnePercent is written as 30 per cent.
    const auto tell = [this](const _TextData_MapaeSlotInfo& step) {
        return _upgradeType == EngravingUpgradeType::Enchant ? PlusText(step.iSlot_EnchantStep, AtZero::Plus0)
                                                             : PercentText(step.iSlot_ValuePercent / step.OnePercent);
    };
    Object().SetActive(true);
    Text_Title->SetText(
        Words(_upgradeType == EngravingUpgradeType::Enchant ? "UI.MAPAE.ENGRAVING.STEP" : "UI.MAPAE.ENGRAVING.PART"));
    TextColours::SetTextColor(enum_TextColor::Yellow, Text_Arrow);
    TextColours::SetTextColor(enum_TextColor::Yellow, Text_New);
    Text_Old->SetText(tell(oldInfo));
    // At the last step only the old value stays, without arrow or new value.
    ShowPart(Text_Arrow, newInfo != nullptr);
    ShowPart(Text_New, newInfo != nullptr);
    if (newInfo) Text_New->SetText(tell(*newInfo));
}

// --- The page

void MapaeEngravingCon::Open() {
    Object().SetActive(true);
    HideEffects();
    // The old choice must go before SetInitList, whose ShowButton asks ReasonAgainst about it.
    // Otherwise Choose would also ignore a click on the slot that was chosen last time.
    _myEngravingSlot = nullptr;
    SetInitList();
    SetBusy(false);
}
void MapaeEngravingCon::Close() {
    HideEffects();
    Object().SetActive(false);
}
// If the window is closed during the work, the work ends without a request.
void MapaeEngravingCon::Disabled() {
    SetBusy(false);
}
void MapaeEngravingCon::SetBusy(bool on) {
    b_BeingUpgrade = on;
    // Flag and lock change together. Assigning an empty InputLock gives up the one held for the
    // last try.
    working = on ? InputLock(UILock::Mapae, *this) : InputLock();
}
void MapaeEngravingCon::HideEffects() {
    for (const auto& effect : {Obj_ReadyEff, Obj_ReadyEnergyEff, Obj_SuccessEff, Obj_FailEff, Obj_ItemEquipEff})
        ShowPart(effect, false);
}
void MapaeEngravingCon::ShowButton() {
    // The button and the click both ask ReasonAgainst, so the look of the button agrees with what
    // a click does.
    SetUsableUnlessText(Image_Button, ReasonAgainst());
}

void MapaeEngravingCon::SetInitList() {
    ShowPart(Image_Slot, false);
    WriteText(Text_SlotName, Words("UI.MAPAE.ENGRAVING.ENCHANTNAME"));
    for (const auto& label : {Text_ValuePercentTitle, _valuePercentText, Text_CostTitle, Text_Cost, Text_LastStep})
        ShowPart(label, false);
    ShowButton();
    for (const auto& slot : _engravingSlots) slot->SetList(this);
    for (const auto& item : _engravingItems) item->SetListFalse();
    for (const auto& change : _engravingUpgrade) ShowPart(change, false);
    if (!Obj_Select) return;
    // The selection frame goes back under the page and is hidden, as no row is chosen now.
    Obj_Select->SetParent(&Object(), Keep::Local);
    Obj_Select->SetActive(false);
}

void MapaeEngravingCon::Choose(const Ref<ListItem_EngravingSlot>& engravingSlot) {
    // A second click on the chosen slot changes nothing, and a slot without a present row can't be
    // chosen.
    if (_myEngravingSlot == engravingSlot || !engravingSlot->mySlotInfo) return;
    SetUpgradeNotify(engravingSlot);
    Restart(Obj_ItemEquipEff);
}
void MapaeEngravingCon::SetUpgradeNotify(const Ref<ListItem_EngravingSlot>& engravingSlot) {
    // Chance and materials are taken from the present row: it describes the try that leads to the
    // next one. The next row supplies the new values, and being null it marks the last step.
    const auto *now = engravingSlot->mySlotInfo, *next = engravingSlot->newSlotInfo;
    if (!now) return;
    _myEngravingSlot = engravingSlot;
    if (Obj_Select) LayFrame(*Obj_Select, engravingSlot->Object(), {0, 0});
    Tablets::ShowIcon(Image_Slot, now->iSlot_Icon);
    ShowPart(Image_Slot, true);
    Game().SoundEffect("Sound_Twelve_Equip");
    WriteText(Text_SlotName, now->iSlot_Name);
    for (const auto& change : _engravingUpgrade) change->SetList(*now, next);

    for (const auto& label : {Text_ValuePercentTitle, _valuePercentText, Text_CostTitle, Text_Cost})
        ShowPart(label, next != nullptr);
    ShowPart(Text_LastStep, next == nullptr);
    WriteText(_valuePercentText, ChanceText(now->Chance(), WholePercent));
    if (Text_LastStep) Text_LastStep->SetColor(TextColours::OfState(false));
    ShowMaterials(*now);
    // Must follow ShowMaterials, which sets the _payCost that ReasonAgainst compares with the
    // player's money.
    ShowButton();
}
void MapaeEngravingCon::ShowMaterials(const _TextData_MapaeSlotInfo& step) {
    const EngravingPrice price = PriceOf(step);
    _payCost = price.Goods.Coins;
    PriceLook::ShowPrice(Text_Cost, _payCost, enum_CostType::Coin);
    // Rows are filled from the front, pieces first, then items, and the rest are hidden. With 5
    // pieces, two kinds of items and four rows, rows 0 to 2 are filled and row 3 is hidden.
    // Materials beyond the last row aren't shown, but HasMaterials still counts them.
    int place = 0;
    const auto show = [&](enum_CoinType type, int item, int needed) {
        if (_engravingItems.Has(place)) _engravingItems[place++]->SetList(type, item, needed);
    };
    if (price.Goods.Pieces > 0) show(enum_CoinType::MapaePart, Tablets::PieceItem, price.Goods.Pieces);
    for (const auto& [item, needed] : price.Items) show(enum_CoinType::Item, item, needed);
    for (; place < _engravingItems.Count(); ++place) _engravingItems[place]->SetListFalse();
}

// --- Engraving

std::string MapaeEngravingCon::ReasonAgainst() const {
    // This check comes first because the later ones read the chosen slot's rows, and _payCost
    // belongs to a chosen slot. The first reason that applies is the one the player sees.
    if (!_myEngravingSlot || !_myEngravingSlot->mySlotInfo) return Words("UI.MAPAE.ENGRAVING.ENCHANTNAME");
    if (!HasMaterials(PriceOf(*_myEngravingSlot->mySlotInfo))) return Words("UI.MAPAE.ENGRAVING.MATERIAL.LACK");
    if (Game().money < _payCost) return ShortageText(enum_CostType::Coin, _payCost, "UI.UpgradeCon.Money.Lack");
    if (!_myEngravingSlot->newSlotInfo) return Words("UI.MAPAE.ENGRAVING.MAXREINFORCE");
    return "";
}
void MapaeEngravingCon::Click_Engraving() {
    if (const std::string reason = ReasonAgainst(); !reason.empty()) return GameScreen::Toast(reason);
    if (b_BeingUpgrade) return ToastUnderWay("UI.MAPAE.ENGRAVING.REINFORCING");
    // Handed to Tablets::Pay as a callback, so the lock and the animation begin when Pay calls it,
    // not at the click.
    const auto begin = [this] {
        SetBusy(true);
        // Stops a routine that may still be held here, so that two of them can't each send a
        // request.
        Stop(_ProgressFuncCo);
        Start(_ProgressFuncCo, ProgressFunc());
        Restart(Obj_ReadyEff);
    };
    Tablets::Pay(PriceOf(*_myEngravingSlot->mySlotInfo).Goods, {this, begin});
}
Routine MapaeEngravingCon::ProgressFunc() {
    co_await Tablets::Work(Obj_ReadyEnergyEff);
    // Ask isn't awaited, so the ready effects go off without waiting for the answer. Finish starts
    // whatever the RequestEnd says, which frees the page after a failed request, too.
    Requests::Ask(
        *this,
        [this] { Game().networkMain->SendMapaeSlotEnchant(static_cast<uint32_t>(_myEngravingSlot->_listIndex)); },
        [this](RequestEnd) { Start(Finish()); });
    ShowPart(Obj_ReadyEff, false);
    ShowPart(Obj_ReadyEnergyEff, false);
}

void MapaeEngravingCon::MapaeNetworkResult(uint32_t result) {
    ShowPart(Obj_FailEff, false); // the effect of the last try
    ShowPart(Obj_SuccessEff, false);
    // Bad luck gets the fail effect as well as the sound and the alarm. Other error codes get just
    // the last two.
    if (result == Failure::TabletHasNoLuck) Restart(Obj_FailEff);
    if (result != 0) {
        OutcomeLook::Sound(false);
        constexpr float EachTime = 0; // seconds; shown even if the last failure was just now
        UIManager::instance->SimpleAlarmManager_->SetAlarm(Words("UI.MAPAE.ENGRAVING.FAILREINFORCE"), false, EachTime);
    } else {
        Restart(Obj_SuccessEff);
        OutcomeLook::Sound(true);
        UIManager::instance->SimpleAlarmManager_->SetAlarm(Words("UI.MAPAE.ENGRAVING.SUCCESSREINFORCE"), true);
    }
    if (!Object().ActiveInHierarchy()) return; // the window was closed meanwhile
    if (_myEngravingSlot) {
        // Read fetches the rows for the step reached now, and SetUpgradeNotify then redraws costs
        // and button from them. Choose wouldn't do here, as it returns at once for the slot that
        // is already chosen.
        _myEngravingSlot->Read();
        SetUpgradeNotify(_myEngravingSlot);
    }
    if (const Ref<UICon_Mapae> window = Tablets::Window()) window->InfoCon->UpdateUI();
}
Routine MapaeEngravingCon::Finish() {
    co_await Seconds(0.3f); // the player sees the result before he can go on
    SetBusy(false);
}
