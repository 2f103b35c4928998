// What the server says in the player's name after a fight: after a kill, after a death, and in mockery. A field that
// stays empty keeps its previous words, which it shows in pale letters: those of FightRecords::Said or, as long as
// nothing was saved, those that the layout suggests.
#pragma once

#include "game/state/FightRecords.h"
#include "ui/framework/UICon.h"

class Image;
class InputField;
class Text;
class Toggle;

class PVPBookCon_Message : public UICon {
public:
    void Open() override;
    using FightEnd = FightRecords::FightEnd;
    void ClickOnOff(FightEnd end);
    void ClickConfirm();
    void ShowSaved(); // what is said has changed

    Ref<InputField> InputBg_W, InputBg_L, InputBg_M;
    Ref<Toggle> toggle_Check;                            // whether anything is said
    Ref<SceneObject> Image_InActive_W, Image_InActive_L; // covers the words that are switched off
    Ref<Image> Button_OnOff_W, Button_OnOff_L;
    Ref<Text> Text_OnOff_W, Text_OnOff_L;

private:
    void SetState(FightEnd end, bool on);
    struct Switch {
        Ref<SceneObject> Cover;
        Ref<Image> Button;
        Ref<Text> Label;
    };
    Switch SwitchOf(FightEnd end) const;

    std::array<bool, 2> isOn{}; // by FightEnd: as the player has set them in the window
};
