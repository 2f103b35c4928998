// What belongs to growing on the main screen: the button for awakenings, the time that is left in a training centre,
// and the message about points that can be spent.
#pragma once

#include "engine/Component.h"

class BSUI_TrainingInfo;
class BaseScreenCon_Awake;
class CelebrationResult;

class BaseScreenGrowth : public Component {
public:
    void ClickAwakenings(); // opens the panel of awakenings, or closes it
    void ClickTree();       // opens the window in which awakenings are gained

    Ref<BaseScreenCon_Awake> Awakenings;
    Ref<BSUI_TrainingInfo> Training;
    Ref<CelebrationResult> Celebration;

    BaseScreenGrowth() : Component(Steps::None) {}
};
