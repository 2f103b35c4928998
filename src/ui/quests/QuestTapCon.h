// The quest tracker of the main screen.
#pragma once

#include "engine/Component.h"

class QuestTapCon : public Component {
public:
    void MainQuestAutoStart(); // offers the current main quest by itself
};
