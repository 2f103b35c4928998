// What the buttons of the older quest window do, and how the window shows changes that the server tells.
#include "ui/older/quests/QuestUIContainer.h"

#include "engine/TextTools.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/records/QuestCounts.h"
#include "game/records/QuestRecords.h"
#include "game/rules/QuestFlow.h"
#include "game/texts/Words.h"
#include "protocol/enums/Quests.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/dialogs/ConfirmManager2.h"
#include "ui/npc/NpcQuests.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/OpenedOlder.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/quests/OlderQuests.h"
#include "ui/quests/QuestTapCon.h"
#include "ui/rewards/AfterReward.h"

using enum QUEST_MSG_TYPE;
using OlderQuests::Find;
using OlderQuests::Is;

void QuestUIContainer::Ask(int request, int quest) {
    Game().networkMain->QuestProcess(request, quest);
}
void QuestUIContainer::AskToGiveUp(const Quest& quest) {
    // Kept for the answer, as the dialog gives back only yes or no.
    ReciveQidx = quest.iQuest_Index;
    std::string question = ReplaceAll(Words("UI.QUEST.GIVE_UP"), "<NAME>", quest.GetName());
    if (const auto* giver = TextDataHolder::GetTextData_NPCInfo().Find(quest.iQuest_OfferNpcIdx))
        question += "\n" + ReplaceAll(Words("UI.QUEST.GIVE_UP.AGAIN"), "<NPC>", giver->GetNPCName());
    OlderQuestion(question, {this, &QuestUIContainer::QuestUnregist_ConfirmRecive});
}

// --- The buttons of the rows

void QuestUIContainer::ClickListItemBtnType1(int qidx) {
    const Quest* quest = Find(qidx);
    if (quest && QuestType == QuestType::Main) GoOnWithStory(*quest);
    if (quest && QuestType == QuestType::Sub) GoOnWithSideQuest(*quest);
}
// A past quest is read again. The present one is accepted, its reward is taken, or the player is led to its goal.
void QuestUIContainer::GoOnWithStory(const Quest& quest) {
    const QuestData_Main& story = *Game().mainQuest;
    const int index = quest.iQuest_Index;
    if (index != story.iQuestIndex) return QuestNpcTalk(index);
    const Ref<PlayUIManager>& root = Game().PlayUIManager_;
    // The tests match those of SetStateOfStory, which writes Accept, Claim or Move on the same
    // button, so the two must change together. bProgress is asked first: a quest that isn't
    // accepted yet can't be claimed, whatever its counts say.
    if (!story.bProgress) {
        ReciveQidx = index;
        LargerOlderDialog().SetConfirm_QuestAccept(index, {this, &QuestUIContainer::MainQuestAccept_ConfirmRecive});
    } else if (AreCountsReached(story, quest)) {
        Ask(ToInt(QUEST_MSG_MAIN_REWARD), index);
    } else {
        root->AllUIOff();
        UIManager::instance->BaseScreenUI_->questTapCon->ClickMainQuest(); // asks first whether to pay for the way
    }
}
void QuestUIContainer::GoOnWithSideQuest(const Quest& quest) {
    const int index = quest.iQuest_Index;
    if (TextDataHolder::GetTextData_QuestInfo().HasDone(index)) return QuestNpcTalk(index);
    // A side quest that is neither done nor held has nothing to go on with. One that is held can
    // be given up while its goals are open and is claimed once they are reached, as SetStateOfSide
    // labels the button.
    const auto held = Game().dic_RegistSubQuestData.Get(index);
    if (!held) return;
    if (!AreCountsReached(*held, quest)) return AskToGiveUp(quest);
    Ask(ToInt(QUEST_MSG_ELSE_REWARD), index);
}

void QuestUIContainer::ClickListItemBtnType2(int qidx) {
    // Requests and missions share the rows of Type2, so the tab decides what the number means.
    if (QuestType == QuestType::Area) return ClickRequest(qidx);
    MissionClaims::Click_Reward(qidx);
}
void QuestUIContainer::ClickListItemBtnType3(int qidx) {
    Game().networkMain->BangPa_MissionReward_Request(qidx);
}
void QuestUIContainer::ClickQuickMove() {
    // Taken before the windows close, so the way doesn't depend on what closing does to moveQuest.
    // With 0 the windows close and nothing else happens.
    const int quest = moveQuest;
    Game().PlayUIManager_->AllUIOff();
    if (quest != 0) UIManager::instance->BaseScreenUI_->questTapCon->ClickSubQuest(quest, false);
}

