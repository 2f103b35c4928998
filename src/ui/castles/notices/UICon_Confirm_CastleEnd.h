// How a siege ended. It closes by itself, and only so.
#pragma once

#include "ui/framework/UICon.h"

class Text;

class UICon_Confirm_CastleEnd : public UICon {
public:
    void Set(int iType, const std::string& strMsg); // 0 won, 1 lost, 2 undecided
    void Close() override {}
    void AutoCastleEnd();

    Ref<Text> Text_CastleEndMsg;
    Ref<SceneObject> WinEffect, LoseEffect, DrawEffect;
};
