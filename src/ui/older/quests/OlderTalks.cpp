/*
 * Decides what happens when the player speaks to an NPC. NpcTalkProcess tries the main quest, then
 * the side quests he has taken, then those on offer, and last the NPC's profession; the first
 * match ends the search. The two functions for side quests play their talks one by one by passing
 * themselves on as the callback, and when no talk is left they report to the server or open the
 * dialog for accepting.
 */
#include "ui/older/quests/OlderTalks.h"

#include "game/records/QuestRecords.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/dialogs/ConfirmManager2.h"
#include "ui/npc/NpcQuests.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/quests/OlderQuests.h"
#include "ui/older/screen/MainUIContainer.h"
#include "ui/quests/QuestMessages.h"
#include "world/field/FieldObjectManage.h"

using OlderQuests::Quest;

static bool IsClear(const QuestData_Main& held) {
    return TextDataHolder::GetTextData_QuestInfo().IsClear(held);
}
// Whether a talk with that NPC is a goal of the quest.
static bool IsAboutTalk(const Quest& quest, int npcID) {
    return NpcQuests::WantsTalk(quest, npcID, quest.List_QuestTarget.Count());
}
static void TellOfTalk(int quest, uint32_t npcFUnique) {
    Game().networkMain->QuestProcess(ToInt(QUEST_MSG_TYPE::QUEST_MSG_GOAL), quest, npcFUnique);
}

// What he does by profession, in the older windows.
static void FunctionNpcAction(const _TextData_NPCInfo_New& npc, uint32_t npcFUnique) {
    // The values are upper ends of ranges, so the checks below depend on their order: 1 to 9 opens
    // a shop, 10 to 19 a teacher of skills, 20 restores and 101 talks. Other numbers do nothing.
    enum OlderFunction : int { LastShop = 9, LastTeacher = 19, Restorer = 20, Talk = 101 };
    const int function = npc.iNPC_Function;
    PlayUIManager& older = *Game().PlayUIManager_;
    if (function <= 0) return;
    if (function <= LastShop) return older.NpcShopOpen(npc.iNPC_Index, npcFUnique);
    if (function <= LastTeacher) return older.SkillShopOpen(npc.iNPC_Index);
    if (function == Restorer) return older.MainUIContainer_->ClickRestoreBtn();
    if (function == Talk) UIManager::instance->NormalNpcTalk(npc.iNPC_Index, npcFUnique);
}

void OlderTalks::NpcTalkProcess(int npcID, uint32_t npcFUnique) {
    const _TextData_NPCInfo_New* npc = TextDataHolder::GetTextData_NPCInfo().Find(npcID);
    // The NPC must be in the table and also be present in the field at this moment.
    if (!npc || !Game()._FieldObjectManage->liveFieldDic.Get(npcFUnique)) return;

    const QuestData_Main& story = *Game().mainQuest;
    if (const Quest* quest = OlderQuests::Find(story.iQuestIndex)) {
        // Before the main quest is taken, the NPC who offers it counts; afterwards it is one whom
        // a goal asks the player to talk to.
        const bool isAboutHim = story.bProgress ? IsAboutTalk(*quest, npcID) : quest->iQuest_OfferNpcIdx == npcID;
        if (isAboutHim && story.bProgress && !IsClear(story)) TellOfTalk(quest->iQuest_Index, npcFUnique);
        // An NPC of the main quest goes no further, even if nothing was sent, so his side quests
        // and profession don't come up.
        if (isAboutHim) return;
    }
    for (const auto& [index, held] : Game().dic_RegistSubQuestData) {
        const Quest* quest = OlderQuests::Find(index);
        // A finished quest looks for the NPC who gives the reward, an unfinished one for an NPC
        // named in a goal. The talks begin at order 0.
        if (quest && (IsClear(*held) ? quest->iQuest_RewardNpcIdx == npcID : IsAboutTalk(*quest, npcID)))
            return SubQuestRewardNpcTalk_ConfirmRecive(0, index, npcFUnique);
    }
    for (const auto& [index, quest] : TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New)
        if (NpcQuests::OffersSideQuest(*quest, npcID)) return SubQuestOfferNpcTalk_ConfirmRecive(0, index);
    FunctionNpcAction(*npc, npcFUnique);
}

// Begins the next talk; false if the player has heard all of them.
static bool GoOnTalking(int order, const List<int>& talks, Delegate_NpcTalkReceive heard) {
    constexpr int Most = 3;
    // Orders 0 to 2 can be played. The end of the list or a 0 in it ends the talks earlier.
    if (order >= Most || !talks.Has(order) || talks[order] == 0) return false;
    // The number of the next talk goes along, and the callbacks below use the number they receive
    // as their new order.
    UIManager::instance->NpcTalkUIContainer_->NpcTalkStart(order + 1, talks[order], std::move(heard));
    return true;
}

void OlderTalks::SubQuestRewardNpcTalk_ConfirmRecive(int order, int quest, uint32_t npcFUnique) {
    const Quest* row = OlderQuests::Find(quest);
    // Quest and progress are looked up again at each step, since the player may have lost the
    // quest while a talk was running.
    const auto held = Game().dic_RegistSubQuestData.Get(quest);
    const auto next = [=](int heard) { SubQuestRewardNpcTalk_ConfirmRecive(heard, quest, npcFUnique); };
    if (!row || !held || GoOnTalking(order, row->List_Quest_RewardNpcTalkIdx, next)) return;
    // Reached after the last talk. An unfinished quest reports the talk as a goal, a finished one
    // asks for the reward.
    if (!IsClear(*held)) return TellOfTalk(quest, npcFUnique);
    Game().networkMain->QuestProcess(ToInt(MessagesOf(QuestType_New::Sub).Reward), quest, npcFUnique);
}

void OlderTalks::SubQuestOfferNpcTalk_ConfirmRecive(int order, int quest) {
    const Quest* row = OlderQuests::Find(quest);
    // Copies its values, because it is called after this function has returned.
    const auto next = [=](int heard) { SubQuestOfferNpcTalk_ConfirmRecive(heard, quest); };
    if (!row || GoOnTalking(order, row->List_Quest_OfferNpcTalkIdx, next)) return;
    LargerOlderDialog().SetConfirm_QuestAccept(quest, OnYes([quest] {
                                                   // Room is checked when the player says yes and not
                                                   // when the dialog opens, as the number of his quests
                                                   // can change in between.
                                                   if (!Game().HasRoomForSideQuest())
                                                       return OlderNotice(
                                                           Words("PlayUIManager.QuestAccept_ConfirmRecive.2252.78"));
                                                   AskServer(MessagesOf(QuestType_New::Sub).Accept, quest);
                                               }));
}
