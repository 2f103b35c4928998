// The base class of the settings' panels. Their rows have one button for each value of a setting; the button of the
// present value is lit.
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

    static void Light(const Buttons& buttons, uint32_t chosen); // no button is lit if none has this value
    // Most rows of two buttons begin with "off", so that a button's place is the setting's value. These are the places
    // in rows that begin with "on".
    enum OnOffButton { OnButton, OffButton };

    // Settings in percent have a slider and its value beside it. ShowPercent shows the stored value, TakePercent stores
    // that of the slider.
    static void ShowPercent(const Ref<Slider>& slider, const Ref<Text>& label, const SettingField& setting);
    static uint32_t TakePercent(const Ref<Slider>& slider, const Ref<Text>& label, const SettingField& setting);

    // "5분": when battery saving starts, for a value of Convenience_AutoSavingMode from 1 on. The second writes it on
    // the buttons behind "off".
    static std::string UntilSaving(uint32_t value);
    static void NameTimesUntilSaving(const Buttons& buttons);

protected:
    SettingPanel() : Component(Steps::None) {}

    // Writes on a button what its value means, for values that code or a table says.
    static void Name(const Ref<Image>& button, const std::string& text);
    static uint32_t Show(const Buttons& buttons, const SettingField& setting); // returns the value, too
    // Stores the value of the button that was pressed.
    static void Choose(const Buttons& buttons, const SettingField& setting, int value);
    // darkens the slider, which has no effect while the setting is off
    static void Dim(const Ref<Slider>& slider, bool isOff);
};
