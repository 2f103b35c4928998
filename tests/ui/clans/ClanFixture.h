// The base of tests of the clan's window: its tables, and what the server tells of clans.
#pragma once

#include "ui/ScreenTest.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/player/PlayData.h"
#include "game/records/ClanBuffs.h"
#include "game/records/Clans.h"
#include "map/MapManage.h"
#include "protocol/Clans.h"
#include "ui/clans/ListItem_Munpa.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_Type1.h"

class ClanFixture : public ScreenTest {
protected:
    using Rank = MunpaMemberClass;

    void SetUp() override {
        ScreenTest::SetUp();
        ReadTables({"MunpaLevelInfo", "MunpaAttendanceInfo", "MunpaMarkColorInfo", "MunpaMarkInfo",
                    "Bangpa_WeeklyReward", "MunpaBuffInfo", "BangpaBuffInfo", "Bangpa_CoinBuffInfo",
                    "BangpaBuffRankInfo", "QuestInfo", "ItemInfo"});
        GameMain& game = Game();
        game.realTimeSinceGameStart = 100'000'000;
        game._PlayData = std::make_shared<PlayData>();
        game._PlayData->CharUnique = 7;
        game.mapManage = game.Object().AddComponent<MapManage>();
        game.bsystemmsg = true;
        me->munpaInfo = std::make_shared<MunpaInfo>();
        me->Text_Name = SceneObject::Create("Name")->AddComponent<Text>();
        me->MunpaAllinace = me->MunpaParent = SceneObject::Create("Mark")->AddComponent<Image>();
    }
    UICon_Munpa& Open() {
        manager->UIOpen(enum_UICon::UICon_Munpa);
        App::RunFrames(5);
        return UICon_Munpa::Window();
    }
    // Requests about clans since the last call.
    std::string Asked() {
        std::string asked;
        for (const std::string& record : std::exchange(Sent(), {})) {
            const auto& packet = reinterpret_cast<const CP_Munpa&>(record[0]);
            if (packet.m_Header.wID[0] == CP_Munpa::ProtocolId) asked += About(packet.uUnique, packet.iType);
        }
        Requests::EndAll(RequestEnd::Answered);
        return asked;
    }
    // One such request, about a clan or a player.
    static std::string About(uint32_t unique, int action) { return fmt::format("{}:{} ", action, unique); }
    void Answer(bool isYes) {
        App::RunFrames(5);
        const auto question = manager->Find<UICon_ConfirmWin_Type1>(enum_UICon::UICon_Confirm_Type1);
        ASSERT_TRUE(question && question->Object().ActiveInHierarchy());
        isYes ? question->Click_RightBtn() : question->Click_LeftBtn();
        App::RunFrames(2);
    }
    static Ref<ListItem_Munpa> Row(const Ref<InfinitScroll>& list, const std::string& name) {
        for (const Ref<ListItem>& item : list->list_ListItem) {
            const auto row = item.As<ListItem_Munpa>();
            const bool isIts = row->Text_MunpaName->GetText() == name || row->Text_MemberName->GetText() == name;
            if (isIts && row->Object().ActiveSelf()) return row;
        }
        return nullptr;
    }
    // Three clans: 11 takes anybody, 12 takes applications, 13 nobody.
    void TellClans(MunpaListType type) {
        SP_Munpa_List list;
        list.iType = ToInt(type);
        for (int i = 0; i < 3; ++i) {
            list.MunpaList[i].uMUnique = static_cast<uint32_t>(11 + i);
            list.MunpaList[i].name = fmt::format("문파{}", i);
            list.MunpaList[i].uMunpaInfo = static_cast<uint32_t>(2 | 5 << 8 | i << 16);
        }
        Arrives(list);
        App::RunFrames(2);
    }
    void BeIn(uint32_t clan, Rank rank) {
        me->munpaInfo->MunpaUnique = clan;
        me->munpaInfo->iClass = ToInt(rank);
    }
    void TellInformation(Rank rank, bool hasAttended) {
        SP_Munpa_Info info;
        info.uMyMunpaUnique = 30;
        info.strName = "청룡";
        info.strMasterName = "백운";
        info.iExp = 2000;
        info.uMunpaInfo1 = 4 | 12 << 8 | 7 << 16 | 3 << 24;
        info.uMunpaInfo2 = static_cast<uint32_t>(2 | ToInt(rank) << 8 | hasAttended << 12 | 2 << 16);
        Arrives(info);
        App::RunFrames(2);
    }
    UICon_Munpa& OpenAs(Rank rank) {
        BeIn(30, rank);
        UICon_Munpa& window = Open();
        TellInformation(rank, true);
        return window;
    }
    static void Member(uint32_t unique, const std::string& name, Rank rank, int given, int week, uint32_t logout) {
        auto member = std::make_shared<MunpaMemberData>();
        member->uCUnique = unique;
        member->name = name;
        member->mClass = ToInt(rank);
        member->contribution = given;
        member->WeeklyContribution = week;
        member->uLastLogoutT = logout;
        Game().dicMunpaMemberData.Set(unique, member);
    }
};
