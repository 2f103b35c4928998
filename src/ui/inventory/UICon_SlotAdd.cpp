/*
 * Sells more places in the bag or the storage. Offer turns the player away if the most is reached,
 * and otherwise opens the window, whose Open(type) notes the present count and the most and sets
 * the slider between them. From then on the slider holds the only record of the choice: Wanted
 * rounds it, and the price, the buttons, the reason against buying and the purchase all derive
 * from that.
 */
#include "ui/inventory/UICon_SlotAdd.h"

#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/Shops.h"
#include "requests/NetworkMain.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/dialogs/Dialogs.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"

COMPONENT(UICon_SlotAdd, UICon,
          FIELDS(_Slider_Slot, Button_Less, Button_More, _Image_Buy, _Text_CurSlot, _Text_WantSlot, _Text_SlotAddCost,
                 Text_MainInfo),
          ACTIONS(SlotAddSliderValueChange, ClickSlotValue, AddPlaces, ClickMax, ClickBuySlotAdd))

static const bool placesFollowMoney = WindowKinds::RefreshesWith<UICon_SlotAdd>(
    Refresh::Coins, enum_UICon::UICon_SlotAdd, [](UICon_SlotAdd& window) { window.SlotAddSliderValueChange(); });

using Buying = CP_Increace_Inventory;
static constexpr int SlotMinUnit = Buying::Bundle; // places are sold in bundles of this size

// Any type other than Storage counts as the bag, here as in Offer and Open.
static int PlacesNow(int type) {
    return type == Buying::Storage ? Game().wherehouseCnt : Game().inventoryCnt;
}
void UICon_SlotAdd::Offer(int type) {
    const bool isStorage = type == Buying::Storage;
    if (PlacesNow(type) >= Buying::Most[isStorage ? Buying::Storage : Buying::Bag])
        return ToastWords(isStorage ? "UICon_Storage.Click_SlotAdd.1066.60" : "UI.UIConInven.Extend.All");
    UIManager::instance->UIOpen(enum_UICon::UICon_SlotAdd, [type](enum_UICon kind) {
        if (const auto window = UIManager::instance->Find<UICon_SlotAdd>(kind)) window->Open(type);
    });
}

void UICon_SlotAdd::Open(int type) {
    _type = type == Buying::Storage ? Buying::Storage : Buying::Bag;
    MAXVALUE = Buying::Most[_type];
    CurCount = PlacesNow(type);
    const auto now = static_cast<float>(CurCount);
    // The range starts at what the player has, so the slider can't ask for fewer places.
    _Slider_Slot->SetRange(now, static_cast<float>(MAXVALUE));
    _Slider_Slot->SetSilently(now);
    _Text_CurSlot->SetText(ToText(CurCount));
    Text_MainInfo->SetText(MostText());
    // The value was set silently, so the texts, buttons and price are brought up to date here.
    SlotAddSliderValueChange();
    Object().SetAsLastSibling();
    UICon::Open();
}

std::string UICon_SlotAdd::MostText() const {
    const char* key = _type == Buying::Storage ? "UI.STORAGE.SLOT.ADD.MSG.1" : "UI.Slot.Add.Expand.Notice";
    return ReplaceAll(Words(key), "[Val]", ToText(MAXVALUE));
}

// Rounded down to whole bundles, save for the most that there can be, and for what the player has already.
int UICon_SlotAdd::Wanted() const {
    // If a bundle were 10, with 45 places now and 205 at most, 58 would give 50, 47 would give 40
    // and be raised to 45, and 205 would stay 205. Without the two exceptions the last places
    // couldn't be bought, and the result could fall below what the player has.
    const int chosen = TruncateToInt<int>(_Slider_Slot->Value());
    return chosen >= MAXVALUE ? MAXVALUE : std::max(chosen / SlotMinUnit * SlotMinUnit, CurCount);
}
int UICon_SlotAdd::GetCost() const {
    return Buying::PriceOf(_type, CurCount, Wanted());
}

void UICon_SlotAdd::SlotAddSliderValueChange() {
    _Text_WantSlot->SetText(ChosenText(Wanted()));
    SetPale(Button_Less, Wanted() <= CurCount);
    SetPale(Button_More, Wanted() >= MAXVALUE);
    PriceLook::ShowPrice(_Text_SlotAddCost, GetCost(), enum_CostType::TotalDia);
    SetLit(_Image_Buy, WhyNot().empty()); // looks disabled, but a press on it still says why
}
std::string UICon_SlotAdd::WhyNot() const {
    // The order matters: at the most, Wanted equals CurCount too, and the player would be told
    // that he has chosen nothing.
    if (CurCount >= MAXVALUE) return MostText();
    if (Wanted() == CurCount) return Words("UI.Slot.Add.None");
    if (Game().TotalDia() >= GetCost()) return "";
    return ShortageText(enum_CostType::TotalDia, GetCost(), "SYSTEM.ERROR.NotEnoughGoods");
}
void UICon_SlotAdd::ClickSlotValue(int i) {
    AddPlaces(i * SlotMinUnit);
}
void UICon_SlotAdd::AddPlaces(int count) {
    // Moves by single places, and a negative count moves back. Wanted does the rounding, so the
    // slider itself may rest between bundles.
    _Slider_Slot->SetValue(_Slider_Slot->Value() + static_cast<float>(count));
}
void UICon_SlotAdd::ClickMax() {
    _Slider_Slot->SetValue(_Slider_Slot->Max());
}

void UICon_SlotAdd::ClickBuySlotAdd() {
    if (const std::string why = WhyNot(); !why.empty()) return GameScreen::Toast(why);
    // The server is sent the places to add, not the total: going from 45 to 60 sends 15.
    Dialogs::Pay(GetCost(), enum_CostType::TotalDia,
                 {this, [this] { Game().networkMain->IncreaceInven(_type, Wanted() - CurCount); }});
}
