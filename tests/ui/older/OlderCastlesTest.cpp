// The older window of castles and what it follows: the course of a siege, challengers, taxes, and the bar of a battle.
#include "ui/ScreenTest.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/player/PlayData.h"
#include "game/records/Castles.h"
#include "game/records/Clans.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/Castles.h"
#include "protocol/Clans.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/SiegeNews.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/castles/CastleBuildings.h"
#include "tables/castles/TextData_CastleInfo.h"
#include "tables/quests/TextData_NPCEnchantInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/hud/NoticeAlarmManager.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/castles/Button_CastleWarp.h"
#include "ui/older/castles/CastleProcess.h"
#include "ui/older/castles/CastleTopUICon.h"
#include "ui/older/castles/CastleUIContainer.h"
#include "ui/older/castles/CastleWarpUIContainer.h"
#include "ui/older/screen/MainUIContainer.h"

namespace {
using State = enum_CastleState;
using Type = enum_CastleType;
constexpr uint32_t Own = 30, Other = 31; // clans
constexpr int City = MainCastle, Fort = 2, OtherFort = 3, OfServers = WorldCastle;
constexpr int NeverHeld = -1, Lost = -1; // in place of the count of defences
constexpr int Gate = 901;

class OlderCastlesTest : public ScreenTest {
protected:
    void SetUp() override {
        ScreenTest::SetUp();
        TextDataHolder::GetTextData_Define().m_dicTextData_Define.Set("CastleOnOff", "0"); // no taxes are asked for
        GameMain& game = Game();
        game._PlayData = std::make_shared<PlayData>();
        game._PlayData->CharUnique = 7;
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
    static class_CastleInfo& Castle(int id, uint32_t owner, int defences, uint32_t challenger = 0) {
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
    static void Schedule(Type type, State state, uint32_t end = 0) {
        const int kind = type == Type::WorldCastle ? OfServers : ToInt(type);
        SP_CastleSchedules packet;
        packet.uVar = ScheduleDetail::Kind.Of(kind) | ScheduleDetail::State.Of(ToInt(state));
        packet.uVarT = end;
        Arrives(packet);
    }
    // The main tabs that are offered.
    std::string Tabs() const {
        static constexpr const char* names[]{"castles", "taxes", "defenders", "army", "volunteers"};
        std::string shown;
        for (int i = 0; i < window->Button_MainTab.Count(); ++i)
            if (IsShown(window->Button_MainTab[i])) shown += std::string(shown.empty() ? "" : " ") + names[i];
        return shown;
    }
    // Beside them, in the order of the castles' table.
    const Ref<ListItem_CastleTab>& TabOf(int castle) const { return window->Button_Type1_CastleTab[castle - 1]; }

    Ref<CastleUIContainer> window;
    Ref<ConfirmManager> question;
    Ref<NoticeAlarmManager> notice;
    _TextData_CastleInfo rows[4];
};
} // namespace

TEST_F(OlderCastlesTest, ASiegeIsFollowed) {
    struct Step {
        State To;
        const char* Says;
        bool Forgets;
    };
    const auto said = [&] { return IsShown(notice) ? notice->Text_Notice->GetText() : ""; };
    for (const Step& step : {Step{State::MercenaryRecruit, "", false}, // the first word after coming in
                             {State::ChallengeRequest, "", false},
                             {State::ChallengeWait, "", true},
                             {State::MercenaryRecruit, "지금부터 45분간 의용대를 모집합니다.", false},
                             {State::MercenaryRecruit, "", false},
                             {State::WarWait, "의용대 모집이 마감되었습니다.", false},
                             {State::War, "", false},
                             {State::Peace, "", true},
                             {State::Peace, "", false}}) {
        SCOPED_TRACE(ToInt(step.To));
        Castle(1, Own, 0);
        notice->Object().SetActive(false);
        Schedule(Type::MainCastle, step.To, 77);
        EXPECT_EQ(said(), step.Says);
        if (*step.Says) {
            EXPECT_TRUE(IsShown(notice->Heading));
            EXPECT_EQ(notice->Text_Heading->GetText(), "성1");
            auto& defines = TextDataHolder::GetTextData_Define().m_dicTextData_Define;
            defines.Set("CastleOnOff", "1");
            notice->ClickNotice();
            Pass(0.5);
            EXPECT_TRUE(UIManager::instance->IsUIConActive(enum_UICon::UICon_Siege)) << "it leads to the ways there";
            UIManager::instance->UIClose(enum_UICon::UICon_Siege);
            defines.Set("CastleOnOff", "0");
        }
        EXPECT_EQ(Game().dic_Castle.Empty(), step.Forgets);
        EXPECT_EQ(Game().castleSieges.Get(Type::MainCastle).uCastleWarEnd_TimeStamp, 77u);
    }
    EXPECT_EQ(Game().castleSieges.Get(Type::WorldCastle).CastleState, State::None);
}

TEST_F(OlderCastlesTest, ItsStartIsCountedDown) {
    const auto said = [&] { return IsShown(notice) ? notice->Text_Notice->GetText() : ""; };
    Castle(1, Own, 0);
    SP_CastleSchedules start;
    start.uVar = SiegeNews::OfCastle;
    start.uVarT = SiegeNews::StartsForOwner;
    Arrives(start);
    EXPECT_EQ(said(), "도성 점령전이 5초후 시작됩니다.");
    for (int i = 0; i < 104; ++i) App::RunFrame(0.1);
    EXPECT_EQ(said(), "제한시간동안 아군의 수호탑을 보호하세요.");
    notice->Object().SetActive(false);
    start.uVarT = SiegeNews::WayBack; // only those on a battle's map go home
    Arrives(start);
    EXPECT_EQ(said(), "");
}

TEST_F(OlderCastlesTest, TheWayThereCountsPhases) {
    const auto button = Templates::Make<Button_CastleWarp>("Button_CastleWarp", canvas);
    EXPECT_FALSE(IsShown(button));
    for (const auto& [left, phase, shown] :
         {std::tuple{4500u, 3, "0초"}, {4499u, 2, "14분 59초"}, {3600u, 2, "0초"}, {3599u, 1, "59분 59초"}}) {
        button->Object().SetActive(false); // with its menu
        Schedule(Type::WorldCastle, State::MercenaryRecruit, Now() + left);
        button->Object().SetActive(true);
        EXPECT_EQ(button->Text_CastleWarp->GetText(),
                  GameMain::GetTranslationFile(fmt::format("UI.CASTLE.WARP.STATE.MSG.{}", phase)) + shown);
    }

    Game().PlayUIManager_->MainUIContainer_->Button_CastleWarp = button;
    BeOf(Own); // it fights for a strong point while others recruit
    Castle(2, Own, 0);
    Schedule(Type::StrongPoint, State::MercenaryRecruit, Now() + 4600);
    for (const auto& [phase, end] : {std::pair{State::WarWait, 3660u}, {State::War, 60u}}) {
        Schedule(Type::StrongPoint, phase, Now() + end);
        EXPECT_EQ(button->Text_CastleWarp->GetText(),
                  GameMain::GetTranslationFile(phase == State::War ? "UI.CASTLE.WARP.STATE.MSG.1"
                                                                   : "UI.CASTLE.WARP.STATE.MSG.2") +
                      "1분");
    }
}

TEST_F(OlderCastlesTest, EachSideHasItsWays) {
    constexpr uint32_t Ally = 50;
    for (const Type type : {Type::MainCastle, Type::StrongPoint, Type::WorldCastle})
        Schedule(type, State::MercenaryRecruit, Now() + 4500);
    Game().dicAllianceMunpaData.Set(Own, std::make_shared<MunpaData_Simple>());
    const auto ways = Templates::Make<CastleWarpUIContainer>("CastleWarpUIContainer", canvas);
    namespace Hired = ArmySide;
    constexpr int Won = 0; // the last defence
    struct Case {
        int Id;
        uint32_t Clan;
        int Hired, Held;
        std::string Ways; // none: it isn't listed
    };
    for (const Case& now : {Case{City, Own, Hired::Nobody, Won, "defends inside "},
                            {OfServers, Own, Hired::Nobody, Won, "defends "},
                            {Fort, Other, Hired::Nobody, Won, "attacks "},
                            {City, 0, Hired::Owner, Won, "defends inside "},
                            {City, 0, Hired::Challenger, Won, "attacks "},
                            {City, Own, Hired::Nobody, Lost, "attacks "},
                            {City, Ally, Hired::Nobody, Won, "defends inside "},
                            {Fort, Ally, Hired::Nobody, Won, ""},
                            {City, 0, Hired::Nobody, Won, ""}}) {
        SCOPED_TRACE(fmt::format("{} {} {}", now.Id, now.Clan, now.Hired));
        BeOf(now.Clan);
        Game().dic_Castle.Clear();
        Castle(now.Id, Own, now.Held, Other).iMyMercenary = now.Hired;
        ways->Open();
        const auto& shown = *ways->Button_Type1_CastleWarp[0];
        std::string offered;
        if (shown.Object().ActiveSelf())
            for (const auto& [way, button] : {std::pair("defends ", shown.Button_Type1_Warp30),
                                              {"inside ", shown.Button_Type1_Warp31},
                                              {"attacks ", shown.Button_Type1_Warp32}})
                if (IsShown(button)) offered += way;
        EXPECT_EQ(offered, now.Ways);
    }
}

TEST_F(OlderCastlesTest, TabsDependOnTheClansPart) {
    window->Open();
    Sent<CP_CastleInfo>();
    EXPECT_EQ(Tabs(), "castles");
    constexpr uint32_t None = 0, Uninvolved = 99;
    constexpr int NotInTable = 9;
    struct Case {
        uint32_t Clan;
        int Defences;
        const char* Tabs;
    };
    for (const Case& one : {Case{None, 0, "castles"},
                            {Own, 0, "castles taxes defenders army"},
                            {Own, Lost, "castles army"},
                            {Other, 0, "castles army"},
                            {Uninvolved, 0, "castles"}}) {
        SCOPED_TRACE(fmt::format("{} {}", one.Clan, one.Defences));
        BeOf(one.Clan);
        Game().dic_Castle.Clear();
        Castle(NotInTable, None, NeverHeld); // takes no place
        Castle(City, Own, one.Defences, Other);
        Castle(Fort, None, NeverHeld);
        window->bUISet = false;
        window->Open();
        EXPECT_EQ(Tabs(), one.Tabs);
        EXPECT_EQ(TabOf(Fort)->iCastleID, Fort);
        EXPECT_FALSE(IsShown(TabOf(OtherFort)));
    }
    EXPECT_EQ(TabOf(City)->Text_TaxRate_Tribute_Tab->GetText(), "0%");
    EXPECT_FALSE(IsShown(TabOf(Fort)->Text_TaxRate_TributeT));
    Schedule(Type::StrongPoint, State::MercenaryRecruit);
    window->ClickMainTab(ToInt(enum_CastleUIType::MercenaryVolunteer));
    EXPECT_EQ(Tabs(), "castles volunteers");
    EXPECT_FALSE(IsShown(TabOf(City)));
    EXPECT_TRUE(IsShown(TabOf(Fort)));
    window->Close();
    EXPECT_FALSE(IsShown(window));
}

TEST_F(OlderCastlesTest, ClansChallengeByPoints) {
    constexpr uint32_t None = 0, Attacker = 99;
    Castle(City, Other, 5, Attacker);
    Castle(Fort, Other, 0);
    Castle(OtherFort, Other, 0);
    Castle(OfServers, None, NeverHeld);
    BeOf(Own);
    Schedule(Type::MainCastle, State::ChallengeRequest, Now() + 86400);
    window->Open();
    CastleInfoContainer& panel = *window->CastleInfoContainer;
    EXPECT_EQ(Sent<CP_CastleChallengeInfo>().iCastleID, City);
    EXPECT_EQ(panel.Text_DefenseSucCnt_Dia->GetText(), "300");
    EXPECT_EQ(panel.Text_DecisionTime->GetText(), "전쟁선포 : 8시간 남음");

    SP_CastleChallengeInfo answer;
    answer.iCastleID = 1;
    CastleChallengeInfo& clan = answer.m_CastleChallengeInfoList[0];
    clan.iRank = 1;
    clan.m_MunpaSimpleInfo.uMUnique = Own;
    clan.iMunpaMemberCnt = 12;
    clan.iMunpaExp = 123'456;
    clan.iChallengeDeposit_Dia = 30'000;
    clan.iChallengeDeposit_Coin = 12'000'000;
    clan.iOccupiedTerritoryCnt = 5;
    Arrives(answer);
    EXPECT_EQ(panel.ListItem_CastleChallenge_My->Text_Point->GetText(), "308점");
    EXPECT_TRUE(IsShown(panel.list_ListItem_CastleChallenge[0]));
    EXPECT_EQ(panel.Text_Challenge->GetText(), "전쟁 선포 취소");
    for (const auto& [id, points] : {std::pair{Fort, 108}, {OfServers, 266}}) { // other things count there
        Game().dic_CastleChallenge.Set(id, Game().dic_CastleChallenge[City]);
        panel.CastleID = id;
        EXPECT_EQ(panel.GetChallengePoint(Own), points);
    }
    panel.CastleID = City;
    Sent().Clear();
    panel.Open(City);
    EXPECT_TRUE(Sent().Empty()) << "it is fresh";
    Clock::Advance(21);
    panel.Open(City);
    EXPECT_FALSE(Sent().Empty());
}

TEST_F(OlderCastlesTest, OnlyTheMasterOfAClanThatIsNoFriendDeclares) {
    class_CastleInfo& castle = Castle(1, Other, 5, 99);
    BeOf(Own);
    Schedule(Type::MainCastle, State::ChallengeRequest, Now() + 86400);
    window->Open();
    CastleInfoContainer& panel = *window->CastleInfoContainer;
    SP_CastleChallengeInfo declared;
    declared.iCastleID = 1;
    declared.m_CastleChallengeInfoList[0].iRank = 1;
    declared.m_CastleChallengeInfoList[0].m_MunpaSimpleInfo.uMUnique = Own;
    Arrives(declared);
    const auto asks = [&] {
        question->Object().SetActive(false);
        panel.ClickChallenge();
        return !IsShown(question) ? "" : IsShown(question->CostInputContainer) ? "price" : "withdraw";
    };
    EXPECT_STREQ(asks(), "withdraw");
    Game().dic_CastleChallenge.Clear();
    EXPECT_STREQ(asks(), "price");
    BeOf(Own, MunpaMemberClass::ViceMaster);
    EXPECT_STREQ(asks(), "") << "only the master declares";
    BeOf(Own);
    Game().dicAllianceMunpaData.Set(Other, nullptr);
    EXPECT_STREQ(asks(), "") << "not on an ally";
    castle.m_MunpaSimpleInfo.uMUnique = Own;
    EXPECT_STREQ(asks(), "") << "nor on itself";
}

TEST_F(OlderCastlesTest, TaxesAreShared) {
    Castle(1, Own, 0);
    BeOf(Own);
    window->Open();
    SP_Castle_Tax_UI taxes;
    taxes._i32UsableGoldTax = 100;
    taxes._i32UsableMoneyTax = 900;
    Arrives(taxes);
    window->ClickMainTab(ToInt(enum_CastleUIType::CastleManage));
    SP_Munpa_Member_List list;
    for (int i = 0; i < 3; ++i) {
        list.MunpaMemberList[i].uCUnique = static_cast<uint32_t>(7 + i);
        list.MunpaMemberList[i].uMemberInfo = i == 0; // the first is the master
        list.MunpaMemberList[i].uWeeklyContribution = static_cast<uint32_t>(i + 1);
    }
    Arrives(list);
    CastleManageContainer& panel = *window->CastleManageContainer;
    ASSERT_TRUE(IsShown(panel.CastleManageObj));
    const auto shares = [&](CastleManageContainer::Distribute how) {
        panel.ClickDistribute(how);
        std::string text = panel.ListItem_CastleReward_M_My->Text_ShareOut_Dia->GetText() + " ";
        for (const auto& row : panel.list_ListItem_CastleReward_M)
            if (IsShown(row)) text += row->Text_ShareOut_Dia->GetText() + " ";
        return text;
    };
    EXPECT_EQ(shares(panel.ToMaster), "100 0 0 ");
    EXPECT_EQ(shares(panel.Equally), "33 33 33 ");
    EXPECT_EQ(shares(panel.ByContribution), "16 33 50 ");
    for (const auto& [id, member] : Game().dicMunpaMemberData) member->WeeklyContribution = 0;
    EXPECT_EQ(shares(panel.ByContribution), "33 33 33 ");
    EXPECT_EQ(panel.list_ListItem_CastleReward_M[0]->Text_ShareOut_Coin->GetText(), "300");
    // A third of a large sum is rounded down.
    int& coins = Game().dic_Castle[City]->iDistributableTax_Coin;
    const int before = std::exchange(coins, 48'230'000);
    panel.ClickDistribute(panel.Equally);
    EXPECT_EQ(panel.list_ListItem_CastleReward_M[0]->Text_ShareOut_Coin->GetText(), "16,076,666")
        << "not more than all";
    coins = before;

    // All of it is paid at once.
    Sent().Clear();
    panel.ClickShareOut();
    question->ClickConfirm();
    const auto asked = Sent<CP_CastleProcess>();
    EXPECT_EQ(int{asked._i32Type}, int{CastleAction::PayToMembers});
    EXPECT_EQ(asked._i64Value1, 900);
    EXPECT_EQ(asked._i32Value2, 100);
}

TEST_F(OlderCastlesTest, ServersDecideTheTaxRateOfTheirOwnCastle) {
    Castle(1, Own, 0);
    BeOf(Own);
    window->Open();
    window->ClickMainTab(ToInt(enum_CastleUIType::CastleManage));
    SP_Munpa_Member_List members;
    members.MunpaMemberList[0].uCUnique = 7;
    Arrives(members);
    CastleManageContainer& panel = *window->CastleManageContainer;
    EXPECT_TRUE(panel.Button_Type1_TaxRate->TakesTouches);
    rows[0].iCastle_Type = ToInt(Type::WorldCastle);
    panel.Open(1);
    EXPECT_FALSE(panel.Button_Type1_TaxRate->TakesTouches);
}

TEST_F(OlderCastlesTest, DefendersAreRaised) {
    _TextData_NPCInfo_New gate;
    gate.iNPC_Index = Gate;
    gate.strNPC_Name = "성문";
    TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.Add(Gate, &gate);
    _TextData_NPCEnchantInfo levels[2];
    levels[0].iNPC_UpCost = levels[1].iNPC_UpCost = 5000;
    auto& table = TextDataHolder::GetTextData_NPCEnchantInfo().m_dicTextData_NPCEnchantInfo.Ensure(Gate);
    table.Add(3, &levels[0]);
    table.Add(10, &levels[1]);
    Castle(1, Own, 0);
    BeOf(Own);
    window->Open();
    Sent().Clear();
    window->ClickMainTab(ToInt(enum_CastleUIType::CastleUpgrade));
    EXPECT_EQ(Sent<CP_CastleUpgradeInfo>().iCastleID, 1);
    const CastleManageContainer& panel = *window->CastleManageContainer;
    for (const auto& [level, cost, canRise] : {std::tuple{3, "5,000", true}, {10, "-", false}}) {
        SP_CastleUpgradeInfo answer;
        answer.iCastleID = 1;
        answer.iCastleUpgrade[0] = level;
        Game().dic_CastleUpgradeInfo.Clear();
        Arrives(answer);
        EXPECT_EQ(panel.Text_NpcName->GetText(), fmt::format("Lv{} 성문", level));
        EXPECT_EQ(panel.Text_Cost->GetText(), cost);
        EXPECT_EQ(panel.Button_Type1_Upgrade->TakesTouches, canRise);
    }
    Schedule(Type::MainCastle, State::War);
    window->CastleManageContainer->ClickUpgrade();
    EXPECT_FALSE(IsShown(question)) << "not while a battle goes on";

    // Before it the clan pays for the next level.
    Schedule(Type::MainCastle, State::WarWait);
    Game().munpa_Coin = 5000;
    Game().dic_CastleUpgradeInfo[1].Set(Gate, 3);
    window->CastleManageContainer->UpgradeDataResult();
    Sent().Clear();
    window->CastleManageContainer->ClickUpgrade();
    ASSERT_TRUE(IsShown(question));
    question->ClickConfirm();
    const auto order = Sent<CP_CastleProcess>();
    EXPECT_EQ(std::pair(int{order._i32Type}, int{order._i32Value2}), std::pair(int{CastleAction::RaiseDefender}, Gate));
    SP_CastleProcess raised;
    raised._i32Type = CastleAction::RaiseDefender;
    raised._i32CastleIndex = 1;
    raised._i32Value2 = Gate;
    raised._i32Value3 = 10;
    Arrives(raised);
    EXPECT_EQ(panel.Text_NpcName->GetText(), "Lv10 성문");
}

TEST_F(OlderCastlesTest, TheCastleOfServersIsOneOfThem) {
    BeOf(Own);
    SP_WORLD_TAVRIN_CASTLE_INFO capital;
    capital.i32CastleYepjeonTariff = 12;
    capital.i64CastleDiaBalance = 700;
    capital.stSaveData._ui32OwnerClanunique = Own;
    capital.stSaveData._i32RelayCount = 1;
    Arrives(capital);
    EXPECT_TRUE(Game().dic_Castle.Empty()) << "the others are still to be asked for";
    SP_CastleInfo own;
    own._CastleInfo._iCastleIndex = City;
    own._CastleInfo._ui32GuildUnique = Other;
    Arrives(own);
    window->Open();
    EXPECT_TRUE(Locks().contains(UILock::CP_CastleInfo)) << "nobody has spoken of the strong points";
    own._CastleInfo._iCastleIndex = OtherFort;
    Arrives(own);
    const auto& tabs = window->Button_Type1_CastleTab; // of the city, of all servers, and the strong point
    EXPECT_TRUE(IsShown(tabs[2]));
    EXPECT_EQ(tabs[1]->Text_TaxRate_Tab->GetText(), "12%");
    window->ClickMainTab(ToInt(enum_CastleUIType::CastleManage));
    EXPECT_FALSE(IsShown(tabs[0]));
    EXPECT_TRUE(IsShown(tabs[1]));
    Sent().Clear();
    window->CastleManageContainer->ClickShareOut();
    question->ClickConfirm();
    EXPECT_EQ(Sent<CP_MUNPA_CASTLE_TARIFF_DISTRIBUTION>().i32CastleIndex, 2) << "as the newer windows call it";
}

TEST_F(OlderCastlesTest, BuildingsAreRaisedByTheirOwner) {
    TextData_CastleBuildingInfo::All().ReadTextData("0\t2\t61\t240\t300\t20\n0\t3\t61\t360\t450\t30\n");
    BeOf(Own);
    Castle(1, Own, 3);
    Castle(2, Other, 0);
    window->Open();
    window->OpenBuildings();
    CastleCon_Tax& panel = *window->CastleCon_Tax;
    EXPECT_EQ(panel.listItem_CastleCon_Taxes[0]->Text_Catle_State->GetText(), "3회 수성 성공");
    SP_CastleProcess told;
    told._i32Type = CastleAction::TellBuildings;
    told._i32CastleIndex = 1;
    told._i64Value1 = 25;
    told._i32Value2 = 2 | 4 << 4 | 1 << 8 | 10 << 12; // the levels of four buildings
    Arrives(told);
    EXPECT_EQ(panel.Text_GongJak->GetText(), "4단계");
    EXPECT_EQ(panel.Text_YuenMu->GetText(), "10단계");
    panel.Click_ManageMent();
    ASSERT_TRUE(IsShown(panel.CastleCon_Tax_ManageMent));
    EXPECT_EQ(panel.Text_UpgradePrice_Structure->GetText(), "20");
    Sent().Clear();
    panel.Click_Upgrade();
    question->ClickConfirm();
    EXPECT_EQ(int{Sent<CP_CastleProcess>()._i32Type}, int{CastleAction::RaiseBuilding});
    panel.ClickListItem(2);
    EXPECT_FALSE(IsShown(panel.Button_ManageMent)) << "others build there";
    EXPECT_FALSE(IsShown(panel.CastleCon_Tax_ManageMent));
}

TEST_F(OlderCastlesTest, ABattleHasABar) {
    const auto bar = Templates::Make<CastleTopUICon>("CastleTopUICon", canvas);
    const auto tower = [](int holder, int life) {
        return SP_WorldTower_Info::Holder.Of(holder) | SP_WorldTower_Info::Life.Of(life);
    };
    const uint32_t towers[]{tower(10, 5000), tower(0, 10'000), tower(15, 25)};
    bar->SetTopMultiBar(towers);
    std::string text;
    for (int i = 0; i < 3; ++i)
        text += bar->Text_Multi_Explain[i]->GetText() + bar->Text_Multi_HpPer[i]->GetText() + " ";
    EXPECT_EQ(text, "방어팀50.0% 중앙탑100.0% 15팀0.3% ");
    EXPECT_FLOAT_EQ(bar->Hp_Multi_Fill[0]->FillAmount(), 0.5f);
    bar->SetTopMultiBar(std::span(towers).first(2)); // is passed over
}

TEST_F(OlderCastlesTest, ABuildingHasABarWithWhatToDo) {
    constexpr int Signboard = 998;
    const auto bar = Templates::Make<CastleTopUICon>("CastleTopUICon", canvas);
    const auto map = std::make_shared<MapInfo>();
    map->MapType = enum_MapType::CastleMap;
    Game().MyMapIndex = rows[0].iCastle_WarMapID = 901;
    Game().mapManage->mapInfoDic.Set(901, map);
    Castle(1, Own, 1, Other);
    BeOf(Own);
    bar->SetActiveBar(false);
    bar->SetTopUI(1, Signboard, 40, Game().GetTImestampNowRealTime() + 1200);
    EXPECT_EQ(bar->Text_HpPer->GetText(), "40%");
    EXPECT_EQ(bar->Text_Explain->GetText(), "아군 수호탑 내구도");
    EXPECT_NE(bar->Text_MainCaslteRemainT->GetText(), "");
    bar->SetTopUI(1, Signboard, 40, Game().GetTImestampNowRealTime() + 1201);
    EXPECT_EQ(bar->Text_MainCaslteRemainT->GetText(), "") << "only the last minutes count";
    bar->SetTopUI(1, Signboard, 40, 0, false);
    EXPECT_EQ(bar->Text_Explain->GetText(), "적 수호탑 내구도") << "the attackers have taken it";
    bar->CastleHPBar(0);
    EXPECT_FALSE(IsShown(bar));
}
