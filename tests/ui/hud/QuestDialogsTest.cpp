// Dialogs that offer quests and parties, the number pad, and the help.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/Input.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameOption.h"
#include "game/Settings.h"
#include "game/records/Quests.h"
#include "game/records/Social.h"
#include "protocol/Quests.h"
#include "protocol/Social.h"
#include "protocol/enums/PartyActions.h"
#include "protocol/enums/Quests.h"
#include "tables/TextData_LevelPopUp.h"
#include "tables/TextData_UIToolTip.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "tables/quests/TextData_NPCTalkInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/PartyTabUIContainer.h"
#include "ui/hud/dialogs/ConfirmManager_Calculator.h"
#include "ui/hud/dialogs/ExplanationWindows.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_Party.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_QuestAccept.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "ui/npc/SaidLine.h"
#include "ui/quests/QuestEndings.h"
#include "ui/quests/QuestTapCon.h"
#include "ui/rewards/UICon_ConfirmWin_Reward.h"

namespace {
using Kind = enum_UICon;

class QuestDialogsTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        manager->BaseScreenUI_ = Templates::Make<BaseScreenUI>("BaseScreenUI", manager->UIParent[0]);
        Game().mainQuest = std::make_shared<QuestData_Main>();
        Game().mainQuest->iQuestIndex = 2;
        TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New[2]->iQuest_Tutorial = 0; // nobody leads
        party = manager->BaseScreenUI_->PartyTabUIContainer_;
        App::RunFrame(0);
    }
    Ref<UICon_ConfirmWin_QuestAccept> Offer(int quest) {
        manager->ConfirmWin_QuestAccept(quest, [this](bool yes) { answers += yes ? "y" : "n"; });
        App::RunFrames(5);
        return manager->Find<UICon_ConfirmWin_QuestAccept>(Kind::UICon_Confirm_QuestAccept);
    }
    Ref<PartyTabUIContainer> party;
    std::string answers;
};
} // namespace

TEST_F(QuestDialogsTest, AQuestIsShownWithWhatItGives) {
    TextData_QuestInfo& quests = TextDataHolder::GetTextData_QuestInfo();
    auto dialog = Offer(2);
    EXPECT_EQ(dialog->Text_Title->GetText(), quests.Find(2)->strQuest_Name);
    EXPECT_NE(dialog->Text_GoalExplain->GetText().find("( 0 / 5 )"), std::string::npos);
    EXPECT_EQ(dialog->Text_RewardCoin->GetText(), "150");
    EXPECT_EQ(dialog->arr, 2);
    EXPECT_TRUE(dialog->Image_IconBg[1]->ActiveSelf() && !dialog->Image_IconBg[2]->ActiveSelf());
    dialog->Click_Confirm();
    EXPECT_FALSE(Offer(99999)->Object().ActiveSelf()) << "there is no such quest";
    EXPECT_EQ(answers, "yn");
}

TEST_F(QuestDialogsTest, WhoHasOneSentenceForAQuestSaysItWithTheQuestion) {
    constexpr int OneSentence = 3, ATalk = 2;
    const auto& talks = TextDataHolder::GetTextData_NPCTalkInfo();
    const auto* quest = TextDataHolder::GetTextData_QuestInfo().Find(OneSentence);
    ASSERT_TRUE(quest->OfferSaid != 0 && quest->RewardSaid != 0);
    const auto dialog = Offer(OneSentence);
    EXPECT_TRUE(IsShown(dialog->Said));
    EXPECT_EQ(dialog->Said->Text_Who->GetText(), talks.Find(quest->OfferSaid)->strNPCTalk_Name);
    EXPECT_FALSE(IsShown(Offer(ATalk)->Said));
    dialog->Click_Cancel();
    manager->ConfirmWin_Reward(OneSentence, nullptr);
    const auto reward = Shown<UICon_ConfirmWin_Reward>(Kind::UICon_Confirm_Reward);
    EXPECT_EQ(reward->Said->Text_Who->GetText(), talks.Find(quest->RewardSaid)->strNPCTalk_Name);
    reward->ClickConfirm();
}

