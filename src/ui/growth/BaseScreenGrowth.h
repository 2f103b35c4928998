// What growth puts on the main screen: the way to the awakenings, the time that is left in a training centre, and a
// word about points to spend.
#pragma once

#include "engine/Component.h"

class BSUI_TrainingInfo;
class BaseScreenCon_Awake;
class CelebrationResult;

class BaseScreenGrowth : public Component {
public:
    void ClickAwakenings(); // opens their panel or closes it
    void ClickTree();       // the window in which they are gained

    Ref<BaseScreenCon_Awake> Awakenings;
    Ref<BSUI_TrainingInfo> Training;
    Ref<CelebrationResult> Celebration;

    BaseScreenGrowth() : Component(Steps::None) {}
};
