// Talks with NPCs as the older windows have them: the story first, then side quests, then what the NPC does.
#include "ui/older/PlayUIManager.h"

#include "game/records/Quests.h"
#include "net/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_NPCTalkInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/hud/dialogs/ConfirmManager2.h"
#include "ui/npc/NpcQuests.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "ui/older/MainUIContainer.h"
#include "world/field/FieldObjectManage.h"

namespace {
using Quest = _TextData_QuestInfo_New;
constexpr int Goals = 3; // as many as these windows know
// These numbers are passed to QuestProcess as they are, so changing one changes the request that
// is sent.
enum Request { Accept = 10, HandIn = 20, Talked = 100 };

// Null if the NPC is no longer in the field, even when the table knows him. This matters after a
// talk, during which he may have gone.
const _TextData_NPCInfo_New* FindInField(int npcID, uint32_t unique) {
    return Game()._FieldObjectManage->liveFieldDic.Get(unique) ? TextDataHolder::GetTextData_NPCInfo().Find(npcID)
                                                               : nullptr;
}
// Each goal must have its count. With required amounts of 5, 0 and 0, the counts 5, 0, 0 are
// enough, but 4, 0, 0 are not; a goal that requires 0 is met from the start.
bool IsReached(const Quest& quest, const QuestData_Main& progress) {
    const int counts[Goals] = {progress.iGoalCnt1, progress.iGoalCnt2, progress.iGoalCnt3};
    for (int i = 0; i < Goals; ++i)
        if (counts[i] < quest.List_QuestTarget[i].iQuest_Goal_Var) return false;
    return true;
}
// 0 stands for "no talk", whether the list is too short or holds a 0 there.
int TalkAt(const List<int>& talks, int place) {
    return talks.Has(place) ? talks[place] : 0;
}
void Ask(Request request, int quest, uint32_t npc) {
    Game().networkMain->QuestProcess(request, quest, npc, 0, true);
}
} // namespace

// Goes through the story, the side quests already taken, the new side quests and at last the NPC's
// function. The first that fits ends the method, so one press leads to one thing at most.
void PlayUIManager::NpcTalkProcess(int npcID, uint32_t npcFUnique) {
    const _TextData_NPCInfo_New* npc = FindInField(npcID, npcFUnique);
    if (!npc) return;
    const GameMain& game = Game();
    const QuestData_Main& story = *game.mainQuest;
    if (const Quest* quest = TextDataHolder::GetTextData_QuestInfo().Find(story.iQuestIndex)) {
        if (story.bProgress && NpcQuests::WantsTalk(*quest, npcID, Goals)) {
            // Once the goals are reached, no request is sent from here, but the method still ends,
            // so neither side quests nor the function come up.
            if (!IsReached(*quest, story)) Ask(Talked, quest->iQuest_Index, npcFUnique);
            return;
        }
        if (!story.bProgress && quest->iQuest_OfferNpcIdx == npcID) return;
    }
    for (const auto& [index, progress] : game.dic_RegistSubQuestData) {
        const Quest* quest = TextDataHolder::GetTextData_QuestInfo().Find(index);
        // A quest with reached goals belongs to the NPC who gives the reward, an unfinished one to
        // an NPC it wants a talk with. Both go through TakeQuest, and the kind of request is
        // chosen only after the talks.
        if (quest && (IsReached(*quest, *progress) ? quest->iQuest_RewardNpcIdx == npcID
                                                   : NpcQuests::WantsTalk(*quest, npcID, Goals)))
            return TakeQuest(*quest, npcFUnique);
    }
    // Offers the first quest in the table that passes all tests: a side quest of this NPC, neither
    // completed nor running, with its group free and its conditions met. Others have to wait for a
    // later press.
    for (const auto& [index, quest] : TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New)
        if (quest->iQuest_Type == ToInt(QuestType::Sub) && !game.listCompleteSubQIDX.Contains(index) &&
            !game.dic_RegistSubQuestData.Contains(index) && !NpcQuests::IsGroupTaken(*quest) &&
            quest->iQuest_OfferNpcIdx == npcID &&
            TextDataHolder::GetTextData_QuestInfo().CheckQuestCondition_New(index, false))
            return OfferQuest(*quest);
    FunctionNpcAction(*npc, npcFUnique);
}

// The number of the function picks the window by ranges: 9 still opens the shop, 10 the skill
// shop, and 21 does nothing.
void PlayUIManager::FunctionNpcAction(const _TextData_NPCInfo_New& npcInfo, uint32_t npcFUnique) {
    const int function = npcInfo.iNPC_Function, index = npcInfo.iNPC_Index;
    if (function >= 1 && function <= 9)
        NpcShopOpen(index, npcFUnique);
    else if (function >= 10 && function <= 19)
        SkillShopOpen(index);
    else if (function == 20)
        MainUIContainer_->ClickRestoreBtn();
    else if (function == 100)
        UIManager::instance->UIOpen_Storage(index);
    else if (function == 101)
        NormalNpcTalk(index, npcFUnique);
}
void PlayUIManager::FunctionNpcVoice(int npcID) {
    UIManager::instance->FunctionNpcVoice(npcID);
}

// --- Plain talk

