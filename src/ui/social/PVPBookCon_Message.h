// What the server says for the player after a fight: to whom he has killed, to who killed him, and in mockery. A field
// that stays empty keeps what was said before.
#pragma once

#include "ui/framework/UICon.h"

class Image;
class InputField;
class Text;
class Toggle;

class PVPBookCon_Message : public UICon {
public:
    void Open() override;
    enum FightEnd { AfterWin, AfterLoss };
    void ClickOnOff(FightEnd end);
    void ClickConfirm();
    void SetMsg(uint32_t onOff, const std::string& win, const std::string& lose, const std::string& monkey);

    bool Says(FightEnd end) const;             // as the server knows it
    std::string SaidAfter(FightEnd end) const; // also while its switch is off
    std::string Mockery() const;

    Ref<InputField> InputBg_W, InputBg_L, InputBg_M;
    Ref<Toggle> toggle_Check;                            // whether anything is said
    Ref<SceneObject> Image_InActive_W, Image_InActive_L; // lies over a text that is off
    Ref<Image> Button_OnOff_W, Button_OnOff_L;
    Ref<Text> Text_OnOff_W, Text_OnOff_L;

private:
    void ShowSwitches(); // as the server knows them
    void SetState(FightEnd end, bool on);
    struct Switch {
        Ref<SceneObject> Cover;
        Ref<Image> Button;
        Ref<Text> Label;
    };
    Switch SwitchOf(FightEnd end) const;

    uint32_t switches = 0;      // as the server knows them: FightWords
    std::array<bool, 2> isOn{}; // after each FightEnd, as they stand here
};
