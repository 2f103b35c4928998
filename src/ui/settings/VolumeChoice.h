// A row of the settings for one kind of sounds: whether they are heard, and how loud. The layout repeats it for each
// row in SoundChannels.cpp.
#pragma once

#include "ui/settings/SettingPanel.h"

class VolumeChoice : public SettingPanel {
public:
    void ClickChoice(int value);
    void TakeVolume(); // the player has let go of the slider

    std::string Sounds; // the kind, by its name there
    Buttons Choices;
    Ref<Slider> Volume;
    Ref<Text> Percent;

protected:
    void Enabled() override;

private:
    void ShowChoice();
};