TEST_F(QuestDialogsTest, TheFirstQuestOfAChainIsWorthWhatItsEndGives) {
    constexpr int Unknown = 77777; // which leaves no gap
    TextData_QuestInfo& quests = TextDataHolder::GetTextData_QuestInfo();
    const auto chains = quests.m_dicTextData_LinkedQuestInfo;
    quests.m_dicTextData_LinkedQuestInfo.Set(2, {{2, 4}, 2, 4});
    const auto rewards = quests.m_dicTextData_QuestInfo_New[4]->dicQuest_RewardItem;
    quests.m_dicTextData_QuestInfo_New[4]->dicQuest_RewardItem.Set(JOB_TYPE::SWORDMAN, {{Unknown, 1}, {Potion, 3}});
    const auto dialog = Offer(2);
    EXPECT_EQ(dialog->Text_Exp->GetText(), FormatNumber(quests.Find(4)->iQuest_RewardExp, "#,##0"));
    EXPECT_EQ(dialog->arr, 1);
    quests.m_dicTextData_LinkedQuestInfo = chains;
    quests.m_dicTextData_QuestInfo_New[4]->dicQuest_RewardItem = rewards;
}

TEST_F(QuestDialogsTest, AutomaticQuestsAreAcceptedOnlyWhileTheyAreOffered) {
    Game().bautoQuest = true;
    auto dialog = Offer(2);
    EXPECT_TRUE(dialog->AutoQuest_SelectedImg->ActiveSelf());
    Pass(1);
    EXPECT_EQ(answers, "");
    Pass(2);
    EXPECT_EQ(answers, "y");
    EXPECT_FALSE(dialog->Object().ActiveSelf());
    Offer(2);
    Input::Key(Input::KeyNamed("Escape"));
    Pass(4);
    EXPECT_FALSE(dialog->Object().ActiveSelf());
    EXPECT_EQ(answers, "yn");
    EXPECT_FALSE(Game().bautoQuest) << "or the same question would come again";
}

TEST_F(QuestDialogsTest, PricesAreNotAcceptedAutomatically) {
    Game().bautoQuest = Game().gameOption->QuestAutoWarpType = true;
    const auto answer = [this](bool yes) { answers += yes ? "Y" : "N"; };
    manager->ConfirmWin_Cost({.Cost = 1, .Held = 5, .Currency = enum_CostType::Coin}, answer, "");
    Shown<UICon>(Kind::UICon_Confirm_Cost);
    Input::Key(Input::KeyNamed("Escape"));
    Pass(4);
    EXPECT_EQ(answers, "N");
    EXPECT_FALSE(Game().bautoQuest);

    // Nor is the price confirmed that is asked after it.
    Game().bautoQuest = Game().gameOption->QuestAutoWarpType = true;
    for (int i = 0; i < 2; ++i) {
        manager->ConfirmWin_Cost({.Cost = 1, .Held = 5, .Currency = enum_CostType::Coin}, answer, "");
        Shown<UICon>(Kind::UICon_Confirm_Cost);
        if (i == 0) manager->AllUIClose(false);
    }
    Pass(4);
    EXPECT_EQ(answers, "N");
}

TEST_F(QuestDialogsTest, AnotherQuestCanEndWhileOneIsOffered) {
    constexpr int Offered = 1001, Ending = 1003;
    _TextData_QuestInfo_New& ending = *TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New[Ending];
    const _TextData_QuestInfo_New before = ending;
    ending.List_Quest_RewardNpcTalkIdx = {before.RewardSaid}; // more than a sentence
    const auto held = std::make_shared<QuestData_Main>();
    held->QuestStart(Ending, true);
    Game().dic_RegistSubQuestData.Set(Ending, held);
    NpcTalkUIContainer& talk = *manager->NpcTalkUIContainer_;
    manager->BaseScreenUI_->questTapCon->ClickQuest(Offered, true);
    App::RunFrames(5);
    QuestEndings::_DeleySpecialQuestComplete_New(Ending, 0.2f);
    Pass(1);
    talk.ClickSkip();
    Pass(1);
    EXPECT_FALSE(talk.Object().ActiveSelf()) << "nothing speaks behind the question";
    Shown<UICon_ConfirmWin_QuestAccept>(Kind::UICon_Confirm_QuestAccept)->Click_Confirm();
    const auto asked = Sent<CP_Quest_Process>();
    EXPECT_EQ(std::pair(int(asked.iType), int(asked.iQIDX)),
              std::pair(ToInt(QUEST_MSG_TYPE::QUEST_MSG_AREA_ACCEPT), Offered));
    Requests::EndAll(RequestEnd::Answered);
    Pass(1);
    EXPECT_TRUE(talk.Object().ActiveSelf()) << "now the other one has its closing words";
    talk.ClickSkip();
    Pass(1);
    EXPECT_EQ(Sent<CP_Quest_Process>().iQIDX, Ending);
    Game().dic_RegistSubQuestData.Clear();
    ending = before;
}

