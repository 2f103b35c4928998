// Meridians that the customer service gives back for a coupon. The player chooses one that isn't complete, and all its
// points open.
#pragma once

#include "ui/framework/UICon.h"

class Image;
class Text;

class ListItem_CSItem_GyeongMaek : public Component {
public:
    void Setting(const std::string& strName, int _i32MainIndex, int _i32SubTabIndex); // shows this meridian
    void ClickItem();

    Ref<Text> _Text_Name, Text_Open, Text_Gain; // Text_Gain: what the points that are still closed would bring
    Ref<SceneObject> _Selected;
    int _i32MainTab = 0, _i32SubTab = 0; // the meridian's group, and its place there, as in the window of meridians

    ListItem_CSItem_GyeongMaek() : Component(Steps::None) {}
};

class UICon_CS_GyeongMaek : public UICon {
public:
    void Open() override;
    void ClickListItem(const Ref<ListItem_CSItem_GyeongMaek>& listItem);
    using UICon::ClickListItem;
    void ClickRestore(); // asks whether to open the chosen meridian
    // The name of a meridian; empty if there is none. type, subtype: its group, and its place there.
    static std::string SetSubTab(int type, int subtype);

    List<Ref<ListItem_CSItem_GyeongMaek>> _List_CS_GyeongMaek;
    Ref<Image> _Button_Restore; // greyed out while no meridian is chosen; a press then tells so
    Ref<SceneObject> _Obj_NoneList_;
    Ref<Text> Text_Price; // also says how many coupons the player has

private:
    void ShowLost(); // lists those that aren't complete
    void Restore(int group, int subGroup);

    Ref<ListItem_CSItem_GyeongMaek> _Select_Item;
};
