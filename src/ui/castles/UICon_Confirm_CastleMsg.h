// A notice of a siege across the screen.
#pragma once

#include "ui/framework/UICon.h"

enum class CastleMsg_EffType : int32_t;
enum class CastleMsg_ImgType : int32_t;

class UICon_Confirm_CastleMsg : public UICon {
public:
    void Set(const std::string& strMsg, bool bError, CastleMsg_EffType _Type, CastleMsg_ImgType _MsgType);
};
