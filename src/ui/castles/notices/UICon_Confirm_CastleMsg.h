// A message across the screen about a siege. Its source is NoticeBanner.cpp.
#pragma once

#include "ui/castles/notices/NoticeBanner.h"

class UICon_Confirm_CastleMsg : public NoticeBanner {
public:
    // The same good news can be shown twice in a row without a pause.
    void Set(const std::string& strMsg, bool isGood, CastleMsg_EffType _Type, CastleMsg_ImgType _MsgType);
};
