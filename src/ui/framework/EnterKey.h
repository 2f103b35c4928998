// Enter agrees to what lies on top: it presses the golden button at the foot of the notice, question or form, and
// closes what is only read. Where two stand beside each other, the player has to choose.
#pragma once

#include "engine/Component.h"

class UICon;

class EnterKey : public Component {
public:
    static bool HasAgreed(); // in this frame, so that the key means nothing else

protected:
    void Step() override;

private:
    bool WasPressed(const Ref<UICon>& front) const;

    Ref<UICon> lastFront;
    float cameAt = 0;
};
