// The button that changes between Korean and Japanese. The choice is kept; the sign-in starts anew with it, so that all
// that is read follows.
#pragma once

#include "engine/Component.h"

class Text;
enum class enum_Translate_Format : int32_t;

class LocManager : public Component {
public:
    Ref<Text> Text_Loc;

    void SetLocBtn();
    void ClickLoc();
    static std::string GetTransltaionString(enum_Translate_Format format);

    LocManager() : Component(Steps::None) {}

protected:
    void Started() override; // hidden while there are texts in one language only
};
