// A row of the buff window: a buff that runs out, a skill, or what a part of the game gives for good.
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
    void SetSkillListItem(int skill, const std::string& strIcon, const std::string& strName); // a held one
    void SetContentListItem(enum_AddEffectType content, const std::string& strIcon, const std::string& strName);
    void ClickListItem();
    void ExplainIn(BuffDetailUIContainer& details) const;
    void SetTime_Interface(); // while it is shown

    Ref<Image> Image_Icon;
    Ref<Text> Text_Name, Text_Buff, Text_Time;
    enum Kind { Record, Skill, Content };
    Kind Type = Record;
    int Index = 0; // of a skill it is the skill's, of content its enum_AddEffectType

    ListItem_Buff() : Component(Steps::None) {}

    // What is left of a record's time, in words; those that the system puts on have no end.
    static std::string TimeOf(IBuff_Base& record);
    static std::string InOneLine(const std::string& effects); // the first of many; the details have them all

private:
    void ShowLasting(Kind type, int index, const std::string& name, const std::string& effects);

    std::shared_ptr<IBuff_Base> shown;
};
