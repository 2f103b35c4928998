// The base of tests of the older window of castles, and of the sieges that it shows.
#pragma once

#include "ui/ScreenTest.h"

#include "engine/ui/ShowPart.h"
#include "game/player/PlayData.h"
#include "game/records/OlderSiegeRecords.h"
#include "map/MapManage.h"
#include "protocol/Castles.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/Clans.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/castles/TextData_CastleInfo.h"
#include "ui/hud/NoticeAlarmManager.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/castles/CastleProcess.h"
#include "ui/older/castles/CastleUIContainer.h"
#include "ui/older/screen/MainUIContainer.h"

class OlderCastlesFixture : public ScreenTest {
protected:
    using State = enum_CastleState;
    using Type = enum_CastleType;
    static constexpr uint32_t Own = 30, Other = 31; // clans
    static constexpr int City = OlderCastle::Main, Fort = 2, OtherFort = 3, OfServers = OlderCastle::OfServers;
    static constexpr int NoOwner = -1, JustTaken = 0; // for the defences of a castle, see Castle()
    static constexpr int Gate = 901;                  // one of the castle's defenders
    static constexpr uint32_t OwnUnique = 7;          // the player

    void SetUp() override {
        ScreenTest::SetUp();
        // So that the client doesn't ask for taxes.
        TextDataHolder::GetTextData_Define().m_dicTextData_Define.Set("CastleOnOff", "0");
        GameMain& game = Game();
        game._PlayData = std::make_shared<PlayData>();
        game._PlayData->CharUnique = OwnUnique;
        game.mapManage = game.Object().AddComponent<MapManage>();
        game.realTimeSinceGameStart = 100'000'000;
        const auto older = SceneObject::Create("Older");
        const auto root = game.PlayUIManager_ = older->AddComponent<PlayUIManager>();
        const Ref<SceneObject> place = canvas;
        root->MainUIContainer_ = older->AddComponent<MainUIContainer>();
        root->NoticeAlarmManager_ = notice = Templates::Make<NoticeAlarmManager>("NoticeAlarmManager", place);
        window = root->CastleUIContainer_ = Templates::Make<CastleUIContainer>("CastleUIContainer", place);
        root->ConfirmManager_ = question = Templates::Make<ConfirmManager>("ConfirmManager", place);
        question->Object().SetActive(false);
        for (Type type : {Type::MainCastle, Type::WorldCastle, Type::StrongPoint})
            older->AddComponent<CastleProcess>()->CastleType = type;
        const Type types[]{Type::MainCastle, Type::StrongPoint, Type::StrongPoint, Type::WorldCastle};
        for (int i = 0; i < 4; ++i) {
            rows[i].iCastle_Index = i + 1;
            rows[i].iCastle_Type = ToInt(types[i]);
            rows[i].strCastle_Name = fmt::format("성{}", i + 1);
            rows[i].iCastle_NPCID_Gate = Gate;
            rows[i].iCastle_DefSucReward_Dia = {0, 100, 200, 300};
            rows[i].iCastle_DefSucReward_Coin = {0, 1000, 2000, 3000};
            TextDataHolder::GetTextData_CastleInfo().m_dicTextData_CastleInfo.Set(i + 1, &rows[i]);
        }
        me->munpaInfo = std::make_shared<MunpaInfo>();
    }
    // What the client knows about a castle. defences: how often its owner has defended it; with NoOwner nobody holds
    // the castle, and `owner` is only a clan that fights for it.
    static class_CastleInfo& Castle(int id, uint32_t owner, int defences = JustTaken, uint32_t challenger = 0) {
        auto castle = std::make_shared<class_CastleInfo>();
        castle->iCastleID = id;
        castle->iDefenseSucCnt = defences;
        castle->iTaxRate = 5;
        castle->m_MunpaSimpleInfo = {owner, "청룡", "백운", 1};
        castle->m_MunpaSimpleInfo_Challenge.uMUnique = challenger;
        Game().dic_Castle.Set(id, castle);
        return *castle;
    }
    void BeOf(uint32_t clan, MunpaMemberClass rank = MunpaMemberClass::Master) {
        me->munpaInfo->MunpaUnique = clan;
        me->munpaInfo->iClass = ToInt(rank);
    }
    static uint32_t Now() { return Game().GetTImestampNowRealTime(); }
    // The server tells which phase the sieges of that kind have reached.
    static void Schedule(Type type, State state, uint32_t end = 0) {
        const int kind = type == Type::WorldCastle ? OfServers : ToInt(type); // the schedule's own number for this kind
        SP_CastleSchedules packet;
        packet.uVar = ScheduleDetail::Kind.Of(kind) | ScheduleDetail::State.Of(ToInt(state));
        packet.uVarT = end;
        Arrives(packet);
    }
    // The main tabs that can be pressed.
    std::string Tabs() const {
        static constexpr const char* names[]{"castles", "taxes", "defenders", "army", "volunteers"};
        std::string shown;
        for (int i = 0; i < window->Button_MainTab.Count(); ++i)
            if (IsShown(window->Button_MainTab[i])) shown += std::string(shown.empty() ? "" : " ") + names[i];
        return shown;
    }
    // The tab of a castle; none if the server hasn't told of it yet.
    Ref<ListItem_CastleTab> TabOf(int castle) const {
        for (const Ref<ListItem_CastleTab>& tab : window->Button_Type1_CastleTab)
            if (tab->iCastleID == castle) return tab;
        return nullptr;
    }

    Ref<CastleUIContainer> window;
    Ref<ConfirmManager> question;
    Ref<NoticeAlarmManager> notice;
    _TextData_CastleInfo rows[4];
};
