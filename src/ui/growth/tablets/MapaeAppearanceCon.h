// Chooses the look of the player's mount. He can use the horse of any tablet that he has ever collected. The horse
// stands in a view and can be turned.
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
    void Close();
    // Lists the looks of one rank; without a rank all.
    void AddGradeList(std::optional<int> rank);
    void ClickMapaeIcon(const Ref<ListItem_Mapae>& mapae);

    // --- Answers
    void SetSkinIndex(int index); // 0: no look is worn, so the mount looks like the tablet in the first place
    void SetFlag();               // the flag is shown now, or hidden

    // --- Buttons
    void ClickEquipSkin();
    void ClickDequipSkin();
    void ClickFlagVisible(); // shows or hides the flag of the player's clan on his mount

    int iSelectedSkinIdx = 0; // the look in the view; 0: none
    List<int> List_MapaeSkin; // the looks in the list
    Ref<Text> Text_CurrentMapaeSkinName, Text_Nothing;
    Ref<SceneObject> Obj_ModelFrame, Button_Equip, Button_Dequip, Img_CheckMark, Obj_MunpaFlagVisible;
    Ref<MountView> Image_Model;

    MapaeAppearanceCon() : Component(Steps::None) {}

private:
    void SetCurrentSkinInfo(int index);  // shows this look, and chooses it in the list
    void SetSelectedSkinInfo(int index); // shows this look; 0: shows that there is none
    bool ShowMount(int index);           // false if the table doesn't have the mount
    void FlagModelSet();                 // shows or hides the flag on the mount in the view
    void AppearanceModelOnOFf(bool bOn);
    void SelectRowOf(int index);
};
