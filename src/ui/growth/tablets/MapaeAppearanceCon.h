// The look of the player's mount: any tablet that was ever collected can lend its horse. The horse stands in a view and
// can be turned.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Canvas;
class Image;
class ListItem_Mapae;
class ModelSocket;
class MountView;
class Text;

class MapaeAppearanceCon : public Component {
public:
    void Open();
    void Close();                               // the mount in the field carries its flag anew
    void AddGradeList(std::optional<int> rank); // without one all; 0 those from the cash shop
    void ClickMapaeIcon(const Ref<ListItem_Mapae>& mapae);
    static int WornLook(); // the tablet whose horse the player rides; 0 none
    int ShownLook() const { return iSelectedSkinIdx != 0 ? iSelectedSkinIdx : WornLook(); }

    // --- The view
    void SetCurrentSkinInfo(int index);  // shows what is worn; 0: there is none
    void SetSelectedSkinInfo(int index); // and what the player has chosen in the list
    void AppearanceModelOnOFf(bool bOn);
    void FlagModelSet();

    // --- Answers
    void SetSkinIndex(int index); // 0: the look of the first place
    void SetFlag();

    // --- Buttons
    void ClickEquipSkin();
    void ClickDequipSkin();
    void ClickFlagVisible();

    int iCurrentSkinIdx = 0;  // the look that is worn; 0 none
    int iSelectedSkinIdx = 0; // chosen in the list; 0 none
    List<int> List_MapaeSkin; // what is listed
    Ref<Text> Text_CurrentMapaeSkinName, Text_Nothing;
    Ref<SceneObject> Obj_ModelFrame, Button_Equip, Button_Dequip, Img_CheckMark, Obj_MunpaFlagVisible;
    Ref<MountView> Image_Model;

    MapaeAppearanceCon() : Component(Steps::None) {}

private:
    void ShowLook(int index);  // 0: there is none
    bool ShowMount(int index); // false when the table lacks it
    void SelectRowOf(int index);
};
