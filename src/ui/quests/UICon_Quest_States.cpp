// The states of quests and of chains of quests.
#include "game/records/QuestRecords.h"
#include "game/rules/QuestOrder.h"
#include "protocol/Limits.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/quests/UICon_Quest.h"

namespace {
using Quest = _TextData_QuestInfo_New;

// Whether the player meets the conditions in the row of the quest. More may stand in the way, such as a full list.
QuestStage StateOfOffer(int index) {
    return TextDataHolder::GetTextData_QuestInfo().CheckQuestCondition_New(index) ? QuestStage::Offered
                                                                                  : QuestStage::NotYet;
}

// Quests of the story are numbered in their order.
QuestStage StateOfStory(int index) {
    const QuestData_Main& held = *Game().mainQuest;
    if (TextDataHolder::GetTextData_QuestInfo().HasDone(index)) return QuestStage::Over;
    if (held.iQuestIndex < index) return QuestStage::NotYet;
    if (!held.bProgress) return StateOfOffer(index);
    return TextDataHolder::GetTextData_QuestInfo().IsClear(held) ? QuestStage::Claimable : QuestStage::UnderWay;
}

QuestStage StateOfSpecial(int index) {
    const GameMain& game = Game();
    const QuestData_Main& held = *game.specialQuest;
    if (TextDataHolder::GetTextData_QuestInfo().HasDone(index)) return QuestStage::Over;
    if (index == held.iQuestIndex) {
        if (!held.bProgress) return QuestStage::Offered;
        return TextDataHolder::GetTextData_QuestInfo().IsClear(held) ? QuestStage::Claimable : QuestStage::UnderWay;
    }
    // Another special quest is offered beside the present one as long as there is room for one more side quest. The
    // server only lets the player accept it when he has given the present one up.
    const int count = game.dic_RegistSubQuestData.Count() + (held.iQuestIndex != 0 ? 1 : 0);
    return count <= Limits::SideQuests ? StateOfOffer(index) : QuestStage::NotYet;
}
} // namespace

const Quest& QuestRow(int index) {
    return *TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New[index];
}

bool UICon_Quest::CheckQuestOffer(int _type, int Needvalue, int index) {
    return TextDataHolder::GetTextData_QuestInfo().Find(index) &&
           TextDataHolder::GetTextData_QuestInfo()._CheckQuestCondition_New(_type, Needvalue);
}

QuestStage UICon_Quest::GetQuestState(int index) {
    const GameMain& game = Game();
    const Quest& quest = QuestRow(index);
    switch (static_cast<QuestType_New>(quest.iQuest_Type)) {
    case QuestType_New::Main: return StateOfStory(index);
    case QuestType_New::Special: return StateOfSpecial(index);
    case QuestType_New::Sub: break;
    default: return QuestStage::Unknown;
    }
    if (TextDataHolder::GetTextData_QuestInfo().HasDone(index)) return QuestStage::Over;
    if (const auto held = game.dic_RegistSubQuestData.Get(index))
        return TextDataHolder::GetTextData_QuestInfo().IsClear(*held) ? QuestStage::Claimable : QuestStage::UnderWay;
    return game.HasRoomForSideQuest() ? StateOfOffer(index) : QuestStage::NotYet;
}

// --- Chains. All quests of a chain count as one, whose reward comes at the end

static QuestStage StateOfStoryChain(int start, int end) {
    const QuestData_Main& held = *Game().mainQuest;
    if (TextDataHolder::GetTextData_QuestInfo().HasDone(end)) return QuestStage::Over;
    if (held.iQuestIndex < start) return QuestStage::NotYet;
    if (!held.bProgress) return QuestStage::Offered;
    const bool isReached = held.iQuestIndex == end && TextDataHolder::GetTextData_QuestInfo().IsClear(held);
    return isReached ? QuestStage::Claimable : QuestStage::UnderWay;
}

// The state of a chain of side quests. Its reward waits once the last quest is reached and all others are over. Every
// quest of the chain can be accepted on the conditions of the first. A reached one in the middle counts like that, too:
// the server replaces it by the next one at once.
static QuestStage StateOfSideChain(const LinkedQuest_Data& chain, int index) {
    const auto isOver = [](int member) { return TextDataHolder::GetTextData_QuestInfo().HasDone(member); };
    const auto isOverOrLast = [&](int member) { return member == chain.Int32_EndQuestIndex || isOver(member); };
    if (std::ranges::all_of(chain.List_QuestIndex, isOver)) return QuestStage::Over;
    const auto held = Game().dic_RegistSubQuestData.Get(index);
    const bool isReached = held && held->bProgress && TextDataHolder::GetTextData_QuestInfo().IsClear(*held);
    if (held && !isReached) return QuestStage::UnderWay;
    if (held && std::ranges::all_of(chain.List_QuestIndex, isOverOrLast)) return QuestStage::Claimable;
    return StateOfOffer(chain.Int32_StartQuestIndex);
}

QuestStage UICon_Quest::GetQuestState_LinkedNew(int index) {
    const Quest& quest = QuestRow(index);
    const LinkedQuest_Data alone{{index}, index, index};
    const LinkedQuest_Data* chain = &alone;
    if (quest.IsInChain())
        chain =
            TextDataHolder::GetTextData_QuestInfo().m_dicTextData_LinkedQuestInfo.Find(quest.iQuest_Link_StartIndex);
    if (!chain) return QuestStage::Unknown;
    switch (static_cast<QuestType_New>(quest.iQuest_Type)) {
    case QuestType_New::Main: return StateOfStoryChain(chain->Int32_StartQuestIndex, chain->Int32_EndQuestIndex);
    case QuestType_New::Sub: return StateOfSideChain(*chain, index);
    default: return GetQuestState(index);
    }
}

// The state that a row shows. A quest in the middle of a chain has no reward of its own.
QuestStage UICon_Quest::ShownState(int quest) {
    const QuestStage state = GetQuestState(quest);
    return state == QuestStage::Claimable && QuestRow(quest).IsInChain() ? GetQuestState_LinkedNew(quest) : state;
}
