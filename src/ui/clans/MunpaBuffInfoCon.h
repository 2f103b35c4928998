// The buffs of the clan, in its window.
#pragma once

#include "engine/Component.h"

class MunpaBuffInfoCon : public Component {
public:
    void Open();
    void Close();
};
