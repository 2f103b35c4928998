// Whether somebody may take a quest. The client tells him what is missing, and the server refuses.
#pragma once

#include "protocol/Stated.h"
#include "protocol/enums/Quests.h"

// One condition of the table, and what it depends on. _CheckQuestCondition_New in
// tables/quests/TextData_QuestInfo_Progress.cpp fills it in for the client, ReasonAgainst in server/quests/Quests.cpp
// for the server; everything else asks these two. What the player is told of it: TextData_QuestInfo::TextOfCondition.
struct QuestCondition {
    QuestOfferConditionType Type{};
    int Value = 0;            // the level, the grade, the item or the quest that is asked for
    Stated<int> Level, Grade; // those of the player; Grade is a PCGrade_2914K
    Stated<bool> HasIt;       // he has that item in his bag, or has done that quest
};

constexpr bool IsConditionMet(const QuestCondition& condition) {
    switch (condition.Type) {
    case QuestOfferConditionType::None: return true;
    case QuestOfferConditionType::PrecedingQuest:
    case QuestOfferConditionType::ContainItem:
    case QuestOfferConditionType::UseItem: return condition.HasIt;
    case QuestOfferConditionType::LimitLevel: return condition.Level >= condition.Value;
    case QuestOfferConditionType::PCGrade: return condition.Grade >= condition.Value;
    }
    return false;
}
