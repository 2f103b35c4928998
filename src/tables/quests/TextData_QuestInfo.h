// All quests of the game.
#pragma once

#include "engine/Containers.h"

struct QuestTargetInfo {
    int iQuest_Goal_Type = 0;
};

class _TextData_QuestInfo_New {
public:
    List<QuestTargetInfo> List_QuestTarget;
};

class TextData_QuestInfo {
public:
    Dictionary<int, _TextData_QuestInfo_New*> m_dicTextData_QuestInfo_New;
};
