// The windows of castles: what they offer in each phase of a siege, and what they send.
#include "ui/ScreenTest.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "game/player/PlayData.h"
#include "game/records/CastleRecords.h"
#include "game/records/ClanRecords.h"
#include "protocol/Castles.h"
#include "protocol/enums/CastleBattles.h"
#include "protocol/enums/Hud.h"
#include "ui/castles/CastleRows.h"
#include "ui/castles/UICon_Castle.h"
#include "ui/castles/armies/MercenaryCon.h"
#include "ui/castles/armies/UICon_Confirm_Mercenary.h"
#include "ui/castles/siege/UICon_CastleRanking.h"
#include "ui/castles/siege/UICon_Confirm_Proclamation.h"
#include "ui/castles/siege/UICon_QuickCastle.h"
#include "ui/castles/taxes/UICon_Confirm_Tariff.h"
#include "ui/dungeons/UICon_AnarchyRanking.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/widgets/Slider_Animation.h"

namespace {
// Plain numbers, because the cases below keep their tab as int and ClickMainTab is called with it.
constexpr int OwnTab = ToInt(enum_CastleTypeTab::Server), TabOfServers = ToInt(enum_CastleTypeTab::World),
              ArmiesTab = ToInt(enum_CastleTypeTab::Mercenary);

// Prepares a player with a clan record and two castles, HomeCastle and CastleOfServers, each with
// a record of its times. The records start almost empty: a test fills in phase, clan or money and
// then opens or refreshes the window that reads them.
class CastleWindowsTest : public ScreenTest {
protected:
    void SetUp() override {
        ScreenTest::SetUp();
        ReadTables({"CastleInfo", "CastleSuccessiveReward", "CastleNpcInfo", "CastleWarpInfo"});
        GameMain& game = Game();
        game.realTimeSinceGameStart = 1'000'000;
        ShowToasts();
        game._PlayData = std::make_shared<PlayData>();
        // Lead writes through this pointer, so the record has to exist before a test calls it.
        me->munpaInfo = std::make_shared<MunpaInfo>();
        game._CastleInfoData = CastleData(HomeCastle);
        game._WorldCastleInfoData = CastleData(CastleOfServers);
        game._CastleStateTime = std::make_shared<CastleStateTime>();
        game._WorldCastleStateTime = std::make_shared<WorldCastleStateTime>();
    }
    // Makes a new record on each call with nothing set but the index, so changes to one castle in
    // a test never reach another.
    static std::shared_ptr<CastleInfoData> CastleData(int index) {
        auto castle = std::make_shared<CastleInfoData>();
        castle->stSaveData._i32CastleIndex = index;
        return castle;
    }
    void Lead(uint32_t clan) {
        me->munpaInfo->MunpaUnique = clan;
        me->munpaInfo->iClass = ToInt(MunpaMemberClass::Master);
    }
    // The ids of all requests since the last call.
    List<int> Asked() {
        List<int> asked;
        // The exchange takes the records and leaves an empty list in one step, so a second call
        // returns just what came later. Each record holds the raw bytes of a packet, whose id is
        // read from its header.
        for (const std::string& record : std::exchange(Sent(), {}))
            asked.Add(int{reinterpret_cast<const SIOCPPacket&>(record[0]).m_Header.wID[0]});
        // Nobody answers requests in these tests, so the open ones are ended here as answered
        // before the next step.
        Requests::EndAll(RequestEnd::Answered);
        return asked;
    }
};
} // namespace

