// Receives each step of a quest, and updates the player's quests.
#include "handlers/quests/QuestPackets.h"

#include "engine/Log.h"
#include "engine/ui/ShowPart.h"
#include "game/GameScreen.h"
#include "game/News.h"
#include "game/records/QuestCounts.h"
#include "game/records/QuestRecords.h"
#include "game/texts/Words.h"
#include "handlers/NetworkProcess.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/items/Shared.h"
#include "handlers/quests/Missions.h"
#include "handlers/world/Shared.h"
#include "map/DirectionArrow.h"
#include "protocol/Quests.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_MunpaMission.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/widgets/Quest_TimeLimit.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "ui/quests/QuestEndings.h"
#include "ui/quests/QuestTapCon.h"
#include "ui/quests/UICon_Quest.h"
#include "ui/rewards/AfterReward.h"
#include "ui/tutorial/QuestLessons.h"

namespace {
using enum QUEST_MSG_TYPE;
using Quest = _TextData_QuestInfo_New;

const TextData_QuestInfo& Quests() {
    return TextDataHolder::GetTextData_QuestInfo();
}
const Quest* MainRow() {
    return Quests().Find(Game().mainQuest->iQuestIndex);
}
// The player has another quest, or one less: for the tracker, the marks over NPCs, the dots and the quest windows.
void ShowQuests() {
    News::Tell(Refresh::Goals);
    News::Tell(Refresh::QuestStages);
}

void StartQuest(QuestData_Main& quest, int index) {
    quest.QuestStart(index, true);
}
void ShowReward(int quest, std::function<void()> next) {
    UIManager::instance->ConfirmWin_Reward_AfterDraw(quest, nullptr);
    if (next)
        AfterReward([next = std::move(next)] {
            if (MainScreen()) next(); // null if the player has left the game meanwhile
        });
}

void ShowRefusal(int result) {
    switch (result) {
    case ENUM_ALL_ERROR_QUEST_REWARD_INVENTORY_EMPTY:
    case ENUM_ALL_ERROR_QUEST_REWARD_INVENTORY_MASS: return TellRefusal(result, "SYSTEM.QUEST.PROCESS.ERROR.MSG.1021");
    case ENUM_ALL_ERROR_QUEST_ERROR_PK_COOLTIME: return TellRefusal(result, "UI.WARP.ERROR.PKCOOLTIME");
    case ENUM_ALL_ERROR_QUEST_ERROR_TRAINING_FAIL: return TellRefusal(result, "SYSTEM.QUEST.PROCESS.ERROR.MSG.64");
    default: TellRefusal(result);
    }
}

// --- The main quest

// Ends automatic quests if the story is over, or if this quest requires a higher level or something else that the
// player has to do himself.
void EndAutoQuestIfStuck(int quest) {
    const bool hasNext = Quests().AutoQuestNextChapterCheck(quest), needsLevel = Quests().LevelUP_MissonCheck();
    if (hasNext && !needsLevel) {
        const bool isReached = Quests().Find(quest)->BeginsWith(GoalType::LevelAttainment);
        if (!isReached && !Game().CheckAutoQuest(quest)) Game().StopAutoQuest();
        return;
    }
    Game().StopAutoQuest();
    ToastWords(hasNext ? "UI.AUTO.QUEST.PROCESS.MSG.4" : "UI.AUTO.QUEST.PROCESS.MSG.1");
}

void AcceptMain(QuestPackets& process) {
    GameMain& game = Game();
    const int index = game.mainQuest->iQuestIndex;
    StartQuest(*game.mainQuest, index);
    ShowQuests();
    const Quest& quest = *Quests().m_dicTextData_QuestInfo_New[index];
    UIManager::instance->ClearDirectionArrow(); // it still leads to the quest before
    UIManager::instance->DirectionArrowCheck();
    process.QuestWarpCheck();
    QuestLessons::Accepted(quest);
    Log::Info("시작시 메인퀘스트 Index : {}", index);
    if (game.bautoQuest) EndAutoQuestIfStuck(index);
}

void RewardMain(int index, int next) {
    QuestTracker().MainQuestReward(SUCCESS, next);
    UIManager::instance->BaseUIActiveController();
    ShowReward(index, [index] {
        Game().networkProcess->MainQuestReward_ConfirmRecive();
        QuestLessons::Paid(index);
    });
}

// The player is on the way to where the quest leads. If it needs fights, auto-hunting begins there.
void HuntOnArrival(const Quest& quest, bool isUnderWay) {
    if (isUnderWay && quest.IsNeedActivityAutoFight()) QuestTracker()._bbMapLoadWait = true;
}

// The main quest also goes on with talks and lessons.
void MoveMain() {
    const Quest* quest = MainRow();
    if (!quest) return;
    HuntOnArrival(*quest, Game().mainQuest->bProgress);
    if (quest->GoesOnWith(GoalType::Use)) QuestTracker().huntsAfterUse = quest->iQuest_Index;
    QuestLessons::Arrived(*quest);
    if (quest->GoesOnWith(GoalType::Talk)) UIManager::instance->AutoClickNpc(NextToTalkTo(*quest));
}

// --- Side quests and special quests

void AcceptSub(const Quest& quest) {
    auto& quests = Game().dic_RegistSubQuestData;
    if (quests.Contains(quest.iQuest_Index)) return;
    auto accepted = std::make_shared<QuestData_Main>();
    StartQuest(*accepted, quest.iQuest_Index);
    quests.Add(quest.iQuest_Index, accepted);
    ShowQuests();
}

void GiveUpSub(int index) {
    if (Game().dic_RegistSubQuestData.Remove(index)) ShowQuests();
}

void MoveSub(const Quest& quest) {
    if (quest.iQuest_Type == ToInt(QuestType_New::Region) &&
        !Game().dic_RegistSubQuestData.Contains(quest.iQuest_Index))
        return;
    HuntOnArrival(quest, true);
}

void RewardSub(const Quest& quest) {
    QuestTracker().QuestReward(SUCCESS, quest.iQuest_Index, 0);
    UIManager::instance->BaseUIActiveController();
    std::function<void()> next;
    if (quest.iQuest_Index == TextData_QuestInfo::ExileQuest) next = [] { GameScreen::Notice(Words("UI.EXILE.FREE")); };
    ShowReward(quest.iQuest_Index, std::move(next));
}

void StartSpecial(int index) {
    StartQuest(*Game().specialQuest, index);
    ShowQuests();
}

void MoveSpecial() {
    const QuestData_Main& held = *Game().specialQuest;
    if (const Quest* quest = Quests().Find(held.iQuestIndex)) HuntOnArrival(*quest, held.bProgress);
}

void RewardSpecial(int index, int next) {
    Game().listCompleteSpecialQIDX.Add(index);
    if (next == 0) next = QuestTracker().FindNextSpecialQuest();
    QuestTracker().SpecialQuestReward(SUCCESS, Quests().CheckQuestCondition_New(next) ? next : 0);
    ShowReward(index, [] { Game().networkProcess->SpecialQuestReward_ConfirmRecive(); });
}

// --- All kinds of quests

void ShowTimeLimit(int milliseconds) {
    Quest_TimeLimit& panel = *MainScreen()->Queste_TimeLimit;
    if (milliseconds != 0)
        panel.TimeLimit(milliseconds, "");
    else
        panel.OffTimeLimit();
}

void SetCounter(QuestData_Main& quest, int goal, int value) {
    int place = 1;
    for (int* count : CountersOf(quest)) {
        if (place == goal || goal == SP_Quest_Process::AllGoals) *count = value;
        ++place;
    }
}

// What the player has done of a quest, which is kept by its kind; null if he doesn't have it.
QuestData_Main* HeldQuest(const Quest& quest) {
    GameMain& game = Game();
    const auto ifHeld = [&](QuestData_Main& held) { return held.iQuestIndex == quest.iQuest_Index ? &held : nullptr; };
    switch (static_cast<QuestType_New>(quest.iQuest_Type)) {
    case QuestType_New::Main: return ifHeld(*game.mainQuest);
    case QuestType_New::Special: return ifHeld(*game.specialQuest);
    case QuestType_New::Sub: return game.dic_RegistSubQuestData.Get(quest.iQuest_Index).get();
    default: return nullptr;
    }
}
void CountForClan(const Quest& quest, int value) {
    for (const auto& [key, mission] : TextDataHolder::GetTextData_MunpaMission().dic_Week_MissionData) {
        if (!mission->_bAccepted || mission->_iQIndex != quest.iQuest_Index) continue;
        mission->_i32CurValue = value;
        if (value >= CountWanted(quest, 0)) mission->_bClear = true; // the news doesn't tell whether it is enough
    }
}
void GoalChanged(const Quest& quest, int goal, int value) {
    const auto isReachedAhead = [&] { return Quests().IsReachedAhead(quest.iQuest_Index, goal - 1); };
    const bool wasReached = isReachedAhead();
    if (quest.iQuest_Type == ToInt(QuestType_New::Munpa))
        CountForClan(quest, value); // the player himself never holds missions of his clan
    else if (QuestData_Main* own = HeldQuest(quest))
        SetCounter(*own, goal, value);
    News::Tell(Refresh::Goals);
    const bool isMain = quest.iQuest_Type == ToInt(QuestType_New::Main);
    if (!isMain || wasReached || !isReachedAhead()) return;
    // The arrow and automatic quests go on with the next goal.
    if (IsShown(Game()._Dir_Arrow)) UIManager::instance->DirectionArrowCheck();
    if (Game().bautoQuest)
        QuestTracker().ClickMainQuest();
    else if (quest.IsNeedActivityAutoFight() && std::exchange(QuestTracker().huntsAfterUse, 0) == quest.iQuest_Index)
        QuestTracker().HuntsHere();
}

// An NPC says something in the middle of a quest.
void Talk(const Quest& quest, int action) {
    const struct_Exception_Action* talk = quest.Dic_Exception_TalkList.Find(action);
    if (!talk) return Log::Error("퀘스트 {}에 없는 특수행동 : {}", quest.iQuest_Index, action);
    const List<int>& lines = talk->List_i32_TalkIndex;
    const auto ended = [last = lines.Empty() ? 0 : lines.Last()] {
        UIManager::instance->NpcTalkUIContainer_->NPCTalkEnd_To_Server(last);
    };
    if (Game().bautoQuest) return ended(); // with automatic quests, nobody turns the pages
    UIManager::instance->NpcTalkUIContainer_->NpcTalkStart_Later(lines, ended);
}

// The quest ends without a talk, and the next one of its chain begins.
void Relay(QuestPackets& process, QuestType_New held, int index, int next) {
    switch (held) {
    case QuestType_New::Main: QuestTracker().MainQuestReward(SUCCESS, next); break;
    case QuestType_New::Sub: QuestTracker().QuestReward(SUCCESS, index, 0); break;
    case QuestType_New::Special: QuestTracker().SpecialQuestReward(SUCCESS, next); break;
    default: return;
    }
    UIManager::instance->BaseUIActiveController();
    process.TutorialProcess_RalayQuest(held, next);
}

// held: as what the player has the quest, Null if he doesn't. goalnum, var: iGoalNum and iVar of the message; the
// functions name what they mean for their step.
void Apply(QuestPackets& process, QUEST_MSG_TYPE step, const Quest& quest, QuestType_New held, int goalnum, int var) {
    const int index = quest.iQuest_Index;
    switch (step) {
    case QUEST_MSG_MAIN_ACCEPT: AcceptMain(process); break;
    case QUEST_MSG_MAIN_COMPLETE: QuestEndings::GoalsReached(quest, held); break;
    case QUEST_MSG_MAIN_REWARD: RewardMain(index, var); break;
    case QUEST_MSG_MAIN_MOVE: MoveMain(); break;
    case QUEST_MSG_AREA_ACCEPT: AcceptSub(quest); break;
    case QUEST_MSG_AREA_DECLINE: GiveUpSub(index); break;
    case QUEST_MSG_AREA_WARP: MoveSub(quest); break;
    case QUEST_MSG_AREA_WARP_Complete:
    case QUEST_MSG_ELSE_REWARD: RewardSub(quest); break;
    case QUEST_MSG_SPECIAL_QUEST_ACCEPT: StartSpecial(index); break;
    case QUEST_MSG_SPECIAL_QUEST_WARP: MoveSpecial(); break;
    case QUEST_MSG_SPECIAL_QUEST_REWARD: RewardSpecial(index, var); break;
    case QUEST_MSG_SPECIAL_QUEST_CANCLE:
        Game().specialQuest->bProgress = false;
        ShowQuests();
        break;
    case QUEST_MSG_SPECIAL_QUEST_COMP:
        if (!quest.List_QuestTarget.Empty()) QuestEndings::Complete(quest, 0.75f);
        break;
    case QUEST_MSG_KILLTIMEATTACK: ShowTimeLimit(goalnum); break;
    case QUEST_MSG_GOAL: GoalChanged(quest, goalnum, var); break;
    case QUEST_MSG_QuestActionOn: Talk(quest, goalnum); break;
    case QUEST_MSG_RELAY_SETTING: Relay(process, held, index, var); break;
    default: break;
    }
}

// Shows the step on the quest's own row, in the window and in the tracker.
void ShowStep(QUEST_MSG_TYPE step, int quest) {
    if (const auto window = Opened<UICon_Quest>(enum_UICon::UICon_Quest)) window->UpdateUI(quest);
    switch (step) {
    case QUEST_MSG_MAIN_ACCEPT:
    case QUEST_MSG_MAIN_COMPLETE:
    case QUEST_MSG_SPECIAL_QUEST_ACCEPT:
    case QUEST_MSG_SPECIAL_QUEST_CANCLE: QuestTracker().QuestResetEffect(quest, false); break;
    case QUEST_MSG_GOAL: QuestTracker().QuestProgressEffect(quest, false); break;
    default: break;
    }
}

bool IsOfMission(QUEST_MSG_TYPE step) {
    return step >= Mission_Start && step <= Mission_Reward;
}
void ApplyToMission(int result, QUEST_MSG_TYPE step, int mission, int value) {
    const bool isClaim = step == Mission_Reward;
    if (result != 0) ShowRefusal(result);
    if (result == 0 && !isClaim) MissionAnswers::Take(step, mission, value);
    if (result == 0) ShowStep(step, mission);
    if (isClaim) MissionAnswers::ClaimAnswered(result == 0, mission, value);
}
} // namespace

