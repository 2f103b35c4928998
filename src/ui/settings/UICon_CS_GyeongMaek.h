// Meridians that the customer service gives back for a coupon. The player chooses one that isn't complete, and all its
// points open.
#pragma once

#include "ui/framework/UICon.h"

class Image;
class Text;

class ListItem_CSItem_GyeongMaek : public Component {
public:
    void Setting(const std::string& strName, int _i32MainIndex, int _i32SubTabIndex);
    void ClickItem();

    Ref<Text> _Text_Name;
    Ref<SceneObject> _Selected;
    int _i32MainTab = 0, _i32SubTab = 0;

    ListItem_CSItem_GyeongMaek() : Component(Steps::None) {}
};

class UICon_CS_GyeongMaek : public UICon {
public:
    void Open() override;
    void ClickListItem(const Ref<ListItem_CSItem_GyeongMaek>& listItem);
    using UICon::ClickListItem;
    void ClickRestore();
    static std::string SetSubTab(int type, int subtype); // the name of a meridian; empty if there is none

    List<Ref<ListItem_CSItem_GyeongMaek>> _List_CS_GyeongMaek;
    Ref<Image> _Button_Restore; // greyed out while no meridian is chosen; a press then tells so
    Ref<SceneObject> _Obj_NoneList_;

private:
    void ShowLost();
    void Restore(int group, int subGroup);

    Ref<ListItem_CSItem_GyeongMaek> _Select_Item;
};
