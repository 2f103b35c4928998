// The monster book. The player completes a monster's entry by handing in items that the monster drops. The source file
// is MonsterBooks.cpp.
#pragma once

#include "engine/Containers.h"
#include "game/records/MonsterProgress.h"

class _TextData_MonsterDogamInfo {
public:
    int iMonster_BookIndex = 0;
    int iMainTab = 0; // an AreaType
    int iSubTab = 0;  // the page (a group of monsters); its number is unique among all tabs
    std::string strMonster_Name, strMonster_Explain;
    std::string strMonster_HomeGround; // not used
    int iMonster_npcIndex = 0;
    int iCollection_ItemIndex = 0, iCollection_NeedCount = 0; // what the player hands in, and how many of it
    int iReward_ItemType = 0;                                 // a TableReward
    int iReward_ItemIndex = 0;
    int iReward_Count = 0;
    int iCollect_Date = 0, iReset_Date = 0; // not used
    // The reward for completing the whole page, as above.
    int iComplete_RewardType = 0, iComplete_Reward = 0, iComplete_RewardCount = 0;
    int iWarp = 0;          // the way to the monster (TextData_WarpInfo); 0: none
    int iDungeonIdx = 0;    // the dungeon in which it lives; 0: none
    int iDropListIndex = 0; // its list in TextData_DropListInfo; 0: none is shown

    MonsterProgress Progress() const; // the player's, from GameMain::monsterProgress
    bool IsComplete() const { return Progress().iCollectedCount >= iCollection_NeedCount; }
};

class TextData_MonsterDogamInfo {
public:
    bool ReadTextData(std::string_view text);
    List<_TextData_MonsterDogamInfo*> GetEachMonstersFromSubTab(int tab) const; // the monsters of a page
    // The first monster of the page whose reward is this item; null: there is none.
    const _TextData_MonsterDogamInfo* OfPageThatGives(int item) const;
    static std::string NameOfPage(int mainTab, int group);

    Dictionary<int, _TextData_MonsterDogamInfo*> m_dicTextData_MonsterInfo;
    Dictionary<int, List<int>> m_dicTextData_MonsterDogamTabInfo; // the pages of each main tab
    List<int> list_monsterItemInfo;                               // the items that are handed in
};
