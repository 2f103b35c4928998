// A row of the older settings windows, with a button for each value of an option. Some rows also have a slider for a
// threshold. The layout says which option the row is for.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/EnumMember.h"
#include "protocol/EnumNames.h"
#include "protocol/enums/Settings.h"
#include "ui/older/settings/OlderSettings.h"

class Image;
class Slider;
class Text;

// The options stand in two lists, for each of which the row has a field.
enum class OptionList : int32_t { OptionType2 = 1, OptionType1 = 2 };
EnumMembers MembersOf(OptionList);

class ListItem_Setting : public Component {
public:
    void SetOption();             // shows the option's value
    void SetSliderPer();          // shows the threshold
    void SliderUpdate();          // the player has moved the slider
    void ClickOption(int option); // option: the value to choose, which is the number of its button

    List<Ref<Image>> Button_Type1_Option;
    OptionList OptionType = OptionList::OptionType1; // which of the next two fields says the row's option
    QuickSetting_Option OptionType1{};
    QuickSetting_Option2 OptionType2{};
    QuickSetting_Recovery Recovery{}; // the threshold that the slider sets
    Ref<Text> Text_Per;
    Ref<::Slider> Slider;
    Ref<SceneObject> Image_InActive;
    uint32_t option = 0, uPer = 0; // the shown value, and the threshold that the player has set, in percent

    ListItem_Setting() : Component(Steps::None) {}

protected:
    void Enabled() override;

private:
    OlderSettings::AnyOption Option() const;
    bool Is(OlderSettings::AnyOption which) const { return Option() == which; }
};
