// What the server says in the player's name after a fight: after a kill, after a death, and in mockery. A field that
// stays empty keeps its previous words.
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

    bool Says(FightEnd end) const;             // whether anything is said, as last saved
    std::string SaidAfter(FightEnd end) const; // the saved words, even while their switch is off
    std::string Mockery() const;

    Ref<InputField> InputBg_W, InputBg_L, InputBg_M;
    Ref<Toggle> toggle_Check;                            // whether anything is said
    Ref<SceneObject> Image_InActive_W, Image_InActive_L; // covers the words that are switched off
    Ref<Image> Button_OnOff_W, Button_OnOff_L;
    Ref<Text> Text_OnOff_W, Text_OnOff_L;

private:
    void ShowSwitches(); // shows what is saved
    void SetState(FightEnd end, bool on);
    struct Switch {
        Ref<SceneObject> Cover;
        Ref<Image> Button;
        Ref<Text> Label;
    };
    Switch SwitchOf(FightEnd end) const;

    uint32_t switches = 0;      // as last saved, a number of FightWords
    std::array<bool, 2> isOn{}; // by FightEnd: as the player has set them in the window
};
