// What the server says for the player after a fight: to whom he has killed, to who killed him, and in mockery. A field
// that stays empty keeps what was said before.
#pragma once

#include "ui/framework/UICon.h"

class InputField;
class Toggle;

class PVPBookCon_Message : public UICon {
public:
    void Open() override;
    void ClickConfirm();
    void SetMsg(uint32_t onOff, const std::string& win, const std::string& lose, const std::string& monkey);

    bool Says(uint32_t outcome) const; // as the server knows it; FightWords names both

    Ref<InputField> InputBg_W, InputBg_L, InputBg_M;
    Ref<Toggle> toggle_Check; // whether anything is said

private:
    uint32_t switches = 0;
};
