// The older window of dungeons.
#pragma once

#include "engine/Component.h"
#include "protocol/Forward.h"

class TrainingCaveCon : public Component {
public:
    void SetTrainingInfo(const SP_SURYUN_INFO& info);
};

class DungeonUIContainer : public Component {
public:
    Ref<TrainingCaveCon> traningCaveCon;
};
