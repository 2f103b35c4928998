// Shows how a siege ended. The player can't close it; it closes automatically.
#pragma once

#include "ui/framework/UICon.h"

class Text;
enum class CastleMsg_EffType : int32_t;

class UICon_Confirm_CastleEnd : public UICon {
public:
    void Set(CastleMsg_EffType end, const std::string& strMsg);
    void Close() override {}
    void AutoCastleEnd();

    Ref<Text> Text_CastleEndMsg;
    Ref<SceneObject> WinEffect, LoseEffect, DrawEffect;
};
