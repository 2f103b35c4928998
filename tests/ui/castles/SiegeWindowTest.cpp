// The window of the siege: what a clan can do there, and what it sends.
#include "ui/ScreenTest.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "game/records/ClanRecords.h"
#include "game/rules/SiegeRules.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/PlainMap.h"
#include "protocol/Castles.h"
#include "protocol/enums/CastleActions.h"
#include "ui/castles/siege/Castle_WorldMap.h"
#include "ui/castles/siege/Control_Alliance.h"
#include "ui/castles/siege/Control_CastleManegement.h"
#include "ui/castles/siege/Control_Declare.h"
#include "ui/castles/siege/Control_InputDeclareCost.h"
#include "ui/castles/siege/SiegeRows.h"
#include "ui/castles/siege/Uicon_Siege.h"
#include "ui/framework/InfinitScroll.h"

namespace {
// Feeds the siege window with messages from a pretended server, presses its buttons and reads back
// the texts, the visible parts and the requests. The castle's message decides the buttons and
// tabs, the lists of declarations, allies and guardians fill the pages, and the dialogs turn typed
// amounts into one CP_CastleProcess. Tests share the open window, the clan's coins in
// Game().munpa_Coin and the queue of sent messages. Dialogs are opened after Tell(), since what
// the clan can do decides which one comes up.
constexpr uint32_t OwnClan = 30;
using namespace SiegeTab;

// Opens the window for a member of clan 30 and gives the tests the server's side of the talk:
// Tell() and TellDeclaration() speak, Asked() listens.
class SiegeWindowTest : public ScreenTest {
protected:
    void SetUp() override {
        ScreenTest::SetUp();
        // The table is read before the window opens, so that it is there when the window first
        // needs it.
        ReadTables({"CastleInfo"});
        Game().realTimeSinceGameStart = 1'000'000;
        me->munpaInfo = std::make_shared<MunpaInfo>();
        me->munpaInfo->MunpaUnique = OwnClan;
        window = Open<Uicon_Siege>(enum_UICon::UICon_Siege);
        // The request that the opening sends is taken out and ended here, so the first Asked() of
        // a test finds that test's own message.
        Sent<CP_CastleInfo>();
        Requests::EndAll(RequestEnd::Answered);
    }
    // What the clan can do.
    static constexpr uint32_t Owns = ToInt(DeclaerState::Defence), CanAttack = ToInt(DeclaerState::Attack);
    // The server tells the state of the capital.
    void Tell(uint32_t standing, int declarations = 0, bool isAreaOpen = false) {
        // Describes castle 1 with 600 seconds left. The declarations are only counted in this
        // message; their clans follow one by one through TellDeclaration().
        SP_CastleInfo castle;
        castle._CastleInfo._iCastleIndex = 1;
        castle._CastleInfo._ui32DeclareInfo = standing;
        castle._CastleInfo._i32DeclareCount = declarations;
        castle._CastleInfo._ui32RemainBattleSecond = 600;
        castle._i32CastleEnterType = isAreaOpen ? SP_CastleInfo::AreaIsOpen : 0;
        Arrives(castle);
    }
    void TellDeclaration(uint32_t clan) {
        SP_CASTLE_DECLARE_INFO declaration;
        declaration._ui32BangPaUnique = clan;
        // The number is part of the name, so clan 30 can be recognised in its row as 문파30.
        declaration._stGuildName = fmt::format("문파{}", clan);
        Arrives(declaration);
    }
    // Ends the request as well as reading it, so that the next press isn't held up by one still
    // waiting for its answer.
    CP_CastleProcess Asked() {
        const auto sent = Sent<CP_CastleProcess>();
        Requests::EndAll(RequestEnd::Answered);
        return sent;
    }

    Ref<Uicon_Siege> window;
};
} // namespace

