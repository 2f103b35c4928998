// A message across the screen about a siege. Its source is NoticeBanner.cpp.
#pragma once

#include "ui/castles/notices/NoticeBanner.h"

class UICon_Confirm_CastleMsg : public NoticeBanner {
public:
    void Set(const std::string& strMsg, MessageTone tone, bool canRepeatAtOnce, CastleMsg_EffType _Type,
             CastleMsg_ImgType _MsgType); // as in Tell
};
