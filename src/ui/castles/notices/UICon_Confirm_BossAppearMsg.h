// A notice of a boss or of a round across the screen.
#pragma once

#include "ui/castles/notices/NoticeBanner.h"

class UICon_Confirm_BossAppearMsg : public NoticeBanner {
public:
    // What bError marks is, against its name, good news, which can follow itself at once.
    void Set(const std::string& strMsg, bool bError, CastleMsg_EffType _Type, CastleMsg_ImgType _MsgType);
};
