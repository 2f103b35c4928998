// The button that changes between Korean and Japanese.
#pragma once

#include "engine/Component.h"

class Text;

class LocManager : public Component {
public:
    Ref<Text> Text_Loc;

    void SetLocBtn();
    void ClickLoc();

    LocManager() : Component(Steps::None) {}

protected:
    void Started() override; // hidden while there are texts in one language only
};
