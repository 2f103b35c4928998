// A row of the older settings windows: a button for each value of an option, some with a slider for their threshold.
// Which option it is, the layout says.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/EnumNames.h"
#include "protocol/enums/Settings.h"
#include "ui/older/settings/OlderSettings.h"

class Image;
class Slider;
class Text;

class ListItem_Setting : public Component {
public:
    void SetOption();
    void SetSliderPer(uint32_t per);
    void SliderUpdate();
    void ClickOption(int option);

    List<Ref<Image>> Button_Type1_Option;
    // There are two lists of options. The first field says, by a number that layouts write, in which of the others the
    // row's option stands.
    enum { SecondList = 1, FirstList = 2 };
    int OptionType = 0;
    QuickSetting_Option OptionType1{};
    QuickSetting_Option2 OptionType2{};
    QuickSetting_Recovery Recovery{}; // whose threshold the slider sets
    Ref<Text> Text_Per;
    Ref<::Slider> Slider;
    Ref<SceneObject> Image_InActive;
    uint32_t option = 0, uPer = 0; // shown now

    ListItem_Setting() : Component(Steps::None) {}

protected:
    void Enabled() override;

private:
    OlderSettings::AnyOption Option() const;
    bool Is(OlderSettings::AnyOption which) const { return Option() == which; }
};
