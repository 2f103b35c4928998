/*
 * Sets the rows of the quest table against the game's records to tell how far the player has come
 * and what he may take. The checks of conditions go through MissingFor, which stops at the first
 * unmet one, so the yes or no and the message about it agree. Progress starts from the held
 * records: TakenQuests filters them, IsClear and IsReachedAhead compare their counts with the
 * wanted ones, and NextGoal builds on that for automatic play. IsQuestNowUsed turns the same
 * counts into pairs for display. The code here only reads the game's state.
 */
#include "engine/Log.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/records/QuestCounts.h"
#include "game/records/QuestRecords.h"
#include "game/rules/AttackRules.h"
#include "protocol/QuestConditions.h"
#include "protocol/enums/QuestActions.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
// The main quest, if it is in the table and has goals.
const _TextData_QuestInfo_New* MainQuestRow() {
    const auto* row = TextDataHolder::GetTextData_QuestInfo().Find(Game().mainQuest->iQuestIndex);
    return row && !row->List_QuestTarget.Empty() ? row : nullptr;
}
bool IsOneOf(int goal, std::initializer_list<GoalType> types) {
    return std::find(types.begin(), types.end(), static_cast<GoalType>(goal)) != types.end();
}
} // namespace

// --- One row

bool _TextData_QuestInfo_New::IsHunt() const {
    return BeginsWith(GoalType::Get) || BeginsWith(GoalType::Kill) || BeginsWith(GoalType::Clear_Dungeon);
}
// Walks past the goals at the front that are already reached, but never past the last one. With
// three goals of which the first two are reached it returns 2. It returns 0 for a quest that isn't
// taken, is wholly clear or has no goals, since IsReachedAhead is false for all of these.
int _TextData_QuestInfo_New::NextGoal() const {
    int open = 0;
    while (open + 1 < List_QuestTarget.Count() &&
           TextDataHolder::GetTextData_QuestInfo().IsReachedAhead(iQuest_Index, open))
        ++open;
    return open;
}
bool _TextData_QuestInfo_New::GoesOnWith(GoalType type) const {
    const int next = NextGoal();
    // NextGoal gives 0 even for an empty list, so the place has to be checked before it is read.
    return List_QuestTarget.Has(next) && List_QuestTarget[next].iQuest_Goal_Type == ToInt(type);
}
bool _TextData_QuestInfo_New::IsNeedActivityAutoFight() const {
    if (GoesOnWith(GoalType::Use)) return false; // a hunt would lead him away from where the thing works
    // Goals can be reached out of order, so later ones are still tested one by one after the start
    // at NextGoal.
    for (int i = NextGoal(); i < List_QuestTarget.Count(); ++i) {
        const QuestTargetInfo& goal = List_QuestTarget[i];
        if (TextDataHolder::GetTextData_QuestInfo().IsReachedAhead(iQuest_Index, i)) continue;
        if (IsOneOf(goal.iQuest_Goal_Type, {GoalType::Kill, GoalType::TimeAttack})) return true;
        if (!IsOneOf(goal.iQuest_Goal_Type, {GoalType::Get})) continue;
        // A thing to get asks for a fight only if the inner target is somebody in the NPC table
        // who can be fought.
        const auto* holder = TextDataHolder::GetTextData_NPCInfo().Find(goal.iQuest_InnerGoal_Target);
        if (holder && AttackRules::IsFightAble(*holder)) return true;
    }
    return false;
}

// --- Conditions

static const QuestOffer* MissingFor(const _TextData_QuestInfo_New& quest) {
    // The order of the list decides which condition is reported when several are unmet. The
    // pointer returned leads into the row itself, so it is valid only as long as the row is.
    for (const QuestOffer& offer : quest.List_QuestOffer)
        if (!TextDataHolder::GetTextData_QuestInfo()._CheckQuestCondition_New(offer.iQuest_Offer_Type,
                                                                              offer.iQuest_Offer_Value))
            return &offer;
    return nullptr;
}
// An empty result doesn't mean that the quest can be taken: it also comes from an unknown quest
// and from a condition whose value has no text.
std::string TextData_QuestInfo::WhatIsMissing(int qid) const {
    const Row* quest = Find(qid);
    const QuestOffer* missing = quest ? MissingFor(*quest) : nullptr;
    if (!missing) return "";
    const int type = missing->iQuest_Offer_Type;
    // The pair is the text of the value and the placeholder it replaces in the message, such as a
    // level and <LEVEL>.
    const auto [value, place] = TextOfCondition(type, missing->iQuest_Offer_Value);
    if (value.empty()) return "";
    return GameMain::GetTranslationFile(fmt::format("UI.QUSETINFO.MSG.{}", type), place, value);
}

