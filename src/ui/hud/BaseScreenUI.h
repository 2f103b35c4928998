// The main screen of the game.
#pragma once

#include "engine/Component.h"

class QuickSlotUIContainer;
enum class Siege_State : int32_t;

class BaseScreenUI : public Component {
public:
    void ClickAutoQuest();
    void StopAutoQuest();

    Siege_State Base_SiegeState{};
    Ref<QuickSlotUIContainer> QuickSlotUIContainer_;
};
