// A message across the screen about a boss, or about a round of a fight. Its source is NoticeBanner.cpp.
#pragma once

#include "ui/castles/notices/NoticeBanner.h"

class UICon_Confirm_BossAppearMsg : public NoticeBanner {
public:
    void Set(const std::string& strMsg, CastleMsg_EffType _Type);
};
