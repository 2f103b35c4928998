// The older window of dungeons, which has the training cave. Other dungeons have the newer window.
#pragma once

#include "engine/Component.h"
#include "ui/older/dungeons/TrainingCave.h"

class DungeonUIContainer : public Component {
public:
    void Open();
    void Close();

    Ref<SceneObject> TitleContainer; // has the bar with the money while the window is open
    Ref<TrainingCaveCon> traningCaveCon;

    DungeonUIContainer() : Component(Steps::None) {}

protected:
    void Disabled() override;
};
