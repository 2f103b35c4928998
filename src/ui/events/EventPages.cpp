/*
 * Holds the steps that the event pages share. A page calls Start, which returns the event or
 * closes the page, then fills its rows with ShowReward and ShowClaim, and sends presses through
 * Claim. Periods are compared with the clock of Game(), so all pages agree on when an event ends.
 */
#include "ui/events/EventPages.h"

#include "engine/Log.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "ui/events/UICon_Event.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/OpenWindows.h"
#include "ui/items/ItemIcon_New.h"

namespace EventPages {

// Returns what the game holds for this kind, or null. The period isn't checked here; use IsOn for
// that.
std::shared_ptr<EventData_1> Running(enum_EventData kind) {
    return Game().dic_Event.Get(kind);
}
// Both ends belong to the period: from 100 to 200, the event is on at 100 and at 200 and has ended
// at 201.
bool IsOn(uint32_t start_ts, uint32_t end_ts) {
    return start_ts <= Game().GetTImestampNowRealTime() && !HasEnded(end_ts);
}
bool HasEnded(uint32_t end_ts) {
    return end_ts < Game().GetTImestampNowRealTime();
}

std::shared_ptr<EventData_1> Start(Component& page, enum_EventData kind) {
    page.Object().SetActive(true);
    const auto event = Running(kind);
    if (event && IsOn(event->uStartTime, event->uEndTime)) return event;
    // An event outside its period is explained to the player and the window goes to its first tab.
    // Without any event the page just disappears.
    if (event)
        Leave(page, kind);
    else
        page.Object().SetActive(false);
    return nullptr;
}
void LogAnswer(bool confirm) {
    Log::Info("ComingSoon_ConfirmRecive : {}", confirm ? "True" : "False");
}
void TellItIsOver() {
    GameScreen::Refuse(Words("SYSTEM.ERROR.NotEventPeriod"), LogAnswer);
}
void Leave(Component& page, enum_EventData kind) {
    TellItIsOver();
    if (const auto window = Opened<UICon_Event>(enum_UICon::UICon_Event)) {
        window->ArrayCheck(kind, false);
        window->ClickMainTab(0);
    }
    page.Object().SetActive(false);
}

bool Claim(int type, int place, enum_EventData kind) {
    const auto event = Running(kind);
    // False without an event, as the request needs its uEUnique.
    return event && Game().networkMain->EventReward(type, place, event->uEUnique);
}

void ShowClaim(const Ref<Image>& button, const Ref<SceneObject>& mark, RewardIs state, EarlyPress early) {
    const bool isTaken = state == RewardIs::Taken, isWaiting = state == RewardIs::Waiting;
    ShowPart(mark, isTaken);
    ShowPart(button, !isTaken);
    // Once the reward is taken the mark replaces the button. Until then, early decides whether
    // waiting controls the button's use or its light.
    if (early == EarlyPress::DoesNothing)
        SetUsable(button, isWaiting);
    else
        SetLit(button, isWaiting);
}

std::string Explanation(const char* key) {
    // The texts mark a line break with "|", so "A|B" is shown on two lines.
    return ReplaceAll(Words(key), "|", "\n");
}
void Explain(const std::string& text) {
    UIManager::instance->ConfirmWin_Explain(text, Words("UICon_Event.ClickExplain.611.56"), nullptr);
}
std::string Period(uint32_t start, uint32_t end, bool withHours) {
    return PeriodText(start, end, withHours);
}
std::string Period(const EventData_1& event, bool withHours) {
    return Period(event.uStartTime, event.uEndTime, withHours);
}
std::string DayText(int day) {
    return std::to_string(day) + Words("UI.EVENT.BlankDay");
}

bool IsGiven(enum_CoinType kind) {
    // Depends on the order of the enum: Coin is included and Gem isn't, and a value added between
    // them would count as given.
    return kind >= enum_CoinType::Coin && kind < enum_CoinType::Gem;
}
bool IsKnown(const EventData_2& reward) {
    const enum_CoinType kind{reward.m_byType};
    const bool isItem = kind == enum_CoinType::Item;
    return isItem ? TextDataHolder::GetTextData_ItemInfo().Find(reward.Item()) != nullptr : IsGiven(kind);
}
bool ShowReward(const Ref<ItemIcon_New>& icon, const EventData_2& reward, const Ref<Text>& name) {
    // Leaves icon and name untouched on false, so the caller decides what to do with the row. It
    // also ensures that the item lookup below finds a row.
    if (!IsKnown(reward)) return false;
    const enum_CoinType kind{reward.m_byType};
    if (kind == enum_CoinType::Item) {
        if (name) name->SetText(TextDataHolder::GetTextData_ItemInfo().Find(reward.Item())->GetName(false));
        icon->SetItemIcon(reward.Item(), reward.IsBound(), reward.Count());
    } else {
        UIManager::instance->SetCoinItemIcon(icon, kind, 0, false, reward.Count());
        const auto currency = CurrencyOf(kind);
        // A kind without a currency gets an empty name, which clears the text of an earlier
        // reward.
        if (name) name->SetText(currency ? UIManager::instance->GetName_Goods(*currency) : "");
    }
    return true;
}
std::optional<enum_CostType> CurrencyOf(enum_CoinType kind) {
    const enum_CostType currency = TextData_NPCShopInfo::GetCostType(ToInt(kind));
    // Turns the table's Null into an empty optional, so callers have to test it before they use
    // the currency.
    return currency == enum_CostType::Null ? std::nullopt : std::optional(currency);
}

} // namespace EventPages
