// The guides: missions for new players, for returning ones, and for all (GuideKind).
#pragma once

#include "engine/Containers.h"

class _TextData_GuideQuest {
public:
    int iGuideQuestIndex = 0; // the kind plus 1, as rows count from 1: guides are found by it
    std::string strGuideQuestGuideName;
    int iGuideQuestGuideType = 0;   // the kind of player, a GuideKind
    int iGuideQuestGuideTarget = 0; // a column that nothing uses
    // Unix time, but in Korean local time; the guide runs until just before the end
    int iGuideQuestStartTime = 0, iGuideQuestEndTime = 0;
};

class TextData_GuideQuest {
public:
    using Row = _TextData_GuideQuest;

    bool ReadTextData(std::string_view text);
    const Row* GetTextDataGuideQuest_GuideType_Data(int iGuideType) const; // null if this kind of player has no guide

    Dictionary<int, Row*> m_dicTextData_GuideQuest;              // by index; refuses a second row with the same one
    Dictionary<int, List<Row*>> m_dicTextData_GuideQuestMapping; // by index, too; a kind of player is looked up here
};
