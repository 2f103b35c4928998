// The root of the older windows of the game.
#pragma once

#include "engine/Component.h"

class MainUIContainer;
class SimpleAlarmManager;

class PlayUIManager : public Component {
public:
    Ref<MainUIContainer> MainUIContainer_;
    Ref<SimpleAlarmManager> SimpleAlarmManager_;
};
