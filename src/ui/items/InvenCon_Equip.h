// The half of the bag for equipment: a large figure of the character, pictures for the equipment sets, and two pages of
// places. It is for layouts of the bag that show it in place of the equipment window.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"
#include "ui/items/EquipParts.h"

class Image;
class ScrollView;
class Text;

class InvenCon_Equip : public Component {
public:
    void Open();
    void Close();
    void UpdateInfo(); // shows which set is worn, and its items
    void SetSipne();   // shows the character as it looks now
    enum InfoType { Equipped = 1, Jewellery };
    void Click_InfoType(InfoType type);
    void ClickPreSet(int iset); // asks the server for that set
    // The first press on an item shows its details, the second one takes it off. An empty place closes them.
    void ClickListItem_Equip(const Ref<ListItem_Item_S>& listItem);

    List<Ref<Text>> TextMainTab;
    List<Ref<Image>> Image_Arr_PreSet; // one for each set
    Color SelectedPreSetColor = Color::Bytes(200, 200, 200, 200), UnSelectedPreSetColor = Color::Bytes(0, 0, 0, 250);
    Ref<SceneObject> Image_BigChar; // the figure stands in it
    OwnFigures Dic_CharSpine;
    Ref<SceneObject> Equipment, Accessories; // the pages
    Ref<ScrollView> ScrollRect_Equip_Info;   // lets the player scroll through the page that is shown
    // The cells of both pages by ItemEquipPos_New, and what their places show while they are empty.
    List<Ref<ListItem_Item_S>> ArrayIcon_Equipment, ArrayIcon_Accessories;
    List<Ref<Image>> Base_EquipImage, Base_AccessoriesImage;

    InvenCon_Equip() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    void SetEquipPreSetImage();
};
