// A row of the older settings windows: a button for each value of an option, some with a slider for their threshold.
// Which option it is, the layout says.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/EnumNames.h"
#include "protocol/enums/Settings.h"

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
    enum { Second = 1, First = 2 }; // the list that its option is from
    int OptionType = 0;
    QuickSetting_Option OptionType1{};  // counts for First
    QuickSetting_Option2 OptionType2{}; // for Second
    QuickSetting_Recovery Recovery{};   // whose threshold the slider sets
    Ref<Text> Text_Per;
    Ref<::Slider> Slider;
    Ref<SceneObject> Image_InActive;
    uint32_t option = 0, uPer = 0; // shown now

    ListItem_Setting() : Component(Steps::None) {}

protected:
    void Enabled() override;

private:
    bool Is(QuickSetting_Option which) const { return OptionType == First && OptionType1 == which; }
    bool Is(QuickSetting_Option2 which) const { return OptionType == Second && OptionType2 == which; }
};
