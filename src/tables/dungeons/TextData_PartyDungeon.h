// The party dungeons. Its source is DailyTables.cpp.
#pragma once

#include "tables/dungeons/ClearReward.h"

#include <array>

class _TextData_PartyDungeon {
public:
    List<ClearReward> Rewards() const {
        return ClearReward::All(iClear_Reward_ID, iClear_Reward_Count, iClear_Reward_BoundType);
    }

    int iDungeon_Index = 0, iMap_Index = 0;
    std::string strBoss_Name, strBoss_BG, strBoss_Image, strBoss_Edge; // the name, and the pictures of the card
    int iNeed_TicketCount = 0;       // the tickets that each player must have to enter; he pays them for his reward
    List<int> list_PartyDungeon_dow; // the weekdays on which the dungeon opens; Sunday is 1
    int iLeastMyungHo = 0, iNeed_MyungHo = 0;       // the least titles for the dungeon itself, and for this difficulty
    int iDifficulty = 0;                            // from 1
    int iStage_Time = 0, iStage_Count = 0;          // seconds for the whole dungeon, and how many stages it has
    List<std::string> strStage_Name, strStage_Goal; // one for each stage
    List<std::string> iClear_Reward_ID, iClear_Reward_Count; // the function Rewards reads these and the next field
    Array<bool, 4> iClear_Reward_BoundType;
    int iRewardGroupID = 0; // its list in TextData_DropListInfo
    // The numbers of the NPCs' lines after the warp to each stage, and after the boss's end.
    List<List<std::string>> iAfterWarp_NPCTalkID;
    List<std::string> iBossKill_NPCTalkID;
    // Not used: the goal of each stage (its kind, its target and how many), and the time before the warp.
    List<std::string> iStage_Clear_Type, iStage_Clear_Target, iStage_Clear_Count;
    int iWarp_DelayTime = 0;
};

class TextData_PartyDungeon {
public:
    bool ReadTextData(std::string_view text);
    const _TextData_PartyDungeon* Find(int dungeon, int difficulty) const; // null if there is none
    // What the difficulties are called, from 1 on: keys of texts. The details of a boss have a tab for each.
    static constexpr std::array DifficultyNames{"UI.PartyDungeon.Level.Easy", "UI.PartyDungeon.Level.Nomal",
                                                "UI.PartyDungeon.Level.Hard"};

    Dictionary<int, Dictionary<int, _TextData_PartyDungeon*>> dic_PartyDungeon; // by dungeon and difficulty
};
