// What the player's quests and missions are, and which of them can be played by itself.
#pragma once

#include "engine/Handlers.h"

#include <span>

struct SP_MyQuestInfo;

class QuestFlow {
public:
    void SetMyQuestInfo(const SP_MyQuestInfo& _Info); // takes the place of all that was known
    static Handlers<> ClanMissionDone;                // its reward waits
    // A day, a week or a month of SP_Quest_Init is over: its missions begin anew. A day also brings other ones of the
    // clan.
    void QuestInit(uint8_t type, std::span<const uint32_t> mqidx = {});
    void SetTutorial();                          // its next lesson begins with the first step
    bool IsCheckGuideQuestRedDotActived() const; // the guide has something to take (QuestFlow_Guide.cpp)

    // --- The main quest can be played by itself
    bool CheckAutoQuest(int mainQuestIndex); // it can now; else the player hears why not
    void StopAutoQuest();
};