// Each case sets a phase, the way into battle and the player's standing, then compares the label,
// the notice and the requests of one tap. An own castle in battle, for example, offers to join and
// asks for the battle map while the way is free, but sends nothing when it is shut.
TEST_F(CastleWindowsTest, TheButtonOffersWhatThePhaseAllows) {
    using ArmyStanding::HasJoined, ArmyStanding::RaisesArmy;
    UICon_Castle& window = *Open<UICon_Castle>(enum_UICon::UICon_Castle);
    Lead(30);
    struct Case {
        int Tab, Phase;
        bool IsClosed; // whether the way into the battle is shut
        int Access;
        const char* Label;
        std::optional<int> Asks; // the request that the button sends; none when it can't be pressed
        const char* Why;
    };
    using enum CASTLE_TIME_STATE;
    using enum WORLD_CASTLE_TIME_STATE;
    // Standing in an army is a matter of the servers' castle, so cases of the own castle pass 0
    // for it.
    const auto own = [](CASTLE_TIME_STATE phase, bool isClosed, const char* label, std::optional<int> asks = {},
                        const char* why = nullptr) {
        return Case{OwnTab, ToInt(phase), isClosed, 0, label, asks, why};
    };
    const auto ofServers = [](WORLD_CASTLE_TIME_STATE phase, bool isClosed, int access, const char* label,
                              std::optional<int> asks = {}, const char* why = nullptr) {
        return Case{TabOfServers, ToInt(phase), isClosed, access, label, asks, why};
    };
    constexpr bool Free = false, Shut = true; // values for IsClosed
    const Case cases[]{
        own(CTS_NONE, Free, "UI.CASTLE_STATE.NONE", {}, "UI.CASTLE_STATE.NOT_NOW"),
        own(CTS_DECLARE_START, Free, "UI.CASTLE_STATE.DECLARE_START", PROTOCOL::CM_TAVRIN_CASTLE_DECLARE_UI),
        own(CTS_DECLARE_END, Free, "UI.CASTLE_STATE.DECLARE_END"),
        own(CTS_BATTLE, Free, "UI.CASTLE_STATE.BATTLE_JOIN", PROTOCOL::CM_TAVRIN_CASTLE_BATTLEMAP),
        own(CTS_BATTLE, Shut, "UI.CASTLE_STATE.BATTLE"),
        ofServers(WORLD_CTS_ARMY_SETTING_START, Free, RaisesArmy, "UI.WORLD_CASTLE.PROCLAMATION.MASTER",
                  PROTOCOL::CM_WORLD_TAVRIN_ARMY_SETTING_CLICK),
        ofServers(WORLD_CTS_ARMY_SETTING_START, Free, HasJoined, "UI.WORLD_CASTLE.PROCLAMATION.ARMY_SETTING"),
        ofServers(WORLD_CTS_ARMY_JOIN_START, Free, HasJoined, "UI.WORLD_CASTLE.PROCLAMATION.JOIN_OK", {},
                  "UI.WORLD_CASTLE.PROCLAMATION.JOINED"),
        ofServers(WORLD_CTS_READY_TEN_MIN, Free, RaisesArmy, "UI.CASTLE_STATE.READY_TEN_MIN",
                  PROTOCOL::CM_TAVRIN_CASTLE_BATTLEMAP),
        ofServers(WORLD_BATTLE_START, Shut, RaisesArmy, "UI.CASTLE_STATE.BATTLE"),
        ofServers(WORLD_BATTLE_END, Free, RaisesArmy, "UI.CASTLE_STATE.BATTLE_END"),
    };
    for (const Case& now : cases) {
        SCOPED_TRACE(fmt::format("{} {}", now.Tab, now.Label));
        // Both castles get the same values, and the open tab decides which of them the window
        // shows. The number must therefore come from the enum that belongs to the case's tab.
        Game()._CastleInfoData->stSaveData._eState = Game()._WorldCastleInfoData->stSaveData._eState = now.Phase;
        Game()._CastleStateTime->_iBattleJoinType = Game()._WorldCastleStateTime->_iBattleJoinType = now.IsClosed;
        Game()._iWorldCastleAccessType = now.Access;
        window.ClickMainTab(now.Tab);
        window.SettingCastleInfo();
        App::RunFrames(2);
        // Throws away the requests of opening the window, changing the tab and refreshing, so the
        // comparison at the end sees the button's alone.
        Asked();
        EXPECT_EQ(window._Text_Proclamation->GetText(), GameMain::GetTranslationFile(now.Label));
        // The tap has to arrive even where nothing is sent; what it led to is checked by the
        // notice and the requests.
        EXPECT_TRUE(Tap(&window._Button_Proclamation->Object()));
        if (now.Why) {
            EXPECT_TRUE(IsTold(GameMain::GetTranslationFile(now.Why)));
        }
        // Comparing whole lists finds a missing request as well as one too many.
        EXPECT_EQ(Asked(), now.Asks ? List<int>{*now.Asks} : List<int>{});
    }
}

// Clans have declared to attack the castle.
class AttackersTest : public CastleWindowsTest {
protected:
    static constexpr int OwnPlace = 0; // before the ranks; the own clan is also listed by its rank
    static constexpr uint32_t OwnClan = 32;

