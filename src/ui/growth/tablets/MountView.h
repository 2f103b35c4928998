// Shows a mount in a window, with the flag that it carries.
#pragma once

#include "ui/growth/ModelView.h"

class MountView : public ModelView {
public:
    void SetShown(bool on) override;
    Ref<ModelSocket> FlagModelSocket;

    void Draw(Painter& painter, Vector2 size) override;

    explicit MountView(Steps steps = Steps::EveryFrame) : ModelView(steps) {}
};
