// A row of the buff window: a buff that ends, a skill, or a lasting effect (AdditionalEffects.h).
#pragma once

#include "engine/Component.h"

class BuffDetailUIContainer;
class IBuff_Base;
class Image;
class Text;
enum class enum_AddEffectType : int32_t;

class ListItem_Buff : public Component {
public:
    void SetListItem(const std::shared_ptr<IBuff_Base>& record);
    // For a skill that the character has.
    void SetSkillListItem(int skill, const std::string& strName);
    void SetContentListItem(enum_AddEffectType content, const std::string& strIcon, const std::string& strName);
    void ClickListItem();
    void ExplainIn(BuffDetailUIContainer& details) const; // shows the details of what the row stands for
    void SetTime_Interface();                             // called again and again while the row is visible
    void SetTime(); // for rows that count down themselves: called every second, and hides the row at the end

    Ref<Image> Image_Icon;
    Ref<Text> Text_Name, Text_Buff, Text_Time;
    float fRemainT = 0; // seconds that SetTime counts down

    ListItem_Buff() : Component(Steps::None) {}

    // Keeps only the first effects if there are many; the details show all of them.
    static std::string InOneLine(const std::string& effects);

private:
    void ShowLasting(const std::string& name, const std::string& effects); // for what has no time
    void WriteEffects(const std::string& effects);                         // makes the row as high as their lines need

    std::shared_ptr<IBuff_Base> shown;                   // the buff whose time runs; null for what has no time
    std::function<void(BuffDetailUIContainer&)> explain; // null once the buff has ended
};
