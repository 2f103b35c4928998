// All quests of the game: goals, conditions, dialogues and rewards. The server decides; the client uses the table to
// show quests, and to refuse early what the server would refuse.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "protocol/KnownNumbers.h"

struct QuestData_Main;
enum class GoalType : int32_t;
enum class JOB_TYPE : int32_t;
enum class QuestType_New : int32_t;
enum class enum_SpecificQuest : int32_t;

// The things that quests ask for and give are never bound: the table has no columns for that.
struct QuestTargetInfo {
    int iQuest_Goal_Type = 0;        // a GoalType, or a number that only older quests have
    List<int> iQuest_Goal_Target;    // one for each class
    int iQuest_InnerGoal_Target = 0; // Move: an inner map; Get: who drops the item
    int iQuest_Goal_Var = 0;         // an amount: CountWanted (game/records/QuestCounts.h) tells what reaches the goal
    static constexpr bool iQuest_Goal_TargetBoundType = false;
};
struct QuestOffer {
    int iQuest_Offer_Type = 0; // QuestOfferConditionType
    int iQuest_Offer_Value = 0;
    static constexpr bool bQuest_Offer_BoundType = false;
};
struct QuestReward {
    int ItemIndex = 0, ItemValue = 0; // the item, and how many
    static constexpr bool BoundType = false;
};
// A dialogue that the server can start during the quest.
struct struct_Exception_Action {
    int _i32_NpcIndex = 0;
    List<int> List_i32_TalkIndex;
};

// One quest.
class _TextData_QuestInfo_New {
public:
    int iQuest_Index = 0;
    int iQuest_Type = 0; // QuestType_New
    std::string strQuest_Name, strQuest_Explain;
    // How all windows and messages call it. What they say beside some names, such as that a quest can be taken again,
    // belongs here.
    std::string GetName() const { return strQuest_Name; }
    std::string strQuest_Title; // is shown in place of the texts of all goals, see HasTitle
    bool HasTitle() const { return !strQuest_Title.empty() && strQuest_Title != "0"; }
    int iQuest_Tab = 0;   // the region whose tab in the quest window shows it
    int iQuest_Group = 0; // the player can have one side quest of a group at a time; 0: it is in no group

    // --- What comes before and after it
    List<QuestOffer> List_QuestOffer; // the conditions for taking it
    int iQuest_NextIndex = 0; // the quest that follows; in the story its number is higher, as lower ones count as done
    int iQuest_Link = 0;      // 1: the next quest continues this one; 0: it doesn't
    static constexpr int NoChain = -1;
    int iQuest_Link_StartIndex = 0; // the first quest of the chain that it belongs to, or NoChain
    bool IsInChain() const { return iQuest_Link_StartIndex != NoChain; }
    // The next quest continues this one; only the last of such a chain has rewards.
    bool GoesOn() const { return iQuest_Link == 1; }
    int _i32ReAcceptAble = 0; // 1: it can be taken again after it is done
    bool IsCanReAcceptAble() const { return _i32ReAcceptAble == 1; }
    bool IsCanCancleAbleType() const; // only side quests can be given up
    // Where the server notes that the quest is done: the number of the word, and the bit in it.
    int iQuest_SaveArr = 0, iQuest_SaveShift = 0;

    // --- Its goals
    List<QuestTargetInfo> List_QuestTarget; // always five; unused ones have the type 0
    bool HasType(GoalType type) const;      // one of its goals is of that type
    bool BeginsWith(GoalType type) const;   // whether its first goal is of that type
    bool IsHunt() const;                    // its first goal is to hunt, to gather or to clear a dungeon
    int NextGoal() const;                   // the first one that the player hasn't reached yet
    bool GoesOnWith(GoalType type) const;   // whether that is of this type
    bool IsNeedActivityAutoFight() const;   // whether the player must fight for it now
    int iQuest_GoalLocationMapIDX = 0;      // the map of its goals
    List<int> iQuest_GoalLocation1, iQuest_GoalLocation2, iQuest_GoalLocation3; // the x and y of a tile
    // One for each goal; {} if a goal has no place, which is always so for the last two.
    std::array<Int3, 5> GoalTiles() const;
    int iQuest_WarpIndex = 0; // the place to which an arrow leads the player; 0: none
    int iQuest_MoveCost = 0;  // the price in coins of being brought there

    // --- Who speaks
    int iQuest_OfferNpcIdx = 0, iQuest_RewardNpcIdx = 0;               // who offers the quest, and who rewards it
    List<int> List_Quest_OfferNpcTalkIdx, List_Quest_RewardNpcTalkIdx; // the lines of the dialogues
    int FirstWords() const {                                           // 0 without any
        return List_Quest_OfferNpcTalkIdx.Empty() ? 0 : List_Quest_OfferNpcTalkIdx.First();
    }
    Dictionary<int, struct_Exception_Action> Dic_Exception_TalkList; // by number: what the server can start meanwhile
    int iQuest_Tutorial = 0;                                         // QuestTutorial
    int iCameraAction_Index = 0; // the camera's movement (CameraActionInfo) before its first dialogue; 0: none
    int iEpisodeIndex = 0;       // the chapter of the story to which it belongs
    int iEFFOnOff = 0;           // 1: the NPC to speak with has a question mark

