// All quests of the game: goals, conditions, talks and rewards. The server runs them; the table lets the client show
// them and refuse what can't be.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "protocol/Limits.h"

struct QuestData_Main;
enum class GoalType : int32_t;
enum class JOB_TYPE : int32_t;
enum class QuestType_New : int32_t;
enum class enum_SpecificQuest : int32_t;

struct QuestTargetInfo {
    int iQuest_Goal_Type = 0;     // GoalType, or a number beyond it
    List<int> iQuest_Goal_Target; // by class, from the first
    List<bool> iQuest_Goal_TargetBoundType;
    int iQuest_InnerGoal_Target = 0; // an inner map, or who drops the item
    int iQuest_Goal_Var = 0;         // how many, or how much
};
struct QuestOffer {
    int iQuest_Offer_Type = 0; // QuestOfferConditionType
    int iQuest_Offer_Value = 0;
    bool bQuest_Offer_BoundType = false; // no row sets it
};
struct QuestReward {
    int ItemIndex = 0, ItemValue = 0;
    bool BoundType = false;
};
// A scripted talk that the server can start during the quest.
struct struct_Exception_Action {
    int _i32_NpcIndex = 0;
    List<int> List_i32_TalkIndex;
};

class _TextData_QuestInfo_New {
public:
    bool IsNeedActivityAutoFight() const; // something has to be fought for it
    bool HasType(GoalType type) const;    // one of its goals is of that type
    bool BeginsWith(GoalType type) const; // the first is
    bool IsCanCancleAbleType() const;     // only side quests can be given up
    bool IsCanReAcceptAble() const { return _i32ReAcceptAble == 1; }
    bool GoesOn() const { return iQuest_Link == 1; } // the next quest belongs to it; their end is rewarded
    std::array<Int3, 5> GoalTiles() const; // one for each goal: {} where it has no place, as the last two never do

    int iQuest_Index = 0, iQuest_NextIndex = 0;
    std::string strQuest_Name;
    int iQuest_Step = 0, iQuest_Group = 0, iQuest_Tab = 0;
    List<QuestTargetInfo> List_QuestTarget; // five, the empty ones of type 0
    int iQuest_Type = 0;                    // QuestType_New
    int iQuest_DropItem1 = 0, iQuest_DropItemRate1 = 0;
    std::string strQuest_Title, strQuest_Explain;
    int iQuest_GoalLocationMapIDX = 0;
    List<int> iQuest_GoalLocation1, iQuest_GoalLocation2, iQuest_GoalLocation3; // x and y
    int iQuest_OfferNpcIdx = 0;
    List<int> List_Quest_OfferNpcTalkIdx;
    List<QuestOffer> List_QuestOffer;
    int iQuest_RewardNpcIdx = 0;
    List<int> iQuest_RewardNpcPos, List_Quest_RewardNpcTalkIdx;
    // Without a talk: a line of it that stands in the question itself, or beside the reward. 0 none.
    int OfferSaid = 0, RewardSaid = 0;
    int FirstWords() const {
        return List_Quest_OfferNpcTalkIdx.Empty() ? OfferSaid : List_Quest_OfferNpcTalkIdx.First();
    }
    int iQuest_RewardExp = 0, iQuest_RewardCoin = 0;
    Dictionary<JOB_TYPE, List<QuestReward>> dicQuest_RewardItem;
    int iQuest_MoveCost = 0, iQuest_ProperLv = 0, iQuest_ProperAtk = 0;
    std::string strQuest_Local;
    int iQuest_SaveArr = 0, iQuest_SaveShift = 0; // the word and bit that tell it is done
    int iQuest_SelectRewardItem = 0;
    int iQuest_Tutorial = 0;  // QuestTutorial
    int iQuest_WarpIndex = 0; // where it leads; 0 nowhere
    Dictionary<int, struct_Exception_Action> Dic_Exception_TalkList;
    int iQuest_Link = 0; // 1 goes on in the next quest, 0 ends there
    int _i32ReAcceptAble = 0;
    int iQuest_Link_StartIndex = 0; // of its chain; -1 in none
    int iCameraAction_Index = 0, iEpisodeIndex = 0, iEFFOnOff = 0;
};

