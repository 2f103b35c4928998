// The event window, open with what a test lets run.
#pragma once

#include "ui/items/ItemsFixture.h"

#include "engine/ui/Button.h"
#include "engine/ui/ShowPart.h"
#include "protocol/Events.h"
#include "protocol/enums/EventActions.h"
#include "protocol/enums/Events.h"
#include "ui/events/UICon_Event.h"

using Kind = enum_EventData;
using Type = enum_EventType;
constexpr int Potion = 2001;
constexpr int Coins = 0, Item = 5; // kinds of rewards

class EventWindowTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        now = Game().GetTImestampNowRealTime();
        Game().dic_event_AttendReward.Clear();
        Game().bsystemmsg = true;
    }
    EventInfo_1 Running(uint32_t unique) const {
        EventInfo_1 event;
        event.uEUnique = unique;
        event.uStartTime = now - 1000;
        event.uEndTime = now + 100000;
        return event;
    }
    static EventInfo_2 Reward(int type, int item, int count, int goal = 0) {
        EventInfo_2 reward;
        reward.m_byType = type;
        reward.iVar1 = item;
        reward.iVar2 = count;
        reward.iVar3 = goal;
        return reward;
    }
    // Opens the window, and lets the server say what runs.
    void Open() {
        manager->UIOpen(enum_UICon::UICon_Event);
        App::RunFrames(4);
        window = manager->Find<UICon_Event>(enum_UICon::UICon_Event);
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
    void Tell(int type, int value) {
        SP_Event_Process progress;
        progress.iType = type;
        progress.iVar = value;
        Arrives(progress);
    }
    void Answer(int type, int value = 0, int result = 0) {
        SP_Event answer;
        answer.iType = type;
        answer.iValue = value;
        answer.iResult = result;
        Arrives(answer);
    }
    void Answer(Type type, int value = 0) { Answer(ToInt(type), value); }
    void ExpectClaim(int type, int order, uint32_t unique) {
        const auto claim = Sent<CP_Event>();
        EXPECT_EQ(std::tuple(int(claim.iEventType), int(claim.iRewardOrder), uint32_t(claim.uEUnique)),
                  std::tuple(type, order, unique));
    }
    void ExpectClaim(Type type, int order, uint32_t unique) { ExpectClaim(ToInt(type), order, unique); }
    bool IsTabShown(Kind tab) { return IsShown(window->InnerTab[ToInt(tab)]); }

    uint32_t now = 0;
    SP_EventList list;
    Ref<UICon_Event> window;
};
