// Hides its object unless the define table has the key strDefine.
#pragma once

#include "engine/Component.h"

class DefineCheck : public Component {
public:
    std::string strDefine;

protected:
    void Started() override;
};
