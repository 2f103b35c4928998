// Makes items.
#pragma once

#include "ui/framework/UICon.h"

class UICon_Make : public UICon {
public:
    void ItemMakeResultProcess(int index, int success, int fail, int perfect, int total);
};