TEST_F(SiegeWindowTest, WhatTheClanCanDoDecidesTheButtonAndTheTabs) {
    using enum Siege_State;
    // The panel is reached by reference because the window keeps the same one through all the
    // rows.
    const Control_Declare& panel = *window->control_Declare;
    struct Case {
        uint32_t Standing;
        Siege_State Stage;
        bool IsAreaOpen;   // the castle's own area
        const char* Label; // null when there is no button
        List<int> Tabs;
        Ref<SceneObject> Question; // the dialog that the button opens
    };
    const Ref<SceneObject> pay = &panel.confirm_Declare->Object(), tariffs = &panel.confirm_Defence->Object();
    constexpr uint32_t HigherBit = 8; // doesn't count
    // A standing is a set of bits. The extra bit is added to show that a value beyond the known
    // ones still counts as being able to do everything.
    constexpr uint32_t CanNothing = ToInt(DeclaerState::None), CanAll = ToInt(DeclaerState::All) | HigherBit;
    constexpr const char *Declare = "UI.SIEGE.DECLARE.STATE.UI.1", *ChangeTariffs = "UI.SIEGE.DECLARE.STATE.UI.2";
    const List<int> ofOwners{Declarations, Allies, Ways}, ofOthers{Declarations, Ways};
    // An open area doesn't suffice for the Management tab: the owner lacks it at Ready and has it
    // at End. A clan that can do everything is treated as one that declares, so it gets the label
    // for declaring and no Allies tab.
    for (const Case& now : {Case{Owns, Siege_State::None, false, ChangeTariffs, ofOwners, tariffs},
                            {Owns, Ready, true, nullptr, ofOwners, nullptr},
                            {Owns, End, true, ChangeTariffs, {Declarations, Allies, Ways, Management}, tariffs},
                            {CanAttack, Ready, false, Declare, ofOthers, pay},
                            {CanAttack, Eve, false, nullptr, ofOthers, nullptr},
                            {CanAll, Siege_State::None, true, Declare, {Declarations, Ways, Management}, pay},
                            {CanNothing, Siege_State::None, false, nullptr, ofOthers, nullptr}}) {
        SCOPED_TRACE(fmt::format("{} {}", now.Standing, ToInt(now.Stage)));
        Game().Base_SiegeState = now.Stage;
        // Drops what the previous row left in the panel, so that each row starts from the new
        // message alone.
        window->control_Declare->Clear();
        Tell(now.Standing, 0, now.IsAreaOpen);
        App::RunFrames(2);
        EXPECT_EQ(IsShown(panel.Btn_Declare), now.Label != nullptr);
        List<int> tabs;
        // Tabs are gathered in the same order in which the expected lists are written, since the
        // comparison heeds order.
        for (const int tab : {Declarations, Allies, Ways, Management})
            if (IsShown(window->MainSiegeTabs[tab])) tabs.Add(tab);
        EXPECT_EQ(tabs, now.Tabs);
        EXPECT_EQ(panel.Text_LoadState->GetText(), GameMain::GetTranslationFile("UI.SIEGE.DECLARE.MSG.2"));
        // Without a button there is nothing to tap, so such a row ends here.
        if (!now.Label) continue;
        EXPECT_EQ(panel.Text_Declare->GetText(), GameMain::GetTranslationFile(now.Label));
        ASSERT_TRUE(Tap(&panel.Btn_Declare->Object()));
        // Both dialogs are checked, since the one from an earlier row mustn't linger: the fourth
        // row expects the payment after the third has opened the tariffs.
        EXPECT_EQ(pay->ActiveSelf(), now.Question == pay);
        EXPECT_EQ(tariffs->ActiveSelf(), now.Question == tariffs);
    }
}

TEST_F(SiegeWindowTest, ALateAnswerLeavesTheChosenTab) {
    window->TabClick(Allies);
    // The castle's message belongs to the Declarations page. Arriving late, it may update that
    // page but mustn't bring it over the chosen one.
    Tell(CanAttack);
    App::RunFrames(2);
    EXPECT_FALSE(IsShown(window->control_Declare));
    Arrives(SP_CASTLE_ALLIANCE_LIST());
    EXPECT_TRUE(IsShown(window->control_Alliance));
    window->TabClick(Declarations);
    // The same the other way round: a list of allies that comes after the player has moved on
    // mustn't bring its page back.
    Arrives(SP_CASTLE_ALLIANCE_LIST());
    EXPECT_FALSE(IsShown(window->control_Alliance));
    Tell(CanAttack);
    EXPECT_TRUE(IsShown(window->control_Declare));
}

// Orders in the battle name the castle, such as the one that brings somebody back after his death.
TEST_F(SiegeWindowTest, TheCastleIsKnownWithoutTheWindow) {
    window->Close();
    Game().curCastleIndex = 0;
    // The index goes from 0 to 1 though the window is closed, so the handler of the message has to
    // store it, not the window.
    Tell(CanAttack);
    EXPECT_EQ(Game().curCastleIndex, 1);
}

