/*
 * Finds out which quests an NPC has a part in, starts side quests from items, and sends the server
 * the player's pick in quests with a choice. ChoiceOf gives the function that opens the right
 * dialog for a quest, or null if it has no choice. The dialogs answer through a callback, which
 * sends nothing when the player cancels. What is taken or done is read from Game() and the quest
 * tables at the time of each call.
 */
#include "ui/npc/NpcQuests.h"

#include "engine/Log.h"
#include "engine/TextTools.h"
#include "game/GameScreen.h"
#include "game/records/QuestRecords.h"
#include "game/rules/CampRulesCheck.h"
#include "game/texts/Words.h"
#include "protocol/enums/QuestActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/castles/factions/UICon_ConfirmWin_SelectPartisan.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/dialogs/JobDialogs.h"
#include "ui/quests/QuestTapCon.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

bool NpcQuests::WantsTalk(const _TextData_QuestInfo_New& quest, int npcID, int goals) {
    // Class 1 finds its NPC at place 0. A list too short for the class is passed over by the check
    // with Has below.
    const int job = ToInt(OwnCharacter()->Job()) - 1; // the table names an NPC for each class
    // Only the first `goals` entries count, or fewer if the quest has fewer. A talk that was
    // already reached ahead doesn't count as wanted.
    for (int i = 0; i < goals && quest.List_QuestTarget.Has(i); ++i) {
        const QuestTargetInfo& goal = quest.List_QuestTarget[i];
        if (goal.iQuest_Goal_Type == ToInt(GoalType::Talk) && goal.iQuest_Goal_Target.Has(job) &&
            goal.iQuest_Goal_Target[job] == npcID &&
            !TextDataHolder::GetTextData_QuestInfo().IsReachedAhead(quest.iQuest_Index, i))
            return true;
    }
    return false;
}

bool NpcQuests::OffersSideQuest(const _TextData_QuestInfo_New& quest, int npcID) {
    const int index = quest.iQuest_Index;
    const bool isOfNpc = quest.iQuest_Type == ToInt(QuestType_New::Sub) && quest.iQuest_OfferNpcIdx == npcID;
    const TextData_QuestInfo& quests = TextDataHolder::GetTextData_QuestInfo();
    // The quest is offered only if it isn't running or done, its group isn't taken, and its
    // conditions are met.
    return isOfNpc && !Game().dic_RegistSubQuestData.Contains(index) && !quests.HasDone(index) &&
           !Game().IsGroupTaken(quest) && quests.CheckQuestCondition_New(index);
}

NpcQuests::Choice NpcQuests::ChoiceOf(int quest) {
    const TextData_QuestInfo& quests = TextDataHolder::GetTextData_QuestInfo();
    const auto* faction = quests.m_dicTextData_SpecificQuestInfo.Get(enum_SpecificQuest::Select_Partisan);
    // The faction quest is known by its entry among the specific quests, so it is checked before
    // the row's own tutorial mark. An unknown quest gives null.
    if (faction && faction->iQuest_Index == quest) return SelectPartisan_Quest;
    const auto* row = quests.Find(quest);
    return row && row->iQuest_Tutorial == QuestTutorial::AsksForCalling ? Giin_ChgCharactor_Select : nullptr;
}

void NpcQuests::QuestStartByItem(int qid) {
    const TextData_QuestInfo& quests = TextDataHolder::GetTextData_QuestInfo();
    const auto* quest = quests.Find(qid);
    // Unknown quests and those of another type end here without a message. The order of the checks
    // below decides which message appears when several apply.
    if (!quest || quest->iQuest_Type != ToInt(QuestType_New::Sub)) return;
    if (quests.HasDone(qid)) return ToastWords("PlayUIManager.QuestStartByItem.2188.73");
    if (Game().dic_RegistSubQuestData.Contains(qid)) return ToastWords("PlayUIManager.QuestStartByItem.2193.73");
    if (!quests.CheckQuestCondition_New(qid, true)) return;
    if (Game().IsGroupTaken(*quest)) return ToastWords("PlayUIManager.QuestStartByItem.2206.81");
    if (!Game().HasRoomForSideQuest()) return ToastWords("UI.SUBQUEST.ERROR.MSG.1");
    UIManager::instance->BaseScreenUI_->questTapCon->ClickQuest(qid, true);
}

// --- Quests that let the player choose. The server counts the choices from 1

static void LogChoice(const std::string& choice, int quest, const char* step = "") {
    Log::Info("UICon_ConfirmWin_SelectJob _ Test Confirm {}: True / 선택번호 : {} /  퀘스트 인덱스 : {}", step, choice,
              quest);
}
void NpcQuests::Giin_ChgCharactor_Select(int QuestIndex) {
    const auto choose = [QuestIndex](bool Confirm, int Value) {
        if (!Confirm) return;
        // The dialog counts from 0, so its first choice goes out as 1.
        Game().networkMain->QuestProcess(ToInt(QUEST_MSG_TYPE::QUEST_MSG_MAIN_ACCEPT), QuestIndex, 0, Value + 1);
        LogChoice(std::to_string(Value), QuestIndex);
    };
    UIManager::instance->UIOpen(enum_UICon::UICon_ConfirmWin_SelectJob, [choose](enum_UICon kind) {
        UIManager::instance->Find<UICon_ConfirmWin_SelectJob>(kind)->Set(choose);
    });
}
void NpcQuests::_3st_Low_ChgCharactor_Select(int QuestIndex) {
    const auto choose = [QuestIndex](bool Confirm, int Value) {
        // The main quest may have changed while the dialog was open; a choice for the old one is
        // then dropped.
        if (!Confirm || !Game().mainQuest || Game().mainQuest->iQuestIndex != QuestIndex) return;
        // Only changes the wording of the log. The request is the same whether the quest is
        // already running or not.
        const bool isTaken = Game().mainQuest->bProgress;
        Game().networkMain->QuestProcess(ToInt(QUEST_MSG_TYPE::QUEST_MSG_MAIN_MOVE), QuestIndex, 0, Value + 1);
        LogChoice(std::to_string(Value), QuestIndex, isTaken ? "이동_ " : "수락 _ ");
    };
    UIManager::instance->UIOpen(enum_UICon::UICon_ConfirmWin_Low_3st_JobSelect, [choose](enum_UICon kind) {
        UIManager::instance->Find<UICon_ConfirmWin_Low_3st_JobSelect>(kind)->Set(choose);
    });
}
void NpcQuests::SelectPartisan_Quest(int QuestIndex) {
    UICon_ConfirmWin_SelectPartisan::Choose([QuestIndex](bool Confirm, uint32_t, PCPartisan_2914K e_Result) {
        if (!Confirm) return;
        // A reason against joining is shown to the player, and nothing is sent.
        if (const char* refusal = CampRulesCheck::WhyNotJoin(e_Result)) return ToastWords(refusal);
        // The faction's own number goes out as it is, without the 1 that the other choices add.
        Game().networkMain->QuestProcess(ToInt(QUEST_MSG_TYPE::QUEST_MSG_MAIN_ACCEPT), QuestIndex, 0, ToInt(e_Result));
        LogChoice(fmt::format("{0} : {0}", EnumName(e_Result)), QuestIndex);
    });
}
