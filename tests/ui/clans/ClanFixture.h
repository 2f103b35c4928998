// The base of tests of the clan's window. It has the window's tables, and what the server tells of clans.
#pragma once

#include "ui/ScreenTest.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/player/PlayData.h"
#include "game/records/ClanBuffs.h"
#include "game/records/ClanRecords.h"
#include "map/MapManage.h"
#include "protocol/Clans.h"
#include "ui/clans/ListItem_Munpa.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_Type1.h"

// A test puts the player's state in place with BeIn, opens the window with Open and then plays the
// server with the Tell methods; OpenAs does these three in order. Member writes to the game's data
// directly and sends no message.
class ClanFixture : public ScreenTest {
protected:
    using Rank = MunpaMemberClass;
    static constexpr uint32_t OwnClan = 30;
    // The clans that TellClans lists.
    static constexpr uint32_t TakesAnybody = 11, TakesApplicants = 12, TakesNobody = 13;

    // The base class comes first, since what it sets up is used below. munpaInfo must exist before
    // BeIn is called, because BeIn writes through it.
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
        ShowToasts();
        me->munpaInfo = std::make_shared<MunpaInfo>();
        me->Text_Name = SceneObject::Create("Name")->AddComponent<Text>();
        me->MunpaAllinace = me->MunpaParent = SceneObject::Create("Mark")->AddComponent<Image>();
    }
    UICon_Munpa& Open() {
        manager->UIOpen(enum_UICon::UICon_Munpa);
        App::RunFrames(5);
        return UICon_Munpa::Window();
    }
    // Requests about clans since the last call, each as About writes it.
    std::string Asked() {
        std::string asked;
        // The action stands before the clan and a blank follows, so several requests join into one
        // text, and no request gives an empty one.
        for (const CP_Munpa& request : SentAmongOthers<CP_Munpa>()) asked += About(request.uUnique, request.iType);
        // Ends what still waits for an answer, so that it does not hold back a later press. Some
        // tests call Asked just for this.
        Requests::EndAll(RequestEnd::Answered);
        return asked;
    }
    // How Asked writes such a request about a clan or a player.
    static std::string About(uint32_t unique, int action) { return fmt::format("{}:{} ", action, unique); }
    static Ref<ListItem_Munpa> Row(const Ref<InfinitScroll>& list, const std::string& name) {
        for (const Ref<ListItem>& item : list->list_ListItem) {
            const auto row = item.As<ListItem_Munpa>();
            const bool isIts = row->Text_MunpaName->GetText() == name || row->Text_MemberName->GetText() == name;
            // A hidden row can still bear the name, so it is passed over and the search goes on. A
            // null result means that no row in view has the name.
            if (isIts && row->Object().ActiveSelf()) return row;
        }
        return nullptr;
    }
    // Three clans, "문파0" to "문파2".
    void TellClans(MunpaListType type) {
        SP_Munpa_List list;
        list.iType = ToInt(type);
        // The place gives the name, so "문파1" is the clan that takes applicants. The first element
        // spells out std::tuple because the type of the list is deduced from it, and the other
        // braces convert to that type.
        for (const auto& [place, clan, joining] : {std::tuple{0, TakesAnybody, ClanJoining::AtOnce},
                                                   {1, TakesApplicants, ClanJoining::ByApplication},
                                                   {2, TakesNobody, ClanJoining::Nobody}}) {
            MunpaList& entry = list.MunpaList[place];
            entry.uMUnique = clan;
            entry.name = fmt::format("문파{}", place);
            // Of gives each value in its own bits, so the parts can be joined with |.
            entry.uMunpaInfo = entry.Level.Of(2) | entry.Members.Of(5) | entry.Joining.Of(joining);
        }
        Arrives(list);
        App::RunFrames(2);
    }
    // Changes the player's own record without any news to an open window. A clan of 0 stands for
    // having none.
    void BeIn(uint32_t clan, Rank rank) {
        me->munpaInfo->MunpaUnique = clan;
        me->munpaInfo->iClass = ToInt(rank);
    }
    static SP_Munpa_Info Information(Rank rank, bool hasAttended) {
        SP_Munpa_Info info;
        info.uMyMunpaUnique = OwnClan;
        info.strName = "청룡";
        info.strMasterName = "백운";
        info.iExp = 2000;
        info.uMunpaInfo1 = info.Place.Of(4) | info.Members.Of(12) | info.CameYesterday.Of(7) | info.CameToday.Of(3);
        // The level of 2 is what the test of raid buffs starts from, and there their tab does not
        // open yet.
        info.uMunpaInfo2 =
            info.Level.Of(2) | info.OwnRank.Of(ToInt(rank)) | info.HasAttended.Of(hasAttended) | info.GiftsLeft.Of(2);
        return info;
    }
    void TellInformation(Rank rank, bool hasAttended) {
        Arrives(Information(rank, hasAttended));
        App::RunFrames(2);
    }
    UICon_Munpa& OpenAs(Rank rank) {
        // The player must belong to the clan before the window opens, so that it opens as for a
        // member. The server's answer comes after that, since the window has to be there to show
        // it.
        BeIn(OwnClan, rank);
        UICon_Munpa& window = Open();
        TellInformation(rank, true);
        return window;
    }
    static void Member(uint32_t unique, const std::string& name, Rank rank, int given = 0, int week = 0,
                       uint32_t logout = 0) {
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
