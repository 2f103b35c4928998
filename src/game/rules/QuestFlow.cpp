/*
 * Copies what the server says about quests and missions into the state that Game() holds, resets
 * parts of it when a period ends, and decides whether the main quest can be played automatically.
 * SetMyQuestInfo replaces everything: it stores the story, side quests, special quests and clan
 * missions and announces them with Refresh::Quests, then puts achievements and the daily, weekly
 * and monthly missions into one shared dictionary and announces Refresh::Missions. QuestInit
 * touches only what belongs to the period that is over. The quest table supplies the types, groups
 * and wanted counts that the server's numbers are measured against.
 */
#include "game/rules/QuestFlow.h"

#include "game/GameMain.h"
#include "game/News.h"
#include "game/player/PlayData.h"
#include "game/records/QuestCounts.h"
#include "game/records/QuestRecords.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/Limits.h"
#include "protocol/Quests.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_Mission.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "world/control/PlayerControl.h"

using QuestInfoRow = _TextData_QuestInfo_New;

bool QuestFlow::HasRoomForSideQuest() const {
    return Game().dic_RegistSubQuestData.Count() < Limits::SideQuests;
}

bool QuestFlow::IsGroupTaken(const QuestInfoRow& quest) const {
    // Group 0 means that the quest belongs to no group, so two such quests never exclude each
    // other.
    if (quest.iQuest_Group == 0) return false;
    // The quest itself is not left out of the search: if it is already held and has a group, the
    // answer is true.
    for (const auto& [index, held] : Game().dic_RegistSubQuestData)
        if (const QuestInfoRow* other = TextDataHolder::GetTextData_QuestInfo().Find(index);
            other && other->iQuest_Group == quest.iQuest_Group)
            return true;
    return false;
}

void QuestFlow::NoteDone(const QuestInfoRow& quest) {
    List<int>& done = Game().listCompleteSubQIDX;
    // The Contains check lets this be called again for the same quest without listing it twice.
    if (!quest.IsCanReAcceptAble() && !done.Contains(quest.iQuest_Index)) done.Add(quest.iQuest_Index);
}

// Overwrites the existing object instead of replacing it, so pointers to Game().mainQuest and
// Game().specialQuest stay valid after an update.
static void Take(const QuestInfo_Main& from, QuestData_Main& to) {
    to.iQuestIndex = from.iQIDX;
    to.bProgress = from.bProgress;
    to.iGoalCnt1 = from.iCur1;
    to.iGoalCnt2 = from.iCur2;
    to.iGoalCnt3 = from.iCur3;
    to.iGoalCnt4 = from.iCur4;
    to.iGoalCnt5 = from.iCur5;
}

// The quests of this type whose bit is set in `words`. Quests whose word isn't there count as not done.
template <typename Words>
static List<const QuestInfoRow*> Completed(QuestType_New type, const Words& words) {
    List<const QuestInfoRow*> done;
    for (const auto& [index, row] : TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New) {
        // The word number comes from the table while the number of words comes from the message,
        // so it is checked at both ends. A negative one would turn into a huge index in the cast
        // below.
        const bool isKnown = row->iQuest_SaveArr >= 0 && row->iQuest_SaveArr < static_cast<int>(words.size());
        // iQuest_SaveArr picks the word and iQuest_SaveShift the bit in it. With the word 1010 in
        // binary, shift 3 gives 1 (done) and shift 2 gives 0. The mask keeps the shift between 0
        // and 31, so a shift of 35 would test bit 3.
        if (row->iQuest_Type == ToInt(type) && isKnown &&
            (words[static_cast<size_t>(row->iQuest_SaveArr)] >> (row->iQuest_SaveShift & 31) & 1) != 0)
            done.Add(row);
    }
    return done;
}

// Keeps the order in which the quests were sent, but drops repeated ones and those without a row
// in the quest table.
static void TakeClanList(List<int>& received, std::span<const uint32_t> quests) {
    received.Clear();
    for (uint32_t quest : quests) {
        const int index = static_cast<int>(quest);
        if (TextDataHolder::GetTextData_QuestInfo().Find(index) && !received.Contains(index)) received.Add(index);
    }
}

// --- Takes over the player's quests from the server, in place of all that was known

constinit Handlers<> QuestFlow::ClanMissionDone;
constinit Handlers<int> QuestFlow::MissionGoesOn;

static void TakeStory(const QuestInfo_Main& quest) {
    Take(quest, *Game().mainQuest);
    // If the table has no row for the quest, the episode stays what it was before.
    if (const QuestInfoRow* row = TextDataHolder::GetTextData_QuestInfo().Find(Game().mainQuest->iQuestIndex))
        Game()._PlayData->_CurrentEpisode = row->iEpisodeIndex;
}

