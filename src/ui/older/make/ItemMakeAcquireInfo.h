// The older window that tells where an item comes from, or what joining guardians or eight stones of a grade can bring.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/framework/Delegates.h"

class EightStoneIcon;
class ItemIcon;
class RectTransform;
class SuhoIcon;
class Text;
class _TextData_ItemInfo_New;

// One way to get an item.
class ListItem_Acquire : public Component {
public:
    Ref<Text> Text_Target, Text_Where;

    ListItem_Acquire() : Component(Steps::None) {}
};
// An eight stone, or a guardian, that joining can bring.
class ListItem_ESAcquire : public Component {
public:
    Ref<::EightStoneIcon> EightStoneIcon;
    Ref<Text> Text_Name;

    ListItem_ESAcquire() : Component(Steps::None) {}
};
class ListItem_SinSuAcquire : public Component {
public:
    Ref<SuhoIcon> SinSuIcon;
    Ref<Text> Text_Name;

    ListItem_SinSuAcquire() : Component(Steps::None) {}
};

class ItemMakeAcquireInfo : public Component {
public:
    static bool IsKnown(const _TextData_ItemInfo_New& item); // whether it is known where the item comes from
    // The caller shows the window, and one of these functions fills it. Open closes it again if it isn't known where
    // the item comes from.
    void Open(int idx, const std::string& title = UsualWords);
    void SinSuAcquireOpen(int grade);      // what joining guardians of that grade can bring
    void EightStoneAcquireOpen(int grade); // the same for eight stones
    void Close();

    Ref<RectTransform> WindowCon;
    Ref<Text> Text_Title;
    Ref<Text> Text_Chance;                                                  // how likely the next grade is
    Ref<SceneObject> ItemAcquireCon, EightStoneAcquireCon, SinSuAcquireCon; // one is shown at a time
    Ref<::ItemIcon> ItemIcon;
    Ref<Text> Text_Name, Text_OtherExplain;
    List<Ref<::ListItem_Acquire>> ListItem_Acquire;
    List<Ref<::ListItem_ESAcquire>> ListItem_ESAcquire;
    List<Ref<::ListItem_SinSuAcquire>> ListItem_SinSuAcquire;

    ItemMakeAcquireInfo() : Component(Steps::None) {}

private:
    void ShowOnly(const Ref<SceneObject>& block, const std::string& title);
    void ShowChance(const char* key, int rising); // rising: the chance of the next grade, in percent
};
