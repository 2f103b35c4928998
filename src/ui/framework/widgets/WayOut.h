// On buttons that lead out of a place. Several panels have one, and only the button with the highest rank is shown.
#pragma once

#include "engine/Component.h"

class CanvasGroup;

class WayOut : public Component {
public:
    // 0: beside the minimap, 1: quests with a time limit, 2: fields with a time or a boss, 3: dungeons and training
    // centres, 4: sieges
    int Rank = 0;

protected:
    void Created() override;
    void Enabled() override;
    void Disabled() override;

private:
    static void Choose();

    Ref<CanvasGroup> group;
};