TEST_F(SiegeWindowTest, ADeclarationThatWasTakenBackCanBeMadeAgain) {
    const Control_Declare& panel = *window->control_Declare;
    const auto label = [&] { return panel.Text_Declare->GetText(); };
    const std::string declare = GameMain::GetTranslationFile("UI.SIEGE.DECLARE.STATE.UI.1"),
                      takeBack = GameMain::GetTranslationFile("UI.SIEGE.DECLARE.STATE.UI.3");
    // Sends the count first and then that many declarations, as the panel expects them. The frames
    // let the rows fill, and the clean-up leaves no message or open request for the step that
    // follows.
    const auto tellWith = [&](List<uint32_t> clans) {
        Tell(CanAttack, clans.Count());
        for (const uint32_t clan : clans) TellDeclaration(clan);
        App::RunFrames(30);
        Sent().Clear();
        Requests::EndAll(RequestEnd::Answered);
    };
    constexpr uint32_t Other = 31;
    // The own clan comes second, so its row is number 1 and the label must depend on finding it
    // anywhere in the list.
    tellWith({Other, OwnClan});
    EXPECT_EQ(label(), takeBack);
    EXPECT_EQ(panel.infinitScroll->list_ListItem[1].As<ListItem_Declare_SiegeDeclare>()->Text_BangPaName->GetText(),
              "문파30");
    window->control_Declare->OnClickDeclaer();
    panel.confirm_DeclareCancel->SiegeDeclare_Cancel();
    EXPECT_EQ(int{Asked()._i32Type}, int{CastleAction::Withdraw});
    // One declaration is left but it is another clan's, so the label has to go by the clan and not
    // by the count.
    tellWith({Other});
    EXPECT_EQ(label(), declare);
    tellWith({OwnClan});
    // With no declarations no further message follows, so the castle's message with its count of 0
    // must by itself make the panel forget the own clan.
    tellWith({});
    EXPECT_EQ(label(), declare);
}

TEST_F(SiegeWindowTest, TheClanPaysWhatWasTyped) {
    const auto pay = window->control_Declare->confirm_Declare;
    Game().munpa_Coin = 223'456'789;
    Tell(CanAttack);
    window->control_Declare->OnClickDeclaer();
    pay->ClickInputCost();
    // Digits are appended from the right: 1, 12, 123 and so on up to 123,456,789, which stays
    // below the clan's 223,456,789 coins and so isn't cut.
    for (const int digit : {1, 2, 3, 4, 5, 6, 7, 8, 9}) pay->control_InputDeclare->ClickNum(digit);
    pay->control_InputDeclare->Request_InputCost();
    EXPECT_FALSE(IsShown(pay->control_InputDeclare));
    pay->SiegeDeclare_Start();
    EXPECT_EQ(int64_t{Asked()._i64Value1}, 123'456'789);
    // The most that can be offered here is everything the clan has, as that is below the limit of
    // 2,000,000,000.
    pay->ClickMax();
    pay->SiegeDeclare_Start();
    EXPECT_EQ(int64_t{Asked()._i64Value1}, 223'456'789);

    Game().munpa_Coin = 9'000'000;
    window->control_Declare->OnClickDeclaer();
    // One more million can't lift the price above the clan's 9,000,000 coins, and a price of that
    // size isn't enough to declare, so the button stays dead.
    pay->ClickPlus(1'000'000);
    EXPECT_FALSE(pay->Button_Declare->Interactable());
    EXPECT_EQ(pay->Text_CurValue->GetText(), "9,000,000");
}

TEST_F(SiegeWindowTest, ThePadKeepsToItsLimits) {
    Game().munpa_Coin = 3'000'000'000;
    Tell(CanAttack);
    window->control_Declare->OnClickDeclaer();
    const auto pad = window->control_Declare->confirm_Declare->control_InputDeclare;
    window->control_Declare->confirm_Declare->ClickInputCost();
    // Going below nothing stops at 0 instead of giving a negative price.
    pad->ClickPlus(-5);
    EXPECT_EQ(pad->Text_CurPrice->GetText(), "0");
    pad->ClickNum(2);
    pad->ClickNum(1);
    EXPECT_EQ(pad->Text_CurPrice->GetText(), "21");
    pad->Request_InputCost(); // the price is too low
    EXPECT_TRUE(IsShown(pad));
    // After 21, eight nines make 2,199,999,999, which is over the limit and becomes 2,000,000,000.
    // The four presses left over must keep it there and not overflow.
    for (int i = 0; i < 12; ++i) pad->ClickNum(9);
    EXPECT_EQ(pad->Text_CurPrice->GetText(), "2,000,000,000");
    // This button takes the clan's whole 3,000,000,000, past the limit for typing, so the dialog
    // that receives the price has to cut it, as the next test shows.
    pad->ClickMax();
    EXPECT_EQ(pad->Text_CurPrice->GetText(), "3,000,000,000");
}

