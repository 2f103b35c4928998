// The button that changes the language. The device keeps the choice. After a change the sign-in begins
// again, so that all texts are in the new language.
#pragma once

#include "engine/Component.h"

class Text;
enum class enum_Translate_Format : int32_t;

class LocManager : public Component {
public:
    Ref<Text> Text_Loc;

    void SetLocBtn(); // writes the button's text
    void ClickLoc();  // changes the language
    // The text of a key that is given as a member of that enum; its header tells how.
    static std::string GetTransltaionString(enum_Translate_Format format);

    LocManager() : Component(Steps::None) {}

protected:
    void Started() override; // hides the button if there are texts in one language only
};
