/*
 * Shows a healer's price beside what the player holds, and hands the request to heal to the
 * payment dialog as a callback. Opening by NPC index looks up the row with the price, and the
 * window works from that row until Close drops it. ShowOffer fills the window on opening and again
 * on news of life or coins, so the button and the reason why it is dead follow the player's state.
 */
#include "ui/npc/UICon_Recovery.h"

#include "engine/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Quests.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCFunctionInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(UICon_Recovery, UICon,
          FIELDS(_notifyText, Text_Why, _myPriceName, _payPriceName, _myPriceText, _payPriceText, _HealingBtn,
                 _myPriceImg, _payPriceImg),
          ACTIONS(ClickHealing, ClickCancel))

static const bool offerFollows = WindowKinds::RefreshesWith<UICon_Recovery>(
    {Refresh::Life, Refresh::Coins}, enum_UICon::UICon_Recovery, [](UICon_Recovery& window) { window.ShowOffer(); });

void UICon_Recovery::Open(int npcIndex) {
    // The row has to be set before the other Open runs, because ShowOffer fills nothing without
    // it.
    _functionData = TextDataHolder::GetTextData_NPCFunctionInfo().GetNPCIndexByBuyCount(npcIndex);
    if (_functionData) return Open();
    ToastWords("UI.RECOVERY.NOTIFY.ERROR");
    Object().SetActive(false);
}

void UICon_Recovery::Open() {
    UICon::Open();
    ShowOffer();
}
void UICon_Recovery::ShowOffer() {
    if (_functionData) GetPriceTypeAndNotifyText(*_functionData);
}

namespace {
struct HealingCurrency {
    enum_CoinType Type;
    enum_CostType Money;
    const char* Price;
};
// The result points into a static array, so it stays valid after the call.
const HealingCurrency* CurrencyOfHealing(int type) { // null if healers don't take that currency
    static constexpr HealingCurrency currencies[] = {
        {enum_CoinType::Mileage, enum_CostType::Mileage, "UI.RECOVERY.MILEAGE.PAY"},
        {enum_CoinType::Pay_Dia, enum_CostType::TotalDia, "UI.MAPAE.COST_DIAMOND"},
        {enum_CoinType::Coin, enum_CostType::Coin, "UI.MAPAE.COST_COIN"}};
    const auto found = std::ranges::find(currencies, static_cast<enum_CoinType>(type), &HealingCurrency::Type);
    return found != std::end(currencies) ? found : nullptr;
}
// Both HP and MP have to be full. Without an own character the answer is false, so that case alone
// doesn't make the button dead.
bool IsWell() {
    const Ref<PC> own = OwnCharacter();
    const Stat& most = Game()._PlayData->_Stat;
    return own && own->currentHP >= most.MaxHp() && own->currentMP >= most.MaxMp();
}
} // namespace

void UICon_Recovery::GetPriceTypeAndNotifyText(const _TextData_NPCFunctionInfo& data) {
    _notifyText->SetText(Words("NPCFUNCTION." + std::to_string(data.iNPC_NPCIndex)));
    const HealingCurrency* currency = CurrencyOfHealing(data.iNPC_PriceType);
    // A currency that isn't in the list becomes Null: pictures and names stay as they were, and a
    // price that isn't covered gives the general error text.
    const enum_CostType money = currency ? currency->Money : enum_CostType::Null;
    if (currency) {
        for (const Ref<Image>& picture : {_myPriceImg, _payPriceImg})
            picture->SetSprite(UIManager::instance->GetSprite_Goods(money));
        _myPriceName->SetText(UIManager::instance->GetName_Held(money));
        _payPriceName->SetText(Words(currency->Price));
    }
    const int64_t held = UIManager::instance->GetValueOfPriceType(money);
    _payPriceText->SetText(PriceLook::CostText(data.iNPC_Price, money));
    const bool isEnough = PriceLook::ShowPrice(_myPriceText, PriceLook::HeldText(held, money), held >= data.iNPC_Price);

    std::string why;
    // Being well goes before a lack of money, so a player with full HP and MP reads that reason
    // even if he can't pay. An empty text means that nothing speaks against healing; the button
    // and the visibility of the text both depend on it.
    if (IsWell())
        why = Words("UI.RECOVERY.WELL");
    else if (!isEnough)
        why = currency ? ShortageText(money, data.iNPC_Price) : Words("UI.RECOVERY.BUY.ERROR");
    _HealingBtn->SetWhyDead(why);
    Text_Why->SetText(why);
    ShowPart(Text_Why, !why.empty());
    SetUsable(_HealingBtn, why.empty());
}

void UICon_Recovery::ClickHealing() {
    // A second press while the answer is awaited would pay twice.
    if (!_functionData || Requests::IsAwaited(CP_FUNCTIONAL_NPC::ProtocolId)) return;
    // Copies the NPC index, so that the callback needn't read _functionData, which Close sets to
    // null.
    const auto heal = [npc = static_cast<uint32_t>(_functionData->iNPC_NPCIndex)] {
        Game().networkMain->SendFunctionalNPC(npc);
    };
    const HealingCurrency* currency = CurrencyOfHealing(_functionData->iNPC_PriceType);
    Dialogs::Pay(_functionData->iNPC_Price, currency ? currency->Money : enum_CostType::Null, {this, heal});
}

void UICon_Recovery::Close() {
    UICon::Close();
    // ShowOffer and ClickHealing test for null, so later news changes nothing here until a new
    // Open sets a row.
    _functionData = nullptr;
}