TEST_F(SiegeWindowTest, WhoWantsToPayMoreThanCanBeSentIsToldSo) {
    // Toasts have to be on before the price is handed over, or IsTold() would have nothing to
    // find.
    ShowToasts();
    Game().munpa_Coin = 3'000'000'000;
    Tell(CanAttack);
    window->control_Declare->OnClickDeclaer();
    const auto question = window->control_Declare->confirm_Declare;
    question->ClickInputCost();
    question->control_InputDeclare->ClickMax();
    // The pad passes on 3,000,000,000; the question lowers it to 2,000,000,000 and says so,
    // instead of changing the price silently.
    question->control_InputDeclare->Request_InputCost();
    EXPECT_EQ(question->Text_CurValue->GetText(), "2,000,000,000");
    EXPECT_TRUE(IsTold(Words("UI.PROCLAMATION.MAX.GOODS")));
}

TEST_F(SiegeWindowTest, TaxesStayWithinTheirLimits) {
    Tell(Owns);
    window->control_Declare->OnClickDeclaer();
    const auto taxes = window->control_Declare->confirm_Defence;
    taxes->input_TradeTax->SetText("0");
    taxes->input_RegionTax->SetText("");
    taxes->input_TraningTax->SetText("99");
    taxes->OnClick_DefenceCastleTariff();
    // Values outside the range are moved to its nearer end and still sent: 0 becomes 1 and 99
    // becomes 15.
    EXPECT_EQ(uint32_t{Asked()._i32Value3}, CastleTax::Packed(1, 1, 15));
}

// The page where a clan asks others for support.
class SiegeAlliesTest : public SiegeWindowTest {
protected:
    static constexpr uint32_t First = 41, Second = 42; // clans; the second one was asked already

    // Choosing the tab is what asks for the list, and that request is ended here so that
    // TellClans() can answer it.
    void SetUp() override {
        SiegeWindowTest::SetUp();
        window->TabClick(Allies);
        EXPECT_EQ(int{Asked()._i32Type}, int{CastleAction::ListAllies});
        panel = window->control_Alliance;
    }
    // The argument sets how the first clan stands towards a request; the second one keeps the mark
    // of having been asked.
    void TellClans(Alliance_RequestType first = Alliance_RequestType::Alliance_Request) {
        SP_CASTLE_ALLIANCE_LIST clans;
        for (const auto& [place, clan] : {std::pair(0, First), {1, Second}}) {
            clans._stCastleAllanceInfo[place]._ui32GuildUnique = clan;
            clans._stCastleAllanceInfo[place]._stGuildName = fmt::format("문파{}", clan);
            clans._stCastleAllanceInfo[place]._i32AliianceAleady = clan == Second ? 1 : ToInt(first);
        }
        Arrives(clans);
        // The page picks the first clan by itself and asks for its members. Asked() takes that
        // request away, so what a test reads next comes from its own presses.
        EXPECT_EQ(uint32_t(Asked()._i32Value2), First) << "its members";
    }
    static void TellMembersOfFirst() {
        SP_CASTLE_ALLIANCE_DETAIL members;
        members._ui32GuildUnique = First;
        // Place 1 is left empty on purpose: a gap must hide that row without moving the member of
        // place 2 up.
        for (const int place : {0, 2}) {
            members.MunpaMemberList[place]._ui32CharUnique = 7;
            members.MunpaMemberList[place]._i32Myungho = 1;
            members.MunpaMemberList[place]._ui32Contribution = 1000;
        }
        Arrives(members);
        App::RunFrames(2);
    }

    Ref<Control_Alliance> panel;
};

TEST_F(SiegeAlliesTest, WithoutOthersNobodyCanBeAsked) {
    // Sent directly, because TellClans() would expect a request for the members of a first clan,
    // and here there is none.
    Arrives(SP_CASTLE_ALLIANCE_LIST());
    EXPECT_TRUE(IsShown(panel->EmptyCon));
    EXPECT_FALSE(panel->Image_Alliance->TakesTouches);
}

TEST_F(SiegeAlliesTest, TheChosenClanIsAskedForSupport) {
    TellClans();
    TellMembersOfFirst();
    EXPECT_EQ(panel->list_Alliance_Details[2]->Text_Point->GetText(), "1,000");
    EXPECT_FALSE(IsShown(panel->list_Alliance_Details[1]));
    ASSERT_TRUE(Tap(&panel->Image_Alliance->Object()));
    EXPECT_TRUE(panel->Confirm_SupportRequest->ActiveSelf());
    // The tap has merely opened the question; the request goes out with this answer, and it names
    // the clan chosen by the page.
    panel->OnClickSupportRequset();
    const auto sent = Asked();
    EXPECT_EQ(int{sent._i32Type}, int{CastleAction::AskForSupport});
    EXPECT_EQ(uint32_t(sent._i32Value2), First);
}

