// The player's quests and missions as the server sends them, and automatic play of the main quest.
#pragma once

#include "engine/Handlers.h"

#include <span>

class _TextData_QuestInfo_New;
struct SP_MyQuestInfo;

class QuestFlow {
public:
    void SetMyQuestInfo(const SP_MyQuestInfo& _Info); // replaces all quests that were known
    bool HasRoomForSideQuest() const;                 // whether the player can take one more
    // Whether he already has a side quest of the same group. He can have only one of each group.
    bool IsGroupTaken(const _TextData_QuestInfo_New& quest) const;
    // Notes that he has done a side quest. Those that he can take again are forgotten: they are offered as before.
    void NoteDone(const _TextData_QuestInfo_New& quest);
    static Handlers<> ClanMissionDone; // raised when the reward of a clan mission can be taken
    // Raised when a mission or an achievement has made progress, with its number. Refresh::Missions tells of all of
    // them.
    static Handlers<int> MissionGoesOn;
    // Called when a day, a week or a month is over (a value of SP_Quest_Init): its missions start again. A new day also
    // brings other missions of the clan (mqidx).
    void QuestInit(uint8_t type, std::span<const uint32_t> mqidx = {});
    void SetTutorial(); // the next lesson begins with its first step

    // --- The guide (QuestFlow_Guide.cpp)
    bool IsCheckGuideQuestRedDotActived() const; // whether any of its rewards can be taken
    bool CanClaimForPoints(int step) const;      // whether this one of those for points can be; they count from 0

    // --- Automatic play of the main quest
    bool CheckAutoQuest(int mainQuestIndex); // whether it's possible now; if not, the player is told why
    void StopAutoQuest();
};
