// Who may join the clan, and how it introduces itself. The way out of the clan is here, too.
#pragma once

#include "ui/framework/UICon.h"

class Control_Management : public UICon {
public:
    void MethodResult(); // the settings are changed
    void MunpaIntroModifyResult();
};