// Quests that follow each other as one.
struct LinkedQuest_Data {
    List<int> List_QuestIndex;
    int Int32_StartQuestIndex = 0, Int32_EndQuestIndex = 0;
};

class TextData_QuestInfo {
public:
    using Row = _TextData_QuestInfo_New;
    static constexpr int ExileQuest = KnownQuest::Exile;

    bool ReadTextData_New(std::string_view text);
    void LinkQuestSet();
    const Row* Find(int index) const { return m_dicTextData_QuestInfo_New.Get(index); } // null without a row

    // --- Whether the player may take a quest, and how far it has come (TextData_QuestInfo_Progress.cpp)
    // By all conditions of the quest; an alarm names the first that isn't met.
    bool CheckQuestCondition_New(int qid, bool ararm = false) const;
    std::string WhatIsMissing(int qid) const;               // the words of that alarm; empty when nothing is
    bool _CheckQuestCondition_New(int type, int var) const; // a single one: a QuestOfferConditionType and its value
    bool IsClear_New(int QuestIndex, int GoalCnt1, int GoalCnt2, int GoalCnt3, int GoalCnt4, int GoalCnt5) const;
    bool IsClear(const QuestData_Main& questData_Main) const; // its counters meet the goals
    // That goal of a quest that the player has taken is reached, while others are still open.
    bool IsReachedAhead(int quest, int goal) const;
    const Row* HuntOfStory() const; // the main quest, while something is still to be hunted for it; null otherwise
    // For each goal the present and the required amount; none where nothing is counted. Empty for a quest that the
    // player can't have.
    using GoalProgress = std::optional<std::pair<int, int>>;
    List<GoalProgress> IsQuestNowUsed(int QuestId) const;
    // The special and the main quest, which can be the quest 0, and the side quests.
    List<std::shared_ptr<QuestData_Main>> GetCurruntQuestList() const;
    bool AutoQuestNextChapterCheck(int mainQuestIndex) const; // the story goes on after it
    // Of the main quest's first goal: it is fought for on this map; somebody on this map is to be talked to; the
    // character's level is still too low.
    bool KillORGainQuestCheck() const;
    bool NPCTALKTileMapCheck() const;
    bool LevelUP_MissonCheck() const;

    // --- Texts (TextData_QuestInfo_Texts.cpp)
    List<std::string> FindString_Of_Goal(int Index_Quest) const;   // a line for each goal; an empty one isn't shown
    std::string GetQuestGoal(int goalType, int igoalTarget) const; // as the older windows tell it
    static std::string GetGoalTypeString(int goalType);
    static std::string GetQuestTypeName(int eQuestType);
    static std::string GetQuestTypeName(QuestType_New eQuestType);
    std::string UsableFrom(int quest) const; // for what the story unlocks; empty for none that is known
    static std::string GetOfferTypeKey(int i32OfferType);
    std::string GetOfferTypeValue(int i32OfferType, int i32OfferValue, bool bBoundType) const;
    List<std::string> GetQuestOfferString(int i32QuestIndex) const;
    const List<QuestReward>& GetRewardItem(JOB_TYPE Job, int Questindex) const;

    // --- For those who write the tables (TableCheck.cpp)
    int CheckTextdata() const; // logs what leads nowhere in all tables, and counts it

    Dictionary<int, List<std::string>> TapInfo; // by tab of the window: the names of its regions
    Dictionary<int, Row*> m_dicTextData_QuestInfo_New;
    Dictionary<int, LinkedQuest_Data> m_dicTextData_LinkedQuestInfo; // by their first quest
    int iTutorialClear = -1;                                         // the main quest at which the tutorial is over
    int iMaxQuestIndex = -1;                                         // nothing sets it
    Dictionary<enum_SpecificQuest, Row*> m_dicTextData_SpecificQuestInfo;
};
