// A notice of a stage across the screen.
#pragma once

#include "ui/castles/NoticeBanner.h"

class UICon_Confirm_RoundMsg : public NoticeBanner {
public:
    void Set(const std::string& strMsg);
};