TEST_F(SiegeAlliesTest, AClanThatHasRefusedStaysInViewButCantBeAsked) {
    TellClans(Alliance_RequestType::None);
    TellMembersOfFirst();
    EXPECT_TRUE(IsShown(panel->list_Alliance_Details[0]));
    EXPECT_FALSE(IsShown(panel->EmptyCon));
    // The result of the tap isn't checked, since the button may refuse touches. What counts is
    // that no question opens.
    Tap(&panel->Image_Alliance->Object());
    EXPECT_FALSE(panel->Confirm_SupportRequest->ActiveSelf());
}

TEST_F(SiegeAlliesTest, WhoWasAskedCanBeToldThatItIsntNeeded) {
    TellClans();
    // The rows need these frames before one of them can be tapped.
    App::RunFrames(2);
    ASSERT_TRUE(Tap(&panel->list_Alliance_Guilds[1]->Object()));
    EXPECT_EQ(uint32_t(Asked()._i32Value2), Second);
    // The answer names clan 41 while 42 is chosen by now. Filling the rows with it would show the
    // members of the wrong clan.
    TellMembersOfFirst(); // the answer about the first clan comes late
    EXPECT_FALSE(IsShown(panel->list_Alliance_Details[0]));
    EXPECT_EQ(Game().curCastleUnique, Second);
    ASSERT_TRUE(Tap(&panel->Image_Alliance->Object()));
    // The second clan was asked before, so the same button now opens the question that takes the
    // request back.
    EXPECT_TRUE(panel->Confirm_SupportCancel->ActiveSelf());
}

TEST_F(SiegeWindowTest, GuardiansComeBack) {
    window->TabClick(Management);
    Sent<CP_CASTLE_BOSS_INFO>();
    SP_CASTLE_BOSS_INFO guardians;
    const uint32_t now = Game().GetTImestampNowRealTime();
    for (const auto& [place, left] : {std::pair(0, 7500), {1, 187}, {2, 2}})
        guardians.bangpaCastleBossInfos[place]._i32RegenTime = static_cast<int>(now) + left;
    guardians.bangpaCastleBossInfos[3]._i32BossLife = 1;
    guardians.bangpaCastleBossInfos[3]._i32HP = 37;
    Arrives(guardians);
    const auto& rows = window->control_CastleManegement->list_CastleManagement;
    // 7500 seconds are 2 hours and 5 minutes. From an hour upwards the row counts in hours and
    // minutes; 187 seconds in the next row are shown as 3 minutes and 7 seconds.
    EXPECT_EQ(rows[0]->Text_RegenTime->GetText(), "02 : 05");
    EXPECT_EQ(rows[0]->Text_Units->GetText(), "시간 : 분");
    EXPECT_EQ(rows[1]->Text_RegenTime->GetText(), "03 : 07");
    EXPECT_EQ(rows[1]->Text_Units->GetText(), "분 : 초");
    // Row 2 is still waiting for its guardian and is covered, while row 3 has a living one and
    // shows its 37 percent.
    EXPECT_TRUE(IsShown(rows[2]->Filter));
    EXPECT_FALSE(IsShown(rows[3]->Filter));
    EXPECT_EQ(rows[3]->Slider_HpGage->Value(), 37);
    // Goes on second by second past the 2 seconds that row 2 has left. The guardian must then come
    // back with a full gauge, though no new message has arrived.
    for (int second = 0; second < 4; ++second) {
        Clock::Advance(1);
        App::RunFrames(2);
    }
    EXPECT_FALSE(IsShown(rows[2]->Filter));
    EXPECT_EQ(rows[2]->Slider_HpGage->Value(), 100);
}

TEST_F(SiegeWindowTest, NobodyMovesFromACastle) {
    const auto map = StandOnMap(901);
    window->control_SiegeMove->Castle_WorldMap->_CastleTeam = CastleTeam::Attacker;
    // The normal map is the counter-check: the same two presses send one request each there, so
    // the silence on the castle's map is owed to the kind of map.
    for (const auto& [type, requests] : {std::pair(enum_MapType::CastleMap, 0), {enum_MapType::Normal, 1}}) {
        map->MapType = type;
        const std::function<void()> ways[]{[&] { window->control_SiegeMove->OnClickOutMove(); },
                                           [&] { window->control_CastleManegement->Request_Warp(); }};
        for (const auto& asks : ways) {
            Sent().Clear();
            asks();
            EXPECT_EQ(Sent().Count(), requests);
            // An open request would otherwise keep the second way silent, whatever the map is.
            Requests::EndAll(RequestEnd::Answered);
        }
    }
}
