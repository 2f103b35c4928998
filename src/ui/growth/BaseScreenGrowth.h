// What growth puts on the main screen: the way to the awakenings, and the time that is left in a training centre.
#pragma once

#include "engine/Component.h"

class BSUI_TrainingInfo;
class BaseScreenCon_Awake;

class BaseScreenGrowth : public Component {
public:
    void ClickAwakenings(); // opens their panel or closes it
    void ClickTree();       // the window in which they are gained

    Ref<BaseScreenCon_Awake> Awakenings;
    Ref<BSUI_TrainingInfo> Training;

    BaseScreenGrowth() : Component(Steps::None) {}
};
