// Shows how many frames the last second had, while the debug view is on.
#pragma once

#include "engine/Component.h"

class Text;

class FPSPrint : public Component {
public:
    Ref<Text> _FPSText;

protected:
    void Enabled() override;
    void Step() override;

private:
    float _PlayTime = 0;
    int _Frame = 0;
};
