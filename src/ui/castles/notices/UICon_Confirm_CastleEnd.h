// Shows how a siege ended. The player can't close it; it closes automatically.
#pragma once

#include "ui/framework/UICon.h"

class Text;

class UICon_Confirm_CastleEnd : public UICon {
public:
    enum End { Won, Lost, Undecided };
    void Set(int iType, const std::string& strMsg); // iType: a value of End
    void Close() override {}
    void AutoCastleEnd();

    Ref<Text> Text_CastleEndMsg;
    Ref<SceneObject> WinEffect, LoseEffect, DrawEffect;
};