    // Fills the declarations before a window is opened: the player's clan 32 stands at place 0 and
    // again at its rank 2, with clan 31 at rank 1 between them.
    void SetUp() override {
        CastleWindowsTest::SetUp();
        Lead(OwnClan);
        Game()._CastleInfoData->stSaveData._eState = ToInt(CASTLE_TIME_STATE::CTS_DECLARE_START);
        // Place 0 and twelve ranks. Places that aren't filled below keep clan 0 and count as
        // empty.
        Game()._stDeclareInfo = std::make_shared<List<stDeclareInfo>>(List<stDeclareInfo>::Sized(13));
        for (const auto& [place, clan] : {std::pair(OwnPlace, OwnClan), {1, 31u}, {2, OwnClan}}) {
            stDeclareInfo& declaration = (*Game()._stDeclareInfo)[place];
            declaration._ui32Clanunique = clan;
            // The cost falls with the place: 5,000,000 at place 0, 4,000,000 at place 1 and
            // 3,000,000 at place 2.
            declaration._i64DeclareCost = 5'000'000 - 1'000'000 * place;
            declaration._wcClanName = fmt::format("문파{}", clan);
        }
    }
};

TEST_F(AttackersTest, TheyStandByRankBelowTheOwnClan) {
    const UICon_Castle& window = *Open<UICon_Castle>(enum_UICon::UICon_Castle);
    // The rank is found by looking for the own clan among the ranks, where it stands at place 2;
    // its entry at place 0 has no rank to show.
    EXPECT_EQ(window._ListItem_MyMunpaRanking->_Text_Ranking->GetText(), "2");
    EXPECT_TRUE(IsShown(window._Button_Cancel));
    const auto& rows = window._CastleRankingScroll->list_ListItem;
    // Row 0 shows place 1, because the entry before the ranks is not part of the list. Rows are
    // thus one behind places, and rows[2] belongs to the empty place 3.
    EXPECT_EQ(rows[0].As<ListItem_CastleRanking>()->_Text_MunpaName->GetText(), "문파31");
    EXPECT_EQ(rows[0].As<ListItem_CastleRanking>()->_Text_Proclamation->GetText(), "4,000,000");
    EXPECT_FALSE(IsShown(rows[2])); // nobody else has declared
}

TEST_F(AttackersTest, NewsOfThemLeaveThePlayerWhereHeReads) {
    UICon_Castle& window = *Open<UICon_Castle>(enum_UICon::UICon_Castle);
    // Fills places 3 to 12 with clans 43 to 52, so that all twelve ranks are taken and there is
    // something to scroll.
    for (uint32_t other = 3; other < 13; ++other)
        (*Game()._stDeclareInfo)[static_cast<int>(other)]._ui32Clanunique = 40 + other;
    window.SettingDeClareList();
    ScrollView& list = *window._CastleRankingScroll->ScrollRect;
    list.SetVerticalPosition(0);
    // Refreshes the list as arriving news would; the position chosen just before must survive it,
    // also after the frames that follow.
    window.SettingDeClareList();
    App::RunFrames(2);
    EXPECT_LT(list.VerticalPosition(), 0.1f);
}

TEST_F(AttackersTest, OnlyTheFirstPageShowsWhatIsKnownAlready) {
    UICon_Castle& window = *Open<UICon_Castle>(enum_UICon::UICon_Castle);
    // Opening the window sends nothing, since the castle and the declarations were filled in by
    // SetUp.
    EXPECT_EQ(Asked(), List<int>{});
    window.ClickMainTab(TabOfServers);
    EXPECT_EQ(Asked(), List<int>{PROTOCOL::CM_TAVRIN_CASTLE_INFO});
    window.ClickMainTab(OwnTab);
    // Coming back asks for both castle and declarations, although both are known. The extra
    // parentheses keep the macro from splitting the list at its comma.
    EXPECT_EQ(Asked(), (List<int>{PROTOCOL::CM_TAVRIN_CASTLE_INFO, PROTOCOL::CM_TAVRIN_CASTLE_DECLARE_LIST}));
}

