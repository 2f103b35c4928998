// A message across the screen about a stage of a fight: white text without a picture and a sound. Nothing opens it so
// far, since DungeonDialogs::Confirm_RoundMsg shows stages as messages about a boss. Its source is NoticeBanner.cpp.
#pragma once

#include "ui/castles/notices/NoticeBanner.h"

class UICon_Confirm_RoundMsg : public NoticeBanner {
public:
    void Set(const std::string& strMsg);
};