void QuestPackets::ReceiveQuestProcess(const SP_Quest_Process& packet) {
    if (packet.iResult == 0 && QUEST_MSG_TYPE{packet.iType} == QUEST_MSG_MAIN_MOVE)
        Game().networkMain->bQuestWarp = true;
    QuestProcess_New(packet);
}

void QuestPackets::QuestProcess_New(const SP_Quest_Process& packet) {
    const QUEST_MSG_TYPE told{packet.iType};
    const QUEST_MSG_TYPE step = told == SpecialStart ? QUEST_MSG_SPECIAL_QUEST_ACCEPT : told;
    const int index = packet.iQIDX;
    if (IsOfMission(step)) return ApplyToMission(packet.iResult, step, index, packet.iVar);
    if (packet.iResult != 0) {
        Game().networkMain->_bQuestWarpAuto = false; // he stays here, and the next place has nothing to do with it
        return ShowRefusal(packet.iResult);
    }
    if (step != WithoutQuest) {
        const Quest* quest = Quests().Find(index);
        if (!quest) return;
        Apply(*this, step, *quest, QuestTapCon::FindRegistQuestType(index), packet.iGoalNum, packet.iVar);
    }
    ShowStep(step, index);
}

static const Receives<&QuestPackets::ReceiveQuestProcess> questProcessMessages;