bool TextData_QuestInfo::CheckQuestCondition_New(int qid, bool ararm) const {
    const Row* quest = Find(qid);
    if (!quest) return false;
    if (!MissingFor(*quest)) return true;
    // Without the alarm the text isn't even built. A condition without a text fails silently, as
    // an unknown quest does above.
    if (const std::string message = ararm ? WhatIsMissing(qid) : ""; !message.empty()) GameScreen::Toast(message);
    return false;
}

bool TextData_QuestInfo::HasDone(int quest) const {
    const GameMain& game = Game();
    const Row* row = Find(quest);
    if (!row) return false;
    switch (static_cast<QuestType_New>(row->iQuest_Type)) {
    // Main quests count as done by their number alone, so their indexes must rise in the order of
    // play. While 12 is the current one, 11 is done and 12 and 13 are not.
    case QuestType_New::Main: return quest < game.mainQuest->iQuestIndex;
    case QuestType_New::Sub: return game.listCompleteSubQIDX.Contains(quest);
    case QuestType_New::Special: return game.listCompleteSpecialQIDX.Contains(quest);
    default: return false;
    }
}
bool TextData_QuestInfo::_CheckQuestCondition_New(int type, int var) const {
    using enum QuestOfferConditionType;
    const Ref<PC> own = OwnCharacter();
    const QuestOfferConditionType condition{type};
    // The inventory is searched only for the two conditions about items, because for other types
    // var is a level, a grade or a quest and not an item.
    const bool hasItem = (condition == ContainItem || condition == UseItem) && Game().CheckInvenItem(var);
    return IsConditionMet({.Type = condition,
                           .Value = var,
                           .Level = own ? own->level : 0,
                           .Grade = own ? ToInt(own->grade_2914K) : 0,
                           .HasIt = hasItem || (condition == PrecedingQuest && HasDone(var))});
}

// --- Progress

bool TextData_QuestInfo::IsClear_New(int QuestIndex, int GoalCnt1, int GoalCnt2, int GoalCnt3, int GoalCnt4,
                                     int GoalCnt5) const {
    const Row* quest = Find(QuestIndex);
    if (!quest) return false;
    const std::array counts{GoalCnt1, GoalCnt2, GoalCnt3, GoalCnt4, GoalCnt5};
    // The quest in which a class is chosen is clear as soon as one of the five counts is above 0,
    // whatever its goals want.
    if (quest->iQuest_Tutorial == QuestTutorial::SelectsClass)
        return std::any_of(counts.begin(), counts.end(), [](int count) { return count > 0; });
    // A row may have at most five goals, as at() throws for a sixth. A quest without goals passes
    // the loop and counts as clear.
    for (int i = 0; i < quest->List_QuestTarget.Count(); ++i)
        if (counts.at(static_cast<size_t>(i)) < CountWanted(*quest, i)) return false;
    return true;
}
bool TextData_QuestInfo::IsClear(const QuestData_Main& questData_Main) const {
    const QuestData_Main& held = questData_Main;
    return IsClear_New(held.iQuestIndex, held.iGoalCnt1, held.iGoalCnt2, held.iGoalCnt3, held.iGoalCnt4,
                       held.iGoalCnt5);
}

// True only while the quest as a whole is still open. Once its last goal is reached this turns
// false for all its goals, which sends NextGoal back to 0.
bool TextData_QuestInfo::IsReachedAhead(int quest, int goal) const {
    const Row* row = Find(quest);
    if (!row || !row->List_QuestTarget.Has(goal)) return false;
    for (const std::shared_ptr<QuestData_Main>& held : TakenQuests())
        if (held->iQuestIndex == quest && !IsClear(*held)) return CountOf(*held, goal) >= CountWanted(*row, goal);
    return false;
}

