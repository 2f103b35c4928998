// A row of the buff window: a buff that runs out, a skill, or a kind of lasting effects.
#pragma once

#include "engine/Component.h"

class IBuff_Base;
class Image;
class Text;

class ListItem_Buff : public Component {
public:
    enum : int { Record = 0, Skill = 1, Content = 2 }; // kinds of rows

    void SetListItem(const std::shared_ptr<IBuff_Base>& record);
    void SetContentListItem(int iType, int iContentIndex, const std::string& strIcon, const std::string& strName);
    void ClickListItem();
    void SetTime_Interface(); // while it is shown

    Ref<Image> Image_Icon;
    Ref<Text> Text_Name, Text_Buff, Text_Time;
    int Type = Record;
    int Index = 0; // of the skill, or an enum_AddEffectType

    ListItem_Buff() : Component(Steps::None) {}

    // What is left of a record's time, in words; those that the system puts on have no end.
    static std::string TimeOf(IBuff_Base& record);
    static std::string InOneLine(const std::string& effects); // the first of many; the details have them all

private:
    std::shared_ptr<IBuff_Base> shown;
};
