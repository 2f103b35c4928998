// The base of tests of what the server tells of the own clan. The clan's window isn't open, and the news must reach the
// game all the same.
#pragma once

#include "ui/ScreenTest.h"

#include "engine/ui/Image.h"
#include "game/player/PlayData.h"
#include "game/records/Clans.h"
#include "protocol/Clans.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/Clans.h"
#include "tables/TextDataHolder.h"

class ClansTest : public ScreenTest {
protected:
    static constexpr uint32_t Own = 7, Other = 8; // players
    static constexpr uint32_t OwnClan = 30, OtherClan = 40;

    void SetUp() override {
        ScreenTest::SetUp();
        Game().realTimeSinceGameStart = 1'000'000;
        Game()._PlayData = std::make_shared<PlayData>();
        Game()._PlayData->CharUnique = Own;
        Game().bsystemmsg = true;
        me->Text_Name = SceneObject::Create("Name")->AddComponent<Text>();
        me->MunpaAllinace = me->MunpaParent = SceneObject::Create("Mark")->AddComponent<Image>();
        process = Game().networkProcess.get();
    }
    static uint32_t Now() { return Game().GetTImestampNowRealTime(); }
    SP_Munpa Answer(int type, int result = 0) {
        SP_Munpa packet;
        packet.iType = type;
        packet.iResult = result;
        packet._Munpa_Info.munpaUnique = OwnClan;
        packet._Munpa_Info.munpaName = "청룡";
        packet._Munpa_Info.iclass = ToInt(MunpaMemberClass::Elder);
        return packet;
    }

    NetworkProcess* process = nullptr;
};