TEST_F(QuestDialogsTest, SettingsAnswerInvitations) {
    auto known = std::make_shared<FriendData_New>();
    known->strName = "벗";
    Game().dic_Friend_New.Set(9, known);
    struct Case {
        uint32_t refusal, approval; // nobody, friends, others, all
        const char* name;
        int answer;
    };
    constexpr int Asks = -1, Nothing = 0, Yes = PartyAction::AcceptInvitation, No = PartyAction::DeclineInvitation;
    const Case cases[] = {{0, 0, "벗", Asks},    {0, 1, "벗", Yes},  {0, 1, "남", Asks}, {0, 2, "남", Yes},
                          {0, 3, "벗", Nothing}, {1, 0, "벗", Asks}, {1, 3, "벗", Yes},  {1, 2, "남", No},
                          {2, 2, "벗", No},      {3, 0, "남", No}};
    for (const Case& each : cases) {
        SCOPED_TRACE(fmt::format("{} {} {}", each.refusal, each.approval, each.name));
        Settings::Alarm_AutoPartyInviteReject.Write(each.refusal);
        Settings::Alarm_AutoPartyInviteApproval.Write(each.approval);
        manager->ConfirmWin_Party(PartyUIState::PartyInvitedResponse, each.name, 0);
        App::RunFrames(5);
        EXPECT_EQ(manager->IsUIConActive(Kind::UICon_ConfirmWin_Party), each.answer == Asks);
        if (each.answer > Nothing)
            EXPECT_EQ(Sent<CP_Party>().iType, each.answer);
        else
            EXPECT_TRUE(Sent().Empty());
        manager->AllUIClose(false);
        Sent().Clear();
    }
}

TEST_F(QuestDialogsTest, SettingUpAPartyTakesItsTime) {
    manager->ConfirmWin_Party(PartyUIState::PartyJoinRequest, "벗", 0);
    auto dialog = Shown<UICon_ConfirmWin_Party>(Kind::UICon_ConfirmWin_Party);
    EXPECT_FALSE(dialog->Button_Type1_Confirm->ActiveSelf());
    Pass(8);
    // Another use of the window ends the time of the question.
    manager->ConfirmWin_Party(PartyUIState::PartySetting, "", 0);
    Pass(8);
    EXPECT_TRUE(dialog->Object().ActiveSelf() && dialog->Checkmark_Member[2]->ActiveSelf());
    dialog->ClickMemberCnt(3);
    dialog->ClickShareMethod(1);
    dialog->ClickConfirm();
    const auto made = Sent<CP_Party>();
    EXPECT_EQ(std::tuple(made.iType, made.iVar1, made.iVar2), std::tuple(PartyAction::Make, 3, 1));
}

TEST_F(QuestDialogsTest, AQuestionThatNobodyAnswersIsRefusedOrTakenBack) {
    Game().SaveModeCheck = true; // it is seen while the battery is saved, too
    manager->ConfirmWin_Party(PartyUIState::PartyInvitedResponse, "벗", 0);
    Shown<UICon>(Kind::UICon_ConfirmWin_Party);
    Pass(11);
    Game().SaveModeCheck = false;
    const auto refused = Sent<CP_Party>();
    EXPECT_EQ(refused.iType, PartyAction::DeclineInvitation);
    EXPECT_EQ(std::string(refused.strName), "벗");
    manager->ConfirmWin_Party(PartyUIState::PartyJoinRequest, "벗", 0);
    Shown<UICon>(Kind::UICon_ConfirmWin_Party);
    Requests::EndAll(RequestEnd::Answered); // the key waits for it
    manager->EscapeController();
    EXPECT_EQ(Sent<CP_Party>().iType, PartyAction::Withdraw) << "the back key takes it back, too";
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_ConfirmWin_Party));
}

