// The button that changes between Korean and Japanese, and the terms that the older windows name by an enumeration.
#pragma once

#include "engine/Component.h"
#include "game/Enums.h"

class Text;

class LocManager : public Component {
public:
    Ref<Text> Text_Loc;

    void SetLocBtn();
    void ClickLoc();
    static std::string GetTransltaionString(enum_Translate_Format term);

    LocManager() : Component(Steps::None) {}

protected:
    void Started() override; // hidden while there are texts in one language only
};
