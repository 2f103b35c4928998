// The base of tests of the event window. A test chooses which events run.
#pragma once

#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/ShowPart.h"
#include "game/records/EventRecords.h"
#include "protocol/EventValues.h"
#include "protocol/Events.h"
#include "protocol/enums/EventActions.h"
#include "protocol/enums/Events.h"
#include "protocol/enums/Interface.h"
#include "ui/events/UICon_Event.h"

class EventWindowFixture : public ItemsFixture {
protected:
    using Kind = enum_EventData; // the event of a tab
    using RewardKind = enum_CoinType;

    void SetUp() override {
        ItemsFixture::SetUp();
        now = Game().GetTImestampNowRealTime();
        Game().dic_event_AttendReward.Clear();
        ShowToasts();
    }
    // An event for the server's list. Its values have the names from EventValues.h:
    //     Running<DrawEvent>([](auto draw) { draw.Floor = 1; })
    template <typename Values>
    EventInfo_1 Running(auto&& fill) {
        EventInfo_1 event{.uEUnique = ++lastEvent, .uStartTime = now - 1000, .uEndTime = now + 100'000};
        fill(Values{event});
        return event;
    }
    EventInfo_1 Running() {
        return Running<LevelEvent>([](auto) {});
    }
    // The same for a part of an event: Listed<DayMission>([](auto mission) { mission.Goal = 3; })
    template <typename Values>
    static EventInfo_3 Listed(auto&& fill) {
        EventInfo_3 part;
        fill(Values{part});
        return part;
    }
    // What a step of an event gives, and what it asks for: see EventInfo_2::Needs.
    static EventInfo_2 Reward(RewardKind kind, int item, int count, int needs = 0) {
        return {.m_byType = ToInt(kind), .iVar1 = item, .iVar2 = count, .iVar3 = needs};
    }
    static EventInfo_2 Potions(int count, int needs = 0) { return Reward(RewardKind::Item, Potion, count, needs); }
    // Opens the window, and lets the server tell which events run.
    void Open() {
        window = WindowFixture::Open<UICon_Event>(enum_UICon::UICon_Event);
        ASSERT_TRUE(window);
        Sent<CP_EventList>();
        Arrives(list);
        App::RunFrames(2);
    }
    void Press(Kind tab) {
        App::RunFrames(2);
        window->InnerTab[ToInt(tab)]->GetComponent<Button>()->Click();
        App::RunFrames(2);
    }
    void Tell(int number, int value) { // `number` is a value of EventNumber
        SP_Event_Process progress;
        progress.iType = number;
        progress.iVar = value;
        Arrives(progress);
    }
    void Answer(int type, int value = 0, int result = 0) { // type: an EventAnswer
        SP_Event answer;
        answer.iType = type;
        answer.iValue = value;
        answer.iResult = result;
        Arrives(answer);
    }
    // Expects that the player has claimed this reward of this event: an EventClaim, and the reward's place.
    void ExpectClaim(int type, int place, uint32_t event) {
        const auto claim = Sent<CP_Event>();
        EXPECT_EQ(std::tuple(int(claim.iEventType), int(claim.iRewardOrder), uint32_t(claim.uEUnique)),
                  std::tuple(type, place, event));
    }
    template <typename Part>
    static Ref<SceneObject> ObjectOf(const Ref<Part>& part) {
        return &part->Object();
    }
    bool IsTabShown(Kind tab) { return IsShown(window->InnerTab[ToInt(tab)]); }
    // The same for those of attendances, which can be folded away.
    bool IsUnfolded(Kind tab) { return IsShown(window->_Img_AttendTab_Activelist[ToInt(tab)]); }

    uint32_t now = 0, lastEvent = 0;
    SP_EventList list;
    Ref<UICon_Event> window;
};
