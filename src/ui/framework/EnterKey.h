// Enter agrees: it presses the golden button of the notice, question or form that lies on top. Windows with several of
// them leave the choice to the player.
#pragma once

#include "engine/Component.h"

class UICon;

class EnterKey : public Component {
public:
    static bool HasAgreed(); // in this frame, so that the key means nothing else

protected:
    void Step() override;

private:
    Ref<UICon> lastOpened;
    float openedAt = 0;
};
