// A message across the screen about a siege. Its source is NoticeBanner.cpp.
#pragma once

#include "ui/castles/notices/NoticeBanner.h"

class UICon_Confirm_CastleMsg : public NoticeBanner {
public:
    // canRepeatAtOnce: the same text can be shown twice in a row without a pause. Such messages are green and the
    // others red, unless they tell a result, which has its own colour.
    void Set(const std::string& strMsg, bool canRepeatAtOnce, CastleMsg_EffType _Type, CastleMsg_ImgType _MsgType);
};