TEST_F(QuestDialogsTest, MembersDontSetUpTheirParty) {
    party->PartyState_ = PartyState::PartyMember;
    manager->ConfirmWin_Party(PartyUIState::PartySetting, "", 0);
    App::RunFrames(5);
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_ConfirmWin_Party));
}

// No pop-up opens there, but what the level unlocks isn't lost.
TEST_F(QuestDialogsTest, ALevelGainedInBatterySavingIsShownAfterwards) {
    const BaseScreenUI& screen = *manager->BaseScreenUI_;
    Game().SaveModeCheck = true;
    for (const auto& [index, row] : TextDataHolder::GetTextData_LevelPopUp().m_dicTextData_LevelPopUp)
        if (row->iType == 1 && screen._Queue_OpenContent.Empty()) {
            manager->ConfirmWin_LevelPopup(index);
            App::RunFrames(5);
            EXPECT_EQ(screen._Queue_OpenContent, (List<int>{row->iOpenUI_Index}));
        }
    EXPECT_TRUE(IsShown(screen._Button_LevelContent));
    Game().SaveModeCheck = false;
}

TEST_F(QuestDialogsTest, TheNumberPadKeepsToItsLimits) {
    auto& shop = TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New;
    const int goods = shop.Keys()[0], limit = std::exchange(shop[goods]->iCashShop_LimitCnt, 5);
    Game().dic_NpcShopInfo_Limit.Set(goods, 2);
    List<int> dealt;
    auto ask = [&](int most) {
        manager->ConfirmWin_Calculator(Confirm_Calculator_Deal([&](int count, int, uint64_t) { dealt.Add(count); }),
                                       goods, 0, most);
        return Shown<ConfirmManager_Calculator>(Kind::UICon_Confirm_Calculator);
    };
    auto pad = ask(50);
    EXPECT_EQ(pad->_InputField_Value->GetText(), "1");
    EXPECT_TRUE(pad->_ConfirmBtn->TakesTouches);
    pad->ClickMax();
    pad->ClickConfirm();
    Game().dic_NpcShopInfo_Limit.Set(goods, 9); // more than allowed were bought
    ask(50)->ClickMax();
    EXPECT_FALSE(pad->_ConfirmBtn->TakesTouches);
    shop[goods]->iCashShop_LimitCnt = limit;
    ask(50);
    for (int digit : {0, 7, 3}) pad->ClickAdd(digit);
    EXPECT_EQ(pad->_InputField_Value->GetText(), "50");
    pad->ClickDel();
    pad->ClickConfirm();
    ask(2'000'000'000);
    for (int digit = 1; digit <= 9; ++digit) pad->ClickAdd(digit);
    EXPECT_EQ(pad->_InputField_Value->GetText(), "12,345,678");
    EXPECT_EQ(dealt, (List<int>{3, 5}));
}

TEST_F(QuestDialogsTest, TheHelpTurnsItsPages) {
    manager->UIOpen(Kind::UICon_ConfirmWin_ToolTip);
    auto help = Shown<UICon_ConfirmWin_ToolTip>(Kind::UICon_ConfirmWin_ToolTip);
    auto buttons = [&] {
        return std::pair(help->_Button_PrevPage->ActiveSelf(), help->_Button_NextPage->ActiveSelf());
    };
    EXPECT_EQ(buttons(), std::pair(false, true));
    help->ClickNextPage();
    EXPECT_EQ(buttons(), std::pair(true, false));
    EXPECT_EQ(help->_Image_targetUI->SpriteName(), "Guide_Move_2");
    help->ClickSubTab(2); // has only one
    EXPECT_EQ(buttons(), std::pair(false, false));
    EXPECT_EQ(help->curPage, 1);
}
