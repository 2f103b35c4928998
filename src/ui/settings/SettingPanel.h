// The base of the settings' panels. Their rows have one button for each value of a setting; that of the present value
// is lit.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "game/Settings.h"

class Image;
class Slider;
class Text;

class SettingPanel : public Component {
public:
    using Buttons = List<Ref<Image>>;

    static void Light(const Ref<Image>& button, bool on);
    static void Light(const Buttons& buttons, uint32_t chosen); // none, when no button has that value
    // The buttons of rows that begin with "on", while the settings have 1 for it.
    enum OnOffButton { OnButton, OffButton };

protected:
    SettingPanel() : Component(Steps::None) {}

    static uint32_t Show(const Buttons& buttons, const SettingField& setting); // tells the value, too
    // A button was pressed.
    static void Choose(const Buttons& buttons, const SettingField& setting, int value);
    static void Dim(const Ref<Slider>& slider, bool isOff); // its number counts for nothing while the setting is off
    // Settings in percent have a slider and the number beside it. The second takes over what the player has chosen.
    static void ShowPercent(const Ref<Slider>& slider, const Ref<Text>& label, const SettingField& setting);
    static uint32_t TakePercent(const Ref<Slider>& slider, const Ref<Text>& label, const SettingField& setting);
};
