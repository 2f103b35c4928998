// The equipment half of the inventory, as an earlier layout of that window has it: the figure, the presets and two
// pages of places.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"
#include "ui/items/EquipParts.h"

class Image;
class Text;

class InvenCon_Equip : public Component {
public:
    void Init();
    void TestInit() { Init(); }
    void Open();
    void Close();
    void UpdateInfo();
    void Click_InfoType(int Input); // 1 equipment, 2 accessories
    void ClickListItem_Equip(const Ref<ListItem_Item_S>& listItem);
    void ClickPreSet(int iset); // asks the server
    void SettingChngDirect();   // without asking
    void SetEquipPreSetImage(bool IsInit);
    void SetSipne();
    void SetRect(const Ref<RectTransform>& CopyTarget);

    List<Ref<Text>> TextMainTab;
    List<Ref<Image>> Image_Arr_PreSet;
    Color SelectedPreSetColor{200, 200, 200, 200}, UnSelectedPreSetColor{0, 0, 0, 250};
    Ref<SceneObject> Image_BigChar;
    OwnFigures Dic_CharSpine;
    Ref<SceneObject> Equipment, Accessories;
    List<Ref<ListItem_Item_S>> ArrayIcon_Equipment, ArrayIcon_Accessories;
    List<Ref<Image>> Base_EquipImage, Base_AccessoriesImage;
    Ref<ScrollView> ScrollRect_Equip_Info;
    Ref<RectTransform> Rect_EquipMent, Rect_Accessories, Rect_Own;
    bool _bisInit = false;
    int ChgDirect = 1;

    InvenCon_Equip() : Component(Steps::None) {}

private:
    void Set_Equit();
    void Set_Accessories();
};
