// A notice of a boss or of a round across the screen.
#pragma once

#include "ui/castles/notices/NoticeBanner.h"

class UICon_Confirm_BossAppearMsg : public NoticeBanner {
public:
    // Good news may follow itself at once.
    void Set(const std::string& strMsg, bool isGood, CastleMsg_EffType _Type, CastleMsg_ImgType _MsgType);
};
