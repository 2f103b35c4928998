// The windows of the own clones.
#pragma once

#include "ui/framework/UICon.h"

class Control_Clone_Info : public UICon {
public:
    void CloneHPMPUpdata();
};

class UICon_Clone : public UICon {
public:
    Ref<Control_Clone_Info> _Control_Clone_Info;
};

// The small one beside the field.
class UICon_QuickClone : public UICon {
public:
    void QuickAllHPUpdate();
};