namespace {
// How far the player has come in a quest.
struct Standing {
    bool IsDone = false;   // the quest is over, so all its goals count as reached
    QuestData_Main Counts; // all are 0 if he hasn't taken it yet
};
// Nothing if he can't have the quest yet.
std::optional<Standing> StandingIn(const _TextData_QuestInfo_New& quest) {
    const GameMain& game = Game();
    const int index = quest.iQuest_Index;
    const bool isDone = TextDataHolder::GetTextData_QuestInfo().HasDone(index);
    switch (static_cast<QuestType_New>(quest.iQuest_Type)) {
    case QuestType_New::Main:
        // Done and current exclude each other here, because done means a smaller index. What
        // remains is a main quest still to come, which callers shouldn't ask for.
        if (isDone) return Standing{.IsDone = true};
        if (index == game.mainQuest->iQuestIndex) return Standing{.Counts = *game.mainQuest};
        Log::Error("메인퀘스트 오류{}", index);
        return {};
    case QuestType_New::Sub:
        // A held quest is looked up before isDone counts, so one that was completed and is held
        // again shows its new counts. One neither held nor done is valid too and stands at 0.
        if (const auto held = game.dic_RegistSubQuestData.Get(index)) return Standing{.Counts = *held};
        return Standing{.IsDone = isDone};
    case QuestType_New::Special:
        // The current special quest goes before the list of completed ones, so its own counts are
        // shown even if it is in both.
        if (index == game.specialQuest->iQuestIndex) return Standing{.Counts = *game.specialQuest};
        if (isDone) return Standing{.IsDone = true};
        Log::Error("특수퀘스트 오류{}", index);
        return {};
    default: Log::Error("작성 안된 퀘스트 타입{}", index); return {};
    }
}
} // namespace

auto TextData_QuestInfo::IsQuestNowUsed(int QuestId) const -> List<GoalProgress> {
    // The row is used without a check, so the quest must be in the table. FindString_Of_Goal makes
    // sure of that first.
    const Row& quest = *m_dicTextData_QuestInfo_New[QuestId];
    List<GoalProgress> progress;
    const std::optional<Standing> standing = StandingIn(quest);
    if (!standing) return progress;
    for (int i = 0; i < quest.List_QuestTarget.Count(); ++i) {
        const int required = CountWanted(quest, i);
        // A goal that wants no count still gets an empty entry, so that the places in the result
        // match those of the goals. For a finished quest a goal that wants 5 gives 5 of 5,
        // whatever was counted.
        if (required <= 0)
            progress.Add(std::nullopt);
        else
            progress.Add(std::pair(standing->IsDone ? required : CountOf(standing->Counts, i), required));
    }
    return progress;
}

// Gives the records themselves, shared with the game, in the order special, main, sub. Some may be
// null or not taken; TakenQuests leaves those out.
List<std::shared_ptr<QuestData_Main>> TextData_QuestInfo::GetCurruntQuestList() const {
    GameMain& game = Game();
    List<std::shared_ptr<QuestData_Main>> quests{game.specialQuest, game.mainQuest};
    for (const auto& [index, quest] : game.dic_RegistSubQuestData) quests.Add(quest);
    return quests;
}
List<std::shared_ptr<QuestData_Main>> TextData_QuestInfo::TakenQuests() const {
    List<std::shared_ptr<QuestData_Main>> taken;
    for (const std::shared_ptr<QuestData_Main>& held : GetCurruntQuestList())
        if (held && held->iQuestIndex != 0 && held->bProgress) taken.Add(held);
    return taken;
}

// It isn't enough that a next index is set: the quest it names must be in the table too.
bool TextData_QuestInfo::AutoQuestNextChapterCheck(int mainQuestIndex) const {
    const Row* quest = Find(mainQuestIndex);
    return quest && Find(quest->iQuest_NextIndex);
}

// --- What automatic play asks of the main quest

bool TextData_QuestInfo::KillORGainQuestCheck() const {
    const Row* quest = MainQuestRow();
    // MainQuestRow returns only rows with goals, which is why goal 0 can be read here and in the
    // two checks below. Later goals aren't looked at, nor whether the first is reached.
    return quest && IsOneOf(quest->List_QuestTarget[0].iQuest_Goal_Type, {GoalType::Kill, GoalType::Get}) &&
           quest->iQuest_GoalLocationMapIDX == Game().MyMapIndex;
}
bool TextData_QuestInfo::NPCTALKTileMapCheck() const {
    const Row* quest = MainQuestRow();
    return quest && IsOneOf(quest->List_QuestTarget[0].iQuest_Goal_Type, {GoalType::Talk}) &&
           quest->iQuest_GoalLocationMapIDX == Game().MyMapIndex;
}
bool TextData_QuestInfo::LevelUP_MissonCheck() const {
    const Row* quest = MainQuestRow();
    // The player's character must exist by now, as its level is read without a check.
    return quest && IsOneOf(quest->List_QuestTarget[0].iQuest_Goal_Type, {GoalType::LevelAttainment}) &&
           OwnCharacter()->level < quest->List_QuestTarget[0].iQuest_Goal_Var;
}
