// What members do for the clan every day, and what its level gives them.
#pragma once

#include "ui/framework/UICon.h"

class Control_Donation : public UICon {
public:
    using UICon::Open;
    void Open(int remainCnt);
    void SetRemain(int i32Remain);

    int i32RemainCnt = 0; // donations that are left today
};

class Control_Attendance : public UICon {
public:
    using UICon::Open;
    void Open(int iYesterdayAttCnt); // the reward depends on it
};

class Control_Boon : public UICon {};
