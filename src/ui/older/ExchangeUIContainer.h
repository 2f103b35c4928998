// The older trading house.
#pragma once

#include "engine/Component.h"

class ExchangeUIContainer : public Component {
public:
    void Close();
};
