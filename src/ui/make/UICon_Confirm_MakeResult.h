// What has been made.
#pragma once

#include "ui/framework/UICon.h"

class UICon_Confirm_MakeResult : public UICon {
public:
    void Result(int makeindex, int successcnt, int failcnt, int perpectCount, int makecnt);
};