static void TakeSubQuests(const SP_MyQuestInfo& told) {
    Game().dic_RegistSubQuestData.Clear();
    for (const QuestInfo_Main& quest : told.quest_Sub) {
        // Index 0 marks an empty place in the message. If an index comes twice, the first entry
        // wins.
        if (quest.iQIDX == 0 || Game().dic_RegistSubQuestData.Contains(quest.iQIDX)) continue;
        auto held = std::make_shared<QuestData_Main>();
        Take(quest, *held);
        // A side quest in this dictionary counts as accepted, whatever flag came with it.
        held->bProgress = true;
        Game().dic_RegistSubQuestData.Add(quest.iQIDX, held);
    }
    Game().listCompleteSubQIDX.Clear();
    // NoteDone only adds, so the list has to be emptied first. It also leaves out quests that can
    // be taken again, even if their bit is set.
    for (const QuestInfoRow* row : Completed(QuestType_New::Sub, told.CompleteSubQuest)) Game().NoteDone(*row);
}

static void TakeSpecialQuests(const SP_MyQuestInfo& told) {
    constexpr int NoQuest = 1; // as 0: the story begins with this one, so it is no special quest
    Take(told.special_Quest, *Game().specialQuest);
    if (Game().specialQuest->iQuestIndex == NoQuest) Game().specialQuest->iQuestIndex = 0;
    Game().listCompleteSpecialQIDX.Clear();
    // These don't pass through NoteDone, so a special quest whose bit is set is listed even if it
    // could be taken again.
    for (const QuestInfoRow* row : Completed(QuestType_New::Special, told._ui32CompleteSpecialQuest))
        Game().listCompleteSpecialQIDX.Add(row->iQuest_Index);
}

static void TakeClanMissions(const SP_MyQuestInfo& told) {
    TakeClanList(Game().listReceivedMunpaQIDX, told.iMunpaQidx);
    auto& missions = Game().dicQuest_Munpa_New;
    missions.Clear();
    for (const QuestInfo& quest : told.quest_ProgressMunpa) {
        const QuestInfoRow* row = TextDataHolder::GetTextData_QuestInfo().Find(quest.iQIDX);
        if (!row || missions.Contains(quest.iQIDX)) continue;
        // Only the first goal (0) is measured, as the message has a single count for each clan
        // mission. If 10 are wanted, a count of 10 is done and 9 is not.
        const bool isDone = quest.iCur >= CountWanted(*row, 0);
        const MunpaMission_Data mission{._iQIndex = quest.iQIDX,
                                        ._bClear = isDone,
                                        ._i32CurValue = quest.iCur,
                                        ._bReward = quest.bReward,
                                        ._bAccepted = true};
        missions.Add(quest.iQIDX, std::make_shared<MunpaMission_Data>(mission));
        // Raised for a mission that is done but not yet rewarded. It is stored before this, so a
        // handler can find it; missions further on in the message are not stored at that point.
        if (!quest.bReward && isDone) QuestFlow::ClanMissionDone.Fire();
    }
}

// Only adds, because four calls in a row fill the same dictionary. The caller empties it
// beforehand; otherwise old entries would win over new ones with the same index.
static void TakeMissions(std::span<const QuestInfo> told) {
    auto& missions = Game().dicQuest_Achieve;
    for (const QuestInfo& quest : told) {
        if (quest.iQIDX == 0 || missions.Contains(quest.iQIDX)) continue;
        auto mission = std::make_shared<QuestData>();
        mission->QuestStart(quest.iQIDX, quest.iCur).bReward = quest.bReward;
        const _TextData_Mission* row = TextDataHolder::GetTextData_Mission().Find(quest.iQIDX);
        // A reward already taken proves that the mission is done, even if its count is low or its
        // row is missing. Without a reward, a count of 5 with a target of 5 is clear, and a
        // mission without a row is not.
        mission->IsClear = quest.bReward || (row && quest.iCur >= row->_iTargetValue);
        missions.Add(quest.iQIDX, mission);
    }
}

void QuestFlow::SetMyQuestInfo(const SP_MyQuestInfo& _Info) {
    TakeStory(_Info.quest_Main);
    TakeSubQuests(_Info);
    TakeSpecialQuests(_Info);
    TakeClanMissions(_Info);
    News::Tell(Refresh::Quests);

    Game().dicQuest_Achieve.Clear();
    TakeMissions(_Info.quest_Achieve);
    TakeMissions(_Info.quest_Mission_Day);
    TakeMissions(_Info.quest_Mission_Week);
    TakeMissions(_Info.quest_Mission_Monthly);
    News::Tell(Refresh::Missions);
}