void QuestUIContainer::QuestNpcTalk(int qid) {
    const Quest* quest = Find(qid);
    const List<int> talks = quest ? OlderQuests::TalksOf(*quest) : List<int>();
    if (talks.Empty()) return;
    const Ref<NpcTalkUIContainer>& older = Game().PlayUIManager_->NpcTalkUIContainer_;
    const Ref<NpcTalkUIContainer>& box = older ? older : UIManager::instance->NpcTalkUIContainer_;
    box->NpcTalkStart_Many(talks, nullptr);
}

// --- Answers

void QuestUIContainer::QuestUnregist_ConfirmRecive(bool bConfirm) {
    if (bConfirm) Ask(ToInt(QUEST_MSG_AREA_DECLINE), ReciveQidx);
}
void QuestUIContainer::MainQuestAccept_ConfirmRecive(bool bConfirm) {
    if (!bConfirm) return;
    // Some quests have a function of their own for the choice. It then takes over, and this method
    // sends no request itself.
    if (const auto choose = NpcQuests::ChoiceOf(ReciveQidx)) return choose(ReciveQidx);
    Ask(ToInt(QUEST_MSG_MAIN_ACCEPT), ReciveQidx);
}

void QuestUIContainer::AllMissionReward() {
    OnClick_All_Reward();
}
// iQuestRewardID is a queue whose first entry stays until the player has seen it, which marks the
// screen as taken. If 7 and then 9 come, 7 is shown at once and 9 waits, as the count is 2; the
// confirmation removes 7, and 9 is shown after the pause.
void QuestUIContainer::ShowPaid(int mission) {
    iQuestRewardID.Add(mission);
    if (iQuestRewardID.Count() == 1) NextMissionReward();
}
void QuestUIContainer::NextMissionReward() {
    // The qualified name calls the base's version. Without it the override above would run and
    // only add the mission to the queue again.
    MissionClaims::ShowPaid(iQuestRewardID.First());
    AfterReward({this, &QuestUIContainer::AllMissionReward_ConfirmRecive});
}
void QuestUIContainer::AllMissionReward_ConfirmRecive() {
    constexpr float Pause = 0.1f;
    iQuestRewardID.RemoveAt(0);
    if (!iQuestRewardID.Empty()) After("NextMissionReward", Pause, [this] { NextMissionReward(); });
}
void QuestUIContainer::AllTaken() {
    // The rewards may all be taken after the window has closed or was opened for quests; then its
    // tab stays as it is. From Achieve, too, the way leads to Mission and its first inner tab.
    if (IsShown(Ref(this)) && QuestUIType == ::QuestUIType::Mission) ClickMainTab(ToInt(QuestType::Mission));
}
void QuestUIContainer::ShowNews() {
    if (const auto window = OpenedOlder(&PlayUIManager::QuestUIContainer_)) window->ShowChanges();
}
// A new day begins the missions anew, and a new level opens quests and regions.
static const bool olderQuestsFollow[] = {News::Hears(Refresh::Goals, &QuestUIContainer::ShowNews),
                                         News::Hears(Refresh::Quests, &QuestUIContainer::ShowNews),
                                         News::Hears(Refresh::QuestStages, &QuestUIContainer::ShowNews),
                                         News::Hears(Refresh::Missions, &QuestUIContainer::ShowNews),
                                         News::Hears(Refresh::Level, &QuestUIContainer::ShowNews)};
static const int olderQuestsFollowMissions = QuestFlow::MissionGoesOn.Add([](int) { QuestUIContainer::ShowNews(); });

// Called often, since nearly every monster that the player kills counts for some mission.
void QuestUIContainer::ShowChanges() {
    // InnerTab sets DisplayedQidx to 0, so the number is kept first. If the player reads 120, the
    // list is filled anew and Read(120) chooses it again; if 120 has left the list, nothing is
    // chosen. With 0 on the story's tab the present quest is chosen, which may be a later one than
    // before. MainTab wouldn't do here: it would go to the first inner tab and ask the server
    // again.
    const int read = DisplayedQidx;
    ShowTab(QuestType);
    InnerTab(CurInnerTab);
    if (read != 0)
        Read(read);
    else if (QuestType == QuestType::Main)
        Read(Game().mainQuest->iQuestIndex);
}
