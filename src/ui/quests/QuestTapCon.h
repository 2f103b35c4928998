// The quest tracker of the main screen.
#pragma once

#include "engine/Component.h"

class QuestTapCon : public Component {
public:
    void CheckSpecialQuest();
    void Update_QuestCon();                                                      // draws itself anew
    void Click_QuestPartyCon(int tab, bool byPlayer = false, bool fold = false); // 0 quests, 1 the party
    void MainQuestComplete();
    void QuestComplete(int QuestIndex);
    void ClickMainQuest(bool byPlayer);
    void MainQuestAutoStart();               // offers the current main quest by itself
    void MainQuestCompleteNextAct();         // goes on after the talk that completes one
    void Delete_ReserchCon(uint32_t unique); // takes a target out of the search list
    void Update_Reserch_Distance();
    void Reserch_AttackerCheck();
    void Reserch_TargetCheck(); // marks the target of the player in the search list

    int i32LastSelectTab = 0;    // 3 to 5 belong to a siege
    bool _bbMapLoadWait = false; // the next entering of a map goes on with the quest
};
