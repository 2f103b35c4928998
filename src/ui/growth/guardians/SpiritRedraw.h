// Guardians and transforms that were drawn and can be drawn again before the player accepts them.
#pragma once

#include "ui/framework/UICon.h"

class Control_SuhoRedraw : public UICon {
public:
    void OpenSound() override {}
};
class Control_TransformRedraw : public UICon {
public:
    void OpenSound() override {}
};