void QuestFlow::QuestInit(uint8_t type, std::span<const uint32_t> mqidx) {
    using Ended = SP_Quest_Init;
    const enum_Achievement_Type over{type - Ended::Day}; // enum_Achievement_Type counts from 0, SP_Quest_Init from Day
    // Missions of the ended period start again in place with a count of 0. No entry is added or
    // removed, so the dictionary can be changed this way while the loop walks through it.
    for (const auto& [index, mission] : Game().dicQuest_Achieve) {
        const _TextData_Mission* row = TextDataHolder::GetTextData_Mission().Find(index);
        if (row && row->_e_Type == over) mission->QuestStart(index, 0);
    }
    if (type == Ended::Day) {
        // Only a new day reads mqidx. If it is left empty then, the clan list ends up empty too.
        TakeClanList(Game().listReceivedMunpaQIDX, mqidx);
    } else if (type == Ended::Week) {
        // Both area quests must exist by now. They are emptied rather than replaced, and with
        // index 0 they stand for no quest.
        for (QuestData* area : {Game().areaQuest1.get(), Game().areaQuest2.get()}) {
            area->iQuestIndex = area->iGoalCnt = 0;
            area->bReward = false;
        }
        Game().listCompleteAreaQIDX.Clear();
    }
    News::Tell(Refresh::Missions);
}

void QuestFlow::SetTutorial() {
    Game().tutorialData->iTutorialSubIndex = 0;
}

// --- Automatic play of the main quest

static bool CanReachAlone(const QuestTargetInfo& goal) {
    // Lists the kinds of goals that the character can reach without the player. A new kind of goal
    // counts as needing him until it is added here.
    switch (static_cast<GoalType>(goal.iQuest_Goal_Type)) {
    case GoalType::Nothing:
    case GoalType::Move:
    case GoalType::Talk:
    case GoalType::Kill:
    case GoalType::Get: return true;
    default: return false;
    }
}
// A goal for which the player has to do something himself is no hindrance once he has done it.
static bool IsInTheWay(const QuestInfoRow& quest, int goal) {
    const QuestData_Main& held = *Game().mainQuest;
    // The stored counts belong to the held main quest, so they say nothing about a quest with
    // another index or one not yet accepted. For a goal that needs the player and wants 3, a count
    // of 3 clears the way and 2 does not.
    const bool isReached =
        held.iQuestIndex == quest.iQuest_Index && held.bProgress && CountOf(held, goal) >= CountWanted(quest, goal);
    return !isReached && !CanReachAlone(quest.List_QuestTarget[goal]);
}
bool QuestFlow::CheckAutoQuest(int mainQuestIndex) {
    // Returns false in every case, so that a check below can tell the player and leave in one
    // statement.
    const auto refuse = [](const char* key, bool isGood = false) {
        ToastWords(key, isGood);
        return false;
    };
    const TextData_QuestInfo& quests = TextDataHolder::GetTextData_QuestInfo();
    const QuestInfoRow* row = quests.Find(mainQuestIndex);
    // The first check that fails chooses the message, so the order matters when several apply. The
    // row has to be tested before the checks that read it.
    if (Game().bPkMode()) return refuse("UI.AUTO.QUEST.PROCESS.MSG.7");
    if (Game().bCurDungeon) return refuse("UI.AUTO.QUEST.PROCESS.MSG.8");
    if (!row) return refuse("UI.AUTO.QUEST.PROCESS.MSG.1");
    if (row->iQuest_GoalLocationMapIDX == 0) return refuse("UI.AUTO.QUEST.PROCESS.MSG.3");
    if (row->iQuest_Link_StartIndex > 0) return refuse("UI.AUTO.QUEST.PROCESS.MSG.2", true);
    // The last quest of the story has no next one in the table, so it is refused with the same
    // words as an unknown quest.
    if (!quests.Find(row->iQuest_NextIndex)) return refuse("UI.AUTO.QUEST.PROCESS.MSG.1");
    // Without a current inner map there is nothing that could forbid the warp, so the check is
    // passed over.
    const InnerMapInfo* place = CurrentInnerMap();
    if (place && !place->_b_CanQuestWarp) return refuse("SYSTEM.ERROR.CantWarpArea");
    for (int goal = 0; goal < row->List_QuestTarget.Count(); ++goal)
        if (IsInTheWay(*row, goal)) return refuse("UI.AUTO.QUEST.PROCESS.MSG.4");
    return true;
}

void QuestFlow::StopAutoQuest() {
    // Without this, calling it while automatic play is off would still show the message.
    if (!Game().bautoQuest) return;
    // Cleared before the news goes out, so that whoever hears it already finds automatic play
    // switched off.
    Game().bautoQuest = false;
    News::Tell(Refresh::AutoQuest);
    ToastWords("UI.AUTO.QUEST.CANCEL");
}
