// A notice of a siege across the screen. Its source is NoticeBanner.cpp.
#pragma once

#include "ui/castles/notices/NoticeBanner.h"

class UICon_Confirm_CastleMsg : public NoticeBanner {
public:
    // Good news may follow itself at once.
    void Set(const std::string& strMsg, bool isGood, CastleMsg_EffType _Type, CastleMsg_ImgType _MsgType);
};
