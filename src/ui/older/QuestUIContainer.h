// The older window of quests.
#pragma once

#include "engine/Component.h"

enum class QuestType : int32_t;

class QuestUIContainer : public Component {
public:
    void ClickMainTab(int tab);

    ::QuestType QuestType{}; // the tab that is shown
};