TEST_F(CastleWindowsTest, AClanDeclaresAsOftenAsItCanPay) {
    // A most of 0 stands for a dialog that must stay closed, for want of coins, level or
    // declarations left.
    constexpr int LeastLevel = 2, Closed = 0;
    struct Case {
        const char* When;
        int64_t Coins; // the clan's coins; each declaration costs a million
        int Level, Left, Most;
    };
    // The most is the smaller of what the coins pay for and what is left: 2,500,000 coins give 2,
    // and 9,999,999 would pay for 9 but 3 are left. In the last case 2147 declarations cost
    // 2,147,000,000, which still fits a signed 32-bit number; one more would not.
    for (const Case& now : {Case{"it pays for two", 2'500'000, LeastLevel, 5, 2},
                            {"only three are left", 9'999'999, LeastLevel, 3, 3},
                            {"it can't pay for one", 999'999, LeastLevel, 5, Closed},
                            {"it is too small", 9'000'000, LeastLevel - 1, 5, Closed},
                            {"none is left", 9'000'000, LeastLevel, 0, Closed},
                            {"the price has to fit its field", 9'000'000'000'000'000, LeastLevel, 100'000, 2147}}) {
        SCOPED_TRACE(now.When);
        Game().munpa_Coin = now.Coins;
        Game().munpa_Level = now.Level;
        manager->Confirm_CastleProclamation(HomeCastle, now.Left);
        App::RunFrames(5);
        const auto dialog = manager->Find<UICon_Confirm_Proclamation>(enum_UICon::UICon_Confirm_Proclamation);
        // The dialog must be found even where it stays closed; whether it is open is asked
        // separately on the next line.
        ASSERT_TRUE(dialog);
        EXPECT_EQ(dialog->Object().ActiveSelf(), now.Most != Closed);
        if (now.Most == Closed) continue;
        // One step down from the start changes nothing: a single declaration for a million is the
        // least.
        dialog->ClickPlus(-1);
        EXPECT_EQ(dialog->_Text_CurProclamationValue->GetText(), "1,000,000");
        dialog->ClickMax();
        // The slider moves by an animation, so the number is read only after it has had time to
        // arrive.
        App::RunFrames(60);
        EXPECT_EQ(dialog->Text_CurValue->GetText(), std::to_string(now.Most));
        const SceneObject& row = *dialog->_slider_Animation->Object().Parent(); // "-", the slider and "+"
        // The open cases allow at least 2, so at the most there is always a way back down and "-"
        // stays bright.
        EXPECT_FALSE(row.Child(0)->GetComponent<Image>()->IsPale());
        EXPECT_TRUE(row.Child(2)->GetComponent<Image>()->IsPale()) << "there are no more";
        // If it stayed open, a following case that expects a closed dialog would find this one
        // still active.
        dialog->Close();
    }
}

TEST_F(CastleWindowsTest, TariffsKeepTheirLimits) {
    Game()._MunpaCastleData = CastleData(HomeCastle);
    Game()._MunpaWorldCastleData = CastleData(CastleOfServers);
    Game()._MunpaCastleData->i32TempCastleYepjeonTariff = 20;
    Game()._MunpaWorldCastleData->i32TempCastleDiaTariff = 40; // more than a tariff can be
    struct Case {
        int Castle;
        enum_CostType Chosen;
        int Money, Percent; // as they are sent
    };
    using enum enum_CostType;
    // The three rounds cover a value that is kept, one raised and one lowered: 20 is sent as it
    // is, the gold tariff that was never set becomes the least, and 40 is cut to the most.
    for (const Case& now : {Case{HomeCastle, Coin, TariffMoney::Coins, 20},
                            {HomeCastle, Gold, TariffMoney::Gold, TariffLimitsOf(HomeCastle, true).Least},
                            {CastleOfServers, Gold, TariffMoney::Gold, TariffLimitsOf(CastleOfServers, true).Most}}) {
        SCOPED_TRACE(fmt::format("{} {}", now.Castle, ToInt(now.Chosen)));
        manager->Confirm_CastleTariff(now.Castle);
        App::RunFrames(5);
        const auto dialog = manager->Find<UICon_Confirm_Tariff>(enum_UICon::UICon_Confirm_Tariff);
        // The second tab is there for HomeCastle alone, which is why the round for CastleOfServers
        // chooses gold.
        EXPECT_EQ(IsShown(dialog->_BuyTab[1]), now.Castle == HomeCastle);
        dialog->ChangeType(ToInt(now.Chosen));
        dialog->Buff_Buy_Try();
        const auto sent = Sent<CP_MUNPA_SETTING_CASTLE_TARIFF>();
        EXPECT_EQ(int{sent.i32Value}, now.Percent);
        EXPECT_EQ(int{sent.i32Type}, now.Money);
        Requests::EndAll(RequestEnd::Answered);
    }
}

TEST_F(CastleWindowsTest, ARankWithoutClanHidesNoOther) {
    // Rank 2 is left out on purpose: its row, index 1, must be hidden without ending the list
    // before rank 3 at index 2.
    for (const int rank : {1, 3}) {
        auto clan = std::make_shared<CastleRankingPoint>();
        // Gives 3000 points to rank 1 and 1000 to rank 3, the "1,000" expected below.
        clan->i32Point = 3000 / rank;
        Game()._Dic_CastlePointRanking.Set(rank, clan);
    }
    UICon_CastleRanking& window = *Open<UICon_CastleRanking>(enum_UICon::UICon_CastleRanking);
    manager->Confirm_CastleRankingInfo();
    App::RunFrames(5);
    const auto& rows = window._InfinitScroll->list_ListItem;
    EXPECT_FALSE(IsShown(rows[1]));
    EXPECT_TRUE(IsShown(rows[2]));
    EXPECT_EQ(rows[2].As<ListItem_AnarchyRanking>()->Text_Score->GetText(), "1,000");
}

TEST_F(CastleWindowsTest, OnlyTheMasterDecidesWhoJoinsHisArmy) {
    UICon_Castle& window = *Open<UICon_Castle>(enum_UICon::UICon_Castle);
    window.ClickMainTab(ArmiesTab);
    const auto army = window._MercenaryCon;
    const int applicants = ToInt(enum_MercenaryMenu::MasterList);
    Lead(30);
    // With nobody applying, the list shows its text for an empty list and the button that accepts
    // all is locked.
    army->SetMercenaryDataList(applicants);
    EXPECT_TRUE(IsShown(army->_Text_NoneList));
    EXPECT_FALSE(army->_Button_MercenaryAllOK->TakesTouches);

    auto who = std::make_shared<MercenaryUserData>();
    who->iUser_Unique = 71;
    Game()._List_ArmyAccessData.Add(who);
    // The list doesn't follow the data by itself in this test, so it is set again after each
    // change of applicants or class.
    army->SetMercenaryDataList(applicants);
    EXPECT_TRUE(army->_Button_MercenaryAllOK->TakesTouches); // it can be pressed again
    // The row is kept for the later checks as well, since setting the list again reuses it.
    const auto row = army->_Scroll->list_ListItem[0].As<ListItem_MercenaryAccept>();
    EXPECT_TRUE(IsShown(row->_ButtonCon));
    // Clears earlier requests, so the one read next comes from ClickOk.
    Asked();
    row->ClickOk();
    EXPECT_EQ(int{Sent<CP_WORLD_TAVRIN_MASTER_ARMY_PROCESS>().i32CharUnique}, 71);

    // A vice master still sees the applicant, but the buttons to decide are hidden rather than
    // locked.
    me->munpaInfo->iClass = ToInt(MunpaMemberClass::ViceMaster);
    army->SetMercenaryDataList(applicants);
    EXPECT_FALSE(IsShown(row->_ButtonCon));
    EXPECT_FALSE(IsShown(army->_Button_MercenaryAllOK));
}

TEST_F(CastleWindowsTest, AnArmysLimitIsReadAsItIsWritten) {
    // 12 percent is not among the choices, which go in steps of five, so 10 is what the dialog
    // sends.
    manager->ConfirmWin_Mercenary(12, 50'000, ArmyJoining::AtOnce);
    App::RunFrames(5);
    const auto dialog = manager->Find<UICon_Confirm_Mercenary>(enum_UICon::UICon_Confirm_Mercenary);
    // The field shows a comma that the sent number must not trip over: reading "50,000" only up to
    // the comma would give 50.
    EXPECT_EQ(dialog->_InputField_Power->GetText(), "50,000");
    dialog->ClickMercenarySetting();
    const auto sent = Sent<CP_WORLD_TAVRIN_ARMY_SETTING_CHANGE>();
    EXPECT_EQ(int{sent.i32RewardPercent}, 10) << "the choices are five apart";
    EXPECT_EQ(int{sent.i32CombatPower}, 50'000);
    EXPECT_EQ(int{sent.i32JoinType}, ArmyJoining::AtOnce);
}