void PlayUIManager::NormalNpcTalk(int npcIndex, uint32_t npcFUnique) {
    constexpr int LastOfPlainTalks = 10000;
    for (const auto& [index, line] : TextDataHolder::GetTextData_NPCTalkInfo().m_dicTextData_NPCTalkInfo) {
        // Only lines up to index 10000 count as plain talk, and the first one of this NPC is used.
        // The NPC is kept in fields because the receiver is given only the order of the talk.
        if (index > LastOfPlainTalks || line->iNPCTalk_NpcIndex != npcIndex) continue;
        iTempNpcID = npcIndex;
        uTempFUnique = npcFUnique;
        return StartQuestTalk(0, index, &PlayUIManager::NormalNpcTalk_ConfirmRecive);
    }
}
void PlayUIManager::NormalNpcTalk_ConfirmRecive(int) {
    // The NPC is looked up again, as he may have left the field during the talk. A request is sent
    // only for an EventBuff NPC whose variable isn't 0.
    const _TextData_NPCInfo_New* npc = FindInField(iTempNpcID, uTempFUnique);
    if (npc && npc->iNPC_Function == ToInt(enum_NpcFuntion::EventBuff) && npc->iNPC_FunctionVar != 0)
        Game().networkMain->NpcBuff(iTempNpcID, uTempFUnique);
}

// --- Side quests: up to three talks, then a request or a question

void PlayUIManager::StartQuestTalk(int order, int talk, QuestTalk then) {
    NpcTalkUIContainer_->ActiveIfIsDisEnable();
    // `order` comes back as `ended` and tells the receiver which talk is over. `self` is tested
    // because the manager may be gone by then.
    NpcTalkUIContainer_->NpcTalkStart(order, talk, [self = Ref<PlayUIManager>(this), then](int ended) {
        if (self) (self.Get()->*then)(ended);
    });
}
// `order` counts from 1 and the list from 0, so the number of the talk that has ended is also the
// place of the next. With the talks 501, 502, 0, the end of talk 1 starts 502 as talk 2; after
// that, place 2 holds 0 and the result is false, which tells the caller to go on with the request
// or question.
bool PlayUIManager::GoOnTalking(int order, const List<int>& talks, QuestTalk then) {
    if ((order != 1 && order != 2) || TalkAt(talks, order) == 0) return false;
    StartQuestTalk(order + 1, TalkAt(talks, order), then);
    return true;
}

void PlayUIManager::TakeQuest(const Quest& quest, uint32_t npcFUnique) {
    // The quest and the NPC must stay in these fields until the last talk ends, since the receiver
    // reads them again each time.
    SubQuestID = quest.iQuest_Index;
    NpcFieldUnique = npcFUnique;
    StartQuestTalk(1, TalkAt(quest.List_Quest_RewardNpcTalkIdx, 0),
                   &PlayUIManager::SubQuestRewardNpcTalk_ConfirmRecive);
}
void PlayUIManager::SubQuestRewardNpcTalk_ConfirmRecive(int order) {
    const Quest* quest = TextDataHolder::GetTextData_QuestInfo().Find(SubQuestID);
    if (!quest ||
        GoOnTalking(order, quest->List_Quest_RewardNpcTalkIdx, &PlayUIManager::SubQuestRewardNpcTalk_ConfirmRecive))
        return;
    // The type of the first goal alone decides which request ends the talks.
    const bool isTalk = quest->List_QuestTarget[0].iQuest_Goal_Type == ToInt(GoalType::Talk);
    Ask(isTalk ? Talked : HandIn, SubQuestID, NpcFieldUnique);
}

// No NPC is stored here, because the request to accept is sent with 0 in his place.
void PlayUIManager::OfferQuest(const Quest& quest) {
    SubQuestID = quest.iQuest_Index;
    StartQuestTalk(1, TalkAt(quest.List_Quest_OfferNpcTalkIdx, 0), &PlayUIManager::SubQuestOfferNpcTalk_ConfirmRecive);
}
void PlayUIManager::SubQuestOfferNpcTalk_ConfirmRecive(int order) {
    const Quest* quest = TextDataHolder::GetTextData_QuestInfo().Find(SubQuestID);
    if (!quest ||
        GoOnTalking(order, quest->List_Quest_OfferNpcTalkIdx, &PlayUIManager::SubQuestOfferNpcTalk_ConfirmRecive))
        return;
    // Reached only when GoOnTalking has no further talk to start. The quest isn't accepted yet:
    // that takes a yes to this question.
    ConfirmManager2_->Object().SetActive(true);
    ConfirmManager2_->SetConfirm_QuestAccept(SubQuestID, [this](bool confirm) { QuestAccept_ConfirmRecive(confirm); });
}
void PlayUIManager::QuestAccept_ConfirmRecive(bool bConfirm) {
    if (!bConfirm) return;
    // The limit is checked only after the player has agreed, so one with a full list still hears
    // the whole offer and then gets the message below instead of a request.
    if (Game().dic_RegistSubQuestData.Count() < NpcQuests::MostSideQuests) return Ask(Accept, SubQuestID, 0);
    ConfirmManager_->Object().SetActive(true);
    ConfirmManager_->SetConfirm(
        0,
        GameMain::GetAutoTranslate("PlayUIManager.QuestAccept_ConfirmRecive.2252.78",
                                   "특수퀘스트는 최대3개 까지만 진행이 가능합니다."),
        [this](bool confirm) { Normal_ConfirmRecive(confirm); }, "baseValue", false, "baseValue");
}
// Receives the answer to the message about the limit. Either answer is only logged, and the quest
// stays open to be offered again.
void PlayUIManager::Normal_ConfirmRecive(bool bConfirm) {
    Log::Info("SelectChar_ConfirmRecive : {}", bConfirm ? "True" : "False");
}
