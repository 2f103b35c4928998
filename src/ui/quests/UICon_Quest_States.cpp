// The states of quests and of chains of quests.
#include "game/records/Quests.h"
#include "protocol/Limits.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/quests/UICon_Quest.h"

namespace {
using Quest = _TextData_QuestInfo_New;
using State = UICon_Quest::State;

// Whether the player meets the conditions in the row of the quest. More may stand in the way, such as a full list.
State StateOfOffer(int index) {
    return TextDataHolder::GetTextData_QuestInfo().CheckQuestCondition_New(index) ? State::CanAccept
                                                                                  : State::CannotAccept;
}

// Quests of the story are numbered in their order.
State StateOfStory(int index) {
    const QuestData_Main& held = *Game().mainQuest;
    if (TextDataHolder::GetTextData_QuestInfo().HasDone(index)) return State::Completed;
    if (held.iQuestIndex < index) return State::CannotAccept;
    if (!held.bProgress) return StateOfOffer(index);
    return TextDataHolder::GetTextData_QuestInfo().IsClear(held) ? State::RewardReady : State::InProgress;
}

State StateOfSpecial(int index) {
    const GameMain& game = Game();
    const QuestData_Main& held = *game.specialQuest;
    if (TextDataHolder::GetTextData_QuestInfo().HasDone(index)) return State::Completed;
    if (index == held.iQuestIndex) {
        if (!held.bProgress) return State::CanAccept;
        return TextDataHolder::GetTextData_QuestInfo().IsClear(held) ? State::RewardReady : State::InProgress;
    }
    // Another special quest is offered beside the present one as long as there is room for one more side quest. The
    // server only lets the player accept it when he has given the present one up.
    const int count = game.dic_RegistSubQuestData.Count() + (held.iQuestIndex != 0 ? 1 : 0);
    return count <= Limits::SideQuests ? StateOfOffer(index) : State::CannotAccept;
}
} // namespace

const Quest& QuestRow(int index) {
    return *TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New[index];
}

bool UICon_Quest::CheckQuestOffer(int _type, int Needvalue, int index) {
    return TextDataHolder::GetTextData_QuestInfo().Find(index) &&
           TextDataHolder::GetTextData_QuestInfo()._CheckQuestCondition_New(_type, Needvalue);
}

State UICon_Quest::GetQuestState(int index) {
    const GameMain& game = Game();
    const Quest& quest = QuestRow(index);
    switch (static_cast<QuestType_New>(quest.iQuest_Type)) {
    case QuestType_New::Main: return StateOfStory(index);
    case QuestType_New::Special: return StateOfSpecial(index);
    case QuestType_New::Sub: break;
    default: return Unknown;
    }
    if (TextDataHolder::GetTextData_QuestInfo().HasDone(index)) return Completed;
    if (const auto held = game.dic_RegistSubQuestData.Get(index))
        return TextDataHolder::GetTextData_QuestInfo().IsClear(*held) ? RewardReady : InProgress;
    return game.HasRoomForSideQuest() ? StateOfOffer(index) : CannotAccept;
}

// --- Chains. All quests of a chain count as one, whose reward comes at the end

static State StateOfStoryChain(int start, int end) {
    const QuestData_Main& held = *Game().mainQuest;
    if (TextDataHolder::GetTextData_QuestInfo().HasDone(end)) return State::Completed;
    if (held.iQuestIndex < start) return State::CannotAccept;
    if (!held.bProgress) return State::CanAccept;
    const bool isReached = held.iQuestIndex == end && TextDataHolder::GetTextData_QuestInfo().IsClear(held);
    return isReached ? State::RewardReady : State::InProgress;
}

// The state of a chain of side quests. Its reward waits once the last quest is reached and all others are over. Every
// quest of the chain can be accepted on the conditions of the first. A reached one in the middle counts like that, too:
// the server replaces it by the next one at once.
static State StateOfSideChain(const LinkedQuest_Data& chain, int index) {
    const auto isOver = [](int member) { return TextDataHolder::GetTextData_QuestInfo().HasDone(member); };
    const auto isOverOrLast = [&](int member) { return member == chain.Int32_EndQuestIndex || isOver(member); };
    if (std::ranges::all_of(chain.List_QuestIndex, isOver)) return State::Completed;
    const auto held = Game().dic_RegistSubQuestData.Get(index);
    const bool isReached = held && held->bProgress && TextDataHolder::GetTextData_QuestInfo().IsClear(*held);
    if (held && !isReached) return State::InProgress;
    if (held && std::ranges::all_of(chain.List_QuestIndex, isOverOrLast)) return State::RewardReady;
    return StateOfOffer(chain.Int32_StartQuestIndex);
}

State UICon_Quest::GetQuestState_LinkedNew(int index) {
    const Quest& quest = QuestRow(index);
    const LinkedQuest_Data alone{{index}, index, index};
    const LinkedQuest_Data* chain = &alone;
    if (quest.IsInChain())
        chain =
            TextDataHolder::GetTextData_QuestInfo().m_dicTextData_LinkedQuestInfo.Find(quest.iQuest_Link_StartIndex);
    if (!chain) return Unknown;
    switch (static_cast<QuestType_New>(quest.iQuest_Type)) {
    case QuestType_New::Main: return StateOfStoryChain(chain->Int32_StartQuestIndex, chain->Int32_EndQuestIndex);
    case QuestType_New::Sub: return StateOfSideChain(*chain, index);
    default: return GetQuestState(index);
    }
}

// The state that a row shows. A quest in the middle of a chain has no reward of its own.
State UICon_Quest::ShownState(int quest) {
    const State state = GetQuestState(quest);
    return state == RewardReady && QuestRow(quest).IsInChain() ? GetQuestState_LinkedNew(quest) : state;
}
