// A message that hides itself after a while.
#pragma once

#include "engine/Component.h"

class Text;

class WaitAndFadeOut : public Component {
public:
    Ref<::Text> Text, _Text_TMP; // both can be null; nothing of ours fills the second one

    // Writes the text, and hides it after fTime seconds; a new text starts the time again. The object has to be shown
    // already: while it can't be seen, it stays hidden.
    void Set(float fTime, const std::string& strText);

    WaitAndFadeOut() : Component(Steps::None) {}

protected:
    void Disabled() override;

private:
    void SetTexts(const std::string& text);
    Routine Wait(float seconds);
    RunningRoutine alphaCoroutine;
};
