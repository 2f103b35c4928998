// The base of tests of what the server tells of the own clan.
#pragma once

#include "handlers/ScreenNewsTest.h"

#include "engine/ui/Image.h"
#include "game/player/PlayData.h"
#include "game/records/ClanRecords.h"
#include "protocol/Clans.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/Clans.h"
#include "tables/TextDataHolder.h"

class ClansTest : public ScreenNewsTest {
protected:
    static constexpr uint32_t Own = 7, Other = 8; // players
    static constexpr uint32_t OwnClan = 30, OtherClan = 40;

    void SetUp() override {
        ScreenNewsTest::SetUp();
        Game()._PlayData = std::make_shared<PlayData>();
        Game()._PlayData->CharUnique = Own;
        ShowToasts();
        me->Text_Name = SceneObject::Create("Name")->AddComponent<Text>();
        me->MunpaAllinace = me->MunpaParent = SceneObject::Create("Mark")->AddComponent<Image>();
    }
    // What the server says of the own clan: one of ClanAction, and a ClanRefusal if it says no.
    static SP_Munpa Answer(int type, int result = 0) {
        SP_Munpa packet;
        packet.iType = type;
        packet.iResult = result;
        packet._Munpa_Info.munpaUnique = OwnClan;
        packet._Munpa_Info.munpaName = "청룡";
        packet._Munpa_Info.iclass = ToInt(MunpaMemberClass::Elder);
        return packet;
    }
};