    // --- Its rewards
    int iQuest_RewardExp = 0, iQuest_RewardCoin = 0;
    Dictionary<JOB_TYPE, List<QuestReward>> dicQuest_RewardItem; // by the class of the player's character

    // --- What the client has no use for
    std::string strQuest_Local;
    int iQuest_Step = 0;
    int iQuest_ProperLv = 0, iQuest_ProperAtk = 0;
    int iQuest_DropItem1 = 0, iQuest_DropItemRate1 = 0;
    List<int> iQuest_RewardNpcPos;
    int iQuest_SelectRewardItem = 0;
};

// A chain of quests, which the player sees as one.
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
    const Row* Find(int index) const { return m_dicTextData_QuestInfo_New.Get(index); } // null if the table lacks it

    // --- Whether the player may take a quest, and how far it has come (TextData_QuestInfo_Progress.cpp)
    bool HasDone(int quest) const; // for good: QuestFlow::NoteDone leaves out those that he can take again
    // True if all conditions are met. With ararm a message names the first one that isn't.
    bool CheckQuestCondition_New(int qid, bool ararm = false) const;
    std::string WhatIsMissing(int qid) const; // the text of that message; empty if nothing is missing
    // Checks a single condition: a QuestOfferConditionType and its value.
    bool _CheckQuestCondition_New(int type, int var) const;
    bool IsClear_New(int QuestIndex, int GoalCnt1, int GoalCnt2, int GoalCnt3, int GoalCnt4, int GoalCnt5) const;
    bool IsClear(const QuestData_Main& questData_Main) const; // whether the counters of the quest reach all goals
    // Whether this goal is reached while other goals of the same quest are still open.
    bool IsReachedAhead(int quest, int goal) const;
    // For each goal the present and the required amount, or nothing if the goal isn't counted. Empty if the player
    // can't have the quest yet.
    using GoalProgress = std::optional<std::pair<int, int>>;
    List<GoalProgress> IsQuestNowUsed(int QuestId) const;
    // The special quest, the main quest and all side quests, also those that the player hasn't accepted yet or has
    // given up. The first two are even there if he has none: then they have the index 0.
    List<std::shared_ptr<QuestData_Main>> GetCurruntQuestList() const;
    List<std::shared_ptr<QuestData_Main>> TakenQuests() const; // those among them that he has accepted
    bool AutoQuestNextChapterCheck(int mainQuestIndex) const;  // whether the story continues after this quest
    // These look at the first goal of the main quest: whether the player must fight for it on this map; whether he must
    // talk to somebody on this map; whether his level is still too low for it.
    bool KillORGainQuestCheck() const;
    bool NPCTALKTileMapCheck() const;
    bool LevelUP_MissonCheck() const;

    // --- Texts (TextData_QuestInfo_Texts.cpp)
    List<std::string> FindString_Of_Goal(int Index_Quest) const; // one line for each goal; empty lines aren't shown
    // For the older windows (TextData_QuestInfo_OlderTexts.cpp): the text of a goal, and its verb.
    std::string GetQuestGoal(int goalType, int igoalTarget) const;
    static std::string GetGoalTypeString(int goalType);
    static std::string GetQuestTypeName(int eQuestType);
    static std::string GetQuestTypeName(QuestType_New eQuestType);
    // For things that a quest unlocks: from when on they can be used; empty if unknown.
    std::string UsableFrom(int quest) const;
    // What a condition asks for, such as the name of an item, and the placeholder for it in the message of
    // WhatIsMissing. The texts themselves have the number of the condition's type: UI.QUEST.OFFER.TYPE. and
    // UI.QUSETINFO.MSG.
    struct ConditionText {
        std::string Value;
        const char* Place = "";
    };
    ConditionText TextOfCondition(int type, int value) const;
    static std::string GetOfferTypeKey(int i32OfferType);
    std::string GetOfferTypeValue(int i32OfferType, int i32OfferValue) const;
    List<std::string> GetQuestOfferString(int i32QuestIndex) const;
    const List<QuestReward>& GetRewardItem(JOB_TYPE Job, int Questindex) const;

    // --- For those who write the tables (TableCheck.cpp)
    // Writes all mistakes in the tables into the log, and returns how many there are, without missing timings of
    // attacks.
    int CheckTextdata() const;

    Dictionary<int, List<std::string>> TapInfo; // by tab of the quest window: the names of its regions
    Dictionary<int, Row*> m_dicTextData_QuestInfo_New;
    Dictionary<int, LinkedQuest_Data> m_dicTextData_LinkedQuestInfo; // chains of quests, by their first quest
    int iTutorialClear = -1;                                         // the main quest that ends the tutorial
    Dictionary<enum_SpecificQuest, Row*> m_dicTextData_SpecificQuestInfo;

private:
    void AddChain(const List<Row*>& quests);
};
