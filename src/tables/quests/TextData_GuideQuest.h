// The guides for kinds of players (GuideKind).
#pragma once

#include "engine/Containers.h"

class _TextData_GuideQuest {
public:
    int iGuideQuestIndex = 0; // one more than the kind of player
    std::string strGuideQuestGuideName;
    int iGuideQuestGuideType = 0;                         // the kind of player, a GuideKind
    int iGuideQuestGuideTarget = 0;                       // stands in the table; nothing depends on it
    int iGuideQuestStartTime = 0, iGuideQuestEndTime = 0; // seconds since 1970 on Korean clocks; the end is excluded
};

class TextData_GuideQuest {
public:
    using Row = _TextData_GuideQuest;

    bool ReadTextData(std::string_view text);
    const Row* GetTextDataGuideQuest_GuideType_Data(int iGuideType) const; // null for a kind without a guide

    Dictionary<int, Row*> m_dicTextData_GuideQuest;              // by index
    Dictionary<int, List<Row*>> m_dicTextData_GuideQuestMapping; // by index too: where a kind looks for its own
};
