// Functions that the pages of the event window share. Each page is a component that shows one kind of event. It has a
// layout of its own, which is called Event_ and the name of that kind.
//
//     void TeaEventCon::Open() {
//         const auto event = EventPages::Start(*this, enum_EventData::Tea);
//         if (!event) return;
//         Text_EventPeriod->SetText(EventPages::Period(*event));
#pragma once

#include "engine/Ref.h"
#include "game/records/EventRecords.h"
#include "protocol/EventValues.h"

#include <functional>

class Component;
class Image;
class ItemIcon_New;
class Text;
enum class enum_CoinType : int32_t;
enum class enum_CostType : int32_t;
enum class enum_EventData : int32_t;

namespace EventPages {
std::shared_ptr<EventData_1> Running(enum_EventData kind); // null if the event doesn't run
// The same, but its values have names (EventValues.h): Running<DrawEvent>(enum_EventData::Draw)->Floor.
template <typename Values>
std::optional<Values> Running(enum_EventData kind) {
    const auto event = Running(kind);
    return event ? std::optional(Values{*event}) : std::nullopt;
}
// Whether an event runs now, for all its pages, its dots and the older windows. The server goes by PeriodOf.
bool IsOn(uint32_t start_ts, uint32_t end_ts);
bool HasEnded(uint32_t end_ts);

// Shows the page and returns its event. If the event doesn't run, it returns null and hides the page. If the event has
// ended, it also tells the player and opens the first tab of the window.
std::shared_ptr<EventData_1> Start(Component& page, enum_EventData kind);
void TellItIsOver();                              // shows a dialog
void Leave(Component& page, enum_EventData kind); // shows that dialog, opens the window's first tab and hides the page
void LogAnswer(bool confirm);                     // logs the answer to a dialog that only has a button to close it

// Asks the server for a reward of that event; type, place: as in EventRequests::EventReward. False if nothing was sent,
// for example while an earlier claim still waits for its answer.
bool Claim(int type, int place, enum_EventData kind);

// Shows the button that takes a reward, lit while the reward waits. Once it is taken, the mark stands in the button's
// place. All pages show their rewards by this. Before it waits, the button does nothing, unless a press on it tells
// what is missing.
enum class RewardIs { Ahead, Waiting, Taken };
enum class EarlyPress { DoesNothing, TellsWhy };
void ShowClaim(const Ref<Image>& button, const Ref<SceneObject>& mark, RewardIs state,
               EarlyPress early = EarlyPress::DoesNothing);
constexpr RewardIs StateOf(bool isReached, bool isTaken) {
    return isTaken ? RewardIs::Taken : isReached ? RewardIs::Waiting : RewardIs::Ahead;
}

std::string Explanation(const char* key); // the text; its lines are separated by "|"
void Explain(const std::string& text);    // shows the text in a dialog
// When an event runs, as all pages and the older windows write it; see PeriodText.
std::string Period(uint32_t start, uint32_t end, bool withHours = false);
std::string Period(const EventData_1& event, bool withHours = false);
std::string DayText(int day); // "3일차": a day of an event, from 1 on

// Whether events give this kind of reward: items and currencies, which all have numbers before Gem. A new currency with
// a later number has to be added here.
bool IsGiven(enum_CoinType kind);
// Whether the client can show the reward: a currency, or an item of its table.
bool IsKnown(const EventData_2& reward);
// Shows a reward, and its name if name isn't null. False if it isn't known.
bool ShowReward(const Ref<ItemIcon_New>& icon, const EventData_2& reward, const Ref<Text>& name = nullptr);
// The same currency by its other number. Empty for items, and for what only some events give, such as MapaePart.
std::optional<enum_CostType> CurrencyOf(enum_CoinType kind);
} // namespace EventPages
