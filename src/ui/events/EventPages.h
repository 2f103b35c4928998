// What the pages of the event window share. Each page is a component with a layout of its own, Event_KIND, and shows
// one kind of event from the game state.
//
//     void TeaEventCon::Open() {
//         const auto event = EventPages::Start(*this, enum_EventData::Tea);
//         if (!event) return;
//         Text_EventPeriod->SetText(EventPages::Period(*event));
#pragma once

#include "engine/Ref.h"
#include "game/records/EventValues.h"

#include <functional>

class Component;
class ItemIcon_New;
class Text;
enum class enum_CoinType : int32_t;
enum class enum_CostType : int32_t;
enum class enum_EventData : int32_t;

namespace EventPages {
std::shared_ptr<EventData_1> Running(enum_EventData kind); // none when it doesn't run
// The same with names for its values, of EventValues.h: Running<DrawEvent>(enum_EventData::Draw)->Floor
template <typename Values>
std::optional<Values> Running(enum_EventData kind) {
    const auto event = Running(kind);
    return event ? std::optional(Values{*event}) : std::nullopt;
}
bool IsOn(uint32_t start, uint32_t end); // the server's time lies in that period

// Shows the page. Without its event it hides again; outside of the event's period the player hears of that, too, and
// the window goes back to its first tab. None in both cases.
std::shared_ptr<EventData_1> Start(Component& page, enum_EventData kind);
void TellItIsOver();                              // only the dialog
void Leave(Component& page, enum_EventData kind); // the dialog, the first tab, and the page is hidden
void LogAnswer(bool confirm);                     // of dialogs that only tell

// Asks the server for a reward of that event. False while another claim waits: the next answer is for that one.
bool Claim(int type, int order, enum_EventData kind);

// One press takes all that waits: the next claim goes out once the answer to the last one is through.
// Who has left the page by then is only told.
void TakeNext(Component& page, std::function<void()> take, std::function<void()> tell = {});

void Explain(const std::string& text);                                // in a dialog
std::string Period(const EventData_1& event, bool withHours = false); // see PeriodText

// A reward of an enum_CoinType, and its name where there is a label for it; false for an unknown item.
bool ShowReward(const Ref<ItemIcon_New>& icon, const EventData_2& reward, const Ref<Text>& name = nullptr);
std::optional<enum_CostType> CurrencyOf(enum_CoinType kind); // none for things
} // namespace EventPages
