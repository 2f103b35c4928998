// The steps that lead a new player through one quest.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

struct TutorialInfo {
    bool bUseQuestAccept = false; // takes place in the dialog that offers the quest
    bool SliderBool = false;      // waits until a slider of the settings is let go
};

class Tutorial_Control : public Component {
public:
    void ExceptionTutorialCheck(); // looks for the NPC of the present step

    int QuestIndex = 0;
    List<TutorialInfo> tutorialInfo;
};
