// A window that only asks or tells something. It opens with a softer sound than others of its size.
#pragma once

#include "ui/framework/UICon.h"

class DialogWindow : public UICon {
public:
    void OpenSound() override;
};
