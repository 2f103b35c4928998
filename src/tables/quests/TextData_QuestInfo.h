// All quests of the game.
#pragma once

#include "engine/Containers.h"

struct QuestTargetInfo {
    int iQuest_Goal_Type = 0;
};

class _TextData_QuestInfo_New {
public:
    int iQuest_Index = 0, iQuest_Type = 0;
    int iQuest_Tutorial = 0; // 1: belongs to the tutorial
    std::string strQuest_Name;
    List<QuestTargetInfo> List_QuestTarget;
};

class TextData_QuestInfo {
public:
    Dictionary<int, _TextData_QuestInfo_New*> m_dicTextData_QuestInfo_New;
    std::string GetQuestTypeName(int iQuest_Type);
    int iMaxQuestIndex = 0;
    int iTutorialClear = 0; // the main quest at which the tutorial is over
};
