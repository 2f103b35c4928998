// A notice of a boss or of a round across the screen. Its source is NoticeBanner.cpp.
#pragma once

#include "ui/castles/notices/NoticeBanner.h"

class UICon_Confirm_BossAppearMsg : public NoticeBanner {
public:
    void Set(const std::string& strMsg, CastleMsg_EffType _Type);
};
